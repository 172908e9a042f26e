/*
 * Shows the hours a person has left in a time range, or how full it is, and warns by colour. The
 * metric picks a figure that also says whether it is critical; this and the overtime decide one
 * state, which colours the badge and the tooltip alike. The tooltip's content gets the raw hours
 * and makes its own lines from them.
 */
import type { InsightsEntry } from '@/common/dunavo/Data/insights/createInsightsEntry';
import { Tooltip, TooltipVariants } from '@/ui/components/Tooltip';
import { convertNumberToLocaleString } from './convertNumberToLocaleString';
import { getUtilization } from './getUtilization';
import { InsightBadge, type InsightBadgeState } from './InsightBadge';
import {
  InsightForScheduleTooltipContent,
  type ScheduleMetric,
} from './InsightForScheduleTooltipContent';
import { tooltipTrigger } from './insightTooltip.css';

type InsightForScheduleProps = {
  insight?: InsightsEntry | null;
  displayMetric: ScheduleMetric;
  isLoading?: boolean;
  displayUtilizationOvertime?: boolean;
};

/**
 * Has no entry for info, a state this badge doesn't take; satisfies keeps the exact keys, so a new
 * state without a variant fails to compile.
 */
const TOOLTIP_VARIANTS = {
  neutral: TooltipVariants.default,
  warning: TooltipVariants.warning,
  critical: TooltipVariants.error,
} satisfies Partial<Record<InsightBadgeState, string>>;

type Figure = { value: string; unit?: string; isCritical?: boolean };

/**
 * Exactly 100 is not critical. The utilization comes rounded to one decimal: 8.008 of 8 hours is
 * 100.1 and critical, 8.003 of 8 is 100 and not.
 */
const getUtilizationFigure = (totalCapacity: number, utilization: number): Figure =>
  totalCapacity > 0
    ? {
        value: convertNumberToLocaleString(utilization),
        unit: '%',
        isCritical: utilization > 100,
      }
    : { value: '—' };

/**
 * With no hours left, overtime takes the place of the capacity, sign included: -3 reads -3h. With
 * 4 hours left and 2 of overtime the badge still says 4h, and is no more than a warning.
 */
const getCapacityFigure = ({ capacity, overtime }: InsightsEntry): Figure => {
  const isCritical = overtime !== 0 && capacity <= 0;
  return {
    value: convertNumberToLocaleString(isCritical ? overtime : capacity),
    unit: 'h',
    isCritical,
  };
};

/** How much of a time range a person has left, or how full it is. */
export const InsightForSchedule = ({
  insight,
  displayMetric,
  isLoading = false,
  displayUtilizationOvertime = true,
}: InsightForScheduleProps) => {
  if (!insight) return null;

  const { h: scheduled, capacity: unscheduled, overtime, totalCapacity } = insight;
  const utilization = getUtilization({ scheduled, totalCapacity });
  const figures: Record<ScheduleMetric, () => Figure> = {
    utilization: () => getUtilizationFigure(totalCapacity, utilization),
    capacity: () => getCapacityFigure(insight),
  };
  const { value, unit, isCritical } = figures[displayMetric]?.() ?? { value: '' };
  // Critical goes first, as such a figure may come with overtime too. A dash for missing capacity
  // is not critical in itself, but overtime still makes it a warning.
  const state = isCritical ? 'critical' : overtime !== 0 ? 'warning' : 'neutral';

  return (
    <Tooltip
      placement="right"
      variant={TOOLTIP_VARIANTS[state]}
      content={
        <InsightForScheduleTooltipContent
          scheduled={scheduled}
          unscheduled={unscheduled}
          overtime={overtime}
          totalCapacity={totalCapacity}
          utilization={utilization}
          displayMetric={displayMetric}
          displayUtilizationOvertime={displayUtilizationOvertime}
        />
      }
    >
      <span className={tooltipTrigger}>
        <InsightBadge state={state} value={value} unit={unit} isLoading={isLoading} />
      </span>
    </Tooltip>
  );
};
