/*
 * Runs the task thunks against a signed-in store whose network is a fake fetch. A test sets
 * `answer`, dispatches a thunk, then compares the stored tasks with the list of requests sent. The
 * store, the recorded calls and the answer are module variables, set anew before each test.
 * Several answers dispatch an action themselves before they return, which places somebody else's
 * change exactly between a request and its reply.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { RawTask, Task } from '@/libs/types/task';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { formatTask } from '../../lib/formatters';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { listCalls } from '../../lib/request/testing/listCalls';
import type { ReduxState } from '../../state/reduxState';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import {
  deleteTask,
  fetchLinkedEntities,
  fetchTask,
  fetchTasksWithDates,
  formatTaskForCreateRequest,
  formatTaskForRequest,
  insertTask,
  replaceTask,
  splitTask,
  updateLinkedTasks,
  updateTask,
} from '.';
import type { EditedTask, TaskChange } from './actionRecords';
import {
  CREATE_TASK_SUCCESS,
  DELETE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_META_SUCCESS,
} from './actionTypes';

beforeAll(initializeTestConfig);

/**
 * The `message` of this body becomes the message of the rejected error, which is why the tests
 * below look for 'No'.
 */
const REFUSED: FakeReply = { status: 422, json: { message: 'No' } };

/**
 * Ids are numbers here, as the service sends them. The overrides are spread last, so they win over
 * the defaults.
 */
const raw = (rest: Partial<RawTask> = {}): RawTask => ({
  task_id: 1,
  project_id: 3,
  phase_id: 0,
  task_meta_id: 300,
  people_ids: [4],
  start_date: '2026-01-05',
  end_date: '2026-01-09',
  hours: 8,
  billable: 1,
  status: 2,
  ...rest,
});
/**
 * The defaults pass through `formatTask`, which turns ids into text, but the overrides don't. A
 * test must therefore write `task_id: '2'`, not 2.
 */
const task = (rest: Partial<Task> = {}): Task => ({ ...formatTask(raw()), ...rest });

let store: TestStore;
let calls: RecordedCall[];
/**
 * Tests reassign this, even between two requests of one test, to choose the next reply. A promise
 * as the reply keeps a request under way.
 */
let answer: (call: RecordedCall) => FakeReply | Promise<FakeReply>;

/**
 * Replaces the whole store, so a test has to call it before it takes a snapshot with `stored()` or
 * dispatches anything.
 */
const startWith = (tasks: Task[], rest: Partial<ReduxState> = {}) => {
  store = createSignedInStore({
    tasks: { tasks: Object.fromEntries(tasks.map((t) => [t.task_id, t])) },
    ...rest,
  });
};

beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  startWith([task()]);
  answer = () => ({ json: raw() });
  // The arrow looks `answer` up at each call. Passing `answer` itself would pin the default reply,
  // and later assignments would have no effect.
  calls = fakeFetch((call) => answer(call));
});

/**
 * Reads the current state on each call, so a result kept in `before` can be compared with a later
 * one.
 */
const stored = () => store.getState().tasks.tasks;
const sent = () => listCalls(calls);

describe('a request', () => {
  // The round trip through JSON drops fields that are undefined, just as sending them would. The
  // checks for absent fields thus cover what reaches the service.
  const json = (edited: EditedTask) => JSON.parse(JSON.stringify(formatTaskForRequest(edited)));
  const { hours, ...withoutHours } = task();

  // Hours come from `hours`, parsed when they are text, then from `hours_pd` when `hours` is
  // missing, and 0 becomes 8. Of the priorities { 4: 2, 5: 1 } just the first is left, because the
  // task's `people_ids` are [4].
  test.each<[string, EditedTask, object]>([
    ['reads hours', { ...task(), hours: '7.5' }, { hours: 7.5 }],
    ['takes the other hours', { ...withoutHours, hours_pd: 6 }, { hours: 6 }],
    ['has a default', { ...task(), hours: 0 }, { hours: 8 }],
    ['names no repetition', task(), { repeat_state: 0, repeat_end_date: null }],
    [
      'leaves out priorities of others',
      task({ priority_info: { 4: 2, 5: 1 } }),
      { priority_info: { 4: 2 } },
    ],
    ['has a name in place of an id', task({ task_meta_id: null }), { name: '' }],
    ['has empty notes', task(), { notes: '', notes_meta: null, start_time: null }],
    ['keeps the split mode', { ...task(), actionMode: 'split' }, { actionMode: 'split' }],
  ])('%s', (_what, edited, expected) => {
    expect(json(edited)).toMatchObject(expected);
  });

  // Each override hits a separate rule: notes of 250 characters may be an excerpt of longer ones,
  // and `billable` is a boolean instead of 0 or 1. Sending either could overwrite a good value.
  test('leaves out what it must not change', () => {
    const edited = json({
      ...task({ repeat_state: 1, repeat_end_date: '2026-01-09', notes: 'n'.repeat(250) }),
      billable: true,
    });
    // The repetition ends on 2026-01-09, the task's own last day, so nothing is left to repeat and
    // the state falls from 1 to 0.
    expect(edited.repeat_state).toBe(0);
    for (const field of ['repeat_end_date', 'notes', 'notes_meta', 'billable', 'name']) {
      expect(edited).not.toHaveProperty(field);
    }
  });

  // A new task has no longer notes at the service that an excerpt could overwrite, so the length
  // rule for edits doesn't apply.
  test('of a new task has its notes, whatever their length, and no id', () => {
    const created = formatTaskForCreateRequest(task({ notes: 'n'.repeat(250) }));
    expect(created.notes).toHaveLength(250);
    expect(created).not.toHaveProperty('task_id');
    expect(created).not.toHaveProperty('integration_status');
  });
});

describe('an edit', () => {
  test('is shown at once and reconciled with the answer', async () => {
    answer = () => {
      // This runs while the request is being answered, so it sees the store before the reply has
      // any effect.
      expect(stored()[1]).toMatchObject({ name: 'New' });
      return { json: raw({ name: 'Other', integration_status: 1 }) };
    };
    const edited = task({ name: 'New', repeat_end_date: '2026-01-09', repeat_state: 1 });
    await store.dispatch(updateTask(edited));
    // The edited name wins over 'Other' from the answer, while `integration_status`, which the
    // edit didn't touch, is taken from the answer.
    expect(stored()[1]).toMatchObject({ name: 'New', integration_status: 1, repeat_state: 0 });
    // The repeat state is cleaned up on a copy; the caller's object must keep its value.
    expect(edited.repeat_state).toBe(1);
    expect(sent()[0]?.[0]).toBe('PUT tasks/1');
  });

  test('that the service refuses leaves the tasks as they were', async () => {
    startWith([task(), task({ task_id: '2' })]);
    answer = () => REFUSED;
    const before = stored();
    // With a root the request goes to `linked-tasks/1`, and the edit may mark task 2 as the root
    // as well. A refusal has to restore both records.
    const edited = task({ root_task_id: '2', parent_task_id: '2' });
    await expect(store.dispatch(updateTask(edited))).rejects.toMatchObject({ message: 'No' });
    expect(stored()).toEqual(before);
    expect(sent()).toEqual([['PUT linked-tasks/1', [expect.objectContaining({ task_id: '1' })]]]);

    // Task 9 isn't in the store, so there is no earlier record to go back to, and the refused edit
    // must not leave one behind.
    await expect(store.dispatch(updateTask(task({ task_id: '9' })))).rejects.toBeDefined();
    expect(stored()).toEqual(before);
  });

  // Each turn names an edit by its index and the reply it gets, in the order in which the replies
  // arrive. In the last case 'second' is refused while 'first' is still open, so the notes fall
  // back to 'first', and its acceptance keeps them there.
  test.each<[string, [turn: number, reply: 'refuse' | 'accept'][], string]>([
    [
      'the newer one stays',
      [
        [0, 'refuse'],
        [1, 'accept'],
      ],
      'second',
    ],
    [
      'the newer one stays, also when it was accepted first',
      [
        [1, 'accept'],
        [0, 'refuse'],
      ],
      'second',
    ],
    [
      'none of two refused ones stays',
      [
        [0, 'refuse'],
        [1, 'refuse'],
      ],
      'before',
    ],
    [
      'none of them stays, in whichever order',
      [
        [1, 'refuse'],
        [0, 'refuse'],
      ],
      'before',
    ],
    [
      'the older one comes back',
      [
        [1, 'refuse'],
        [0, 'accept'],
      ],
      'first',
    ],
  ])('that is refused beside another one: %s', async (_what, turns, expected) => {
    startWith([task({ notes: 'before' })]);
    // Holds one resolver for each request in sending order, so index 0 answers 'first' and index 1
    // answers 'second'.
    const answers: ((reply: FakeReply) => void)[] = [];
    answer = () => new Promise((resolve) => answers.push(resolve));
    const edits = ['first', 'second'].map((notes) => {
      // The first edit is in the store as soon as it is dispatched, so the second one's original
      // already says 'first'. When both are refused, going back to that original would be wrong;
      // the notes must return to 'before'.
      const originalEntity = { ...task(), ...stored()[1] };
      return store.dispatch(updateTask(task({ notes }), { originalEntity })).catch(() => undefined);
    });
    // Both requests have to be out before any reply is given, or a resolver would still be
    // missing.
    await vi.waitFor(() => expect(answers).toHaveLength(2));
    for (const [turn, reply] of turns) {
      answers[turn]?.(reply === 'refuse' ? REFUSED : { json: raw() });
      // Waiting for the edit lets its outcome reach the store before the next reply. The catch
      // above keeps a refused edit from ending the test.
      await edits[turn];
    }
    expect(stored()[1]).toMatchObject({ notes: expected });
  });

  test('that is refused brings back no task that somebody deleted meanwhile', async () => {
    answer = () => {
      // The edit was given an original that could be restored, yet the deletion is newer and has
      // to win.
      store.dispatch({ type: DELETE_TASK_SUCCESS, item: raw(), isLiveUpdate: true });
      return REFUSED;
    };
    const edit = store.dispatch(updateTask(task({ notes: 'New' }), { originalEntity: task() }));
    await expect(edit).rejects.toBeDefined();
    expect(stored()).toEqual({});
  });

  test('that is refused leaves what others changed meanwhile', async () => {
    // The rename reaches the task through its `task_meta_id` 300. The refusal may take back the
    // notes alone, so the new name and `billable: 0` remain.
    answer = () => {
      const item = { task_meta_id: 300, task_name: 'Renamed', billable: 0 };
      store.dispatch({ type: UPDATE_TASK_META_SUCCESS, item, isLiveUpdate: true });
      return REFUSED;
    };
    await expect(store.dispatch(updateTask(task({ notes: 'New' })))).rejects.toBeDefined();
    expect(stored()[1]).toEqual(task({ name: 'Renamed', billable: 0 }));
  });

  test('that cannot be sent changes nothing', async () => {
    const print = vi.spyOn(console, 'error').mockReturnValue();
    // Without `people_ids` the request can't be built. That happens before the edit is shown, so
    // the slice stays the very same object and no call is made.
    const { people_ids, ...rest } = task({ notes: 'Private' });
    const before = store.getState().tasks;
    const edit = store.dispatch(updateTask({ ...rest, people_id: 4 }));
    await expect(edit).rejects.toThrow('Expected people_ids, not people_id');
    expect(print).toHaveBeenCalledWith('Task in error:', expect.objectContaining({ people_id: 4 }));
    // The logged task helps to find the cause, but the text of the notes must not get into the
    // log.
    expect(JSON.stringify(print.mock.calls)).not.toContain('Private');
    expect(store.getState().tasks).toBe(before);
    expect(calls).toEqual([]);
  });

  // With `taskWasntUpdated` the edited task itself takes the place of the answer, so the store
  // changes without a request.
  test('that the service knows already sends nothing', async () => {
    await store.dispatch(updateTask(task({ name: 'New' }), { taskWasntUpdated: true }));
    expect(stored()[1]).toMatchObject({ name: 'New' });
    expect(calls).toEqual([]);
  });

  const excerpt = 'n'.repeat(250);
  // All three edits carry the same 250 characters. They are sent only in the second case, where
  // 'before' is neither a possible excerpt nor begins with them. In the first, the original starts
  // with the same text; in the third, the original may be cut off itself, so nothing proves the
  // notes new.
  test.each([
    ['an excerpt of the notes', `${excerpt} and more`, undefined],
    ['new notes of that length', 'before', excerpt],
    ['what may be an excerpt twice', 'm'.repeat(250), undefined],
  ])('%s', async (_what, notes, expected) => {
    const originalEntity = task({ notes });
    startWith([originalEntity]);
    await store.dispatch(updateTask(task({ notes: excerpt }), { originalEntity }));
    expect(sent()[0]?.[1]?.notes).toBe(expected);
    // Notes that weren't sent must not show in the store either, so the longer original text
    // survives the edit.
    expect(stored()[1]).toMatchObject({ notes: expected ?? notes });
  });

  type Flag = boolean | 1 | undefined;
  // The columns are the flag of project 3, that of project 4, then the task's `billable` before
  // and after the move. A non-billable target gives 0 even when the origin is unknown. Going from
  // non-billable to billable gives 1, and an unknown target leaves the value alone.
  test.each<[string, Flag, Flag, 0 | 1, 0 | 1]>([
    ['to a non-billable project', undefined, true, 1, 0],
    ['to one that a bulk edit made non-billable', false, 1, 1, 0],
    ['to one whose billing is unknown', true, undefined, 1, 1],
    ['from a non-billable project', true, false, 0, 1],
    ['from one whose billing is unknown', undefined, false, 0, 0],
    ['between billable projects', false, false, 0, 0],
  ])('that moves a task %s', async (_what, from, to, billable, expected) => {
    // The other fields of the projects slice come from the store of `beforeEach`, so they must be
    // read before `startWith` replaces it.
    const { projects } = store.getState();
    const project = (non_billable: Flag) => ({ people_ids: [4], non_billable }) as never;
    const byId = { 3: project(from), 4: project(to) };
    startWith([task({ billable })], { projects: { ...projects, projects: byId } });
    await store.dispatch(updateTask(task({ billable, project_id: 4 })));
    expect(sent()[0]?.[1]?.billable).toBe(expected);
    expect(stored()[1]?.billable).toBe(expected);
  });
});

describe('a split', () => {
  // The first change is the stored task, the second the unsaved part with the temporary id 8123.
  // The start date of the second is the day of the split.
  const changes = (start_date = '2026-01-07'): TaskChange[] => [
    { entity: task(), originalEntity: task() },
    { entity: task({ task_id: '8123', start_date }) },
  ];
  // The task of 5 to 9 January comes back as 5 to 6 and 7 to 9 January, along with a third task
  // that is linked to the second.
  const parts = [
    raw({ end_date: '2026-01-06' }),
    raw({ task_id: 2, start_date: '2026-01-07' }),
    raw({ task_id: 3, start_date: '2026-01-12', parent_task_id: 2 }),
  ];

  test('names the unsaved part that the new task replaces, also after its live update', async () => {
    answer = () => {
      // The live update brings task 2 first and knows nothing of the temporary id. The answer
      // still has to add `replacesTempId` to the record that is already stored.
      store.dispatch({ type: CREATE_TASK_SUCCESS, item: parts[1], isLiveUpdate: true });
      return { json: { task: parts } };
    };
    // The same split is asked for twice at once. The second call resolves with undefined and sends
    // nothing, hence the single request below.
    const [first, second] = await Promise.all([
      store.dispatch(splitTask(changes())),
      store.dispatch(splitTask(changes())),
    ]);
    expect(first).toEqual({ task: parts });
    expect(second).toBeUndefined();
    expect(sent()).toEqual([['PUT split/task/1', { date: '2026-01-07' }]]);
    expect(Object.keys(stored())).toEqual(['1', '2', '3']);
    expect(stored()).toMatchObject({
      1: { end_date: '2026-01-06' },
      2: { replacesTempId: '8123' },
    });
  });

  test('that failed can be tried again', async () => {
    const before = stored();
    answer = () => REFUSED;
    // An empty date has its own error. Neither this failure nor the refusal after it may block the
    // later attempt, although a split under way does block a second one.
    await expect(store.dispatch(splitTask(changes('')))).rejects.toThrow('Missing split date');
    await expect(store.dispatch(splitTask(changes()))).rejects.toMatchObject({ message: 'No' });
    expect(stored()).toBe(before);
    answer = () => ({ json: { task: parts } });
    await store.dispatch(splitTask(changes()));
    expect(Object.keys(stored())).toEqual(['1', '2', '3']);
  });
});

describe('a load', () => {
  test('of some days takes dates and texts, and overwrites no newer task', async () => {
    answer = () => {
      // Task 2 is deleted while the load is under way, so its row in the answer is out of date and
      // must not bring it back.
      store.dispatch({ type: DELETE_TASK_SUCCESS, item: raw({ task_id: 2 }), isLiveUpdate: true });
      return { json: [1, 2, 3].map((task_id) => raw({ task_id, name: 'Loaded' })) };
    };
    await store.dispatch(fetchTasksWithDates('2026-01-05', new Date(2026, 0, 11)));
    expect(sent()).toEqual([['GET tasks/all?start_date=2026-01-05&end_date=2026-01-11']]);
    // Task 1 was stored before and keeps its empty name, since this load doesn't ask to replace
    // stored tasks. Task 3 is new and is taken from the answer.
    expect(stored()).toMatchObject({ 1: { name: '' }, 3: { name: 'Loaded' } });
    expect(Object.keys(stored())).toEqual(['1', '3']);
    expect(store.getState().tasks).toMatchObject({ isLoading: false, fullyHydrated: true });
  });

  test('that was asked for earlier and ends last undoes nothing', async () => {
    const held = promiseWithResolvers<FakeReply>();
    // The third argument lets a load replace tasks that the store has already, as 'Newer' does
    // below.
    const load = () => store.dispatch(fetchTasksWithDates('2026-01-05', '2026-01-11', true));
    answer = () => held.promise;
    const older = load();
    // The first request must have picked up the held reply before `answer` changes, or both loads
    // would get the same rows.
    await vi.waitFor(() => expect(calls).toHaveLength(1));
    answer = () => ({ json: [raw({ name: 'Newer' })] });
    await load();
    // The older answer comes last. Its row for task 1 loses to the newer load, but task 7, which
    // that load didn't contain, is still added.
    held.resolve({ json: [raw({ name: 'Older' }), raw({ task_id: 7 })] });
    await older;
    expect(stored()).toMatchObject({ 1: { name: 'Newer' }, 7: { task_id: '7' } });
  });

  test('that fails is reported once and keeps the tasks', async () => {
    const report = vi.spyOn(logger, 'error').mockReturnValue();
    answer = () => REFUSED;
    // A failed load resolves; the logger is the one place where the error shows up.
    await store.dispatch(fetchTasksWithDates('2026-01-05', '2026-01-11'));
    expect(report).toHaveBeenCalledExactlyOnceWith(
      'Failed to fetch tasks with dates',
      expect.objectContaining({ message: 'No' }),
    );
    expect(store.getState().tasks).toMatchObject({ isLoading: false, tasks: { 1: task() } });
  });

  test('of one task brings its whole notes, but not over an edit made meanwhile', async () => {
    answer = () => ({ json: raw({ notes: 'Whole' }) });
    expect(await store.dispatch(fetchTask(1))).toMatchObject({ notes: 'Whole' });
    expect(stored()[1]).toMatchObject({ notes: 'Whole' });
    answer = () => {
      // The edit arrives between the request and its reply, so the loaded notes are older than the
      // stored ones and are dropped.
      store.dispatch({ type: UPDATE_TASK, item: task({ notes: 'Newer' }) });
      return { json: raw({ notes: 'Whole' }) };
    };
    await store.dispatch(fetchTask(1));
    expect(stored()[1]).toMatchObject({ notes: 'Newer' });
  });

  test('of a chain happens once, after a failure again', async () => {
    // Task 1 has no root and needs no request, while task 5 is the root of its own chain.
    startWith([task(), task({ task_id: '5', root_task_id: '5' })]);
    await store.dispatch(fetchLinkedEntities('1'));
    expect(calls).toEqual([]);
    answer = () => REFUSED;
    await expect(store.dispatch(fetchLinkedEntities('5'))).rejects.toBeDefined();
    answer = () => ({ json: { tasks: [raw({ task_id: 6, root_task_id: 5 })], timeoffs: [] } });
    await store.dispatch(fetchLinkedEntities('5'));
    // Task 6 belongs to root 5, whose chain has just been loaded, so no third request follows. The
    // two in the list are the failed attempt and the repeated one.
    await store.dispatch(fetchLinkedEntities('6'));
    expect(sent()).toEqual([['GET linked-tasks/5'], ['GET linked-tasks/5']]);
    expect(stored()[6]).toMatchObject({ root_task_id: '5' });
  });
});

// Unlike an edit, a refused deletion doesn't reject: callers have to look at the resolved value,
// which is the failure action, or undefined on success.
test('a refused deletion resolves with its failure, and the task stays', async () => {
  answer = () => REFUSED;
  const item = task({ task_id: '1_2' });
  expect(await store.dispatch(deleteTask(item))).toMatchObject({
    type: 'DELETE_TASK_FAILURE',
    item,
    error: { message: 'No' },
  });
  expect(Object.keys(stored())).toEqual(['1']);
  answer = () => ({ status: 204 });
  expect(await store.dispatch(deleteTask(item))).toBeUndefined();
  // The id '1_2' is sent as 1, and the success removes the stored task 1.
  expect(sent()).toEqual([['DELETE tasks/1'], ['DELETE tasks/1']]);
  expect(stored()).toEqual({});
});

test.each([
  ['insert', insertTask],
  ['replace', replaceTask],
])('%s on the schedule', async (mode, change) => {
  // An unsaved task has a `temporaryId` in place of a `task_id`.
  const { task_id, ...created } = task();
  const added = { ...created, temporaryId: '8123' };
  answer = () => REFUSED;
  const onError = vi.fn();
  const before = stored();
  await expect(store.dispatch(change(added, onError))).rejects.toMatchObject({ message: 'No' });
  // The callback is told of the failure once and without arguments, in addition to the rejection.
  expect(onError).toHaveBeenCalledExactlyOnceWith();
  expect(stored()).toBe(before);

  // One answer both creates task 2 and deletes task 1. The store must apply both parts and link
  // the new task to the temporary id 8123.
  answer = () => ({ json: { task: [raw({ task_id: 2 })], delete: { task: [{ task_id: 1 }] } } });
  expect(await store.dispatch(change(added))).toMatchObject({ item: added });
  expect(sent()[1]?.[0]).toBe(`POST schedule/${mode}/task`);
  expect(stored()).toEqual({ 2: expect.objectContaining({ replacesTempId: '8123' }) });
});

test('a chain of linked tasks is sent together', async () => {
  const group = ['1', '2'].map((task_id) => ({
    entity: task({ task_id, end_date: '2026-01-12' }),
    originalEntity: task({ task_id }),
  }));
  answer = () => ({ json: [raw({ end_date: '2026-01-12' })] });
  await store.dispatch(updateLinkedTasks({ type: 'linkedTasks', group }));
  const dates = { start_date: '2026-01-05', end_date: '2026-01-12' };
  // The first task of the group is sent in full, the others with just their id and dates.
  expect(sent()).toEqual([
    [
      'POST linked-tasks',
      [expect.objectContaining({ people_ids: [4], ...dates }), { task_id: '2', ...dates }],
    ],
  ]);
  expect(stored()[1]).toMatchObject(dates);
  // A change that isn't a chain is rejected with an error instead of being sent.
  await expect(store.dispatch(updateLinkedTasks({ type: 'task' }))).rejects.toThrow('Unsupported');
});
