import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { RawTask } from '@/libs/types/task';
import type { Timer } from '@/libs/types/timer';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { fetchLoggedTime } from '../../actions/loggedTimes/loadLoggedTimes';
import { fetchOneOffs } from '../../actions/oneOffs/oneOffs';
import { PROJECTS_LOAD_FINISH, PROJECTS_UPDATED } from '../../actions/projects/actionTypes';
import { updateProject } from '../../actions/projects/projects';
import { fetchTasksWithDates, updateTask } from '../../actions/tasks';
import { TIMER_FETCH_SUCCESS, TIMER_START, TIMER_UPDATE } from '../../actions/timer/actionTypes';
import { ensureActiveTimerLoaded } from '../../actions/timer/loadTimers';
import { reloadTimers } from '../../actions/timer/reloadTimers';
import { timerChanges } from '../../reducers/timer';
import type { AppThunk } from '../../state/appThunk';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { formatTask } from '../formatters';
import { type FakeReply, fakeFetch } from '../request/testing/fakeFetch';
import { initializeTestConfig } from '../request/testing/initializeTestConfig';

let store: TestStore;

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  store = createSignedInStore({});
});

const timer = (_id: string, active = true): Timer => ({
  _id,
  active,
  start_timestamp: 1,
  end_timestamp: active ? null : 9,
});

/** Sends a request; gives what answers it. */
const send = async (request: AppThunk<Promise<unknown>>) => {
  const held = promiseWithResolvers<FakeReply>();
  const calls = fakeFetch(() => held.promise);
  const end = store.dispatch(request);
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  return (json: unknown) => {
    held.resolve({ json });
    return end;
  };
};

test('a list that was read before an edit was saved doesn’t undo it', async () => {
  const raw = (notes: string): RawTask => ({
    task_id: 1,
    project_id: 3,
    people_ids: [4],
    start_date: '2026-01-05',
    end_date: '2026-01-09',
    hours: 8,
    billable: 1,
    status: 2,
    notes,
  });
  store = createSignedInStore({ tasks: { tasks: { 1: formatTask(raw('before')) } } });
  const save = await send(updateTask(formatTask(raw('edited'))));
  const list = await send(fetchTasksWithDates('2026-01-05', '2026-01-11', true));
  await save(raw('edited'));
  await list([raw('before')]);
  expect(store.getState().tasks.tasks[1]).toMatchObject({ notes: 'edited' });
});

test('a save tells all but what has changed since its request', async () => {
  const project = { project_id: 3, name: 'Shop', notes: 'Long notes', active: 1 as const };
  store.dispatch({ type: PROJECTS_UPDATED, project });
  const save = await send(updateProject(3, { name: 'Site' }));
  store.dispatch({ type: PROJECTS_UPDATED, project: { ...project, color: 'ff0000' } });
  // The list shortens the notes.
  const listed = { ...project, notes: 'Long' };
  store.dispatch({ type: PROJECTS_LOAD_FINISH, projects: [listed], archivedProjects: null });
  await save({ ...project, name: 'Site', color: '00ff00' });
  expect(store.getState().projects.projects[3]).toMatchObject({
    project_name: 'Site',
    description: 'Long notes',
    color: 'ff0000',
  });
});

test('what a later load has missed doesn’t come back with an earlier one', async () => {
  store.dispatch({ type: TIMER_START, timer: timer('gone') });
  const running = await send(ensureActiveTimerLoaded());
  fakeFetch(() => ({ json: [] }));
  await store.dispatch(reloadTimers());
  await running([timer('gone')]);
  expect(store.getState().timer.timers).toEqual([]);

  const load = fetchLoggedTime(4, '2026-01-05', '2026-01-11', true);
  const entry = { logged_time_id: 'gone', people_id: 4, date: '2026-01-05', hours: 1 };
  await (await send(load))([entry]);
  const earlier = await send(load);
  await (await send(load))([]);
  await earlier([entry]);
  const { gone } = store.getState().loggedTimes.loggedTimes;
  expect(gone).toMatchObject({ data_type: 'delete_placeholder' });
});

test('a timer that stops before it is loaded is listed as stopped', () => {
  const { getLoaded } = timerChanges.watch(store.getState);
  store.dispatch({ type: TIMER_UPDATE, timer: timer('a', false) });
  const timers = getLoaded([timer('a'), timer('b')]);
  store.dispatch({ type: TIMER_FETCH_SUCCESS, shouldRefresh: false, timers });
  expect(store.getState().timer.timers).toEqual([timer('b'), timer('a', false)]);
});

test('what the page keeps doesn’t grow with the number of loads', async () => {
  setFlagsFromString('--expose-gc');
  const collectGarbage: () => void = runInNewContext('gc');
  const days = ['2026-01-05', '2026-01-11'] as const;
  const states: WeakRef<object>[] = [];
  store.subscribe(() => {
    const { tasks, loggedTimes, oneOffs, timer } = store.getState();
    for (const slice of [tasks, loggedTimes, oneOffs, timer]) states.push(new WeakRef(slice));
  });
  fakeFetch(() => ({ json: [] }));
  for (let time = 0; time < 30; time += 1) {
    await store.dispatch(fetchTasksWithDates(...days, true));
    await store.dispatch(fetchLoggedTime(4, ...days, true));
    await store.dispatch(fetchOneOffs(...days));
    await store.dispatch(reloadTimers());
  }
  await new Promise((resolve) => setTimeout(resolve));
  collectGarbage();
  expect(new Set(states.flatMap((state) => state.deref() ?? [])).size).toBeLessThan(10);
});
