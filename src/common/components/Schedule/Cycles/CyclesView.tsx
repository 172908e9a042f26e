import { memo, useMemo } from 'react';
import type { Timeframe } from '@/common/api3/timeframes';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { buildAllCycles } from './buildAllCycles';
import { CycleActiveMonthIndicator } from './CycleActiveMonthIndicator';
import { CycleList, EmptyCycles } from './CycleList';
import { CycleMonthIndicators } from './CycleMonthIndicators';
import { CycleTitleList } from './CycleTitleList';
import { band } from './cycles.css';
import { useActiveMonth } from './useActiveMonth';

const NO_TIMEFRAMES: readonly Timeframe[] = [];

type Props = Pick<
  ScheduleContextValue,
  'baseColOffset' | 'dates' | 'dayWidth' | 'numDays' | 'scrollWrapperRef'
> & {
  /** The empty text for no day. */
  startDate: DateText;
  endDate: DateText;
  leftStickyBoundary: number;
  offset?: number;
  timeframes?: readonly Timeframe[];
};

export const CyclesView = memo(function CyclesView({
  baseColOffset,
  dayWidth,
  dates,
  numDays,
  startDate,
  endDate,
  leftStickyBoundary,
  offset = 0,
  scrollWrapperRef,
  timeframes = NO_TIMEFRAMES,
}: Props) {
  const cycles = useMemo(
    () =>
      buildAllCycles(timeframes, parseTavroDate(startDate), parseTavroDate(endDate), new Date()),
    [timeframes, startDate, endDate],
  );
  const { activeMonth } = useActiveMonth(baseColOffset, dates, dayWidth, numDays, scrollWrapperRef);

  return (
    <>
      <CycleActiveMonthIndicator
        activeMonth={activeMonth}
        leftStickyBoundary={leftStickyBoundary}
      />
      <div className={band} style={{ left: offset, width: `calc(100% - ${offset}px)` }}>
        {cycles.length > 0 ? (
          <>
            <CycleList cycles={cycles} dayWidth={dayWidth} />
            <CycleTitleList
              cycles={cycles}
              dayWidth={dayWidth}
              leftStickyBoundary={leftStickyBoundary}
            />
          </>
        ) : (
          <EmptyCycles />
        )}
        <CycleMonthIndicators dayWidth={dayWidth} startDate={startDate} endDate={endDate} />
      </div>
    </>
  );
});
