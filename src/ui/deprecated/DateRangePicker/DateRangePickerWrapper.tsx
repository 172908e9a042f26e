import { addDays } from 'date-fns';
import { type ReactNode, type Ref, useState } from 'react';
import type { DateRange } from './calendar/DateRange';
import { DateRangePicker } from './calendar/DateRangePicker';
import { calendars, panel, selectorRow } from './dateRangePicker.css';
import { PaginationArrow } from './PaginationArrow';

type DateRangePickerWrapperProps = {
  rangeSelector: ReactNode;
  /** 0 is Sunday. */
  firstOfWeek?: number;
  /** How far from the first day chosen the second may lie. */
  maximumDays?: number;
  value: DateRange;
  onSelect: (range: DateRange) => void;
  ref?: Ref<HTMLDivElement>;
};

/** What a date-range field's popover holds. */
export const DateRangePickerWrapper = ({
  rangeSelector,
  firstOfWeek = 0,
  maximumDays,
  value,
  onSelect,
  ref,
}: DateRangePickerWrapperProps) => {
  const [limits, setLimits] = useState<{ minimumDate: Date; maximumDate: Date }>();

  const limitRange = (days: number) => (date: Date) =>
    setLimits({ minimumDate: addDays(date, -days), maximumDate: addDays(date, days) });

  return (
    <div ref={ref} className={panel}>
      <div className={selectorRow}>
        Date range:
        {rangeSelector}
      </div>
      <div className={calendars}>
        <DateRangePicker
          {...limits}
          numberOfCalendars={2}
          singleDateRange
          paginationArrowComponent={PaginationArrow}
          firstOfWeek={firstOfWeek}
          value={value}
          onSelect={onSelect}
          onSelectStart={maximumDays ? limitRange(maximumDays) : undefined}
        />
      </div>
    </div>
  );
};
