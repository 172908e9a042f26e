import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { RawTaskMeta } from '@/libs/types/taskMeta';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import {
  getProjectTaskMetas,
  getTaskMetasLoadStateByProject,
  getTaskMetasOptions,
} from '../../selectors/taskMetas';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { DELETE_TASK_META_SUCCESS } from '../tasks/actionTypes';
import {
  bulkDeleteTaskMetaAction,
  createTaskMetaAction,
  fetchTaskMetas,
  mapRawTaskMetaToTaskMeta,
  mergeTaskMetasAction,
  prefetchTaskMetas,
  refreshTaskMetas,
} from './taskMetas';

beforeAll(initializeTestConfig);

const raw = (task_meta_id: number, rest: Partial<RawTaskMeta> = {}): RawTaskMeta => ({
  task_meta_id,
  task_name: 'Draw',
  project_id: 3,
  phase_id: 0,
  billable: 1,
  count_tasks: 0,
  count_logged_time: 0,
  ...rest,
});

let store: TestStore;
let calls: RecordedCall[];
let reply: FakeReply;

beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  store = createSignedInStore();
  reply = { json: [raw(1), raw(2)] };
  calls = fakeFetch(() => reply);
});

const getIds = () => getProjectTaskMetas(store.getState(), 3)?.map((meta) => meta.task_meta_id);
const getLoadState = () => getTaskMetasLoadStateByProject(store.getState(), 3);

test('a project’s names are loaded for a form each time, ahead of it only once', async () => {
  const { dispatch } = store;
  await dispatch(fetchTaskMetas(0));
  await dispatch(refreshTaskMetas(3));
  expect(calls).toEqual([]);
  await Promise.all([dispatch(prefetchTaskMetas(3)), dispatch(fetchTaskMetas(3))]);
  await dispatch(prefetchTaskMetas(3));
  expect(calls).toHaveLength(1);
  expect(calls[0]?.url).toMatch(/task-meta\/all\?project_id=3$/);
  expect([getLoadState(), getIds()]).toEqual(['LOADED', [1, 2]]);

  reply = { json: [raw(2)] };
  await dispatch(refreshTaskMetas(3));
  expect(getIds()).toEqual([2]);
  reply = { status: 422, json: { message: 'No' } };
  await expect(dispatch(fetchTaskMetas(3))).rejects.toMatchObject({ message: 'No' });
  await dispatch(prefetchTaskMetas(3));
  expect([getLoadState(), getIds()]).toEqual(['LOAD_FAILED', [2]]);
});

test('a name may be a number or missing', async () => {
  const { dispatch, getState } = store;
  reply = { json: [2027, null].map((task_name) => ({ ...raw(1), task_name })) };
  await dispatch(fetchTaskMetas(3));
  const options = getTaskMetasOptions(getState().taskMetas.taskMetas, 3);
  expect(options.map(({ task_name }) => task_name)).toEqual(['', '2027']);
});

test('deleted names leave the lists; new and merged ones wait for the next load', async () => {
  const { dispatch, getState } = store;
  await dispatch(fetchTaskMetas(3));
  reply = { json: raw(5, { budget: '12.5' }) };
  expect(await dispatch(createTaskMetaAction({ project_id: 3 }))).toMatchObject({ budget: 12.5 });
  expect(await dispatch(mergeTaskMetasAction({}))).toMatchObject({ budget: '12.5' });
  expect(getIds()).toEqual([1, 2]);

  reply = { status: 204 };
  await dispatch(bulkDeleteTaskMetaAction([1]));
  const { taskMetas, lastDeletedIds } = getState().taskMetas;
  expect([getIds(), lastDeletedIds]).toEqual([[2], new Set([1])]);
  dispatch({ type: DELETE_TASK_META_SUCCESS, ids: ['1'], isLiveUpdate: true });
  expect(getState().taskMetas.taskMetas).toBe(taskMetas);
  expect(getState().taskMetas.lastDeletedIds).not.toBe(lastDeletedIds);

  // The service answered before somebody deleted a name.
  reply = { json: [raw(1), raw(2)] };
  await dispatch(fetchTaskMetas(3));
  expect(getIds()).toEqual([2]);
});

test('a budget of "0" is a budget, the number 0 is none', () => {
  const budgets = ['0', '12.5', 0, '', null, undefined].map(
    (budget) => mapRawTaskMetaToTaskMeta(raw(1, { budget })).budget,
  );
  expect(budgets).toEqual([0, 12.5, null, null, null, null]);
});

test('a phase offers its own names, sorted, and synced ones only to who has them', () => {
  const synced = { min_integration_status: 1, max_integration_status: 1 };
  const list = [
    raw(1, { task_name: 'paint' }),
    raw(2, { task_name: 'Draw' }),
    raw(3, { task_name: 'draw', phase_id: null }),
    raw(4, { task_name: 'Call', ...synced }),
    raw(5, { task_name: 'Phase', phase_id: 30, ...synced, min_integration_status: 0 }),
  ].map(mapRawTaskMetaToTaskMeta);
  const getOptions = (...rest: [projectId: number, phaseId?: number | string, name?: string]) =>
    getTaskMetasOptions({ 3: list }, ...rest);
  const idsOf = (...rest: Parameters<typeof getOptions>) =>
    getOptions(...rest).map((option) => option.task_meta_id);

  const options = getOptions(3);
  expect(getTaskMetasOptions({ 3: JSON.parse(JSON.stringify(list)) }, 3)).toBe(options);
  expect(idsOf(3)).toEqual([2, 3, 1]);
  expect(idsOf(3, '', 'Call')).toEqual([4, 2, 3, 1]);
  expect(idsOf(3, '30')).toEqual([5]);
  expect(idsOf(4)).toEqual([]);
});
