/*
 * Decides whether a user may see budgets in general or that of one project, where a non-monetary
 * type needs no further right.
 */
import { type BudgetType, NON_MONETARY_BUDGET_TYPES } from '@/libs/constants/budgets';
import type { RightsUser } from '../../lib/acl/types';
import { Rights } from '../../lib/rights';

export const userCanSeeBudgets = (currentUser: RightsUser): boolean =>
  Rights.canViewBudget(currentUser);

type WithBudget = { budget_type?: BudgetType | null };

/** Everybody may see how many hours a project has. */
export const userCanSeeProjectBudget = (
  { budget_type }: WithBudget,
  currentUser: RightsUser | null | undefined,
): boolean => {
  // Without a user even an hours budget stays hidden.
  if (!currentUser) return false;
  return isOpenToAll(budget_type) || userCanSeeBudgets(currentUser);
};

/**
 * A missing type isn't open to everybody, so the user's right decides.
 */
const isOpenToAll = (budgetType: BudgetType | null | undefined) =>
  budgetType != null && NON_MONETARY_BUDGET_TYPES.includes(budgetType);
