/*
 * Checks that an edit the service doesn't accept rejects to its caller and leaves the whole state
 * as it was. One store is signed in and loaded once; each edit in a table is then dispatched under
 * three kinds of failure, and the state before is compared with the state after. The cases share
 * that store and nothing resets it, so an edit that did change something would hand the change on
 * to the cases after it.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Failure } from '../../../dev/service/switches/failures';
import { isFullTask } from '../reducers/tasks/taskRecords';
import type { AppThunk } from '../state/appThunk';
import { makeTag } from '../store/testing/makeTag';
import { serveCompany } from '../store/testing/serveCompany';
import { signInToService } from '../store/testing/signInToService';
import * as actions from '.';

const getService = serveCompany();

/**
 * A span of a hundred years, so that what is loaded doesn't hinge on the day the tests run.
 */
const ANY_DAY = ['2000-01-01', '2099-12-31'] as const;

/**
 * Loads the records that the edits below look up by id. An edit that needs a further kind of
 * record needs its load added here, or the lookup fails the test.
 */
const loadCompany = async () => {
  const store = await signInToService();
  const { dispatch } = store;
  await Promise.all([
    dispatch(actions.ensureAccountsLoaded()),
    dispatch(actions.ensureClientsLoaded()),
    dispatch(actions.ensureDepartmentsLoaded()),
    dispatch(actions.ensurePeopleLoaded()),
    dispatch(actions.ensureRolesLoaded()),
    dispatch(actions.ensureTagsLoaded()),
    dispatch(actions.ensureProjectsLoaded()),
    dispatch(actions.ensurePhasesLoaded()),
    dispatch(actions.ensureMilestonesLoaded()),
    dispatch(actions.fetchTaskMetas(1)),
    dispatch(actions.fetchTasksWithDates(...ANY_DAY)),
    dispatch(actions.fetchTimeoffsWithDates(...ANY_DAY)),
  ]);
  // What a task that was split before keeps.
  dispatch({ type: actions.SPLIT_TASK_FAILURE, taskId: '1001' });
  return store;
};

/**
 * Assigned in `beforeAll`, so it may be read only inside a test or in a function that a test
 * calls, not while the table of edits is being built.
 */
let store: Awaited<ReturnType<typeof loadCompany>>;
beforeAll(async () => {
  store = await loadCompany();
});
// The failures provoked here are expected, so their log output is silenced.
beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/**
 * A function rather than a finished thunk: the table is built as the module loads, before there is
 * a store to take records from.
 */
type Edit = () => AppThunk<Promise<unknown>>;

/**
 * `expect.unreachable` throws, so a record missing from the served company fails the test by its
 * id instead of passing undefined into an edit.
 */
const find = <Row>(rows: Record<string, Row>, id: number): Row =>
  rows[id] ?? expect.unreachable(`no record ${id}`);
/**
 * These lookups are functions too, so each edit reads the record from the loaded store when its
 * test runs.
 */
const person = () => find(store.getState().people.people, 4);
const phase = () => find(store.getState().phases.phases, 12);
const milestone = () => find(store.getState().milestones.milestones, 1);
/**
 * Besides a missing task, one that isn't held in full fails here, which also narrows the type for
 * the edits.
 */
const task = (id: number) => {
  const found = find(store.getState().tasks.tasks, id);
  return isFullTask(found) ? found : expect.unreachable(`no full task ${id}`);
};
/**
 * Copies task 1001 without its `task_id` and gives it a temporary one, the shape of a task that
 * the service hasn't stored yet.
 */
const newTask = () => {
  const { task_id, ...fields } = task(1001);
  return { ...fields, temporaryId: '8123.5' };
};
const form = { project_name: 'Shelf', status: 1 };
const templateForm = { project_name: 'Launch' };
const tag = makeTag({ tags_id: 1, name: 'Retained' });
const tagGroup = { id: 1, name: 'Kinds' };

/**
 * The key becomes the test's name. An action has several entries where its argument takes it down
 * different paths, such as a new or an existing record.
 */
const EDITS: Record<string, Edit> = {
  addDepartment: () => actions.addDepartment({ name: 'Film' }),
  updateDepartment: () => actions.updateDepartment(3, { name: 'Film' }),
  deleteDepartment: () => actions.deleteDepartment(2),

  addRole: () => actions.addRole({ name: 'Baker' }),
  updateRole: () => actions.updateRole(1, { name: 'Baker' }),
  deleteRole: () => actions.deleteRole(1),

  createTag: () => actions.createTag({ name: 'New' }),
  updateTag: () => actions.updateTag(tag),
  deleteTag: () => actions.deleteTag(tag),
  createTagGroup: () => actions.createTagGroup(tagGroup),
  updateTagGroup: () => actions.updateTagGroup(tagGroup),
  deleteTagGroup: () => actions.deleteTagGroup(tagGroup),

  'savePerson, a new one': () => actions.savePerson({ name: 'Ada' }, { add: [1], del: [] }),
  savePerson: () => actions.savePerson({ ...person(), name: 'Ada' }, { add: [3], del: [1] }),
  'savePerson with a typed department': () =>
    actions.savePerson({ ...person(), department_id: 'Film' }),
  'savePerson with a typed role': () => actions.savePerson({ ...person(), role_id: 'Baker' }),
  deletePerson: () => actions.deletePerson(4),
  bulkUpdatePeople: () => actions.bulkUpdatePeople([4, 7], { active: false }),
  bulkDeletePeople: () => actions.bulkDeletePeople([4, 7]),
  updatePersonProjects: () => actions.updatePersonProjects(4, { add: [3], del: [1] }),
  addPeopleToProject: () => actions.addPeopleToProject([1, 2], 1),
  removeAvatar: () => actions.removeAvatar({ personId: 4, myInfo: true }),

  updateProject: () => actions.updateProject(1, { name: 'Shelf' }),
  'updateProject with a form': () => actions.updateProject(1, form, false),
  updateProjectFromSidePanel: () => actions.updateProjectFromSidePanel(1, form, { del: [4] }),
  deleteProjectV2: () => actions.deleteProjectV2(1),
  cloneProject: () => actions.cloneProject(1),
  // `duplicateProject` gives a promise when called, not a thunk. The extra function makes it one,
  // so the request starts at the dispatch, after the failure has been set up.
  duplicateProject: () => () => actions.duplicateProject({ ...form, source_project_id: 1 }, form),
  shiftProject: () => actions.shiftProject(1, '2024-03-04'),
  bulkUpdateProjects: () => actions.bulkUpdateProjects([1, 2], { active: 0 }),
  bulkDeleteProjects: () => actions.bulkDeleteProjects([1, 2]),
  createTemplate: () => actions.createTemplate(templateForm),
  updateTemplate: () => actions.updateTemplate(1, templateForm),
  deleteTemplate: () => actions.deleteTemplate(1),

  // The undefined id comes after the spread and so overrides the id of the copied phase, which
  // makes the copy a new record.
  createPhase: () => actions.createPhase({ ...phase(), phase_id: undefined }),
  updatePhase: () => actions.updatePhase({ ...phase(), phase_name: 'Drafts', active: false }),
  'updatePhase, its dates': () =>
    actions.updatePhase({ ...phase(), end_date: '2099-01-01' }, { opts: { isResize: true } }),
  shiftPhaseTimeline: () => actions.shiftPhaseTimeline({ ...phase(), start_date: '2024-03-04' }),
  updatePhaseFromSidePanel: () => actions.updatePhaseFromSidePanel(12, { status: 1 }),
  storePhaseRecord: () =>
    actions.storePhaseRecord({ ...actions.mapPhaseToPhaseRecord(phase()), phase_name: 'Drafts' }),
  'storePhaseRecord, a new one': () =>
    actions.storePhaseRecord({
      ...actions.mapPhaseToPhaseRecord(phase()),
      phase_id: 0,
      project_id: 1,
    }),
  deletePhase: () => actions.deletePhase(12),

  // As with the phase, the undefined id turns the copy into a new milestone.
  createMilestone: () => actions.createMilestone({ ...milestone(), milestone_id: undefined }),
  updateMilestone: () => actions.updateMilestone({ ...milestone(), date: '2024-03-04' }),
  removeMilestone: () => actions.removeMilestone(milestone()),

  createTaskMetaAction: () => actions.createTaskMetaAction({ task_name: 'New', project_id: 1 }),
  updateTaskMetaAction: () => actions.updateTaskMetaAction({ task_name: 'New' }, 102),
  deleteTaskMetaAction: () => actions.deleteTaskMetaAction(102),
  bulkDeleteTaskMetaAction: () => actions.bulkDeleteTaskMetaAction([101, 102]),
  mergeTaskMetasAction: () => actions.mergeTaskMetasAction({ task_meta_ids: [101, 102] }),

  updateTask: () =>
    actions.updateTask({ ...task(1001), people_ids: [1], project_id: 3, phase_id: 0, hours: 1 }),
  'updateTask, a new link': () =>
    actions.updateTask({ ...task(1003), root_task_id: '1001', parent_task_id: '1001' }),
  'updateTask, a repetition': () =>
    actions.updateTask({ ...task(1002), task_id: '1002_3', notes: 'Later' }),
  deleteTask: () => actions.deleteTask(task(1008)),
  insertTask: () => actions.insertTask(newTask()),
  replaceTask: () => actions.replaceTask(newTask()),
  // The first entry is task 1001 with its original beside it; the second is a copy under a
  // temporary id, the part that the split would add.
  splitTask: () =>
    actions.splitTask([
      { entity: task(1001), originalEntity: task(1001) },
      { entity: { ...task(1001), task_id: '8123.5' } },
    ]),
  // Moves the end of tasks 1008 and 1009 in one edit, so neither may keep its new date after a
  // failure.
  updateLinkedTasks: () =>
    actions.updateLinkedTasks({
      type: 'linkedTasks',
      group: [1008, 1009].map((id) => ({ entity: { ...task(id), end_date: '2099-01-01' } })),
    }),
};

// The three failures reach the request code differently: an answer with an error status, no answer
// at all, and a page where data was expected.
describe.each<[how: string, failure: Omit<Failure, 'path'>]>([
  ['refuses', { status: 422 }],
  ['can’t be reached', { lost: 'before' }],
  ['is hidden behind a network’s own page', { html: '<html>Sign in to this network</html>' }],
])('when the service %s', (_how, failure) => {
  test.each(Object.entries(EDITS))('%s changes nothing and tells', async (_name, edit) => {
    const service = getService();
    // A deep copy, so that an edit which mutates a record in place is noticed; a mere reference
    // would change along with the state and still compare equal.
    const before = structuredClone(store.getState());
    // Drops the calls of the load and of earlier cases, which would otherwise satisfy the check
    // for calls below.
    service.forgetCalls();
    // The failure has no last time, so an edit that sends several requests or tries again meets it
    // at each one.
    service.fail({ path: '', times: Number.POSITIVE_INFINITY, ...failure });
    // A rejection becomes `{ error }`. An edit that resolves leaves its own result here, so
    // swallowing the failure makes the match on `error` fail.
    const outcome = await store.dispatch(edit()).catch((error) => ({ error }));
    // Without this, an edit that gave up before sending anything would pass merely because the
    // state is unchanged.
    expect(service.calls()).not.toEqual([]);
    expect(outcome).toMatchObject({ error: expect.anything() });
    // `toEqual` treats a key holding undefined like a missing key, so such a leftover wouldn't
    // count as a change.
    expect(store.getState()).toEqual(before);
  });
});
