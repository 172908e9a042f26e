import { format } from 'date-fns';
import { memo } from 'react';
import { MONTH_SHORT } from '@/libs/dates/datesCreator';
import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { buildMonthOffsets, type MonthOffset } from './buildMonthOffsets';
import { CELL_OVERFLOW_PX } from './Cycles.constants';
import type { CountDays } from './countCalendarDays';
import { monthLabel, monthRow } from './cycles.css';

/** The grid's day cells begin so far right of their day. */
const CELL_BORDER_PX = 1;

export const getMonthIndicatorDimensions = ({ offset }: MonthOffset, dayWidth: number) => ({
  left: offset * dayWidth - CELL_OVERFLOW_PX + CELL_BORDER_PX,
  width: dayWidth + 2 * CELL_OVERFLOW_PX,
});

type MonthProps = { dayWidth: number; monthOffset: MonthOffset };

export const CycleSingleMonthIndicator = ({ dayWidth, monthOffset }: MonthProps) => {
  const { left, width } = getMonthIndicatorDimensions(monthOffset, dayWidth);
  return (
    <div className={monthLabel} style={{ left, width, minWidth: width }}>
      {format(monthOffset.firstDayOfMonth, MONTH_SHORT)}
    </div>
  );
};

type Props = {
  dayWidth: number;
  startDate: DateText;
  endDate: DateText;
  countDays?: CountDays;
};

export const CycleMonthIndicators = memo(function CycleMonthIndicators({
  dayWidth,
  startDate,
  endDate,
  countDays,
}: Props) {
  const [start, end] = [parseTavroDate(startDate), parseTavroDate(endDate)];
  return (
    <div className={monthRow}>
      {buildMonthOffsets(start, end, countDays).map((monthOffset) => (
        <CycleSingleMonthIndicator
          key={monthOffset.offset}
          dayWidth={dayWidth}
          monthOffset={monthOffset}
        />
      ))}
    </div>
  );
});
