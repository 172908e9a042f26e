/** Numbers as the reports service computes them, or their texts. */
type BudgetFigure = number | string | null;

type BudgetFigures = {
  budget_total?: BudgetFigure;
  budget_used?: BudgetFigure;
  budget_logged?: BudgetFigure;
  budget_logged_remaining?: BudgetFigure;
  budget_remaining?: BudgetFigure;
};

export type RawTaskBudgetUsage = BudgetFigures & { task_meta_id: number };

export type RawPhaseBudgetUsage = BudgetFigures & {
  phase_id: number;
  tasks?: RawTaskBudgetUsage[];
};

/** How much of a project's budget is scheduled, logged and left. */
export type RawProjectBudgetUsage = BudgetFigures & {
  project_id: number;
  tasks?: RawTaskBudgetUsage[];
  phases?: RawPhaseBudgetUsage[];
};
