/*
 * Tests the project actions against a fake fetch: a test sets `answer`, dispatches an action, then
 * looks at the requests sent and at the state of the store. Each test starts with a new store, a
 * new list of calls and a default reply, so nothing carries over. Besides loading, mapping and
 * editing, the tests cover what refusals do, how copies and shifts are stored, and how templates
 * are sent.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { type Project, ProjectStatus, type RawProject } from '@/libs/types/project';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { budgetUsage } from '../../api3/budgetUsage';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { APP_HOST, initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ProjectsState } from '../../state/projects';

import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { determineEntityStatus } from '../projects.helpers';
import { updateTask } from '../tasks/updateTask';
import { bulkDeleteProjects, bulkUpdateProjects } from './bulkProjects';
import { ensureProjectLoaded, ensureProjectsLoaded } from './loadProjects';
import { mapProjectToV3, type ProjectForm } from './mapProjectToV3';
import {
  cloneProject,
  createProject,
  deleteProjectV2,
  duplicateProject,
  shiftProject,
  updateProject,
} from './projects';
import { updateProjectFromSidePanel } from './sidePanel';
import { createTemplate } from './templates';

beforeAll(initializeTestConfig);

const V3 = `${APP_HOST}/svc/api3/v3/`;
const LISTS = { active: 'GET projects/all', archived: 'GET projects/all archived' };

/**
 * The service gives the manager as text here, while the store's record holds the number 12.
 */
const reply = (rest: Partial<RawProject> = {}): RawProject => ({
  project_id: 7,
  name: 'Website',
  active: 1,
  project_manager: '12',
  ...rest,
});

let store: TestStore;
let calls: RecordedCall[];
let answer: (call: RecordedCall) => FakeReply;

const startWith = (projects: Partial<ProjectsState> = {}) => {
  store = createSignedInStore({ projects });
};

/**
 * Has another name than `reply()`, so a test can tell the record from before an edit from the one
 * that came back.
 */
const stored = { project_id: 7, project_name: 'Old', people_ids: [], tags: [] } as Partial<Project>;

beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(logger, 'log').mockReturnValue();
  startWith({ projects: { 7: stored as Project } });
  answer = () => ({ json: reply() });
  // The wrapper looks up `answer` at each call, so a test can assign a new one even between two
  // requests.
  calls = fakeFetch((call) => answer(call));
});

/**
 * Shortens a call to its method and the path after the version, such as "GET projects/all
 * archived". Other query parameters are dropped, so these tests don't check them.
 */
const describeCall = ({ method, url }: RecordedCall) => {
  const { pathname, searchParams } = new URL(url);
  const path = pathname.replace(new URL(V3).pathname, '');
  return `${method} ${path}${searchParams.has('archived') ? ' archived' : ''}`;
};
const sent = () => calls.map(describeCall);
/**
 * A request without a text body counts as null, which keeps the list in step with the calls.
 */
const bodies = () => calls.map(({ body }) => (typeof body === 'string' ? JSON.parse(body) : null));

describe('loading projects', () => {
  beforeEach(() => {
    // The address for archived projects also contains "projects/all", so it has to be tested
    // first. Otherwise the active project would be given for both lists.
    answer = ({ url }) => ({
      json: url.includes('archived')
        ? [reply({ project_id: 8, active: 0 })]
        : url.includes('projects/all')
          ? [reply()]
          : [],
    });
  });

  // A load that is under way isn't repeated even when forced. A forced load asks again for the
  // archived projects only if they had been loaded before, and a loaded store that lacks them asks
  // for just those.
  test.each([
    [{ loadState: 'LOADED' }, {}, []],
    [{ loadState: 'LOADED' }, { includeArchived: true }, [LISTS.archived]],
    [{ loadState: 'LOADED', archivedProjectsLoaded: true }, { includeArchived: true }, []],
    [{ loadState: 'LOADING' }, { forceLoad: true }, []],
    [{ loadState: 'LOAD_FAILED' }, {}, [LISTS.active]],
    [{ loadState: 'LOADED' }, { forceLoad: true }, [LISTS.active]],
    [
      { loadState: 'LOADED', archivedProjectsLoaded: true },
      { forceLoad: true },
      [LISTS.active, LISTS.archived],
    ],
  ] satisfies [Partial<ProjectsState>, object, string[]][])(
    'from %j with %j asks for %j',
    async (state, options, requests) => {
      // Replaces the store that `beforeEach` made, so project 7 isn't in it.
      startWith(state);
      await store.dispatch(ensureProjectsLoaded(options));
      expect(sent()).toEqual(requests);
    },
  );

  // Budgets are fetched once when a project has a budget type other than 0, but not after a forced
  // load.
  test.each([
    [{}, 1, 1],
    [{}, 0, 0],
    [{ forceLoad: true }, 1, 0],
  ])('with %j and the budget type %i asks for budgets %i times', async (options, type, times) => {
    const fetchBudgets = vi.spyOn(budgetUsage, 'fetchBudgetUsage').mockResolvedValue([]);
    answer = () => ({ json: [reply({ budget_type: type })] });
    await store.dispatch(ensureProjectsLoaded(options));
    expect(store.getState().projects.loadState).toBe('LOADED');
    expect(fetchBudgets).toHaveBeenCalledTimes(times);
  });

  // The second case has no error status: its text simply can't be read as JSON. Both must end in
  // the same failed state.
  test.each<[string, FakeReply]>([
    ['refused', { status: 400, json: { message: 'No' } }],
    ['answered with a page', { text: '<html>' }],
  ])('resolves when it is %s, and keeps the projects', async (_name, refusal) => {
    answer = () => refusal;
    await store.dispatch(ensureProjectsLoaded({ forceLoad: true }));
    // Project 7 is still the old record, so a failed reload doesn't empty the list.
    expect(store.getState().projects).toMatchObject({
      loadState: 'LOAD_FAILED',
      projects: { 7: stored },
    });
  });
});

/**
 * The base that other tests spread and override. It has neither a team nor an `active` flag, which
 * become null and 0 in the request.
 */
const form: ProjectForm = {
  project_name: 'Website',
  client_id: 0,
  project_manager: '12',
  status: ProjectStatus.Tentative,
  budget_type: 3,
  budget_priority: 0,
  budget_total: '1,234.5',
  default_hourly_rate: '90',
};

// Each case lists only the fields it is about, as `toMatchObject` ignores the rest. The amount
// "1,234.5" loses its comma, client 0 becomes null, and the member with `people_id` 0 is dropped
// from the team. A list becomes `set`, but a change with `add` and `del` passes through untouched.
test.each<[string, ProjectForm, object]>([
  [
    'a form',
    form,
    {
      client_id: null,
      project_manager: 12,
      tentative: 1,
      active: 0,
      project_team: null,
      budget_total: '1234.5',
      default_hourly_rate: '90',
    },
  ],
  ['hours have no rate', { ...form, budget_type: 1 }, { default_hourly_rate: null }],
  ['phases have their own totals', { ...form, budget_priority: 1 }, { budget_total: null }],
  [
    'without a level',
    { ...form, budget_priority: undefined },
    { budget_priority: 0, budget_total: null },
  ],
  ['a team can be emptied', { project_team: [] }, { project_team: { set: [] } }],
  [
    'a team of people',
    { project_team: [{ people_id: 3 }, { people_id: 0 }] },
    { project_team: { set: [{ people_id: 3 }] } },
  ],
  [
    'a change of the team',
    { project_team: { add: [], del: [3] } },
    { project_team: { add: [], del: [3] } },
  ],
])('the request of %s', (_name, input, request) => {
  expect(mapProjectToV3(input)).toMatchObject(request);
});

test('an entity’s own status wins over the flag', () => {
  // Status 0 must win over the flag although it is falsy. The flag alone gives 1, and an entity
  // with neither, or no entity at all, gives 2.
  const entities = [{ status: 0, tentative: 1 }, { tentative: 1 }, {}, undefined];
  expect(entities.map(determineEntityStatus)).toEqual([0, 1, 2, 2]);
});

describe('an edit', () => {
  test('sends a patch as it is, and tells what was there before its echo came', async () => {
    // The live update reaches the store before the reply does, so the store already holds the new
    // record when the edit resumes.
    answer = () => {
      store.dispatch({ type: 'projects/UPDATED', project: reply(), isLiveUpdate: true });
      return { json: reply() };
    };
    // A bare mock takes the place of the store's dispatch. It shows just what the edit itself
    // dispatches, without the live update above.
    const dispatch = vi.fn();
    const changes = { name: 'Website', project_team: { add: [{ people_id: 3 }] } };
    await updateProject(7, changes)(dispatch, store.getState);
    expect(sent()).toEqual(['PATCH projects/7']);
    expect(bodies()).toEqual([changes]);
    const project = { ...reply(), project_manager: 12 };
    const record = { type: 'projects/UPDATED', project, prevProject: stored };
    // One record is expected, and its `prevProject` is the old project, which the store no longer
    // holds by then.
    expect(dispatch.mock.calls).toEqual([[record]]);
  });

  test('of the side panel sends what was changed, without its own marks', async () => {
    // Priority 1 turns the total of 500 into null, and budget type 1 does the same to the rate.
    // Status 2 brings `tentative` 0 with it.
    const input = {
      budget_total: '500',
      budget_priority: 1,
      budget_type: 1,
      status: 2,
      common: true,
    };
    const team = { add: [{ people_id: 3, isAssignedToPhaseOnly: true }], del: [4] };
    await store.dispatch(updateProjectFromSidePanel(7, input, team));
    // The comparison is exact: fields that didn't change must be missing from the body, as JSON
    // leaves out undefined values.
    expect(bodies()).toEqual([
      {
        budget_total: null,
        budget_priority: 1,
        budget_type: 1,
        default_hourly_rate: null,
        status: 2,
        tentative: 0,
        all_pms_schedule: 1,
        project_team: { add: [{ people_id: 3 }], del: [4] },
      },
    ]);
  });

  // The edits are functions, so each is built inside its own test and not while the table is read.
  test.each([
    ['update', () => updateProject(7, { name: '' })],
    ['deletion', () => deleteProjectV2(7)],
    ['bulk update', () => bulkUpdateProjects([7], { active: 0 })],
    ['bulk deletion', () => bulkDeleteProjects([7, 8])],
    ['shift', () => shiftProject(7, '2024-01-01')],
    ['change in the side panel', () => updateProjectFromSidePanel(7, { active: false })],
    ['bulk update without changes', () => bulkUpdateProjects([7], {})],
  ])('that is refused changes nothing, and its caller learns of it: %s', async (_name, edit) => {
    answer = () => ({ status: 400, json: { message: 'No' } });
    const { projects } = store.getState();
    await expect(store.dispatch(edit())).rejects.toMatchObject({ message: expect.any(String) });
    // `toBe` asks for the very same object, so not even an equal copy may have replaced the state.
    expect(store.getState().projects).toBe(projects);
  });
});

test('the team shows who is on an edited task until the service refuses the edit', async () => {
  answer = () => ({ status: 400, json: { message: 'No' } });
  const { projects } = store.getState();
  const dates = { start_date: '2024-01-01', end_date: '2024-01-02' };
  const task = { ...dates, task_id: '1', project_id: 7, people_ids: [3] };
  const edit = store.dispatch(updateTask({ ...task, status: TaskStatusEnum.Scheduled }));
  // Has to be read before the edit is awaited, because the person is shown only until the refusal
  // arrives.
  expect(store.getState().projects.projects[7]?.people_ids).toEqual([3]);
  await expect(edit).rejects.toMatchObject({ message: 'No' });
  // Here `toEqual` is used: undoing the edit restores the content, though not necessarily the same
  // object.
  expect(store.getState().projects).toEqual(projects);
});

test('a refused project gives nothing, and the user reads the service’s reason', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const notify = vi.fn();
  // The dialog is opened through this global function, so the stub catches what the user would
  // read.
  vi.stubGlobal('reduxStoreDispatch', notify);
  answer = () => ({ status: 400, json: { Error: 'Too many projects' } });
  // The promise resolves with undefined instead of rejecting; a caller has to check for that.
  await expect(store.dispatch(createProject(form))).resolves.toBeUndefined();
  const error = { title: 'Error', message: 'Too many projects' };
  expect(notify).toHaveBeenCalledWith(
    expect.objectContaining({ modalSettings: expect.objectContaining({ error }) }),
  );
});

test('one project is deleted by itself, none is no request', async () => {
  answer = () => ({ status: 204 });
  await expect(store.dispatch(bulkDeleteProjects([]))).resolves.toBe(true);
  await store.dispatch(bulkDeleteProjects([7]));
  // `sent()` covers both calls above, so a single request also proves that the empty list sent
  // none.
  expect(sent()).toEqual(['DELETE projects/7']);
  expect(store.getState().projects.projects).toEqual({});
});

test('a copy is fetched whole; without one the answer is false', async () => {
  // The copy's id comes in a list under the id of its source: project 7 was copied to project 9.
  // The GET then brings the copy's fields.
  answer = ({ method }) => ({
    json: method === 'POST' ? { result: { 7: [{ project_id: 9 }] } } : reply({ project_id: 9 }),
  });
  await store.dispatch(cloneProject(7));
  expect(sent()).toEqual(['POST projects/bulk-clone', 'GET projects/9']);
  expect(store.getState().projects.projects[9]?.project_name).toBe('Website');
  // A reply that names no copy isn't an error, and no project is fetched for it.
  answer = () => ({ json: { result: {} } });
  await expect(store.dispatch(cloneProject(7))).resolves.toBe(false);
});

test('a duplicate gets dates only where its length counts and they changed', async () => {
  const dates = { start_date: '2024-01-01', end_date: '2024-01-31' };
  const source = { ...form, source_project_id: 7 };
  // The three calls are: changed dates without a length, a length with unchanged dates, and both a
  // length and changed dates. Only the last one sends its dates.
  await duplicateProject({ ...source, ...dates }, source);
  await duplicateProject({ ...source, ...dates, durationInDays: 31 }, { ...source, ...dates });
  await duplicateProject({ ...source, ...dates, durationInDays: 31 }, source);
  const none = { start_date: null, end_date: null };
  expect(bodies()).toMatchObject([none, none, dates]);
  expect(bodies()[0].attributes).not.toHaveProperty('project_team');
});

test('a shift moves the tasks, the milestones and the project at once', async () => {
  answer = ({ method }) => ({
    json:
      method === 'POST'
        ? { milestone: [{ milestone_id: 5, project_id: 7, name: 'Launch', date: '2024-02-01' }] }
        : reply({ start_date: '2024-01-01' }),
  });
  // Counts how often subscribers are told, which must be once although milestones and project are
  // stored by separate actions.
  const heard = vi.fn();
  store.subscribe(heard);
  // Months count from 0 in `Date`, so this is the first of January.
  await store.dispatch(shiftProject(7, new Date(2024, 0, 1), null));
  // The second body is null because the project is then fetched with a GET.
  expect(bodies()).toEqual([{ start_date: '2024-01-01' }, null]);
  expect(heard).toHaveBeenCalledTimes(1);
  const { milestones, projects } = store.getState();
  expect(milestones.milestones[5]?.date).toBe('2024-02-01');
  expect(projects.projects[7]?.start_date).toBe('2024-01-01');
});

test('a project is loaded with all that the store knows about it', async () => {
  // The reply has no client, yet the loaded project carries the name that stands for none.
  const project = await store.dispatch(ensureProjectLoaded(7));
  expect(project).toMatchObject({ project_name: 'Website', client_name: 'No Client' });
});

test('a template’s lists travel as texts', async () => {
  answer = () => ({ json: { ...reply(), project_template_id: 3 } });
  const phases = [
    { name: 'Design', color: '' },
    { name: 'Build', color: 'd23197' },
  ];
  // Budget type 0 would clear the rate of a project, but a template keeps its 90. The empty color
  // of the first phase is left out of the text.
  await store.dispatch(createTemplate({ ...form, budget_type: 0, phases }));
  expect(bodies()[0]).toMatchObject({
    phases: JSON.stringify([{ name: 'Design' }, phases[1]]),
    milestones: null,
    default_hourly_rate: '90',
  });
  expect(store.getState().projects.templates[3]?.project_name).toBe('Website');
});
