/*
 * Takes the hook through its stages in one store: default, worked-out value, equal arguments,
 * changed tasks and switched off. The spy still calls the real method, so it counts subscriptions
 * while the values come from the service.
 */
import { act, cleanup, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { FETCH_TASKS_SUCCESS } from '../../actions/tasks/actionTypes';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { searchService } from './SearchService';
import { useSearchSelectorWithParams } from './useSearchSelectorWithParams';

beforeEach(() => vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true));
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('gives the default first, then the value for the arguments of the moment', async () => {
  const store = createCompanyStore('Olivia');
  const subscribe = vi.spyOn(searchService, 'subscribeToSelector');
  // Keeps the value of each drawing, as the view's result holds only the latest.
  const values: boolean[] = [];
  const view = renderHook(
    ({ projectId, enabled }) => {
      // A new array at each drawing, which must not cause a new subscription while its contents
      // are equal.
      const args: [number, number] = [projectId, 10];
      const value = useSearchSelectorWithParams('isPersonTaskedInTheProject', args, true, enabled);
      values.push(value);
      return value;
    },
    {
      initialProps: { projectId: 4, enabled: true },
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store as never}>{children}</Provider>
      ),
    },
  );
  // The default differs from the worked-out value, so the two can be told apart.
  expect(values[0]).toBe(true);
  expect(view.result.current).toBe(false);

  view.rerender({ projectId: 4, enabled: true });
  expect(subscribe).toHaveBeenCalledTimes(1);

  const [task] = makeCompany('2024-03-13').tasks;
  const items = [{ ...task, task_id: 9000, project_id: 4, people_ids: [10] }];
  await act(async () => void store.dispatch({ type: FETCH_TASKS_SUCCESS, items }));
  expect(view.result.current).toBe(true);

  // While switched off, the hook keeps its last value, true, even for project 99. Switching it on
  // subscribes with 99, where person 10 has no task.
  view.rerender({ projectId: 4, enabled: false });
  view.rerender({ projectId: 99, enabled: false });
  const last = view.result.current;
  expect(subscribe).toHaveBeenCalledTimes(1);
  view.rerender({ projectId: 99, enabled: true });
  await act(async () => {});
  expect([last, view.result.current]).toEqual([true, false]);
});
