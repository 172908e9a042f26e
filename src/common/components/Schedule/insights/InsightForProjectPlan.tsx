/*
 * Shows a person's project hours, or their share of the capacity, on a badge that can't be
 * pressed. Both figures are worked out from one insight, the metric picks one, and the tooltip
 * gets the raw numbers to say the same in words.
 */
import type { InsightsEntry } from '@/common/dunavo/Data/insights/createInsightsEntry';
import { Tooltip } from '@/ui/components/Tooltip';
import { convertNumberToLocaleString } from './convertNumberToLocaleString';
import { getUtilization } from './getUtilization';
import { InsightBadge } from './InsightBadge';
import {
  InsightForProjectPlanTooltipContent,
  type ProjectPlanMetric,
} from './InsightForProjectPlanTooltipContent';
import { tooltipTrigger } from './insightTooltip.css';

type InsightForProjectPlanProps = {
  insight?: InsightsEntry | null;
  displayMetric: ProjectPlanMetric;
  isForSingleProject?: boolean;
  isLoading?: boolean;
};

/** How much of a person's time range goes into projects. */
export const InsightForProjectPlan = ({
  insight,
  displayMetric,
  isForSingleProject,
  isLoading = false,
}: InsightForProjectPlanProps) => {
  if (!insight) return null;

  const { h: scheduled, totalCapacity } = insight;
  // 34.2 of 40 hours give 85.5. Without capacity the result is 0, which the figures below show as
  // a dash, so that it doesn't read as an idle person.
  const utilization = getUtilization({ scheduled, totalCapacity });
  const figures: Record<ProjectPlanMetric, { value: string; unit?: string }> = {
    utilization: totalCapacity > 0 ? { value: String(utilization), unit: '%' } : { value: '—' },
    allocation: { value: convertNumberToLocaleString(scheduled), unit: 'h' },
  };
  // A metric unknown at run time leaves the badge blank instead of failing; the tooltip's content
  // does likewise.
  const { value, unit } = figures[displayMetric] ?? { value: '' };

  return (
    <Tooltip
      placement="right"
      content={
        <InsightForProjectPlanTooltipContent
          scheduled={scheduled}
          utilization={utilization}
          totalCapacity={totalCapacity}
          displayMetric={displayMetric}
          isForSingleProject={isForSingleProject}
        />
      }
    >
      <span className={tooltipTrigger}>
        <InsightBadge state="neutral" value={value} unit={unit} isLoading={isLoading} />
      </span>
    </Tooltip>
  );
};
