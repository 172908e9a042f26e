/*
 * Explains the schedule badge in one or more lines. The metric picks a function that gathers the
 * sentences that apply, in a fixed order, and each becomes a row with its figure stressed. The
 * sentences take all the figures and pick their own, so the functions that gather them can hand
 * the figures on whole.
 */
import { t } from '@/libs/i18n/t';
import { convertNumberToLocaleString } from './convertNumberToLocaleString';
import { tooltipContentBold, tooltipContentLines } from './insightTooltip.css';
import { TaggedText } from './TaggedText';

export type ScheduleMetric = 'capacity' | 'utilization';

type Figures = {
  /** In hours, but for the utilisation, which is in percent. */
  scheduled: number;
  unscheduled: number;
  overtime: number;
  totalCapacity: number;
  utilization: number;
};

type InsightForScheduleTooltipContentProps = Figures & {
  displayMetric: ScheduleMetric;
  displayUtilizationOvertime: boolean;
};

const sayUtilization = ({ utilization }: Figures) =>
  t('f3tq/4', '<0>{utilizationLocalizedValue}%</0> utilized', {
    utilizationLocalizedValue: convertNumberToLocaleString(utilization),
  });

const sayUnscheduled = ({ unscheduled }: Figures) =>
  t('LJe73I', '<0>{unscheduledLocalizedValue}h</0> unscheduled', {
    unscheduledLocalizedValue: convertNumberToLocaleString(unscheduled),
  });

const sayScheduled = ({ scheduled }: Figures) =>
  t('qv6lw7', '<0>{scheduledLocalizedValue}h</0> scheduled', {
    scheduledLocalizedValue: convertNumberToLocaleString(scheduled),
  });

/**
 * The sign is dropped, as the word itself says which way it goes: -3 reads "3h overtime", though
 * the badge shows -3h.
 */
const sayOvertime = ({ overtime }: Figures) =>
  t('ErESpm', '<0>{overtimeLocalizedValue}h</0> overtime', {
    overtimeLocalizedValue: convertNumberToLocaleString(Math.abs(overtime)),
  });

/**
 * The project plan's tooltip says this too.
 */
export const sayNoCapacity = () => t('NivQ5l', '<0>0</0> capacity for this date range');

const getUtilizationLines = (figures: Figures, hasOvertimeLine: boolean) => {
  // A share of no capacity means nothing, so this line stands alone, even when there is overtime.
  if (figures.totalCapacity <= 0) return [sayNoCapacity()];
  const lines = [sayUtilization(figures)];
  if (hasOvertimeLine && figures.overtime !== 0) lines.push(sayOvertime(figures));
  return lines;
};

const getCapacityLines = (figures: Figures) => {
  const { scheduled, unscheduled, overtime, totalCapacity } = figures;
  // An entry of zeros would give no line at all; this makes it say "0h unscheduled".
  const hasNothingElse = totalCapacity <= 0 && scheduled <= 0 && overtime === 0;
  const lines: string[] = [];
  // A person who is fully booked gets no line about unscheduled time: 0 left and 9 scheduled with
  // 3 of overtime give the last two lines.
  if (unscheduled > 0 || hasNothingElse) lines.push(sayUnscheduled(figures));
  if (scheduled > 0) lines.push(sayScheduled(figures));
  if (overtime !== 0) lines.push(sayOvertime(figures));
  return lines;
};

export const InsightForScheduleTooltipContent = ({
  displayMetric,
  displayUtilizationOvertime,
  ...figures
}: InsightForScheduleTooltipContentProps) => {
  // The switch for the overtime line acts on utilization alone; the capacity lines tell of
  // overtime regardless.
  const getLines: Record<ScheduleMetric, () => string[]> = {
    utilization: () => getUtilizationLines(figures, displayUtilizationOvertime),
    capacity: () => getCapacityLines(figures),
  };
  const lines = getLines[displayMetric]?.();
  if (!lines) return null;
  // The text serves as the key, which works because no sentence is added twice.
  return (
    <div className={tooltipContentLines}>
      {lines.map((line) => (
        <div key={line}>
          <TaggedText text={line} className={tooltipContentBold} />
        </div>
      ))}
    </div>
  );
};
