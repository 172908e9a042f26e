/*
 * Exercises the tasks reducer by folding actions over small stores of formatted tasks. The cases
 * follow tasks through loads, local creation and editing, the service's answers and live updates,
 * and then through changes to the projects, phases, task names, people and calendars they belong
 * to. Many expectations use toBe, because an action that changes nothing must return the same
 * state object.
 */
import { expect, test, vi } from 'vitest';
import type { RawTask, Task } from '@/libs/types/task';
import { LOGGED_TIME_DELETED } from '../actions/loggedTimes/actionTypes';
import { PEOPLE_BULK_DELETED, PERSON_PROJECTS_UPDATE } from '../actions/people/actionTypes';
import { PHASES_DELETED, PHASES_UPDATED } from '../actions/phases/actionTypes';
import {
  PROJECTS_BULK_DELETED,
  PROJECTS_BULK_UPDATED,
  PROJECTS_IMPORTED,
  PROJECTS_UPDATED,
} from '../actions/projects/actionTypes';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import type { SavedTask } from '../actions/tasks/actionRecords';
import {
  BATCH_DELETE_TASK_SUCCESS,
  CREATE_TASK,
  CREATE_TASK_FAILURE,
  CREATE_TASK_SUCCESS,
  DELETE_TASK_META_SUCCESS,
  DELETE_TASK_SUCCESS,
  FETCH_TASKS_SUCCESS,
  MERGE_TASK_META_SUCCESS,
  REPLACE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_FAILURE,
  UPDATE_TASK_META_SUCCESS,
  UPDATE_TASK_SUCCESS,
} from '../actions/tasks/actionTypes';
import { formatTask } from '../lib/formatters';
import type { TasksState } from '../state/tasks';
import tasks, { DEFAULT_STATE } from './tasks';

type Action = Parameters<typeof tasks>[1];

/**
 * Project 3, phase 30, task meta 300 and person 4 are the ids that most actions below aim at, so a
 * test overrides only the fields that matter to it.
 */
const raw = (rest: Partial<RawTask> = {}): RawTask => ({
  task_id: 1,
  project_id: 3,
  phase_id: 30,
  task_meta_id: 300,
  name: 'Draw',
  people_ids: [4],
  start_date: '2026-01-05',
  end_date: '2026-01-09',
  hours: 8,
  billable: 1,
  status: 2,
  ...rest,
});

/**
 * Rows pass through formatTask, so held tasks have the stored shape, with task_id as text, rather
 * than the raw one.
 */
const holding = (...rows: RawTask[]): TasksState => ({
  ...DEFAULT_STATE,
  tasks: Object.fromEntries(rows.map((row) => [row.task_id, formatTask(row)])),
});

/**
 * Applies the actions in order, each to the state that the one before it left.
 */
const after = (state: TasksState, ...actions: Action[]) => actions.reduce(tasks, state);

/**
 * A search row says less than a full task: one name for a group of ids, and for each id only
 * project, phase, billable and status.
 */
const searchRows = (...ids: number[]): Action => {
  const row = { projectId: 3, phaseId: 30, billable: 1, status: 2 } as const;
  return {
    type: SEARCH_CONTEXT_LOAD_FINISH,
    context: {
      tasks: [{ val: 'Found', ids: Object.fromEntries(ids.map((id) => [id, row])) }],
      timeoffs: [],
      savedSearches: {},
    },
    rebuild: false,
  };
};

test('loads fill gaps and search rows, and replace full tasks only when told to', () => {
  // Task 1 is held in full and keeps the name 'Draw' although the search found it too; task 2 is
  // new and comes in without people.
  const state = after(holding(raw()), searchRows(1, 2));
  expect(state.tasks).toMatchObject({ 1: { name: 'Draw' }, 2: { name: 'Found', people_ids: [] } });

  const items = [1, 2, 3].map((task_id) => raw({ task_id, name: 'Loaded' }));
  const load: Action = { type: FETCH_TASKS_SUCCESS, items };
  const namesAfter = (action: Action) =>
    Object.values(after(state, action).tasks).map(({ name }) => name);
  // A plain load leaves the full task 1 alone, replaces the search row of task 2 and adds task 3.
  // With rebuild, task 1 is replaced as well.
  expect(namesAfter(load)).toEqual(['Draw', 'Loaded', 'Loaded']);
  expect(namesAfter({ ...load, rebuild: true })).toEqual(['Loaded', 'Loaded', 'Loaded']);
  // With skipFormatting the items are a map of tasks that are already formatted, not a list of raw
  // rows. The refresh drops tasks 1 and 2, which that map lacks.
  const built = { 7: formatTask(raw({ task_id: 7, name: 'Built' })) };
  const refresh = { ...load, items: built, skipFormatting: true, shouldRefresh: true } as const;
  expect(after(state, refresh)).toMatchObject({ tasks: built, fullyHydrated: true });
  expect(namesAfter(refresh)).toEqual(['Built']);
});

test('a new task is there once, whether its answer or its live update comes first', () => {
  // Until the service answers, the task is stored under a temporary id, and createdTs repeats that
  // id so that the answer can be tied to it.
  const item: SavedTask = { ...formatTask(raw()), task_id: '8123', createdTs: '8123' };
  const start = after(holding(), { type: CREATE_TASK, item: { ...item, createdTs: '8123' } });
  expect(Object.keys(start.tasks)).toEqual(['8123']);

  // The answer carries createdTs and so points to the temporary task; the live update knows only
  // the real id.
  const answer: Action = { type: CREATE_TASK_SUCCESS, item: { ...raw(), createdTs: '8123' } };
  const echo: Action = { type: CREATE_TASK_SUCCESS, item: raw(), isLiveUpdate: true };
  // Whatever the order, the temporary record must be gone and one record must remain under 1. An
  // echo that comes last must not wipe replacesTempId, which it does not carry.
  for (const order of [[answer], [answer, echo], [echo, answer], [echo, answer, echo]]) {
    const { tasks: stored } = after(start, ...order);
    expect(Object.keys(stored)).toEqual(['1']);
    expect(stored[1]).toMatchObject({ task_id: '1', replacesTempId: '8123' });
  }
  const refused: Action = { type: CREATE_TASK_FAILURE, item: { createdTs: '8123' } };
  expect(after(start, refused).tasks).toEqual({});
});

test('a local edit keeps to the known fields and marks the root of a new chain', () => {
  const state = holding(raw(), raw({ task_id: 2 }));
  const people_ids = [12, 4];
  // Leaving billable out of the edit lets the expected 1 below prove that an absent field keeps
  // its held value.
  const { billable, ...edited } = formatTask(raw({ people_ids: [4] }));
  // The edit links task 1 to task 2, which makes task 2 the root of a chain, so it must be marked
  // with its own id. The temporaryId is no field of a task and must not be stored.
  const item: SavedTask = { ...edited, people_ids, root_task_id: '2', temporaryId: 'x' };
  const { tasks: stored } = after(state, { type: UPDATE_TASK, item });
  expect(stored[1]).toMatchObject({ people_ids: [12, 4], root_task_id: '2', billable: 1 });
  expect(stored[1]).not.toHaveProperty('temporaryId');
  expect(stored[2]).toMatchObject({ root_task_id: '2' });
  // The earlier state must stay as it was: marking the root has to copy task 2, not write into it.
  expect(state.tasks[2]).not.toMatchObject({ root_task_id: '2' });
});

test('edits of a repetition reach the task that it repeats', () => {
  const state = holding(raw());
  // The id '1_3' names a repetition of task 1. The edit must land on record 1 and keep its
  // task_id, not add a record under '1_3'.
  const live = { type: UPDATE_TASK, item: raw({ task_id: '1_3', name: 'New' }) } as const;
  const edited = after(state, { ...live, isLiveUpdate: true });
  expect(edited.tasks).toEqual({ 1: expect.objectContaining({ task_id: '1', name: 'New' }) });
  const previous = state.tasks[1];
  const item = { task_id: '1_3' };
  // A refused edit puts back the previous record itself, found through the same repetition id.
  const refused: Action = { type: UPDATE_TASK_FAILURE, error: 'No', item, previous };
  expect(after(edited, refused).tasks[1]).toBe(previous);
  expect(after(edited, { type: DELETE_TASK_SUCCESS, item }).tasks).toEqual({});
});

// Each row gives the fields set on the held task, the fields of the answer and the fields that
// should change. An expected value of undefined means that the state object itself must come back,
// as when '5' and 5 name the same link.
test.each<[string, Partial<Task>, Partial<RawTask>, Partial<Task> | undefined]>([
  ['nothing new', {}, { root_task_id: null }, undefined],
  ['the links as numbers', { root_task_id: '5' }, { root_task_id: 5 }, undefined],
  ['a broken link', { root_task_id: '5' }, { root_task_id: null }, { root_task_id: null }],
  ['a calendar status', {}, { integration_status: 1 }, { integration_status: 1 }],
  [
    'a task name that was left to the service',
    { task_meta_id: null },
    { task_meta_id: 301, billable: 0 },
    { task_meta_id: 301, billable: 0 },
  ],
])('the answer to an edit brings %s', (_what, stored, answer, expected) => {
  // The held task and previous are one object here, meaning that nothing touched the task while
  // the edit was under way. The next test covers the other case.
  const previous = { ...formatTask(raw()), ...stored };
  const state = { ...DEFAULT_STATE, tasks: { 1: previous } };
  // An integration_status of 0 must not count as a change by itself, while the row with 1 must
  // store it.
  const next = after(state, {
    type: UPDATE_TASK_SUCCESS,
    item: { task_id: 1, integration_status: 0, root_task_id: stored.root_task_id, ...answer },
    previous,
  });
  if (expected) expect(next.tasks[1]).toEqual({ ...previous, ...expected });
  else expect(next).toBe(state);
});

test('a live update of the links wins over the slower answer', () => {
  // The edit started from link 5, but the store already holds 6, so a newer value came in
  // meanwhile and the 7 of the answer is ignored.
  const previous = formatTask(raw({ root_task_id: 5 }));
  const state = holding(raw({ root_task_id: 6 }));
  const item = { ...raw({ root_task_id: 7 }), integration_status: 0 };
  expect(after(state, { type: UPDATE_TASK_SUCCESS, item, previous })).toBe(state);
});

test('a schedule change removes first, then stores', () => {
  // Task 1 is both deleted and stored and must end up as 'Cut'; storing first would lose it. Task
  // 2 is only deleted.
  const next = after(holding(raw(), raw({ task_id: 2 })), {
    type: REPLACE_TASK_SUCCESS,
    response: { task: [raw({ name: 'Cut' })], delete: { task: [{ task_id: 1 }, { task_id: 2 }] } },
    item: { temporaryId: '8123' },
  });
  expect(next.tasks).toEqual({
    1: expect.objectContaining({ name: 'Cut', replacesTempId: '8123' }),
  });
});

test('a calendar takes only its own synced tasks with it', () => {
  // Tasks 1 and 2 are synced with calendar 9. Task 3 has that calendar but is not synced, and task
  // 4 belongs to calendar 8, so each of them fails one condition.
  const synced = { ext_calendar_id: 9, integration_status: 1 };
  const state = holding(
    raw({ task_id: 1, ...synced, ext_calendar_event_id: 90 }),
    raw({ task_id: 2, ...synced, ext_calendar_recur_id: 91 }),
    raw({ task_id: 3, ...synced, integration_status: 0 }),
    raw({ task_id: 4, ...synced, ext_calendar_id: 8 }),
  );
  const idsWithout = (rest: object) =>
    Object.keys(
      after(state, {
        type: BATCH_DELETE_TASK_SUCCESS,
        item: { delete: { extCalendarId: '9', ...rest } },
      }).tasks,
    );
  expect(idsWithout({})).toEqual(['3', '4']);
  // Event ids narrow the deletion to tasks with that ext_calendar_event_id, and recurrence ids to
  // those with that ext_calendar_recur_id. Ids match as text or as numbers.
  expect(idsWithout({ extEventIds: ['90'] })).toEqual(['2', '3', '4']);
  expect(idsWithout({ extRecurIds: [91] })).toEqual(['1', '3', '4']);
});

const project = (rest: object) => ({ project_id: 3, ...rest }) as never;
const merged = { task_meta_id: 301, task_name: 'Paint', billable: 0 } as never;

// Each row pairs an action with the fields that it should change on task 1, or undefined for none.
// Flags that are missing or equal to the earlier ones change nothing. Where status and tentative
// disagree, status wins: status 0 with tentative 1 gives 0, while tentative 1 alone gives 1. A
// non_billable of 1 turns billable to 0.
test.each<[string, Action, Partial<Task> | undefined]>([
  [
    'a project that is renamed in a list without flags',
    {
      type: PROJECTS_UPDATED,
      project: project({ status: 2, tentative: 0, non_billable: 0 }),
      prevProject: project({ status: 2 }),
    },
    undefined,
  ],
  [
    'a reply that is silent on the flags',
    {
      type: PROJECTS_UPDATED,
      project: project({}),
      prevProject: project({ status: 1, tentative: true, non_billable: true }),
    },
    undefined,
  ],
  [
    'a project whose status says more than its flag',
    {
      type: PROJECTS_UPDATED,
      project: project({ status: 0, tentative: 1, non_billable: 1 }),
      prevProject: project({ status: 2, tentative: false, non_billable: false }),
    },
    { status: 0, billable: 0 },
  ],
  [
    'a bulk edit with ids as text',
    { type: PROJECTS_BULK_UPDATED, ids: ['3'], fields: { tentative: 1, non_billable: 1 } },
    { status: 1, billable: 0 },
  ],
  [
    'a phase that the store did not hold',
    {
      type: PHASES_UPDATED,
      phases: [{ phase_id: 30, status: 1, non_billable: 1 } as never],
      prevPhases: [{} as never],
    },
    undefined,
  ],
  [
    'a phase that becomes tentative',
    {
      type: PHASES_UPDATED,
      phases: [{ phase_id: 30, tentative: 1 } as never],
      prevPhases: [{ phase_id: 30, tentative: false } as never],
    },
    { status: 1 },
  ],
  ['a renamed task name', { type: UPDATE_TASK_META_SUCCESS, item: merged }, undefined],
  [
    'a merged task name',
    { type: MERGE_TASK_META_SUCCESS, item: merged, ids: { a: '300' } },
    { name: 'Paint', billable: 0, task_meta_id: 301 },
  ],
  ['an import without flags', { type: PROJECTS_IMPORTED, result: [project({})] }, undefined],
  ['phase 0, which stands for none', { type: PHASES_DELETED, phaseIds: ['0'] }, undefined],
])('%s', (_what, action, expected) => {
  // Task 2 has another project, no task meta and phase 0, so it must stay when phase '0' is
  // deleted.
  const state = holding(raw(), raw({ task_id: 2, project_id: 4, phase_id: 0, task_meta_id: null }));
  const next = after(state, action);
  if (!expected) expect(next).toBe(state);
  else expect(next.tasks).toEqual({ ...state.tasks, 1: { ...state.tasks[1], ...expected } });
});

test.each<Action>([
  { type: PROJECTS_BULK_DELETED, ids: ['3'] },
  { type: PHASES_DELETED, phaseIds: [30] },
  { type: DELETE_TASK_META_SUCCESS, ids: ['300'] },
])('tasks go with what they belong to: $type', (action) => {
  // Task 2 differs from task 1 in project, phase and task meta, so whichever is deleted, only task
  // 1 may go. Two of the rows give the id as text although tasks hold numbers.
  const other = { project_id: 4, phase_id: 0, task_meta_id: 301 };
  const next = after(holding(raw(), raw({ task_id: 2, ...other })), action);
  expect(Object.keys(next.tasks)).toEqual(['2']);
});

test('only a task of one person goes with that person', () => {
  const state = holding(
    raw({ task_id: 1 }),
    raw({ task_id: 2, people_ids: [4, 5] }),
    raw({ task_id: 3, people_ids: [4, 6], project_id: 4 }),
    raw({ task_id: 4, people_ids: [6] }),
  );
  // Reduces each task to its id followed by its people, so one comparison shows both which tasks
  // remain and who is left on them.
  const peopleAfter = (action: Action) =>
    Object.values(after(state, action).tasks).map(({ task_id, people_ids }) => [
      task_id,
      ...people_ids,
    ]);
  // Task 1 had only person 4 and goes. Task 2 had two people and stays, even though both are
  // deleted and none is left.
  expect(peopleAfter({ type: PEOPLE_BULK_DELETED, ids: ['4', 5] })).toEqual([
    ['2'],
    ['3', 6],
    ['4', 6],
  ]);
  // Person 4 leaves project 3 only: task 1 goes, task 2 keeps person 5, and task 3 keeps person 4
  // because it belongs to project 4.
  const update = { add: [], del: [3] };
  expect(peopleAfter({ type: PERSON_PROJECTS_UPDATE, personId: 4, update })).toEqual([
    ['2', 5],
    ['3', 4, 6],
    ['4', 6],
  ]);
});

test('deleting logged time gives its task a new record, so that the schedule offers it again', () => {
  const state = holding(raw());
  const deleted = { type: LOGGED_TIME_DELETED, id: 'a', loggedTime: {} } as const;
  const next = after(state, { ...deleted, task_id: 1 });
  // The contents must be equal while the record is a new object, since the changed identity is the
  // whole effect of this action.
  expect(next).toEqual(state);
  expect(next.tasks[1]).not.toBe(state.tasks[1]);
  // A deletion that names a task not held, or no task, must leave the state object as it is.
  expect(after(state, { ...deleted, task_id: 2 }, deleted)).toBe(state);
});

test('an update without a task is reported and changes nothing', () => {
  // The spy keeps the expected error out of the test output and records the message for the check
  // below.
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const state = holding(raw());
  expect(after(state, { type: UPDATE_TASK })).toBe(state);
  expect(report).toHaveBeenCalledWith('Trying to update task without item');
});
