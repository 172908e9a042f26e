/*
 * Checks how projects are enriched, grouped into options and limited to what the user may pick,
 * and which objects survive a change. One builder fills a test store from partial projects and
 * phases, with a fixed user of account 12 and person 3; a second one derives a state in which a
 * single project differs. Selectors are then read from these plain states.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { AccountType } from '@/libs/types/account';
import type { Person } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import { type Project, ProjectStatus } from '@/libs/types/project';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import { getAccessibleProjects } from './accessibleProjects';
import { getDefaultDropdownProject } from './defaultProject';
import { getProjects, getProjectsMap, selectEnhancedProjectById } from './projects';
import { getProjectsByClient, getProjectsByClientId } from './projectsByClient';
import {
  getAllProjectsOptions,
  getPMLoggableNonTentativeProjectsOptions,
  getProjectsOptions,
} from './projectsOptions';
import {
  getArchivedProjectsIdsSet,
  getProjectIsFullyLoaded,
  getProjectsIdsSet,
  getRecentProjectColors,
} from './projectsSlice';

initializeTestConfig();

const ME = 3;
/**
 * The mixed case is on purpose useful: ignoring case, "acme" comes first, while by character code
 * "Beta" does.
 */
const CLIENTS = { 1: 'acme', 2: 'Beta' };

const byId = <Stored>(key: keyof Stored, records: Partial<Stored>[]) =>
  Object.fromEntries(records.map((record) => [record[key], record])) as Record<number, Stored>;

type Setup = { type?: AccountType; projects: Partial<Project>[]; phases?: Partial<Phase>[] };

/**
 * Defaults stand before the spread, so a test may override each of them. The account type goes in
 * under both of its field names.
 */
const stateOf = ({ type = AccountType.Admin, projects, phases = [] }: Setup): ReduxState => {
  const user = { account_id: 12, admin_id: 12, account_type_id: type, account_tid: type };
  const stored = projects.map((project) => ({
    project_name: `Project ${project.project_id}`,
    active: true,
    status: ProjectStatus.Confirmed,
    people_ids: [],
    tags: [],
    ...project,
  }));
  const clients = Object.entries(CLIENTS).map(([id, client_name]) => ({
    client_id: Number(id),
    client_name,
  }));
  return createTestStore({
    currentUser: { ...user, people_id: ME },
    people: {
      people: byId<Person>('people_id', [{ people_id: ME, name: 'Me', tags: [] }]),
    },
    clients: { clients: byId('client_id', clients) },
    projects: { projects: byId('project_id', stored) },
    phases: { phases: byId('phase_id', phases) },
  }).getState();
};

/**
 * Copies just the path to the changed project. The other project objects, and the changed one's
 * untouched arrays, stay the same, which the identity checks below rely on.
 */
const change = (state: ReduxState, id: number, fields: Partial<Project>): ReduxState => {
  const { projects } = state.projects;
  const changed = { ...projects, [id]: { ...projects[id], ...fields } as Project };
  return { ...state, projects: { ...state.projects, projects: changed } };
};

test('a project is told with its client, everybody on it, and what the user may do', () => {
  // The user manages project 8 through account 12 but not project 7, hence the opposite rights.
  // Client 99 isn't stored, so project 8 reads "No Client" and its long name has no client part.
  const state = stateOf({
    type: AccountType.ProjectManager,
    projects: [
      { project_id: 7, project_name: 'Website', client_id: 1, people_ids: [5, 4], budget_type: 2 },
      { project_id: 8, project_name: 'Shop', client_id: 99, budget_type: 1, project_manager: 12 },
    ],
    phases: [
      { phase_id: 1, project_id: 7, people_ids: [4, 6], active: false },
      { phase_id: 2, project_id: 7, people_ids: [9] },
    ],
  });
  // The team [5, 4] comes first; phase 1 adds 6, since 4 is already there, and phase 2 adds 9. The
  // archived phase 1 counts as well.
  expect(getProjects(state)).toMatchObject([
    {
      client_name: 'acme',
      long_name: 'Website / acme',
      all_people_ids: [5, 4, 6, 9],
      canEdit: false,
      canSeeBudget: false,
      isMoneyBudgetType: true,
      people_rates: {},
    },
    {
      client_name: 'No Client',
      long_name: 'Shop',
      all_people_ids: [],
      canEdit: true,
      canSeeBudget: true,
      isMoneyBudgetType: false,
    },
  ]);
  // The look-up of one project must give the very object that the list holds.
  expect(selectEnhancedProjectById(state, 7)).toBe(getProjects(state)[0]);
  expect(selectEnhancedProjectById(state, 0)).toBeUndefined();
});

describe('what didn’t change stays the same object:', () => {
  const phase = { phase_id: 1, project_id: 7, people_ids: [4] };
  let state: ReduxState;
  beforeEach(() => {
    state = stateOf({
      projects: [{ project_id: 7, people_ids: [5] }, { project_id: 8 }],
      phases: [phase, { phase_id: 2, project_id: 8, people_ids: [9] }],
    });
  });

  test('all others, after one project was renamed', () => {
    const [website, shop] = getProjects(state);
    const renamed = change(state, 8, { project_name: 'Shop' });
    expect(getProjects(renamed)[0]).toBe(website);
    expect(getProjects(renamed)[1]).toMatchObject({ project_name: 'Shop' });
    // The renamed project is a new object with the same people_ids array, by which its joined list
    // of people is remembered.
    expect(getProjects(renamed)[1]?.all_people_ids).toBe(shop?.all_people_ids);
    expect(getProjectsIdsSet(renamed)).toBe(getProjectsIdsSet(state));
  });

  test('all others, after somebody joined a phase', () => {
    const [, shop] = getProjects(state);
    // Replacing phase 1 touches project 7 alone, although the whole map of phases is new.
    const phases = { ...state.phases.phases, 1: { ...phase, people_ids: [4, 6] } as Phase };
    const joined = getProjects({ ...state, phases: { ...state.phases, phases } });
    expect(joined[0]?.all_people_ids).toEqual([5, 4, 6]);
    expect(joined[1]).toBe(shop);
  });

  test('everything, after a change elsewhere', () => {
    // Both slices are new objects, but the map of projects within stays the same one, and that is
    // what counts.
    const elsewhere = { ...state, tasks: { ...state.tasks }, projects: { ...state.projects } };
    expect(getProjectsMap(elsewhere)).toBe(getProjectsMap(state));
    expect(getProjectsOptions(elsewhere)).toBe(getProjectsOptions(state));
  });
});

test('projects are offered by client, those without one last', () => {
  // Projects 3, 5, 6 and 7 end up without a known client: 5 names client 99, which isn't stored,
  // and the others name none. Of these, 6 is a draft and 7 is archived.
  const state = stateOf({
    projects: [
      { project_id: 1, project_name: 'alpha', client_id: 2 },
      { project_id: 2, project_name: 'Zeta', client_id: 2 },
      { project_id: 3, project_name: 'Own' },
      { project_id: 4, project_name: 'Site', client_id: 1 },
      { project_id: 5, project_name: 'Old', client_id: 99 },
      { project_id: 6, project_name: 'Draft', status: ProjectStatus.Draft },
      { project_id: 7, project_name: 'Done', active: 0 },
    ],
  });
  const labelsOf = (groups: ReturnType<typeof getProjectsOptions>) =>
    groups.map(({ name, options }) => [name, ...options.map(({ label }) => label)]);
  // Clients are ordered regardless of case, but within a client capitals go first, so "Zeta"
  // precedes "alpha". The draft and the archived project are missing here and appear in the list
  // of all projects.
  expect(labelsOf(getProjectsOptions(state))).toEqual([
    ['acme', 'Site'],
    ['Beta', 'Zeta', 'alpha'],
    ['No Client', 'Old', 'Own'],
  ]);
  expect(labelsOf(getAllProjectsOptions(state)).at(-1)).toEqual([
    'No Client',
    'Done',
    'Draft',
    'Old',
    'Own',
  ]);
  const [, , withoutClient] = getProjectsOptions(state);
  // Project 5 has a client_id, though an unknown one, so its label gets the prefix; project 3 has
  // none and shows its bare name.
  expect(withoutClient?.options.map(({ selectedLabel }) => selectedLabel)).toEqual([
    'No Client / Old',
    'Own',
  ]);
  expect(getProjectsByClient(state).map(({ name }) => name)).toEqual(['Beta', 'No Client', 'acme']);
  // Key 0 gathers the four projects without a known client, draft and archived ones included.
  expect(getProjectsByClientId(state)[0]).toHaveLength(4);
  expect([...getArchivedProjectsIdsSet(state)]).toEqual([7]);
});

test('members pick the projects that they are on, and log time on the same ones', () => {
  // The user is on the team of 1 and 4, on project 2 through its phase alone, and not on 3.
  const state = stateOf({
    type: AccountType.Member,
    projects: [
      { project_id: 1, people_ids: [ME] },
      { project_id: 2 },
      { project_id: 3 },
      { project_id: 4, people_ids: [ME], tentative: true },
    ],
    phases: [{ phase_id: 1, project_id: 2, people_ids: [ME], active: true }],
  });
  expect(getAccessibleProjects(state).map(({ project_id }) => project_id)).toEqual([1, 2, 4]);
  // None of these projects has a client, so there is a single group. Project 4 is missing because
  // it is tentative.
  const [group] = getPMLoggableNonTentativeProjectsOptions(state);
  expect(group?.options.map(({ value }) => value)).toEqual(['1', '2']);
});

test('a new entry begins with the last project, else with the first that the user may edit', () => {
  const state = stateOf({
    projects: [{ project_id: 3, active: false }, { project_id: 7 }, { project_id: 12 }],
  });
  // Project 3 is archived, so 7 is the first that can be edited, and its id comes back as text.
  expect(getDefaultDropdownProject(state)).toEqual({ project_id: '7' });
  const project = { project_id: 12 };
  // An editable last project is handed on as the same object, with its id still a number.
  expect(getDefaultDropdownProject({ ...state, lastUpdated: { project } })).toBe(project);
  // An archived last project is passed over, and the choice falls back to project 7.
  const archived = { ...state, lastUpdated: { project: { project_id: 3 } } };
  expect(getDefaultDropdownProject(archived)).toEqual({ project_id: '7' });
  expect(getDefaultDropdownProject(stateOf({ projects: [] }))).toEqual({});
});

test('colours come newest project first, each once', () => {
  // Projects 1 and 3 share a colour, which takes the place of the newer one, 3, and so follows
  // project 2. Project 4 has no creation time and comes last.
  const state = stateOf({
    projects: [
      { project_id: 1, color: 'aaaaaa', created: '2024-01-01 10:00:00' },
      { project_id: 2, color: 'bbbbbb', created: '2024-03-01 10:00:00' },
      { project_id: 3, color: 'aaaaaa', created: '2024-02-01 10:00:00' },
      { project_id: 4, color: 'cccccc' },
    ],
  });
  expect(getRecentProjectColors(state)).toEqual(['bbbbbb', 'aaaaaa', 'cccccc']);
});

test('only the number of a project tells that it is fully loaded', () => {
  const state = stateOf({ projects: [] });
  const loaded = { ...state, projects: { ...state.projects, fullyLoaded: [7] } };
  // The text "7" doesn't match the stored number 7, and 0 isn't in the list.
  expect([7, '7', 0].map((id) => getProjectIsFullyLoaded(loaded, id))).toEqual([
    true,
    false,
    false,
  ]);
});
