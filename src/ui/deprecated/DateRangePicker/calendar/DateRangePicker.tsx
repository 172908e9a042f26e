import { startOfDay } from 'date-fns';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { PaginationArrow } from '../PaginationArrow';
import { cx } from './bemCx';
import { CalendarMonth } from './CalendarMonth';
import type { DateRange } from './DateRange';
import { useRangeSelection } from './useRangeSelection';
import { useShownMonths } from './useShownMonths';

type DateRangePickerProps = {
  /** What is selected. Only its first value decides which months show. */
  value: DateRange;
  /** The weekday that begins each row; 0 is Sunday. */
  firstOfWeek?: number;
  /** The first and the last day that may be chosen. */
  minimumDate?: Date;
  maximumDate?: Date;
  onSelectStart?: (date: Date) => void;
  onSelect: (range: DateRange) => void;
};

/** Two months from which a range of days is picked. */
export const DateRangePicker = ({
  value,
  firstOfWeek = 0,
  minimumDate,
  maximumDate,
  onSelectStart,
  onSelect,
}: DateRangePickerProps) => {
  const enabledRange = {
    start: minimumDate && startOfDay(minimumDate),
    end: maximumDate && startOfDay(maximumDate),
  };
  const shown = useShownMonths(value, enabledRange);
  const selection = useRangeSelection({ enabledRange, onSelectStart, onSelect });
  const handleHighlight = useCallbackRef(selection.highlightDate);
  const handleSelect = useCallbackRef(selection.selectDate);

  return (
    <div className={cx()}>
      {[false, true].flatMap((isEndCalendar) => {
        const month = shown.getMonth(isEndCalendar);
        const arrow = (count: 1 | -1) => (
          <PaginationArrow
            key={`${isEndCalendar} ${count}`}
            left={count < 0}
            isEndCalendar={isEndCalendar}
            disabled={!shown.canMove(count, isEndCalendar)}
            onClick={() => shown.move(count, isEndCalendar)}
          />
        );
        return [
          arrow(-1),
          <CalendarMonth
            key={`${isEndCalendar}`}
            firstOfMonth={month}
            firstOfWeek={firstOfWeek}
            value={value}
            highlightedRange={selection.highlightedRange}
            enabledRange={enabledRange}
            onMonthChange={(chosen) => shown.changeMonth(chosen, isEndCalendar)}
            onYearChange={(chosen) => shown.changeYear(chosen, isEndCalendar)}
            onHighlightDate={handleHighlight}
            onSelectDate={handleSelect}
          />,
          arrow(1),
        ];
      })}
    </div>
  );
};
