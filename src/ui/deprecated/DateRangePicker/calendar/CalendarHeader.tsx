import { addMonths, format, getMonth, getYear, setMonth } from 'date-fns';
import { headerSelect, monthHeader } from './calendar.css';
import type { DateRange } from './DateRange';

type CalendarHeaderProps = {
  firstOfMonth: Date;
  enabledRange: Partial<DateRange>;
  /** 0 is January. */
  onMonthChange: (month: number) => void;
  onYearChange: (year: number) => void;
};

const MONTHS = Array.from({ length: 12 }, (_, month) => month);
const YEARS_BEFORE = 5;
const YEARS = Array.from({ length: 15 }, (_, position) => position - YEARS_BEFORE);

export const CalendarHeader = ({
  firstOfMonth,
  enabledRange: { start, end },
  onMonthChange,
  onYearChange,
}: CalendarHeaderProps) => {
  const isMonthDisabled = (month: Date) =>
    (!!start && addMonths(month, 1) < start) || (!!end && month > end);
  const shownYear = getYear(firstOfMonth);
  const years = YEARS.map((offset) => shownYear + offset).filter(
    (year) => (!start || year >= getYear(start)) && (!end || year <= getYear(end)),
  );

  return (
    <div className={monthHeader}>
      <select
        className={headerSelect}
        aria-label="Month"
        value={getMonth(firstOfMonth)}
        onChange={(event) => onMonthChange(Number(event.target.value))}
      >
        {MONTHS.map((month) => {
          const first = setMonth(firstOfMonth, month);
          return (
            <option key={month} value={month} disabled={isMonthDisabled(first)}>
              {format(first, 'LLLL')}
            </option>
          );
        })}
      </select>
      <select
        className={headerSelect}
        aria-label="Year"
        value={shownYear}
        onChange={(event) => onYearChange(Number(event.target.value))}
      >
        {years.map((year) => (
          <option key={year}>{year}</option>
        ))}
      </select>
    </div>
  );
};
