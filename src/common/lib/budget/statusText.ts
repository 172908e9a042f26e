import { BudgetType } from '@/libs/constants/budgets';
import { toNum } from './amounts';
import { formatAmountDEPRECATED } from './helpers/formatAmount';
import { getBudgetTypeText } from './helpers/getBudgetTypeText';
import type { Amount } from './normalizer';

type BudgetStatus = {
  canSeeBudget?: boolean;
  budget_type?: BudgetType | null;
  budget_remaining?: Amount;
  budget_total?: Amount;
  suppressPercentage?: boolean;
};

type ExpandedInfo = {
  overBudget: boolean;
  /** The share of the total that remains or, over budget, goes beyond it. */
  percentage: string;
};

/** A total of 0 gives the percentage "Infinity", or "NaN" when nothing remains either. */
export const getExpandedInfo = ({
  budget_total,
  budget_remaining,
}: {
  budget_total: number;
  budget_remaining: number;
}): ExpandedInfo => ({
  overBudget: budget_remaining < 0,
  percentage: String(Math.round((Math.abs(budget_remaining) / budget_total) * 100)),
});

/** What is left of the budget, or by how much it is exceeded. */
export const getProjectBudgetStatusText = ({
  canSeeBudget,
  budget_type,
  budget_remaining,
  budget_total,
  suppressPercentage,
}: BudgetStatus): string | undefined => {
  if (!budget_type) return undefined;
  if (budget_type === BudgetType.HourlyFee) return getBudgetTypeText({ budget_type });
  if (!canSeeBudget) return undefined;

  const total = toNum(budget_total ?? 0);
  const remaining = toNum(budget_remaining ?? total);
  const { overBudget, percentage } = getExpandedInfo({
    budget_total: total,
    budget_remaining: remaining,
  });
  const amount = formatAmountDEPRECATED(budget_type, Math.abs(remaining));
  // Of a total of 0 there is no share.
  const hasShare = !suppressPercentage && percentage !== 'Infinity';
  const share = hasShare ? ` (${percentage === 'NaN' ? 0 : percentage}%)` : '';
  return `${amount}${share}${overBudget ? ' over' : ' remaining'}`;
};
