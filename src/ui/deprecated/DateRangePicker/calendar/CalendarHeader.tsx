import { addMonths, getYear, setMonth } from 'date-fns';
import { memo } from 'react';
import Tick from '../../Icons/icon-tick';
import VirtualSelect from '../../VirtualSelect';
import { monthHeader, monthSelect, noTick, yearSelect } from './calendar.css';
import type { DateRange } from './DateRange';
import { getLocaleTexts } from './localeTexts';
import { shallowEqual } from './shallowEqual';

type CalendarHeaderProps = {
  firstOfMonth: Date;
  enabledRange: DateRange;
  locale: string;
  /** 0 is January. */
  onMonthChange: (month: number) => void;
  onYearChange: (year: number) => void;
};

const YEARS_BEFORE = 5;
const YEARS = Array.from({ length: 15 }, (_, position) => position - YEARS_BEFORE);

const SELECT = {
  height: 300,
  nonNullable: true,
  noBorder: true,
  autoSize: true,
  hideDropdownIcon: true,
  hideSelectedIcon: true,
  clearInputOnDropdownOpen: false,
  hideUnmatchedOptionsOnFilter: false,
  rowLabelSize: 'large',
  inputWrapperStyle: { minHeight: 0, paddingRight: 0, fontSize: 'inherit' },
} as const;

const getIcon = (isShown: boolean) => (isShown ? <Tick /> : <div className={noTick} />);

const Header = ({
  firstOfMonth,
  enabledRange: { start, end },
  locale,
  onMonthChange,
  onYearChange,
}: CalendarHeaderProps) => {
  const { months, formatNumber } = getLocaleTexts(locale);
  const shownMonth = firstOfMonth.getMonth();
  const shownYear = getYear(firstOfMonth);

  const monthOptions = months.map((label, value) => {
    const first = setMonth(firstOfMonth, value);
    const disabled = addMonths(first, 1) < start || first > end;
    return { label, value, disabled, icon: getIcon(value === shownMonth) };
  });
  const yearOptions = YEARS.map((offset) => shownYear + offset)
    .filter((year) => year >= getYear(start) && year <= getYear(end))
    .map((value) => ({ label: formatNumber(value), value, icon: getIcon(value === shownYear) }));

  return (
    <div className={monthHeader}>
      <div className={monthSelect}>
        <VirtualSelect
          {...SELECT}
          aria-label="Month"
          width={180}
          alignOffset={-35}
          value={shownMonth}
          options={monthOptions}
          onChange={(option) => option && onMonthChange(Number(option.value))}
        />
      </div>
      <div className={yearSelect}>
        <VirtualSelect
          {...SELECT}
          aria-label="Year"
          width={120}
          alignOffset={-40}
          value={shownYear}
          options={yearOptions}
          onChange={(option) => option && onYearChange(Number(option.value))}
        />
      </div>
    </div>
  );
};

/** Stays as it is while the pointer moves over the days. */
export const CalendarHeader = memo(Header, shallowEqual);
