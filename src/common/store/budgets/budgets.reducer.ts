import type {
  RawPhaseBudgetUsage,
  RawProjectBudgetUsage,
  RawTaskBudgetUsage,
} from '@/libs/types/budgetUsage';
import type { BudgetsState, BudgetUsage } from '../../state/budgets';
import {
  BUDGETS_LOAD_FAILED,
  BUDGETS_LOAD_FINISH,
  BUDGETS_LOAD_START,
} from './budgets.actionTypes';

const FIGURES = [
  'budget_total',
  'budget_used',
  'budget_logged',
  'budget_logged_remaining',
  'budget_remaining',
] as const;

export type BudgetsAction =
  | { type: typeof BUDGETS_LOAD_START; isFetchAll: boolean }
  | {
      type: typeof BUDGETS_LOAD_FINISH;
      budgets: RawProjectBudgetUsage[] | null | undefined;
      notifyIfExceeded: boolean;
      includeArchived: boolean;
    }
  | { type: typeof BUDGETS_LOAD_FAILED };

export const DEFAULT_STATE: BudgetsState = {
  projects: {},
  phases: {},
  tasks: {},
  loadState: 'UNLOADED',
};

type RawUsage = RawProjectBudgetUsage | RawPhaseBudgetUsage | RawTaskBudgetUsage;

const readUsage = (raw: RawUsage) => {
  const figures = FIGURES.map((figure) => {
    const value = raw[figure];
    return [figure, value ? Number.parseFloat(String(value)) : null];
  });
  return Object.fromEntries(figures) as BudgetUsage;
};

const addUsage = (state: BudgetsState, budgets: RawProjectBudgetUsage[]): BudgetsState => {
  const projects = { ...state.projects };
  const phases = { ...state.phases };
  const tasks = { ...state.tasks };
  const addTasks = (entries: RawTaskBudgetUsage[] = []) => {
    for (const task of entries) {
      tasks[task.task_meta_id] = { task_meta_id: task.task_meta_id, ...readUsage(task) };
    }
  };
  for (const project of budgets) {
    projects[project.project_id] = { project_id: project.project_id, ...readUsage(project) };
    addTasks(project.tasks);
    for (const phase of project.phases ?? []) {
      phases[phase.phase_id] = { phase_id: phase.phase_id, ...readUsage(phase) };
      addTasks(phase.tasks);
    }
  }
  return { projects, phases, tasks, loadState: 'LOADED' };
};

export const budgetsReducer = (
  state: BudgetsState = DEFAULT_STATE,
  action: BudgetsAction,
): BudgetsState => {
  switch (action.type) {
    case BUDGETS_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case BUDGETS_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case BUDGETS_LOAD_FINISH:
      if (action.budgets?.length) return addUsage(state, action.budgets);
      return state.loadState === 'LOADING' ? { ...state, loadState: 'LOADED' } : state;
    default:
      return state;
  }
};
