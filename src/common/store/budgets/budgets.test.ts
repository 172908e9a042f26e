import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { budgetUsage } from '../../api3/budgetUsage';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { AppDispatch } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import { ensureBudgetsLoaded } from './budgets.actions';
import { BUDGETS_LOAD_FINISH } from './budgets.actionTypes';
import { type BudgetsAction, budgetsReducer, DEFAULT_STATE } from './budgets.reducer';
import { selectPhaseBudget } from './budgets.selectors';

let budgets = DEFAULT_STATE;
let currentUser = {};
const getState = () => ({ budgets, currentUser }) as ReduxState;
const dispatch = ((action: BudgetsAction) => {
  budgets = budgetsReducer(budgets, action);
}) as AppDispatch;
const load = (...args: Parameters<typeof ensureBudgetsLoaded>) =>
  ensureBudgetsLoaded(...args)(dispatch, getState);

const fetchFromService = budgetUsage.fetchBudgetUsage;
const fetchBudgetUsage = vi.fn(fetchFromService);

beforeAll(initializeTestConfig);

beforeEach(() => {
  budgets = DEFAULT_STATE;
  currentUser = {};
  vi.spyOn(budgetUsage, 'fetchBudgetUsage').mockImplementation(fetchBudgetUsage);
  fetchBudgetUsage.mockReset().mockResolvedValue([
    {
      project_id: 1,
      budget_total: '10.5',
      budget_used: 0,
      budget_remaining: '0',
      tasks: [{ task_meta_id: 5, budget_total: 1 }],
      phases: [{ phase_id: 2, tasks: [{ task_meta_id: 5, budget_total: 2 }] }],
    },
  ]);
});

test('usage is kept by project, phase and task name', async () => {
  await load();
  expect(budgets.loadState).toBe('LOADED');
  expect(budgets.projects[1]).toMatchObject({
    budget_total: 10.5,
    budget_used: null,
    budget_remaining: 0,
    budget_logged: null,
  });
  expect(budgets.tasks[5]?.budget_total).toBe(2);
  expect(selectPhaseBudget(getState(), 2)).toBe(budgets.phases[2]);
  expect(selectPhaseBudget(getState(), 0)).toBeNull();
});

test('one load runs at a time, and only a forced one repeats', async () => {
  await Promise.all([load(), load(null, { forceLoad: true })]);
  await load();
  expect(fetchBudgetUsage).toHaveBeenCalledTimes(1);
  await load([1, 2], { forceLoad: true, notifyIfExceeded: true });
  expect(fetchBudgetUsage).toHaveBeenLastCalledWith([1, 2], {
    cache: false,
    includeArchived: false,
  });
});

test('a failed load is logged and keeps what is there, and the next one tries again', async () => {
  await load();
  const { projects } = budgets;
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  // As on the desktop, where no reports service is known.
  vi.spyOn(config, 'reports', 'get').mockReturnValue({ ...config.reports, domain: '' });
  fetchBudgetUsage.mockImplementationOnce(fetchFromService);
  await load(null, { forceLoad: true });
  expect(log).toHaveBeenCalledExactlyOnceWith('Failed to load budgets', expect.any(Error));
  expect(budgets).toMatchObject({ projects, loadState: 'LOAD_FAILED' });
  await load();
  expect(budgets.loadState).toBe('LOADED');
});

test('a company without budgets counts as loaded, an answer after the sign-out doesn’t', async () => {
  fetchBudgetUsage.mockResolvedValue([]);
  await load();
  expect(budgets.loadState).toBe('LOADED');
  const late = { budgets: [], notifyIfExceeded: false, includeArchived: false };
  expect(budgetsReducer(DEFAULT_STATE, { type: BUDGETS_LOAD_FINISH, ...late })).toBe(DEFAULT_STATE);
});

test('viewers of a shared link load nothing', async () => {
  currentUser = { shared_link_view: true };
  await load();
  expect(fetchBudgetUsage).not.toHaveBeenCalled();
});
