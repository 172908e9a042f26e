import { useGetTimeframes } from '@/common/api3/timeframes';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { DateText } from '@/libs/types/dateText';
import { SIDE_COLUMN_WIDTH } from '../styles/layout';
import { CyclesView } from './CyclesView';

export type CyclesProps = {
  /** The empty text for no day. */
  startDate: DateText;
  endDate: DateText;
  /** From the left edge of the grid's first week. */
  offset: number;
  /** Where labels stop that the grid takes along: beside the heads of the rows. */
  leftStickyBoundary?: number;
};

/** The cycles of the company's issue tracker, above the heads of the weeks. */
export const Cycles = ({
  startDate,
  endDate,
  offset,
  leftStickyBoundary = SIDE_COLUMN_WIDTH,
}: CyclesProps) => {
  const { data } = useGetTimeframes();
  const { baseColOffset, dates, dayWidth, numDays, scrollWrapperRef, today } = useScheduleContext();
  return (
    <CyclesView
      baseColOffset={baseColOffset}
      dates={dates}
      dayWidth={dayWidth}
      numDays={numDays}
      scrollWrapperRef={scrollWrapperRef}
      today={today}
      startDate={startDate}
      endDate={endDate}
      offset={offset}
      leftStickyBoundary={leftStickyBoundary}
      timeframes={data ?? undefined}
    />
  );
};
