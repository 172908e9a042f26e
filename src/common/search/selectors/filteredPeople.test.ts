/*
 * These tests cover the selectors that narrow found people further, by activity, department,
 * address or management, and those that narrow time off and logged time to found people. The
 * search itself is mocked to find people 1, 2 and 3, so the results depend only on the later
 * steps. States are built by spreading changed slices over a fresh test store.
 */
import { createSelector } from 'reselect';
import { expect, test, vi } from 'vitest';
import { AccountType, ManagerAccessLevel } from '@/libs/types/account';
import type { StoredLoggedTime } from '@/libs/types/loggedTime';
import type { Person } from '@/libs/types/person';
import type { Project } from '@/libs/types/project';
import type { Timeoff } from '@/libs/types/timeoff';
import { getPeople } from '../../selectors/people/people';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  getDepartmentFilteredActivePeople,
  getLoggableSearchFilteredActivePeople,
  getSearchFilteredActivePeopleWithEmailMap,
} from './filteredPeople';
import { getPeopleFilteredLoggedTimes, getPeopleFilteredTimeoffs } from './peopleFilteredRecords';

const FOUND = new Set([1, 2, 3]);

// Vitest hoists this call, and the factory runs while the imports load, before FOUND is set. FOUND
// may therefore be read only inside functions that are called later, and getPeople is wrapped in a
// function for the same reason.
vi.mock('./people', () => ({
  getSearchFilteredPeopleIds: () => FOUND,
  getSearchFilteredPeople: createSelector([(state: ReduxState) => getPeople(state)], (people) =>
    people.filter(({ people_id }) => FOUND.has(people_id)),
  ),
}));

/**
 * People get ids by their position, starting at 1, so expected ids can be read off the order of
 * the list. Slices given in rest replace those of the store whole.
 */
const stateWith = (people: Partial<Person>[], rest: Partial<ReduxState> = {}): ReduxState => {
  const state = createTestStore().getState();
  const persons = people.map(
    (person, index) =>
      ({ people_id: index + 1, name: '', active: true, tags: [], ...person }) as Person,
  );
  const map = Object.fromEntries(persons.map((person) => [person.people_id, person]));
  return { ...state, people: { people: map, loadState: 'LOADED' }, ...rest };
};

const idsOf = (people: { people_id: number }[]) => people.map(({ people_id }) => people_id);

test("active people come by name, within the user's departments", () => {
  const state = stateWith([
    { name: 'zoe', department_id: 3 },
    { name: 'Ben', department_id: 3 },
    { name: 'anna' },
    { name: 'Gone', department_id: 3, active: false },
    { name: 'BEN', department_id: 4 },
  ]);
  // The order is anna, Ben, BEN, zoe: case is ignored, and equal names stay in id order. Person 5
  // is included though the mocked search doesn't find it, so this selector doesn't depend on the
  // search.
  expect(idsOf(getDepartmentFilteredActivePeople(state))).toEqual([3, 2, 5, 1]);
  const account = { name: '', email: '', department_filter: [3] };
  const limited = { ...state, currentUser: { ...state.currentUser, account } };
  // With a limit to department 3, anna, who has no department, drops out along with BEN of
  // department 4.
  expect(idsOf(getDepartmentFilteredActivePeople(limited))).toEqual([2, 1]);
});

test('only found active people with an address can be written to', () => {
  const state = stateWith([
    { email: 'a@example.com' },
    { email: '' },
    { email: 'c@example.com', active: false },
    { email: 'd@example.com' },
  ]);
  // The third person is inactive, and the fourth is active and has an address but isn't among the
  // found ones.
  expect(Object.keys(getSearchFilteredActivePeopleWithEmailMap(state))).toEqual(['1']);
});

test('a manager logs time for the people it manages, on whatever project', () => {
  const state = stateWith([{}, {}, { active: false }]);
  const account = {
    name: '',
    email: '',
    account_type: AccountType.Manager,
    access: ManagerAccessLevel.Schedules,
    department_filter: null,
    management_group: { people: [2, 3], departments: [] },
  };
  const { account_type: account_type_id, access } = account;
  const currentUser = { ...state.currentUser, account, account_type_id, access, people_id: 9 };
  // Person 1 is found but not managed and person 3 is managed but inactive, which leaves 2. The
  // user's own id, 9, belongs to nobody in this state.
  expect(idsOf(getLoggableSearchFilteredActivePeople({ ...state, currentUser }))).toEqual([2]);
});

test('time off of found people is there once a range was loaded', () => {
  const state = stateWith([{}]);
  const timeoff = (timeoff_id: number, people_ids: number[]) =>
    ({ timeoff_id, people_ids, data_type: 'full' }) as Timeoff;
  // Entry 5 is shared by persons 9 and 2, and one found person is enough to keep it; entry 6 has
  // only 9.
  const timeoffs = { ...state.timeoffs, timeoffs: { 5: timeoff(5, [9, 2]), 6: timeoff(6, [9]) } };
  // Undefined, not an empty map, stands for time off that hasn't been loaded. The two states
  // differ only in fullyHydrated.
  expect(getPeopleFilteredTimeoffs({ ...state, timeoffs })).toBeUndefined();
  const loaded = { ...state, timeoffs: { ...timeoffs, fullyHydrated: true } };
  expect(Object.keys(getPeopleFilteredTimeoffs(loaded) ?? {})).toEqual(['5']);
});

test('logged time needs a found person and a known project, its deletion neither', () => {
  const state = stateWith([{}]);
  const entry = (logged_time_id: string, rest: object) => ({ logged_time_id, ...rest });
  // Each of the three dropped entries differs from "kept" in one field: the person, the project or
  // the data type. The deletion has neither person nor project and must still get through.
  const entries = [
    entry('kept', { data_type: 'full', people_id: 1, project_id: 7 }),
    entry('other person', { data_type: 'full', people_id: 9, project_id: 7 }),
    entry('other project', { data_type: 'full', people_id: 1, project_id: 8 }),
    entry('stub', { data_type: 'search', people_id: 1, project_id: 7 }),
    entry('deleted', { data_type: 'delete_placeholder' }),
  ] as StoredLoggedTime[];
  const loggedTimes = Object.fromEntries(entries.map((each) => [each.logged_time_id, each]));
  // The project's team is empty, yet person 1's entry is kept: the project has to be known, but
  // the person needn't be on it.
  const projects = { 7: { project_id: 7, people_ids: [] as number[] } as Project };
  const filtered = getPeopleFilteredLoggedTimes({
    ...state,
    loggedTimes: { ...state.loggedTimes, loggedTimes },
    projects: { ...state.projects, projects },
  });
  expect(Object.keys(filtered)).toEqual(['kept', 'deleted']);
});
