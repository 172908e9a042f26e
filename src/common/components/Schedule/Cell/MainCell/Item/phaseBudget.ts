import type { RightsUser } from '@/common/lib/acl/types';
import { getProjectBudgetStatusText, toNum } from '@/common/lib/budget';
import type { Amount } from '@/common/lib/budget/normalizer';
import { userCanSeeProjectBudget } from '@/common/selectors/projects/budgetRights';
import { BudgetType } from '@/libs/constants/budgets';

type BudgetedProject = { budget_type?: BudgetType | null };

/** Amounts may be texts in the user's own notation. */
export type PhaseBudget = { budget_total?: Amount; budget_remaining?: Amount };

/** Whether more is planned than the phase's budget holds. */
export const isOverBudget = (
  { budget_type }: BudgetedProject,
  phaseBudgetData?: PhaseBudget | null,
): boolean => {
  const hasTotal = budget_type === BudgetType.TotalHours || budget_type === BudgetType.TotalFee;
  return hasTotal && toNum(phaseBudgetData?.budget_remaining) < 0;
};

/** What the phase's tooltip tells of its budget, if anything remains or is missing. */
export const getBudgetInfo = (
  project: BudgetedProject,
  phaseBudgetData: PhaseBudget | null | undefined,
  currentUser: RightsUser | null | undefined,
) => {
  const { budget_remaining, budget_total } = phaseBudgetData ?? {};
  if (!budget_remaining || toNum(budget_remaining) === 0) return undefined;
  return {
    overBudget: isOverBudget(project, phaseBudgetData),
    text: getProjectBudgetStatusText({
      canSeeBudget: userCanSeeProjectBudget(project, currentUser),
      budget_type: project.budget_type,
      budget_remaining,
      budget_total,
      suppressPercentage: true,
    }),
  };
};
