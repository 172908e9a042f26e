/*
 * Checks which search suggestions a user may be offered, running the same cases through the check
 * for names held in the store and the check for items the search service returns. A small fixed
 * set of people, projects, phases and tasks goes into a store built by createState, which also
 * derives the search context. findVisible turns that context into tokens, puts each token to both
 * checks and returns the names that pass. The lists are compared in order, so they depend on the
 * order of FILTERABLE_KEYS as well as on the records.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { AccountType } from '@/libs/constants/accounts';
import { TAG_TYPE } from '@/libs/constants/tags';
import type { Account } from '@/libs/types/account';
import type { CurrentUser } from '@/libs/types/currentUser';
import { ViravAzePlatform } from '@/libs/types/environment';
import type { Person } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import type { StoredTask } from '@/libs/types/task';
import { keyBy } from '../../../lib/keyBy';
import { getUser } from '../../../selectors/currentUser/getUser';
import { createTestStore } from '../../../store/testing/createTestStore';
import type { RemoteQueryItem } from '../../api/types';
import { FILTERABLE_KEYS } from '../../helpers/constants';
import { sendDerive } from '../../service/deriveContextMiddleware';
import { getSearchDerivedContext } from '../derivedContext';
import {
  getPersonStatuses,
  isCandidateVisibleForUser,
  isRemoteResultVisibleForUser,
} from './index';
import type { LocalCandidate } from './types';

/**
 * The rest is spread last, so a case can override any default. The cast lets a person leave out
 * fields that the type requires.
 */
const person = (people_id: number, name: string, rest: Partial<Person>) =>
  ({ people_id, name, active: 1, job_title: null, tags: [], ...rest }) as Person;

/**
 * Ann is in department 2, a child of department 1, Ben is in department 3 and Cy in none. A
 * department filter of [1] therefore keeps Ann, through the parent, and drops the other two.
 */
const people = [
  person(1, 'Ann', {
    department_id: 2,
    job_title: 'Designer',
    people_type_id: 2,
    employee_type: 0,
    tags: [{ name: 'Remote', type: TAG_TYPE.PEOPLE }],
  }),
  person(2, 'Ben', { department_id: 3, job_title: 'Writer', people_type_id: 1, employee_type: 1 }),
  person(3, 'Cy', { people_type_id: 3, employee_type: 1 }),
];

/**
 * Person 1 is listed on project 10 only. All three projects name 70 as their manager, the account
 * id used below, yet the member rows show that this alone opens no project.
 */
const projects = [
  { project_id: 10, project_name: 'Site', client_id: 1, people_ids: [1], tags: ['Launch'] },
  { project_id: 11, project_name: 'Shop', client_id: 2, people_ids: [2], tags: ['Print'] },
  { project_id: 12, project_name: 'Tour', client_id: 3, people_ids: [2], tags: [] },
].map((project) => ({ ...project, active: true, project_manager: 70 }) as unknown as Project);

/**
 * Phase 20 is what ties person 1 to project 11, whose own people_ids hold only person 2.
 */
const phases = [
  { phase_id: 20, project_id: 11, phase_name: 'Build', people_ids: [1] },
  { phase_id: 21, project_id: 12, phase_name: 'Review', people_ids: [2] },
] as Phase[];

const tasks = [
  { task_id: '30', name: 'Copy', project_id: 10, people_ids: [1] },
  { task_id: '31', name: 'Proof', project_id: 12, people_ids: [2] },
].map((task) => ({ ...task, data_type: 'full', status: 2 }) as StoredTask);

const ACCOUNT = 70;

/** The user's account record comes later than the user, or not at all. */
const createState = (user: Partial<CurrentUser>, isAccountLoaded = true) => {
  // The filter and the access level go both into the account record and, through the spread of
  // user, into currentUser. With isAccountLoaded false only the second copy exists.
  const { department_filter = null, access = 0 } = user;
  const account = { account_id: ACCOUNT, name: 'Ann', department_filter, access } as Account;
  const store = createTestStore({
    accounts: { accounts: isAccountLoaded ? { [ACCOUNT]: account } : {} },
    clients: {
      clients: {
        1: { client_id: 1, client_name: 'Acme' },
        2: { client_id: 2, client_name: 'Books' },
        3: { client_id: 3, client_name: 'Coast' },
      },
    },
    currentUser: { account_id: ACCOUNT, people_id: 1, savedSearches: { Mine: [] }, ...user },
    departments: {
      departments: {
        1: { id: 1, name: 'Studio' },
        2: { id: 2, name: 'Web', parent_id: 1 },
        3: { id: 3, name: 'Sales' },
      },
    },
    people: { people: keyBy(people, 'people_id') },
    phases: { phases: keyBy(phases, 'phase_id') },
    projects: { projects: keyBy(projects, 'project_id') },
    tasks: { tasks: keyBy(tasks, 'task_id') },
  });
  // The context has to be derived before the state is read: getState returns the state as it is at
  // that moment, and findVisible takes its tokens from there.
  sendDerive(store);
  return store.getState();
};

/**
 * Types left out here are dropped from the compared names. Tasks are among them, because
 * findVisible returns them in a list of their own.
 */
const SHOWN = [
  'savedSearch',
  'department',
  'person',
  'jobTitle',
  'personTag',
  'client',
  'project',
  'phase',
  'projectTag',
];

/** What the user may be offered, from the store's names and from the service's. */
const findVisible = (user: Partial<CurrentUser>, isAccountLoaded?: boolean) => {
  const state = createState(user, isAccountLoaded);
  const context = getSearchDerivedContext(state);
  const merged = getUser(state);
  // Flattening key by key keeps the tokens grouped by kind, which gives the expected lists their
  // order.
  const tokens = FILTERABLE_KEYS.flatMap((key): readonly LocalCandidate[] => context[key]);
  const names = (visible: readonly { type: string; val: string }[]) =>
    visible.filter(({ type }) => SHOWN.includes(type)).map(({ val }) => val);

  // The local check gets the merged user together with the records it needs, while the remote
  // check below takes the whole state and finds the user itself.
  const local = tokens.filter((token) =>
    isCandidateVisibleForUser(token, merged, {
      people: state.people,
      projects: state.projects,
      peopleTasks: context.peopleTasks,
      userPrefs: merged.prefs,
    }),
  );
  const remote = tokens.filter((token) => {
    const { type, val, normalizedVal } = token;
    // A remote item carries one id, so a token that stands for several records is represented by
    // its first: with no id and ids [10, 12] it is asked about as 10.
    const id = token.id ?? token.ids?.[0] ?? token.accountIds?.[0];
    const item = { type, val, normalizedVal, id } as RemoteQueryItem;
    // 'None' is left out here, so only the local list can contain it.
    return val !== 'None' && isRemoteResultVisibleForUser(item, state);
  });
  return {
    local: names(local),
    remote: names(remote),
    tasks: local.filter(({ type }) => type === 'task').map(({ val }) => val),
  };
};

/**
 * Clients come first, then projects, phases and project tags, in the order in which the tokens are
 * derived.
 */
const ALL_PROJECTS = 'Acme Books Coast Shop Site Tour Build Review Launch Print'.split(' ');
/**
 * Shop and its client Books belong here through phase 20. Tour, Coast and Review hang on project
 * 12, which has nothing of person 1. Print is absent although its project Shop is present.
 */
const OWN_PROJECTS = 'Acme Books Shop Site Build Launch'.split(' ');
const ALL = ['Mine', 'Studio', 'Web', 'Sales', 'Ann', 'Ben', 'Cy', 'Designer', 'Writer', 'Remote'];
const MEMBER = { account_type_id: AccountType.Member, access: 0 };
const MANAGER = { account_type_id: AccountType.Manager };
const EVERY_TASK = ['Copy', 'Proof', 'No task used'];

// Undoes the spy on config.platform, which would otherwise leave later tests running as the mobile
// app.
afterEach(() => vi.restoreAllMocks());

// Each row names one set of visible names that both checks must return, and the tasks of the local
// check alone. Comparing the two member rows shows what a department changes: all projects and
// tasks open up, but still no people.
test.each<[who: string, user: Partial<CurrentUser>, visible: string[], tasks: string[]]>([
  [
    'an admin with departments',
    { account_type_id: AccountType.Admin, department_filter: [1] },
    [...ALL, ...ALL_PROJECTS],
    EVERY_TASK,
  ],
  ['a manager without departments', MANAGER, [...ALL, ...ALL_PROJECTS], EVERY_TASK],
  [
    'a manager of one department',
    { ...MANAGER, department_filter: [1] },
    ['Mine', 'Studio', 'Web', 'Ann', 'Designer', 'Writer', 'Remote', ...ALL_PROJECTS],
    EVERY_TASK,
  ],
  ['a member who sees nobody else', MEMBER, ['Mine', ...OWN_PROJECTS], ['Copy']],
  [
    'such a member with a department',
    { ...MEMBER, department_filter: [1] },
    ['Mine', ...ALL_PROJECTS],
    EVERY_TASK,
  ],
  ['such a member without a person', { ...MEMBER, people_id: null }, ['Mine'], []],
])('%s', (_who, user, visible, tasks) => {
  const found = findVisible(user);
  // Only the local names need this, as findVisible has already kept 'None' out of the remote ones.
  const isNamed = (val: string) => val !== 'None';
  expect(found.local.filter(isNamed)).toEqual(visible);
  expect(found.remote).toEqual(visible);
  expect(found.tasks).toEqual(tasks);
});

// The two checks differ while the account record is missing. The local one holds back people,
// departments, job titles and person tags, whereas the remote one lets them all through, even Ben
// and Sales outside department 1. Both show only the user's own projects.
test('until the departments of a restricted manager are known, the store offers no people', () => {
  const { local, remote } = findVisible({ ...MANAGER, department_filter: [1] }, false);
  expect(local).toEqual(['Mine', ...OWN_PROJECTS]);
  expect(remote).toEqual([...ALL, ...OWN_PROJECTS]);
});

test('the single-user view of the mobile app offers only what is the user’s own', () => {
  const user = { account_type_id: AccountType.Admin, prefs: { mobile_suv: 1 } };
  // The preference has no effect by itself: on the default platform Ben is still offered.
  expect(findVisible(user).local).toContain('Ben');

  // The platform is replaced through its getter, so whatever reads it from here on sees the mobile
  // app.
  vi.spyOn(config, 'platform', 'get').mockReturnValue(ViravAzePlatform.Mobile);
  // Web is Ann's own department. Its parent Studio is not in the list, unlike in the row of the
  // manager restricted to department 1.
  const own = ['Mine', 'Web', 'Ann', 'Designer', 'Remote'];
  expect(findVisible(user).remote).toEqual([...own, ...ALL_PROJECTS]);
  expect(findVisible(user).local).toEqual(expect.arrayContaining(own));
  expect(findVisible(user).local).not.toContain('Ben');
  // Whoever has no department is offered that.
  expect(findVisible({ ...user, people_id: 3 }).local.slice(0, 3)).toEqual(['Mine', 'None', 'Cy']);
});

test('without a user, nothing is offered', () => {
  const state = createState({});
  // The default is evaluated only if there are no clients, and then it throws, so an empty context
  // cannot pass for a refused token.
  const [token = expect.unreachable('no client')] = getSearchDerivedContext(state).clients;
  const records = { ...state, peopleTasks: {}, userPrefs: {} };
  expect(isCandidateVisibleForUser(token, undefined, records)).toBe(false);
});

// Cy has employee_type 1 just as Ben does, yet gets neither of Ben's statuses: people_type_id 3
// yields the placeholder status alone.
test('a placeholder is neither full-time nor employed', () => {
  expect(people.map(getPersonStatuses)).toEqual([
    ['Part-time', 'Contractor'],
    ['Full-time', 'Employee'],
    ['Placeholder'],
  ]);
});
