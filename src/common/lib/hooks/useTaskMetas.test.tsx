/*
 * Drives useTaskMetas and useTaskMetasPrefetch against a signed-in test store and a faked network
 * that replies from NAMES. The tests share store, calls and answer, which are set anew before each
 * of them. A test may swap answer to delay or fail replies, and has to do so before the request it
 * is meant for. openForm plays the form: it renders the hook, lets the first load settle and hands
 * out helpers to change the project and read the result.
 */
import { act, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { prefetchTaskMetas } from '../../actions/taskMetas/taskMetas';
import { DELETE_TASK_META_SUCCESS } from '../../actions/tasks/actionTypes';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { type FakeReply, fakeFetch, type RecordedCall } from '../request/testing/fakeFetch';
import { initializeTestConfig } from '../request/testing/initializeTestConfig';
import { useTaskMetas } from './useTaskMetas';
import { useTaskMetasPrefetch } from './useTaskMetasPrefetch';

beforeAll(initializeTestConfig);

/** By project; the id tells whose name it is. */
const NAMES: Record<number, Record<number, string>> = {
  3: { 31: 'Build', 32: 'Design' },
  4: { 41: 'Audit', 42: 'Design' },
  5: { 51: '' },
};

let store: TestStore;
let calls: RecordedCall[];
let answer: (names: FakeReply) => FakeReply | Promise<FakeReply>;

beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  store = createSignedInStore();
  answer = (names) => names;
  calls = fakeFetch(({ url }) => {
    const project_id = Number(/project_id=(\d+)/.exec(url)?.[1]);
    const names = Object.entries(NAMES[project_id] ?? {});
    return answer({
      json: names.map(([id, task_name]) => ({
        task_meta_id: Number(id),
        task_name,
        project_id,
        phase_id: 0,
        billable: 1,
      })),
    });
  });
});

const StoreProvider = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

type Params = Parameters<typeof useTaskMetas>[0];

/** A form that holds the project, as the hook's callers do. */
const openForm = async (params: Params) => {
  const form = renderHookForTest<Params, ReturnType<typeof useTaskMetas>>(
    useTaskMetas,
    params,
    StoreProvider,
  );
  // Lets the load that starts on mount finish; with answers held, the form stays in its loading
  // state instead.
  await act(async () => {});
  const choose = async (projectId: number) => {
    let change: Promise<unknown> = Promise.resolve();
    await act(async () => {
      // The hook compares the id with the project it was last rendered with, so the call comes
      // before the rerender; the other way round it would see no change and load nothing. A
      // rejection is turned into a value that a test can look at later.
      change = form.current.onProjectChange(projectId).catch((error) => error);
      form.rerender({ ...params, projectId });
    });
    // Wrapped in an object because an async function that returned the bare promise would wait for
    // it, and choose would hang while answers are held.
    return { ended: change };
  };
  const getNames = () => form.current.data.map(({ task_name }) => task_name);
  const getValue = () => [form.current.taskMetaId, form.current.taskName];
  return { form, choose, getNames, getValue };
};

/**
 * Replies to requests made from now on wait for the returned function. It resolves inside act, so
 * that the state updates that follow are applied before a test looks.
 */
const holdAnswers = () => {
  const { promise, resolve } = promiseWithResolvers<void>();
  answer = async (names) => {
    await promise;
    return names;
  };
  return () => act(async () => resolve());
};

it('offers the former project’s names until the new ones are there', async () => {
  const { form, choose, getNames, getValue } = await openForm({
    projectId: 3,
    entity: { task_meta_id: 32, task_name: 'Design' },
  });
  // The project is 3 already, so onProjectChange returns before it clears the value.
  await choose(3);
  expect([getNames(), getValue()]).toEqual([
    ['Build', 'Design'],
    [32, 'Design'],
  ]);

  const release = holdAnswers();
  await choose(4);
  expect(getValue()).toEqual([null, '']);
  expect([getNames(), form.current.loading]).toEqual([['Build', 'Design'], true]);
  await release();
  expect([getNames(), form.current.loading]).toEqual([['Audit', 'Design'], false]);
});

// The task is chosen while project 4 loads, so its id belongs to project 3 and is matched by name
// afterwards: 32 'Design' becomes 42, 'Build' has no namesake and is cleared, and typed text
// without an id stays as it is.
test.each([
  [{ taskMetaId: 32, taskName: 'Design' }, [42, 'Design']],
  [{ taskMetaId: 31, taskName: 'Build' }, [null, '']],
  [{ taskMetaId: null, taskName: 'Typed' }, [null, 'Typed']],
])('%j of the former project counts in the new one as %j', async (chosen, value) => {
  const onChange = vi.fn();
  const { form, choose, getValue } = await openForm({ projectId: 3, onChange });
  const release = holdAnswers();
  await choose(4);
  act(() => form.current.onTaskChange(chosen));
  await release();
  expect(getValue()).toEqual(value);
  expect(onChange).toHaveBeenLastCalledWith({ taskMetaId: value[0], taskName: value[1] });
});

it('offers no names of another project when those of the new one don’t load', async () => {
  const { form, choose, getNames } = await openForm({ projectId: 3 });
  answer = () => ({ status: 422, json: { message: 'No' } });
  const { ended } = await choose(4);
  expect(await ended).toMatchObject({ message: 'No' });
  // The marker is dropped after a failure too, so the options are those of project 4, for which
  // nothing was loaded.
  expect(getNames()).toEqual([]);
  expect(form.current).toMatchObject({ loading: false, showNoTaskLine: true });

  // Nobody is left to hear of it when the first load fails.
  const { form: failed } = await openForm({ projectId: 5 });
  expect(failed.current).toMatchObject({ loading: false, showNoTaskLine: true });
});

it('shows a project without names as such once that is known, unless the form insists', async () => {
  const release = holdAnswers();
  const { form } = await openForm({ projectId: 5 });
  expect(form.current).toMatchObject({ showEditTaskField: false, showNoTaskLine: false });
  await release();
  expect(form.current).toMatchObject({ showEditTaskField: false, showNoTaskLine: true });
  act(() => form.current.onForceShowTaskField(true));
  expect(form.current).toMatchObject({ showEditTaskField: true, showNoTaskLine: false });
  // The form has no phase, and 0 counts as none as well, so this is no change; 8 is one, and
  // resets the forced field along with the task.
  act(() => form.current.onPhaseChange(0));
  expect(form.current.forceShowTaskField).toBe(true);
  act(() => form.current.onPhaseChange(8));
  expect(form.current.forceShowTaskField).toBe(false);
});

it('drops a name that is deleted anywhere, of a caller that holds the value too', async () => {
  const controlledState = { taskMetaId: 32, taskName: 'Design' };
  const onChange = vi.fn();
  await openForm({ projectId: 3, controlledState, onChange });
  const remove = (id: number) =>
    act(async () => {
      store.dispatch({ type: DELETE_TASK_META_SUCCESS, ids: [id], isLiveUpdate: true });
    });
  await remove(31);
  expect(onChange).not.toHaveBeenCalled();
  await remove(32);
  // The caller here doesn't take the change over, so its value is still 32, yet the effect runs
  // per deletion and reports once.
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ taskMetaId: null, taskName: '' });
});

it('loads ahead once, and nothing on a shared link', async () => {
  const hook = renderHookForTest(useTaskMetasPrefetch, undefined, StoreProvider);
  hook.current.prefetchTaskMetas(3);
  hook.current.prefetchTaskMetas(3);
  hook.current.prefetchLastProjectTasks();
  await vi.waitFor(() => expect(store.getState().taskMetas.loadState[3]).toBe('LOADED'));
  expect(calls).toHaveLength(1);

  const { form } = await openForm({ projectId: 3 });
  // The names are in the store by now, so the marker starts as null and the first render already
  // has the field.
  expect(form.answers[0]).toMatchObject({ loading: false, showEditTaskField: true });

  store = createSignedInStore({ currentUser: { shared_link_view: true } as never });
  const shared = renderHookForTest(useTaskMetasPrefetch, undefined, StoreProvider);
  shared.current.prefetchTaskMetas(4);
  expect(store.getState().taskMetas.loadState).toEqual({});
  await store.dispatch(prefetchTaskMetas(4));
});
