import { memo, useCallback, useMemo } from 'react';
import type { Timeframe } from '@/common/api3/timeframes';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { countDaysBefore } from '@/common/dunavo/util/dayColumns';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import type { DateText } from '@/libs/types/dateText';
import { buildAllCycles } from './buildAllCycles';
import { CycleActiveMonthIndicator } from './CycleActiveMonthIndicator';
import { CycleList, EmptyCycles } from './CycleList';
import { CycleMonthIndicators } from './CycleMonthIndicators';
import { CycleTitleList } from './CycleTitleList';
import type { CountDays } from './countCalendarDays';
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
  today?: DateText;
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
  today = getTodaysDate(),
}: Props) {
  // The columns of the weeks below, whatever days they leave out.
  const countDays = useCallback<CountDays>(
    (from, until) => {
      const count = (date: Date) => countDaysBefore({ dates, numDays }, formatToTavroDate(date));
      return count(until) - count(from);
    },
    [dates, numDays],
  );
  const cycles = useMemo(() => {
    const [start, end] = [parseTavroDate(startDate), parseTavroDate(endDate)];
    return buildAllCycles(timeframes, start, end, parseTavroDate(today), countDays);
  }, [timeframes, startDate, endDate, today, countDays]);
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
        <CycleMonthIndicators
          dayWidth={dayWidth}
          startDate={startDate}
          endDate={endDate}
          countDays={countDays}
        />
      </div>
    </>
  );
});
