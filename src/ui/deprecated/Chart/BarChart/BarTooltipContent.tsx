/*
 * Builds the text of a column's tooltip: dates, capacity, logged or scheduled hours or both, and
 * time off. The flags of `BarTooltipContent` choose the sections, and `TooltipRow` lays out each
 * line. The share beside a total is of the capacity, while the shares of its parts are of that
 * total.
 */
import type { DateRecord } from './BarChartProps';
import { container, gap, header, rule } from './barTooltip.css';
import { getTimeoffHours } from './getTimeoffHours';
import { TooltipRow } from './TooltipRow';

export { cutDecimalValues as roundNum } from '@/libs/utils/numbers';

/** As in "13%"; nothing of nothing is none of it. */
export const roundPerc = (quotient: number) => `${Math.round(quotient * 100) || 0}%`;

type ScheduledContentProps = {
  data: DateRecord;
  /** Tells only of the days to come. */
  useFuture?: boolean;
};

/**
 * The tentative hours are contained in the billable and non-billable ones, so the shares can add
 * up to more than 100%: 60%, 40%, 20% and 10% for 10 hours of 6 and 4, with 2 and 1 tentative.
 */
export const ScheduledContent = ({ data, useFuture }: ScheduledContentProps) => {
  // A record without `future` falls back to its full scheduled hours. The capacity is taken from
  // the record itself in both cases.
  const { scheduled, billable, nonbillable, tentative } = (useFuture && data.future) || data;
  const getShare = (hours: number) => roundPerc(hours / scheduled);
  // With no capacity the division is by 1, so 8 hours read 800%, but overtime is judged by the
  // real 0. Hours equal to the capacity are not overtime. If just one kind of tentative hours is
  // above 0, both rows appear.
  return (
    <>
      <TooltipRow
        label="Scheduled"
        hours={scheduled}
        share={roundPerc(scheduled / (data.capacity || 1))}
        isOvertime={scheduled > data.capacity}
      />
      <TooltipRow swatch="teal" label="Billable" hours={billable} share={getShare(billable)} />
      <TooltipRow
        swatch="mid-teal"
        label="Non-billable"
        hours={nonbillable}
        share={getShare(nonbillable)}
      />
      {(tentative.billable > 0 || tentative.nonbillable > 0) && (
        <>
          <TooltipRow
            swatch="tentative-billable"
            label="Tentative (Billable)"
            hours={tentative.billable}
            share={getShare(tentative.billable)}
          />
          <TooltipRow
            swatch="tentative-nonbillable"
            label="Tentative (Non-billable)"
            hours={tentative.nonbillable}
            share={getShare(tentative.nonbillable)}
          />
        </>
      )}
    </>
  );
};

/**
 * When nothing is logged, the parts are 0 / 0, which `roundPerc` turns into "0%".
 */
export const LoggedContent = ({ data: { logged, capacity } }: { data: DateRecord }) => (
  <>
    <TooltipRow
      label="Logged"
      hours={logged.total}
      share={roundPerc(logged.total / (capacity || 1))}
      isOvertime={logged.total > capacity}
    />
    <TooltipRow
      swatch="purple"
      label="Billable"
      hours={logged.billable}
      share={roundPerc(logged.billable / logged.total)}
    />
    <TooltipRow
      swatch="light-purple"
      label="Non-billable"
      hours={logged.nonbillable}
      share={roundPerc(logged.nonbillable / logged.total)}
    />
  </>
);

type BarTooltipContentProps = {
  data: DateRecord;
  /**
   * On its own it replaces the scheduled hours; a combined tooltip needs this flag and
   * `showCombined` together.
   */
  showLogged?: boolean;
  /** Tells what was logged, then what is still to come. */
  showCombined?: boolean;
  /**
   * Hides the row only: shares and overtime still go by the capacity.
   */
  noCapacity?: boolean;
  noTimeoff?: boolean;
  /**
   * Takes the tentative part off the time off, as in 5 - 2 = 3 hours.
   */
  noTentativeTimeoff?: boolean;
};

/** What a column of the bar chart stands for. */
const BarTooltipContent = ({
  data,
  showLogged = false,
  showCombined = false,
  noCapacity = false,
  noTimeoff = false,
  noTentativeTimeoff = false,
}: BarTooltipContentProps) => (
  <div className={container}>
    <header className={header}>
      {data.tooltipStartDate}
      {data.tooltipEndDate && ` - ${data.tooltipEndDate}`}
    </header>
    {!noCapacity && (
      <>
        <TooltipRow label="Capacity" hours={data.capacity} />
        <hr className={rule} />
      </>
    )}
    {showLogged && <LoggedContent data={data} />}
    {showCombined && <div className={gap} />}
    {(!showLogged || showCombined) && <ScheduledContent data={data} useFuture={showCombined} />}
    {!noTimeoff && (
      <>
        <hr className={rule} />
        <TooltipRow
          swatch="diagonal"
          label="Time off"
          hours={getTimeoffHours(data, noTentativeTimeoff)}
        />
      </>
    )}
  </div>
);

export default BarTooltipContent;
