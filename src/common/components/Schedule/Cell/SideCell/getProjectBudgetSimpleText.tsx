import { getExpandedInfo } from '@/common/lib/budget/statusText';
import type { ProjectBudgetUsage } from '@/common/state/budgets';
import { BudgetType } from '@/libs/constants/budgets';
import { t } from '@/libs/i18n/t';
import type { EnrichedProject } from '@/libs/types/project';
import type { Density } from '../../Window/projectRowGeometry';
import { budgetLine } from './projectCard.css';

type BudgetFields = Partial<Pick<EnrichedProject, 'budget_type' | 'canSeeBudget'>>;
type Usage = Partial<ProjectBudgetUsage> | null | undefined;

/** An amount of 0 is missing from the usage, so what remains may have to be worked out. */
const getAmounts = (usage: Usage, logTimeView: boolean) => {
  const total = usage?.budget_total ?? 0;
  const [remaining, used] = logTimeView
    ? [usage?.budget_logged_remaining, usage?.budget_logged]
    : [usage?.budget_remaining, usage?.budget_used];
  return { budget_total: total, budget_remaining: remaining ?? total - (used ?? 0) };
};

/** Of a total of 0 there is no share. */
const getPercentText = (percentage: string): string => {
  if (percentage === 'Infinity') return '';
  return percentage === 'NaN' ? '0%' : `${percentage}%`;
};

/** The line about a project's budget; nothing where there is none, or none for the user to see. */
export const getProjectBudgetSimpleText = (
  { budget_type, canSeeBudget }: BudgetFields,
  projectBudgetUsage: Usage,
  logTimeView: boolean,
  density: Density,
) => {
  if (!budget_type) return null;
  if (budget_type === BudgetType.HourlyFee) {
    return <div className={budgetLine({ density })}>{t('dSzA3b', 'Hourly fee')}</div>;
  }
  if (!canSeeBudget) return null;

  const { overBudget, percentage } = getExpandedInfo(getAmounts(projectBudgetUsage, logTimeView));
  const values = { percentText: getPercentText(percentage) };
  return (
    <div className={budgetLine({ density, isOverBudget: overBudget })}>
      {overBudget
        ? t('GBZX6b', 'Budget: {percentText} over', values)
        : t('FvzZlu', 'Budget: {percentText} remaining', values)}
    </div>
  );
};
