/*
 * Puts the chosen metric of a project plan into one sentence with its figure stressed. The
 * sentence comes from the message catalog with its figure between tags, which TaggedText turns
 * into a bold span.
 */
import { t } from '@/libs/i18n/t';
import { convertNumberToLocaleString } from './convertNumberToLocaleString';
import { sayNoCapacity } from './InsightForScheduleTooltipContent';
import { tooltipContentBold, tooltipContentLines } from './insightTooltip.css';
import { TaggedText } from './TaggedText';

export type ProjectPlanMetric = 'allocation' | 'utilization';

type InsightForProjectPlanTooltipContentProps = {
  scheduled: number;
  /** In percent. */
  utilization: number;
  totalCapacity: number;
  displayMetric: ProjectPlanMetric;
  isForSingleProject?: boolean;
};

/**
 * The number is written in the user's language, so 85.5 reads 85,5% in German.
 */
const sayUtilization = (utilization: number, isForSingleProject: boolean) =>
  t('FSCbUd', '<0>{utilizationLocalizedValue}%</0> {utilizationLabelText}', {
    utilizationLocalizedValue: convertNumberToLocaleString(utilization),
    utilizationLabelText: isForSingleProject ? 'utilized on this Project' : 'utilized',
  });

const sayAllocation = (scheduled: number, isForSingleProject: boolean) =>
  t('2waMjn', '<0>{allocationLocalizedValue}h</0> {allocationLabelText}', {
    allocationLocalizedValue: convertNumberToLocaleString(scheduled),
    allocationLabelText: isForSingleProject ? 'scheduled on this Project' : 'scheduled',
  });

export const InsightForProjectPlanTooltipContent = ({
  scheduled,
  utilization,
  totalCapacity,
  displayMetric,
  isForSingleProject = false,
}: InsightForProjectPlanTooltipContentProps) => {
  // Functions, so that just the chosen sentence is made. Capacity is checked before the
  // utilization is told: that is 0 without capacity, and "0% utilized" would mislead.
  const texts: Record<ProjectPlanMetric, () => string> = {
    utilization: () =>
      totalCapacity > 0 ? sayUtilization(utilization, isForSingleProject) : sayNoCapacity(),
    allocation: () => sayAllocation(scheduled, isForSingleProject),
  };
  // An unknown metric has no function here; the optional call then gives undefined, and nothing is
  // drawn.
  const text = texts[displayMetric]?.();
  if (!text) return null;
  return (
    <div className={tooltipContentLines}>
      <TaggedText text={text} className={tooltipContentBold} />
    </div>
  );
};
