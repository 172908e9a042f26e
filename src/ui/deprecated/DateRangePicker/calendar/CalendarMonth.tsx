import { format, isSameDay, isSameMonth, isToday, lastDayOfMonth } from 'date-fns';
import { type KeyboardEvent, useId, useState } from 'react';
import { getDatesFromRange, getWeekBoundary } from '@/libs/dates/dateRanges';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { getArrowDate } from '../typedDates';
import { cx } from './bemCx';
import { CalendarDate, getPlace } from './CalendarDate';
import { CalendarHeader } from './CalendarHeader';
import { monthDates } from './calendar.css';
import type { DateRange } from './DateRange';
import { isEnabled } from './useRangeSelection';

type CalendarMonthProps = {
  firstOfMonth: Date;
  /** 0 is Sunday. */
  firstOfWeek: number;
  value: DateRange;
  /** The range that is being chosen; it stands in the place of the value. */
  highlightedRange?: DateRange;
  enabledRange: Partial<DateRange>;
  onMonthChange: (month: number) => void;
  onYearChange: (year: number) => void;
  onHighlightDate: (date: Date) => void;
  onSelectDate: (date: Date) => void;
};

function getWeeks(firstOfMonth: Date, firstOfWeek: number): Date[][] {
  const [first] = getWeekBoundary(firstOfMonth, firstOfWeek);
  const [, last] = getWeekBoundary(lastDayOfMonth(firstOfMonth), firstOfWeek);
  const weeks: Date[][] = [];
  getDatesFromRange(first, last, (day) => {
    if (day.getDay() === firstOfWeek) weeks.push([]);
    weeks.at(-1)?.push(day);
  });
  return weeks;
}

export const CalendarMonth = ({
  firstOfMonth,
  firstOfWeek,
  value,
  highlightedRange,
  enabledRange,
  onMonthChange,
  onYearChange,
  onHighlightDate,
  onSelectDate,
}: CalendarMonthProps) => {
  const weeks = getWeeks(firstOfMonth, firstOfWeek);
  const dateId = useId();
  const [lastActiveDate, setActiveDate] = useState(value.start);
  const activeDate = isSameMonth(lastActiveDate, firstOfMonth) ? lastActiveDate : firstOfMonth;

  /** The arrow keys stay in the month: Tab leads on to the other one. */
  const handleKeyDown = (event: KeyboardEvent) => {
    const date = getArrowDate(event.key, activeDate);
    if (!date && event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    if (!date) {
      onHighlightDate(activeDate);
      onSelectDate(activeDate);
    } else if (isSameMonth(date, firstOfMonth)) {
      setActiveDate(date);
      onHighlightDate(date);
    }
  };

  return (
    <div className={cx('Month')}>
      <CalendarHeader
        firstOfMonth={firstOfMonth}
        enabledRange={enabledRange}
        onMonthChange={onMonthChange}
        onYearChange={onYearChange}
      />
      <table
        className={joinClasses(cx('MonthDates'), monthDates)}
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: days are chosen in it
        role="grid"
        tabIndex={0}
        aria-label={format(firstOfMonth, 'LLLL yyyy')}
        aria-activedescendant={dateId}
        onKeyDown={handleKeyDown}
      >
        <thead>
          <tr className={cx('Weekdays')}>
            {weeks[0]?.map((day) => (
              <th key={day.getDay()} className={cx('WeekdayHeading')} scope="col">
                <abbr title={format(day, 'EEEE')}>{format(day, 'EEEEE')}</abbr>
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {weeks.map((week) => (
            <tr key={week[0]?.getTime()} className={cx('Week')}>
              {week.map((day) => (
                <CalendarDate
                  key={day.getTime()}
                  id={isSameDay(day, activeDate) ? dateId : undefined}
                  time={day.getTime()}
                  isToday={isToday(day)}
                  isOtherMonth={!isSameMonth(day, firstOfMonth)}
                  isDisabled={!isEnabled(day, enabledRange)}
                  place={getPlace(day, highlightedRange ?? value)}
                  isPending={!!highlightedRange}
                  onHighlightDate={onHighlightDate}
                  onSelectDate={onSelectDate}
                />
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
};
