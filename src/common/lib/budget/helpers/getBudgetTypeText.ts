import {
  BudgetPriority,
  type BudgetType,
  getBudgetTypesToLabelMap,
} from '@/libs/constants/budgets';

type BudgetKind = {
  budget_type?: BudgetType | null;
  budget_priority?: BudgetPriority | null;
};

export const getBudgetTypeText = ({
  budget_type,
  budget_priority,
}: BudgetKind): string | undefined => {
  if (budget_type === null || budget_type === undefined) return undefined;
  const level =
    budget_priority === BudgetPriority.Phase || budget_priority === BudgetPriority.Task
      ? budget_priority
      : BudgetPriority.Project;
  return getBudgetTypesToLabelMap()[budget_type + level / 10];
};
