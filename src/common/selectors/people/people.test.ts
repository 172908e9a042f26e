/*
 * Runs the selectors for people, their managers, mentions and options against small stores. Each
 * test names only the records and fields it is about; stateOf fills in the rest and turns the
 * lists into the dictionaries that the store keeps. The selectors are then called on that state,
 * or on a copy with one part replaced where the test is about a change. Since
 * getProjectIdsForPerson remembers the teams of its last call, its module carries state from one
 * test to the next.
 */
import { expect, test } from 'vitest';
import { type Account, AccountType } from '@/libs/types/account';
import type { Department } from '@/libs/types/department';
import type { Person } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createTestStore } from '../../store/testing/createTestStore';
import { getProjectIdsForPerson } from './getProjectIdsForPerson';
import {
  getDepartmentManagersByPeopleId,
  getDirectManagedPeopleByAccountId,
  getDirectManagersByPeopleId,
  getManagedPeopleIdByAccountId,
  getManagerAndAdminAccounts,
  getManagersByPeopleId,
  selectPeopleManagedByAccounts,
} from './managers';
import { getAccurateNameByAccountId, getPeopleWithAccount } from './mentions';
import { getAccessOptions, getDepartmentOptions, getJobTitleOptions } from './options';
import { getPeople, getPeopleByRoleId, getPeopleMap } from './people';
import { getPeopleByDepartment } from './peopleSlice';

// Runs while the module loads, ahead of the first store that a test creates.
initializeTestConfig();

type Records = {
  people?: Partial<Person>[];
  accounts?: Partial<Account>[];
  departments?: Partial<Department>[];
  projects?: Partial<Project>[];
  phases?: Partial<Phase>[];
};

/**
 * Missing records give an empty dictionary. The cast lets tests leave out fields that their
 * selectors don't read.
 */
const byId = <Stored>(records: Partial<Stored>[] = [], key: keyof Stored) =>
  Object.fromEntries(records.map((record) => [record[key], record])) as Record<number, Stored>;

const stateOf = ({ people, accounts, departments, projects, phases }: Records) => {
  // The defaults come before the spread, so a test can still override them, as the inactive person
  // in the managers test does.
  const persons = people?.map((person) => ({ name: '', active: true, tags: [], ...person }));
  return createTestStore({
    people: { people: byId<Person>(persons, 'people_id') },
    accounts: { accounts: byId<Account>(accounts, 'account_id') },
    departments: { departments: byId<Department>(departments, 'id') },
    projects: { projects: byId<Project>(projects, 'project_id') },
    phases: { phases: byId<Phase>(phases, 'phase_id') },
  }).getState();
};

test("a person's projects come from teams and phases, once each", () => {
  const state = stateOf({
    projects: [
      { project_id: 7, people_ids: [1, 0], active: false },
      { project_id: 9, people_ids: [] },
      { project_id: 11, people_ids: [] },
    ],
    phases: [
      { phase_id: 1, project_id: 7, people_ids: [1], active: true },
      { phase_id: 2, project_id: 11, people_ids: [1], active: false },
      { phase_id: 3, project_id: 9, people_ids: [1, 2], active: false },
      { phase_id: 4, project_id: 11, people_ids: [1], active: true },
    ],
  });
  // Person 1 is on project 7's own team and so counts as active there although the project isn't.
  // The phases follow in order of their ids: phase 2 adds project 11 as inactive, phase 3 adds 9,
  // and phase 4 makes 11 active without moving it, hence 7, 11, 9. The id 0 in a team is nobody
  // and gets no entry.
  expect(getProjectIdsForPerson(state)).toEqual({
    1: { project_ids: [7, 11, 9], active_project_ids: [7, 11] },
    2: { project_ids: [9], active_project_ids: [] },
  });
});

test('a person carries what the store knows about it', () => {
  const state = stateOf({
    people: [
      {
        people_id: 1,
        department_id: 3,
        account_id: 12,
        role_id: 99,
        work_days_hours_history: [
          ['2999-01-01', [0, 6, 6, 6, 6, 6, 0]],
          ['2020-01-01', [0, 8, 8, 8, 8, 8, 0]],
        ],
      },
      { people_id: 2, department_id: null, account_id: 13 },
    ],
    accounts: [{ account_id: 12, name: 'Ada' }],
    departments: [{ id: 3, name: 'Web' }],
  });
  // Role 99 and account 13 aren't in the store, which gives null for the role but undefined for
  // the account. A department of null is turned into the id 0.
  expect(getPeople(state)).toMatchObject([
    {
      project_ids: [],
      department: { department_id: 3, name: 'Web' },
      role: null,
      account: { name: 'Ada' },
      work_days_hours: [0, 6, 6, 6, 6, 6, 0],
    },
    { department: null, department_id: 0, account: undefined },
  ]);
});

test('one changed person leaves all others as they are, an unrelated change everybody', () => {
  const state = stateOf({ people: [{ people_id: 1 }, { people_id: 2 }] });
  const before = getPeopleMap(state);
  // Compared with toBe, because the map itself has to stay the same object and not merely an equal
  // one.
  expect(getPeopleMap({ ...state, people: { ...state.people, loadState: 'LOADING' } })).toBe(
    before,
  );
  // Preferences are part of the current user but have no bearing on people, so even a new user
  // object mustn't lead to a new map.
  const preferring = { ...state.currentUser, prefs: { me_filter: true } };
  expect(getPeopleMap({ ...state, currentUser: preferring })).toBe(before);

  // A new object for person 2 in a new dictionary, as a reducer would leave it; person 1 keeps its
  // reference, which is how the selector can tell that nothing changed there.
  const renamed = { ...state.people.people[2], name: 'Grace' } as Person;
  const people = { ...state.people, people: { ...state.people.people, 2: renamed } };
  const after = getPeopleMap({ ...state, people });
  expect(after[1]).toBe(before[1]);
  expect(after[2]?.name).toBe('Grace');

  // The user's rights do count: canEdit is part of each person, so another account type has to
  // reach people whose own records stayed the same.
  const admin = { ...state.currentUser, account_type_id: AccountType.Admin };
  expect(getPeopleMap({ ...state, currentUser: admin })[1]?.canEdit).toBe(true);
});

test('people are grouped by role and by department', () => {
  const state = stateOf({
    people: [{ people_id: 1, role_id: 4, department_id: 5 }, { people_id: 2 }],
    departments: [{ id: 1 }, { id: 3, parent_id: 1 }, { id: 5, parent_id: 3 }],
  });
  const idsOf = (groups: Record<string, { people_id: number }[]>) =>
    Object.entries(groups).map(([key, people]) => [key, people.map(({ people_id }) => people_id)]);
  // Somebody without a role goes under the empty key, which comes last because objects list
  // integer keys first.
  expect(idsOf(getPeopleByRoleId(state))).toEqual([
    ['4', [1]],
    ['', [2]],
  ]);
  // Department 5 lies in 3, which lies in 1. The person counts for their own department and its
  // parent but not for the grandparent, and somebody without a department is in no group.
  expect(idsOf(getPeopleByDepartment(state))).toEqual([
    ['3', [1]],
    ['5', [1]],
  ]);
});

test('people with an account, then guests, can be mentioned by their present names', () => {
  const state = stateOf({
    people: [
      { people_id: 1, name: 'Ada King', account_id: 12 },
      { people_id: 2, name: 'Not loaded', account_id: 13 },
      { people_id: 3, name: 'No account' },
    ],
    accounts: [
      { account_id: 5, name: 'Guest' },
      { account_id: 12, name: 'Ada Byron' },
    ],
  });
  // Account 13 isn't in the store, so its owner is left out. Account 12 is there but belongs to a
  // person and isn't listed a second time as a guest.
  expect(getPeopleWithAccount(state).map(({ name }) => name)).toEqual(['Ada King', 'Guest']);
  // For account 12 the person's name wins over the 'Ada Byron' that the account still has.
  expect(getAccurateNameByAccountId(state)).toEqual({ 5: 'Guest', 12: 'Ada King' });
});

test('managers manage active people, directly or through their departments', () => {
  const state = stateOf({
    people: [
      { people_id: 1, account_id: 5, department_id: 1 },
      { people_id: 2, department_id: 3 },
      { people_id: 3, department_id: 4 },
      { people_id: 4, active: false, department_id: 1 },
      { people_id: 6 },
    ],
    departments: [{ id: 1 }, { id: 3, parent_id: 1 }, { id: 4, parent_id: 3 }],
    accounts: [
      { account_id: 5, management_group: { people: [1, 6, 4], departments: [1] } },
      { account_id: 12, management_group: { people: [2, 2], departments: [] } },
      { account_id: 13, management_group: { people: [4], departments: [] } },
      { account_id: 14 },
    ],
  });
  // Account 5 names 1, 6 and 4, but 1 is its own person and 4 is inactive, which leaves 6;
  // department 1 and those below it then add 2 and 3. Account 12 names person 2 twice and gets
  // them once. Accounts 13 and 14 end up with nobody and have no entry.
  expect(getManagedPeopleIdByAccountId(state)).toEqual({ 5: [6, 2, 3], 12: [2] });
  // The order follows the accounts asked for: 12 gives 2, then 5 adds 6 and 3, and 14 adds
  // nothing.
  expect(selectPeopleManagedByAccounts(state, [12, 5, 14])).toEqual([2, 6, 3]);
  expect(getManagersByPeopleId(state)).toEqual({ 2: [5, 12], 3: [5], 6: [5] });
  // Both accounts manage person 2, but only 12 names them. Nobody names person 3, so the manager
  // through the department stays.
  expect(getDirectManagersByPeopleId(state)).toEqual({ 2: [12], 3: [5], 6: [5] });
  // Person 3's department 4 is two levels below the managed one, and the list comes out empty.
  // Person 6 has a manager but no department, so there is no entry at all.
  expect(getDepartmentManagersByPeopleId(state)).toEqual({ 2: [5], 3: [] });
  expect(getDirectManagedPeopleByAccountId(state)).toEqual({ 5: [3, 6], 12: [2] });
});

test('a manager picker offers managers and admins', () => {
  const types = [1, 2, 3, 4, 5, 6, 7];
  // Each account has its type as its id, so the ids in the result show which types were let in.
  const accounts = types.map((type) => ({ account_id: type, account_type: type }));
  const groups = getManagerAndAdminAccounts(stateOf({ accounts }));
  expect(
    groups.map(({ name, options }) => [name, ...options.map(({ account_id }) => account_id)]),
  ).toEqual([
    ['Managers', 7],
    ['Admins', 1, 2, 5],
  ]);
});

test('sub-departments follow their parent, and a filter leaves only its own', () => {
  const departments = [
    { id: 2, name: 'Ops' },
    { id: 4, name: 'Sales' },
    { id: 5, name: 'Alpha', parent_id: 4 },
    { id: 7, name: 'Beta', parent_id: 4 },
  ];
  const state = stateOf({ departments });
  const namesIn = (seen: typeof state) => getDepartmentOptions(seen).map(({ label }) => label);
  // By name alone, Alpha and Beta would come first. Each is moved to right behind Sales in the
  // order of the input, so Beta, moved last, ends up ahead of Alpha.
  expect(namesIn(state)).toEqual(['Ops', 'Sales', 'Beta', 'Alpha']);
  // Alpha stays although its parent is hidden, and the order is still that of the whole list,
  // because the filter is applied after sorting.
  const account = { name: '', email: '', department_filter: [5, 2] };
  expect(namesIn({ ...state, currentUser: { ...state.currentUser, account } })).toEqual([
    'Ops',
    'Alpha',
  ]);
});

test('a job title counts once, as the first person writes it', () => {
  const titles = ['designer', 'Designer', '', null, 'Cook'];
  const people = titles.map((job_title, index) => ({ people_id: index + 1, job_title }));
  const options = getJobTitleOptions(stateOf({ people }));
  // The empty and the missing title give no option, and sorting puts 'Cook' first although that
  // person comes last.
  expect(options.map(({ value }) => value)).toEqual(['Cook', 'designer']);
});

test.each([
  [AccountType.AccountOwner, ['Member', 'Manager', 'Admin', 'Billing']],
  [AccountType.Billing, ['Member', 'Manager', 'Admin', 'Billing']],
  [AccountType.Manager, ['Member', 'Manager']],
  [AccountType.DepartmentManager, ['Member']],
  [AccountType.Member, ['Member']],
  [undefined, []],
])('an account of type %s can give others the access %j', (account_type_id, labels) => {
  // Only the type of the current user differs between the rows. A type may hand out its own level
  // where that is on offer, and a user without a type can hand out none.
  const state = stateOf({});
  const currentUser = { ...state.currentUser, account_type_id };
  expect(getAccessOptions({ ...state, currentUser }).map(({ label }) => label)).toEqual(labels);
});
