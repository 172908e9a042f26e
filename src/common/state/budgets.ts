/*
 * Holds budget usage in separate maps for projects, phases and tasks, all under one load state.
 * Each record joins its own id to the same set of figures, any of which can be null.
 */
import type { LoadState } from '@/libs/types/loadState';

/** `budget_used` and `budget_remaining` go by what is scheduled. */
export type BudgetUsage = Record<
  'budget_total' | 'budget_used' | 'budget_logged' | 'budget_logged_remaining' | 'budget_remaining',
  number | null
>;
export type ProjectBudgetUsage = BudgetUsage & { project_id: number };
export type PhaseBudgetUsage = BudgetUsage & { phase_id: number };
export type TaskBudgetUsage = BudgetUsage & { task_meta_id: number };

export type BudgetsState = {
  projects: Record<number, ProjectBudgetUsage>;
  phases: Record<number, PhaseBudgetUsage>;
  /** By task name. */
  tasks: Record<number, TaskBudgetUsage>;
  loadState: LoadState;
};
