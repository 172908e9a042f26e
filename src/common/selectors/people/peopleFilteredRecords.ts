/*
 * Narrows tasks, time off and logged times to the people ids that the search selector gives, each
 * record keyed by its own id. Tasks and time off need one of their people in that set, and stay
 * undefined rather than empty until their slice is hydrated. A full logged time needs both its
 * person and its project among the known ids, while a delete placeholder passes without either
 * check.
 */
import { createSelector } from 'reselect';
import { filterAndKeyBy } from '../../lib/keyBy';
import { getSearchFilteredPeopleIds } from '../../search/selectors/people';
import type { ReduxState } from '../../store/reduxState';
import {
  getLoggedTimesListRaw,
  isFullLoggedTime,
  isLoggedTimeDeletePlaceholder,
} from '../loggedTimes';
import { getProjectsIdsSet } from '../projects/projectsSlice';
import { getFullTasksList } from '../tasks';
import { getFullTimeoffsList } from '../timeoffs';

const selectPeopleIds = (state: ReduxState): ReadonlySet<number> =>
  getSearchFilteredPeopleIds(state);

/**
 * One match is enough: people_ids [4, 7] passes for a set that holds just 7. An entry with no
 * people passes for no set.
 */
const isForAnyOf =
  (people: ReadonlySet<number>) =>
  ({ people_ids }: { people_ids: number[] }) =>
    people_ids.some((id) => people.has(id));

/** Nothing until a range of tasks was loaded. */
export const getPeopleFilteredTasks = createSelector(
  [getFullTasksList, selectPeopleIds, (state: ReduxState) => state.tasks.fullyHydrated],
  (tasks, people, isHydrated) =>
    isHydrated ? filterAndKeyBy(tasks, 'task_id', isForAnyOf(people)) : undefined,
);

/** Nothing until a range of time off was loaded. */
export const getPeopleFilteredTimeoffs = createSelector(
  [getFullTimeoffsList, selectPeopleIds, (state: ReduxState) => state.timeoffs.fullyHydrated],
  (timeoffs, people, isHydrated) =>
    isHydrated ? filterAndKeyBy(timeoffs, 'timeoff_id', isForAnyOf(people)) : undefined,
);

/** Deleted entries stay in, so that the schedule learns to drop them. */
export const getPeopleFilteredLoggedTimes = createSelector(
  [getLoggedTimesListRaw, getProjectsIdsSet, selectPeopleIds],
  (loggedTimes, projects, people) =>
    filterAndKeyBy(
      loggedTimes,
      'logged_time_id',
      (entry) =>
        isLoggedTimeDeletePlaceholder(entry) ||
        (isFullLoggedTime(entry) && people.has(entry.people_id) && projects.has(entry.project_id)),
    ),
);
