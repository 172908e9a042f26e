/*
 * Checks the derived search context against one small store whose records are chosen for their
 * edge cases: names that differ in case or accent, empty names, phases without a project, unknown
 * types. That store is derived once, and the tests read different parts of the shared result, so
 * none of them may change it. Further tests derive stores of their own: a large one for the order,
 * an empty one for the fixed tokens, and altered copies for what is kept between derivations.
 */
import { expect, test } from 'vitest';
import { TAG_TYPE } from '@/libs/constants/tags';
import type { Account } from '@/libs/types/account';
import type { StoredLoggedTime } from '@/libs/types/loggedTime';
import type { Person } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import type { StoredTask } from '@/libs/types/task';
import type { StoredTimeoff } from '@/libs/types/timeoff';
import { SEARCH_DERIVE_CONTEXT } from '../../actions/search/actionTypes';
import { keyBy } from '../../lib/keyBy';
import { CATEGORY_TO_TYPE, FILTERABLE_KEYS } from '../../search/helpers/constants';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import { getDerivedContext } from './getDerivedContext';

const initial = createTestStore().getState();

const derive = (fullState: ReduxState) =>
  getDerivedContext({ type: SEARCH_DERIVE_CONTEXT, fullState });

/**
 * Defaults make an inactive person without a title or tags, so a fixture names just what matters
 * to it. The cast lets the other required fields stay out.
 */
const person = (people_id: number, name: string, rest: Partial<Person> = {}) =>
  ({ people_id, name, active: 0, job_title: null, tags: [], ...rest }) as Person;
const project = (project_id: number, project_name: string, rest: Partial<Project>) =>
  ({ project_id, project_name, people_ids: [], active: false, tags: [], ...rest }) as Project;
const phase = (phase_id: number, project_id: number, people_ids: number[]) =>
  ({ phase_id, project_id, phase_name: 'Build', people_ids }) as Phase;
/**
 * Unless told otherwise, a task belongs to project 5 and to persons 1 and 2, which the expected
 * sets below rely on.
 */
const task = (task_id: string, rest: Partial<StoredTask>) =>
  ({ task_id, project_id: 5, people_ids: [1, 2], data_type: 'full', ...rest }) as StoredTask;
const account = (account_id: number, name: string, rest: Partial<Account> = {}) =>
  ({ account_id, name, ...rest }) as Account;

/**
 * Persons 1, 2 and 4 share the folded name `ana`, and of these only 2 is active. Person 3 is tied
 * to account 40, whose own name is a different one.
 */
const people = [
  person(1, 'Ána', { job_title: ' ', tags: [{ name: 'Remote', type: TAG_TYPE.PEOPLE }] }),
  person(2, 'ana', { active: 1, job_title: 'Designer' }),
  person(3, 'Bo', { active: 1, department_id: 8, account_id: 40 }),
  person(4, 'ANA'),
];
/**
 * 5 and 6 differ in name by case alone. 7 has no name, so it gets no token of its own but still
 * counts for people and owners.
 */
const projects = [
  project(5, 'Site', { client_id: 2, people_ids: [1], project_manager: 40, tags: ['Launch'] }),
  project(6, 'site', { client_id: 1, people_ids: [3], project_manager: 41, active: true }),
  project(7, '', { people_ids: [4], project_manager: 42 }),
];
/**
 * `a` is logged on project 9, which has no record. `b` has an empty task name, and `c` carries
 * neither a person nor a project.
 */
const loggedTimes = [
  { logged_time_id: 'a', people_id: 4, project_id: 9, task_name: 'Copy', data_type: 'full' },
  { logged_time_id: 'b', people_id: 4, task_name: '', data_type: 'search' },
  { logged_time_id: 'c', replacesTempId: 'c', data_type: 'delete_placeholder' },
] as StoredLoggedTime[];
/**
 * The four ways to a name: by a known type, by a name of its own, by a type that does not exist
 * (9), and a public holiday, which is to be left out.
 */
const timeoffs = [
  { timeoff_id: 1, timeoff_type_id: 1, people_ids: [3], data_type: 'full' },
  { timeoff_id: 2, timeoff_type_name: 'VACATION', people_ids: [1, 3], data_type: 'search' },
  { timeoff_id: 3, timeoff_type_id: 9, people_ids: [2], data_type: 'full' },
  { timeoff_id: 4, timeoff_type_id: 1, people_ids: [4], region_holiday_id: 6, data_type: 'full' },
] as StoredTimeoff[];

const state: ReduxState = {
  ...initial,
  accounts: {
    ...initial.accounts,
    accounts: keyBy(
      [
        account(40, 'Old name', { management_group: { people: [2], departments: [] } }),
        account(41, 'Lee', { management_group: { people: [], departments: [8] } }),
        account(42, 'lee'),
      ],
      'account_id',
    ),
  },
  clients: {
    ...initial.clients,
    clients: {
      1: { client_id: 1, client_name: 'Zoo' },
      2: { client_id: 2, client_name: 'Acme' },
      3: { client_id: 3, client_name: 'Idle' },
    },
  },
  departments: {
    ...initial.departments,
    departments: { 8: { id: 8, name: 'Web', parent_id: 9 }, 9: { id: 9, name: 'Code' } },
  },
  people: { ...initial.people, people: keyBy(people, 'people_id') },
  projects: { ...initial.projects, projects: keyBy(projects, 'project_id') },
  phases: {
    ...initial.phases,
    phases: keyBy([phase(11, 5, [2]), phase(12, 6, [2]), phase(13, 99, [4])], 'phase_id'),
  },
  tasks: {
    ...initial.tasks,
    tasks: keyBy(
      [
        task('21', { name: 'copy', billable: 1, status: 0 }),
        task('22', { name: '', billable: 0, status: 2, people_ids: [2] }),
      ],
      'task_id',
    ),
  },
  loggedTimes: { ...initial.loggedTimes, loggedTimes: keyBy(loggedTimes, 'logged_time_id') },
  timeoffs: { ...initial.timeoffs, timeoffs: keyBy(timeoffs, 'timeoff_id') },
  timeoffTypes: {
    ...initial.timeoffTypes,
    timeoffTypes: {
      1: { timeoff_type_id: 1, timeoff_type_name: 'Vacation', color: '', active: 1 },
    },
  },
};
/**
 * Derived once for the tests that follow; the last one also needs this very object to compare
 * references with.
 */
const context = derive(state);

test('people, projects and phases of one folded name are one token', () => {
  // The first spelling, `Ána`, is the one shown. The group is active because one member, person 2,
  // is.
  expect(context.people).toEqual([
    { val: 'Ána', normalizedVal: 'ana', type: 'person', ids: [1, 2, 4], isActive: true },
    { val: 'Bo', normalizedVal: 'bo', type: 'person', ids: [3], isActive: true },
  ]);
  expect(context.projects).toEqual([
    {
      val: 'Site',
      normalizedVal: 'site',
      type: 'project',
      ids: [5, 6],
      allPeopleIds: [1, 3, 2],
      isActive: true,
    },
    { val: 'None', normalizedVal: 'none', type: 'project', ids: [], allPeopleIds: [] },
  ]);
  // All three phases are called `Build`. Phase 13 counts although its project 99 does not exist,
  // which brings in person 4.
  expect(context.phases).toMatchObject([{ ids: [11, 12, 13], allPeopleIds: [2, 4] }]);
});

test('thousands of names stand in one order', () => {
  // 7 and 2,500 have no common factor, so each number from 0 to 2,499 occurs once, out of order:
  // id 1 gives 7, id 358 gives 6. No two names fold together, hence the full length below.
  const many = Array.from({ length: 2_500 }, (_, id) => person(id, `Name ${(id * 7) % 2_500}`));
  const names = derive({
    ...initial,
    people: { ...initial.people, people: keyBy(many, 'people_id') },
  }).people.map(({ normalizedVal }) => normalizedVal);
  expect(names).toHaveLength(2_500);
  // `toSorted` without a comparer goes by character codes, so `10` stands before `2`; the tokens
  // must follow the same order.
  expect(names).toEqual(names.toSorted());
});

test('whoever is on a phase is on its project, with its client and its owner', () => {
  // Project 5 has person 1 in its team and gets 2 from phase 11. Project 6 has 3 and gets 2 from
  // phase 12. Phase 13 creates no entry for 99, as there is no such project.
  expect(context.projectAllPeople).toEqual({
    5: new Set([1, 2]),
    6: new Set([3, 2]),
    7: new Set([4]),
  });
  expect(context.peopleWithProjects).toEqual(new Set([1, 2, 3, 4]));
  // `Idle` has no projects and is still listed, with nobody. The order is that of the names, not
  // of the ids.
  expect(context.clients).toMatchObject([
    { val: 'Acme', id: 2, peopleIds: [1, 2] },
    { val: 'Idle', id: 3, peopleIds: [] },
    { val: 'Zoo', id: 1, peopleIds: [3, 2] },
  ]);
  // `Lee` and `lee` are two accounts under one token, so the people of projects 6 and 7 come
  // together: 3 and 2, then 4.
  expect(context.projectOwners).toMatchObject([
    { val: 'Lee', accountIds: [41, 42], allPeopleIds: [3, 2, 4] },
    { val: 'Old name', accountIds: [40], allPeopleIds: [1, 2] },
  ]);
  // Unlike the people above, phase ids are kept for project 99 too.
  expect(context.projectPhaseIds).toEqual({
    5: new Set([11]),
    6: new Set([12]),
    99: new Set([13]),
  });
  expect(context.projectTags).toMatchObject([{ val: 'Launch', projectIds: [5] }]);
});

test('managers and departments stand by id, managers under the name of their person', () => {
  // Account 40 appears as `Bo`, the name of person 3, while the project owners above show its own
  // `Old name`. Account 41 has no person and keeps `Lee`; 42 has no management group and is
  // missing.
  expect(context.managers).toMatchObject([
    { val: 'Bo', account_id: 40 },
    { val: 'Lee', account_id: 41 },
  ]);
  // Account 40 lists person 2 directly. Account 41 lists department 8, which leads to person 3.
  expect(context.accountManagedPeople).toEqual({ 40: [2], 41: [3] });
  expect(context.departments).toMatchObject([
    { val: 'Web', id: 8, parent_id: 9 },
    { val: 'Code', id: 9 },
    { val: 'None' },
  ]);
  // A title of one space is a title and gets a token; the `null` titles of persons 3 and 4 do not.
  expect(context.jobTitles.map(({ val }) => val)).toEqual([' ', 'Designer', 'None']);
});

test('work counts by the names and statuses of tasks and by what was logged', () => {
  expect(context.tasks.map(({ val }) => val)).toEqual(['copy', 'No task used']);
  // Here names keep their spelling, so person 4 has `Copy` from the logged time, while the token
  // above folds it into `copy`. The empty name of entry `b` adds nothing.
  expect(context.peopleTasks).toEqual({
    1: new Set(['copy']),
    2: new Set(['copy', 'No task used']),
    4: new Set(['Copy']),
  });
  // Task 21 (billable, status 0) belongs to both persons, task 22 (not billable, status 2) to
  // person 2 alone. Person 4 has just logged time and therefore no statuses.
  expect(context.peopleTaskStatuses).toEqual({
    1: new Set(['billable', 'draft']),
    2: new Set(['billable', 'draft', 'non-billable', 'confirmed']),
  });
  expect(context.projectTaskIds).toEqual({ 5: new Set(['21', '22']) });
  // Project 9 is known from logged time alone.
  expect(context.projectsWithTasks).toEqual(new Set([5, 9]));
});

test('time off counts under the name of its type, public holidays not at all', () => {
  // `Vacation` by type and `VACATION` by name fold together: person 3 from the first entry, 1 from
  // the second. The unknown type 9 gives an empty, inactive name. Person 4 is missing, having only
  // the holiday.
  expect(context.timeoffs).toMatchObject([
    { val: '', isActive: false, allPeopleIds: [2] },
    { val: 'Vacation', isActive: true, allPeopleIds: [3, 1] },
  ]);
});

test('an empty store has the fixed tokens alone, and approvals change those of time off', () => {
  const valuesOf = (fullState: ReduxState) => {
    const derived = derive(fullState);
    // Categories without tokens are dropped from the result, so the lists below also prove that
    // the others are empty. On the way each token must have the type of its category.
    return FILTERABLE_KEYS.flatMap((category) => {
      const tokens = derived[category];
      expect(tokens.every(({ type }) => type === CATEGORY_TO_TYPE[category])).toBe(true);
      return tokens.length > 0 ? [`${category}: ${tokens.map(({ val }) => val).join(', ')}`] : [];
    });
  };
  const fixed = [
    'departments: None',
    'jobTitles: None',
    'personTypes: Contractor, Employee, Full-time, Part-time, Placeholder',
    'projects: None',
    'projectStatuses: Mine, Billable, Non-billable, Active, Archived, Draft, Tentative, Confirmed',
    'tasks: No task used',
    'taskStatuses: Billable, Non-Billable, Draft, Tentative, Confirmed, Completed',
  ];
  const withApprovals = { ...initial.companyPrefs, timeoff_approvals: true };
  expect(valuesOf(initial)).toEqual([...fixed, 'timeoffStatuses: Confirmed, Tentative']);
  expect(valuesOf({ ...initial, companyPrefs: withApprovals })).toEqual([
    ...fixed,
    'timeoffStatuses: Approved, Declined, Tentative',
  ]);
});

test('a change renews only the parts that it concerns', () => {
  const clients = { ...state.clients, clients: { 1: { client_id: 1, client_name: 'Zoo' } } };
  const changed = derive({ ...state, clients });
  expect(changed.clients).toHaveLength(1);
  // With the old clients put back, the rest must equal the first context, so nothing else depended
  // on them.
  expect({ ...changed, clients: context.clients }).toEqual(context);
  // `toBe` asks for the same object, not an equal one: these parts must not have been computed
  // again.
  expect(changed.people).toBe(context.people);
  expect(changed.peopleTasks).toBe(context.peopleTasks);
  // A new state object with the old records gives back the first context, even though another one
  // was derived in between. A memo of the last result alone would fail here.
  expect(derive({ ...state })).toBe(context);
});
