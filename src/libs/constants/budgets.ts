import { t } from '../i18n/t';

export enum BudgetType {
  Disabled = 0,
  TotalHours = 1,
  TotalFee = 2,
  HourlyFee = 3,
}

/** The level at which a project's budget is kept. */
export enum BudgetPriority {
  Project = 0,
  Phase = 1,
  Task = 2,
}

export const NON_MONETARY_BUDGET_TYPES: readonly BudgetType[] = [
  BudgetType.Disabled,
  BudgetType.TotalHours,
];
export const MONETARY_BUDGET_TYPES: readonly BudgetType[] = [
  BudgetType.TotalFee,
  BudgetType.HourlyFee,
];

/** Keyed by the budget type plus a tenth of the budget level. */
export function getBudgetTypesToLabelMap(): Record<number, string> {
  return {
    0: t('hvagAp', 'No budget'),
    1: t('OSt9f0', 'Total hours'),
    1.1: t('aFmbPC', 'Hours by phase'),
    1.2: t('Sc8OLI', 'Hours by task'),
    2: t('DQnB41', 'Total fee'),
    2.1: t('dVLtbw', 'Fee by phase'),
    2.2: t('zu/YCE', 'Fee by task'),
    3: t('dSzA3b', 'Hourly fee'),
  };
}
