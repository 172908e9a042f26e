/*
 * Plays random sequences of own edits, changes made elsewhere and deliveries against a simulated
 * service, then checks that the store equals one loaded afresh. Requests, answers and live updates
 * wait in queues, and the test decides when each moves on, so they can overtake one another. All
 * choices come from one seed, which makes a failing sequence repeatable.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Task } from '@/libs/types/task';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getFullTasksList } from '../../selectors/tasks';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { createPostedService } from '../timer/testing/createPostedService';
import { createRandom } from '../timer/testing/createRandom';
import {
  deleteTask,
  fetchTask,
  fetchTasksWithDates,
  insertTask,
  replaceTask,
  splitTask,
  updateTask,
} from '.';
import { applyLiveTask } from './testing/applyLiveTask';

const TODAY = '2024-03-13';
const SAM = 104;
const ANTON = 102;
const ALL_DAYS = ['2000-01-01', '2100-01-01'] as const;

beforeAll(() => {
  initializeTestConfig();
  // Only Date is faked; settle needs a real setImmediate.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${TODAY}T08:00:00`) });
});
afterAll(() => {
  vi.useRealTimers();
});
beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/**
 * Lets the promise callbacks that are already due run before the next step, as setImmediate fires
 * after them.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/** What a load gives, too. */
const getRows = ({ getState }: ReturnType<typeof createSignedInStore>) =>
  getFullTasksList(getState()).map(
    ({
      created,
      created_by,
      modified,
      modified_by,
      createdTs,
      replacesTempId,
      notes,
      ...task
    }) => ({
      ...task,
      notes: notes.slice(0, 250),
    }),
  );

/**
 * Adding, removing or reordering random draws in here changes what every seed plays.
 */
const run = async (seed: number) => {
  const { below, pick, take } = createRandom(seed);
  const company = makeCompany(TODAY);
  // Few tasks, so that many changes meet.
  company.tasks.splice(0, 6);
  // Together with the line above, this keeps the tasks at indexes 6 to 9.
  company.tasks.splice(4);
  const service = createPostedService(company, SAM);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  // Nobody else moves the queues while this loads, so it delivers its own requests and answers
  // until the store is fully hydrated. Awaiting the load at once would hang.
  const createLoadedStore = async () => {
    const loaded = createSignedInStore();
    const loading = loaded.dispatch(fetchTasksWithDates(...ALL_DAYS));
    while (!loaded.getState().tasks.fullyHydrated) {
      await requests.shift()?.();
      answers.shift()?.(false);
      await settle();
    }
    await loading;
    return loaded;
  };
  const store = await createLoadedStore();
  const { dispatch, getState } = store;

  // Draws of 3 and then 2 give 14 to 16 March. The days stay between 11 and 17, so they need no
  // padding and cluster around TODAY.
  const dates = () => {
    const first = 11 + below(4);
    return { start_date: `2024-03-${first}`, end_date: `2024-03-${first + below(4)}` };
  };
  // All five candidates are built before one is picked, so each call draws the same amount of
  // random numbers whichever wins.
  const change = () =>
    pick([
      { hours: below(9) },
      dates(),
      { notes: `Note ${below(9)}` },
      { project_id: 1 + below(3) },
      { task_meta_id: null, name: `Name ${below(3)}` },
    ]);
  // The task is picked when the edit runs, from what the store holds by then; with an empty store
  // nothing happens.
  const ofTask = (edit: (task: Task) => unknown) => () => {
    const task = pick(getFullTasksList(getState()));
    return task && edit(task);
  };
  const ownEdits: (() => unknown)[] = [
    ofTask((task) => dispatch(updateTask({ ...task, ...change() }))),
    // Dragged: the schedule changes the stored record itself.
    ofTask((task) => {
      // Copied first, because Object.assign below writes the new dates into the stored record, and
      // the original would otherwise show them too.
      const originalEntity = { ...task };
      return dispatch(updateTask(Object.assign(task, dates()), { originalEntity }));
    }),
    // Refused: a task needs people.
    ofTask((task) => dispatch(updateTask({ ...task, ...change(), people_ids: [] }))),
    ofTask((task) => {
      const added = { ...task, task_id: `${below(1e9)}.5`, start_date: task.end_date };
      return dispatch(splitTask([{ entity: task, originalEntity: task }, { entity: added }]));
    }),
    ofTask((task) => dispatch(deleteTask(task))),
    ofTask(({ task_id, ...task }) => dispatch(insertTask({ ...task, ...dates() }))),
    ofTask(({ task_id, ...task }) => dispatch(replaceTask({ ...task, ...dates() }))),
    ofTask((task) => dispatch(fetchTask(task.task_id))),
    () => dispatch(fetchTasksWithDates(...ALL_DAYS, below(2) === 0)),
  ];

  const PATH = '/svc/api3/v3/tasks';
  // Works on the service's own tasks, so the store learns of these changes through live updates or
  // a later load. PUT is listed twice to make edits more frequent than additions and deletions.
  const changeElsewhere = () => {
    const task = pick(company.tasks);
    if (!task) return undefined;
    const { task_id, ...created } = task;
    const [method, path, body] = pick<[string, string, object?]>([
      ['PUT', `${PATH}/${task_id}`, change()],
      ['PUT', `${PATH}/${task_id}`, change()],
      ['POST', PATH, { ...created, ...dates() }],
      ['DELETE', `${PATH}/${task_id}`],
    ]) ?? ['', ''];
    return service.carryOut(pick([SAM, ANTON]) ?? ANTON, method, path, body);
  };

  // Live updates are applied in the order they were queued, while requests and answers are drawn
  // by the seeded take.
  const transport: (() => unknown)[] = [
    () => take(requests)?.(),
    () => take(answers)?.(below(10) === 0),
    () => applyLiveTask(store, liveUpdates.shift()),
  ];

  for (let step = 0; step < 60; step += 1) {
    // Of ten values, 0 and 1 start an own edit, 2 and 3 a change elsewhere, and 4 to 9 move a
    // queue.
    const choice = below(10);
    // Not awaited, since the edit can finish only after later steps deliver its request and
    // answer. Refused edits reject, which is expected here.
    if (choice < 2) Promise.resolve(pick(ownEdits)?.()).catch(() => undefined);
    else if (choice < 4) await changeElsewhere();
    else await pick(transport)?.();
    await settle();
  }
  // Delivering a request may queue an answer or a live update, so the lengths are summed anew each
  // round.
  while (requests.length + answers.length + liveUpdates.length > 0) {
    await pick(transport)?.();
    await settle();
  }

  expect(getRows(store), `seed ${seed}`).toEqual(getRows(await createLoadedStore()));
};

test('own edits, echoes and changes of others lead to one store in any order', async () => {
  const { SEED } = process.env;
  // Setting SEED replays a single sequence, the one named in a failure's message; otherwise seeds
  // 1 to 100 run.
  const seeds = SEED ? [Number(SEED)] : Array.from({ length: 100 }, (_each, index) => index + 1);
  // One after another, because the runs share the stubbed global fetch.
  for (const seed of seeds) await run(seed);
}, 60_000);
