/*
 * Compares a saved person's department with the stored one and reports up to two events, for the
 * department joined and the one left. A move from 3 to 5 sends both, while a new person with a
 * department sends only the first.
 */
import type { Person } from '@/libs/types/person';
import { trackEvent } from '../../lib/gtm';
import type { ReduxState } from '../../state/reduxState';

type SavedPerson = Pick<Person, 'department_id'> & { people_id?: number };

/** Reports the move of a person who was saved; `state` is the store's from before the save. */
export const trackPersonDepartmentChanges = (
  { people_id, department_id: next }: SavedPerson,
  state: Pick<ReduxState, 'people' | 'departments'>,
): void => {
  const stored = people_id ? state.people.people[people_id] : undefined;
  // Without a stored person there is no earlier department to compare with.
  if (people_id && !stored) return;
  const previous = stored?.department_id;
  if (next === previous) return;

  const track = (eventName: string, department: number) =>
    trackEvent(eventName, {
      subDepartment: Boolean(state.departments.departments[department]?.parent_id),
    });
  if (next) track('person-assigned-to-department', next);
  if (previous) track('person-removed-from-department', previous);
};
