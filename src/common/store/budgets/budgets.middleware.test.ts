/*
 * Tests the budgets middleware in a real store with the shared reducers, where only the service
 * calls are replaced. open prepares projects, a first budget load and one task; the tests then
 * edit the task, let fake time pass and read from asked which project ids were requested.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { BudgetType } from '@/libs/constants/budgets';
import { logger } from '@/libs/logger/logger';
import type { Project } from '@/libs/types/project';
import type { RawTask } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { updateTask } from '../../actions/tasks';
import { FETCH_TASKS_SUCCESS } from '../../actions/tasks/actionTypes';
import { budgetUsage } from '../../api3/budgetUsage';
import { scheduledTasks } from '../../api3/scheduledTasks';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../createReduxStore';
import { sharedReducers } from '../sharedReducers';
import { ensureBudgetsLoaded } from './budgets.actions';
import { budgetsMiddleware } from './budgets.middleware';

initializeTestConfig();

const DAY = '2024-05-06';
/**
 * Fake milliseconds, long enough for the middleware's delayed request to have gone out.
 */
const A_WHILE = 5000;
const TASK = {
  ...{ task_id: '5', project_id: 1, people_ids: [7], start_date: DAY, end_date: DAY },
  ...{ status: TaskStatusEnum.Scheduled, hours: 8 },
};

const project = (project_id: number, budget_type: BudgetType) =>
  ({ project_id, budget_type, people_ids: [7] }) as Project;

const open = async () => {
  // This first store serves only to read the starting projects slice, so that the preloaded one
  // keeps its other fields.
  const { projects } = createReduxStore<ReduxState>(sharedReducers).getState();
  const stored = [
    project(1, BudgetType.TotalHours),
    project(2, BudgetType.TotalFee),
    project(3, BudgetType.Disabled),
  ];
  const preloaded = {
    projects: {
      ...projects,
      projects: Object.fromEntries(stored.map((each) => [each.project_id, each])),
    },
  };
  const store = createReduxStore<ReduxState>(sharedReducers, preloaded, [budgetsMiddleware]);
  // This load adds the first item to asked, undefined for all projects, which is why the tests
  // slice from 1 on.
  await store.dispatch(ensureBudgetsLoaded());
  // The store must know the task before an edit can move it away from a project.
  store.dispatch({ type: FETCH_TASKS_SUCCESS, items: [TASK] } as never);
  return store;
};

let asked: unknown[] = [];
const fetchBudgetUsage = vi.fn(async (ids: unknown) => {
  asked.push(ids);
  return [];
});

beforeEach(() => {
  asked = [];
  // Set before a test opens its store, so that the timers started there are fake ones.
  vi.useFakeTimers();
  vi.spyOn(config, 'reports', 'get').mockReturnValue({
    ...config.reports,
    domain: 'https://reports.example',
  });
  vi.spyOn(budgetUsage, 'fetchBudgetUsage').mockImplementation(fetchBudgetUsage);
  vi.spyOn(scheduledTasks, 'updateTask').mockResolvedValue(TASK as RawTask);
  // Vitest runs a function returned from beforeEach as cleanup after the test.
  return () => vi.useRealTimers();
});

test('the usage of changed projects is asked for again, once the change is saved', async () => {
  const { dispatch } = await open();
  await vi.advanceTimersByTimeAsync(A_WHILE);
  // Still only the opening load: tasks that arrive by loading ask for nothing.
  expect(asked).toEqual([undefined]);

  const saving = promiseWithResolvers<RawTask>();
  // Holds back just this one save; later ones resolve at once with TASK again.
  vi.spyOn(scheduledTasks, 'updateTask').mockReturnValueOnce(saving.promise);
  const edit = dispatch(updateTask({ ...TASK, hours: 3 }));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  // Time alone brings no request while the save is pending.
  expect(asked).toHaveLength(1);
  saving.resolve(TASK as RawTask);
  await edit;
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(asked.slice(1)).toEqual([[1]]);

  await dispatch(updateTask({ ...TASK, project_id: 2 }));
  await dispatch(updateTask({ ...TASK, project_id: 3 }));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  // Both edits fall before the wait, so one request covers them. Project 1 loses the task and
  // project 2 gains it, while project 3 has its budget disabled and is left out.
  expect(asked.slice(2)).toEqual([[1, 2]]);
});

test('what couldn’t be asked is asked with the next change', async () => {
  const { dispatch } = await open();
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  // The rejection stands in for the mock's own function once, so the failed request leaves nothing
  // in asked and slice(1) starts with the next one.
  fetchBudgetUsage.mockRejectedValueOnce(new Error('Too busy'));
  await dispatch(updateTask({ ...TASK, hours: 3 }));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  expect(log).toHaveBeenCalledOnce();

  await dispatch(updateTask({ ...TASK, project_id: 3 }));
  await dispatch(updateTask({ ...TASK, project_id: 2 }));
  await vi.advanceTimersByTimeAsync(A_WHILE);
  // A single request names both projects, 1 from the failed attempt among them.
  expect(asked.slice(1)).toEqual([[1, 2]]);
});
