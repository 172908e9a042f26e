import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { BudgetType } from '@/libs/constants/budgets';
import { logger } from '@/libs/logger/logger';
import type { Project } from '@/libs/types/project';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { budgetUsage } from '../../api3/budgetUsage';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../createReduxStore';
import { sharedReducers } from '../sharedReducers';
import { ensureBudgetsLoaded } from './budgets.actions';
import { refreshBudgets } from './refreshBudgets';

initializeTestConfig();

const A_WHILE = 5000;

const project = (project_id: number, budget_type: BudgetType) =>
  ({ project_id, budget_type, people_ids: [7] }) as Project;

const open = async () => {
  const { projects } = createReduxStore<ReduxState>(sharedReducers).getState();
  const stored = {
    1: project(1, BudgetType.TotalHours),
    2: project(2, BudgetType.TotalFee),
    3: project(3, BudgetType.Disabled),
  };
  const store = createReduxStore<ReduxState>(sharedReducers, {
    projects: { ...projects, projects: stored },
  });
  await store.dispatch(ensureBudgetsLoaded());
  return store;
};

let asked: unknown[] = [];
const fetchBudgetUsage = vi.fn(async (ids: unknown) => {
  asked.push(ids);
  return [];
});

beforeEach(() => {
  asked = [];
  vi.useFakeTimers();
  vi.spyOn(config, 'reports', 'get').mockReturnValue({
    ...config.reports,
    domain: 'https://reports.example',
  });
  vi.spyOn(budgetUsage, 'fetchBudgetUsage').mockImplementation(fetchBudgetUsage);
  return () => vi.useRealTimers();
});

test('the usage of changed projects is asked for again, once for all, and after a load under way', async () => {
  const { dispatch } = await open();
  void dispatch(refreshBudgets([1, 2]));
  void dispatch(refreshBudgets([2, 3]));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(asked).toEqual([undefined, [1, 2]]);

  const loading = promiseWithResolvers<never[]>();
  fetchBudgetUsage.mockReturnValueOnce(loading.promise);
  void dispatch(ensureBudgetsLoaded(null, { forceLoad: true }));
  void dispatch(refreshBudgets([2]));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(asked).toHaveLength(2);
  loading.resolve([]);
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(asked.slice(2)).toEqual([[2]]);
});

test('what couldn’t be asked is asked with the next change', async () => {
  const { dispatch } = await open();
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  fetchBudgetUsage.mockRejectedValueOnce(new Error('Too busy'));
  void dispatch(refreshBudgets([1]));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(log).toHaveBeenCalledOnce();

  void dispatch(refreshBudgets([2]));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(asked.slice(1)).toEqual([[1, 2]]);
});
