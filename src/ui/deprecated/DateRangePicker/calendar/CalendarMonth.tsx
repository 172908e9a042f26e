import { isDate, isSameDay, isSameMonth, startOfDay } from 'date-fns';
import type { ComponentType, KeyboardEvent } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { getArrowDate } from '../typedDates';
import type { CalendarDateProps } from './CalendarDate';
import { CalendarHeader } from './CalendarHeader';
import { CalendarPart } from './CalendarPart';
import { monthDates } from './calendar.css';
import type { DateRange } from './DateRange';
import type { DateRangePickerProps } from './DateRangePickerProps';
import type { DateState } from './dateStates';
import { type DaySources, getDayFlags } from './getDayFlags';
import { getLocaleTexts } from './localeTexts';
import { isMomentRange } from './momentRanges';
import { getWeeks } from './monthGrid';

type HandedOn = Pick<
  CalendarDateProps,
  | 'firstOfMonth'
  | 'lockPeriod'
  | 'dateRangesForDate'
  | 'onHighlightDate'
  | 'onUnHighlightDate'
  | 'onSelectDate'
  | 'customSelectionComponent'
>;

export type CalendarMonthProps = DaySources &
  HandedOn & {
    /** 0 is Sunday. */
    firstOfWeek: number;
    locale: string;
    enabledRange: DateRange;
    dateComponent: ComponentType<CalendarDateProps>;
    isEndCalendar?: boolean;
    onMonthChange: (month: number, isEndCalendar?: boolean) => void;
    onYearChange: (year: number, isEndCalendar?: boolean) => void;
    /** The month draws again when one of these changes. */
    dateStates?: readonly DateState[];
    disableDayFn?: DateRangePickerProps['disableDayFn'];
    selectionType?: DateRangePickerProps['selectionType'];
  };

type State = {
  /** The day to which the arrow keys have led. */
  activeDate?: Date;
};

let lastMonth = 0;

export class CalendarMonth extends CalendarPart<CalendarMonthProps, State> {
  static displayName = 'CalendarMonth';

  override state: State = {};

  private readonly dateId = `calendar-date-${++lastMonth}`;

  private getActiveDate() {
    const { value, firstOfMonth } = this.props;
    const first = isMomentRange(value) ? value.start : value;
    const candidates = [this.state.activeDate, first, new Date()];
    return (
      candidates.find((date) => isDate(date) && isSameMonth(date, firstOfMonth)) ?? firstOfMonth
    );
  }

  private handleMonthChange = (month: number) =>
    this.props.onMonthChange(month, this.props.isEndCalendar);

  private handleYearChange = (year: number) =>
    this.props.onYearChange(year, this.props.isEndCalendar);

  /** The arrow keys stay in the month: Tab leads on to the other one. */
  private handleKeyDown = (event: KeyboardEvent) => {
    const { firstOfMonth, onHighlightDate, onSelectDate } = this.props;
    const activeDate = this.getActiveDate();
    const date = getArrowDate(event.key, activeDate);
    if (!date && event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    if (!date) {
      onHighlightDate(startOfDay(activeDate));
      onSelectDate(startOfDay(activeDate));
    } else if (isSameMonth(date, firstOfMonth)) {
      this.setState({ activeDate: date });
      onHighlightDate(date);
    }
  };

  private renderDay = (day: Date) => {
    const {
      dateComponent: DateComponent,
      value,
      highlightedDate,
      highlightedRange,
      hideSelection,
      enabledRange,
      hasLockPeriodAccess,
      ...handedOn
    } = this.props;
    return (
      <DateComponent
        key={day.getTime()}
        {...handedOn}
        {...getDayFlags(day, this.props)}
        id={isSameDay(day, this.getActiveDate()) ? this.dateId : undefined}
        date={day}
      />
    );
  };

  override render() {
    const { firstOfMonth, firstOfWeek, locale, enabledRange } = this.props;
    const weeks = getWeeks(firstOfMonth, firstOfWeek);
    const { weekdays, months, formatNumber } = getLocaleTexts(locale);
    const name = `${months[firstOfMonth.getMonth()]} ${formatNumber(firstOfMonth.getFullYear())}`;

    return (
      <div className={this.cx({ element: 'Month' })}>
        <CalendarHeader
          firstOfMonth={firstOfMonth}
          enabledRange={enabledRange}
          locale={locale}
          onMonthChange={this.handleMonthChange}
          onYearChange={this.handleYearChange}
        />
        <table
          className={joinClasses(this.cx({ element: 'MonthDates' }), monthDates)}
          // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: days are chosen in it
          role="grid"
          tabIndex={0}
          aria-label={name}
          aria-activedescendant={this.dateId}
          onKeyDown={this.handleKeyDown}
        >
          <thead>
            <tr className={this.cx({ element: 'Weekdays' })}>
              {[...weekdays.slice(firstOfWeek), ...weekdays.slice(0, firstOfWeek)].map(
                ({ full, short }) => (
                  <th key={full} className={this.cx({ element: 'WeekdayHeading' })} scope="col">
                    <abbr title={full}>{short.charAt(0)}</abbr>
                  </th>
                ),
              )}
            </tr>
          </thead>
          <tbody>
            {weeks.map((week) => (
              <tr key={week[0]?.getTime()} className={this.cx({ element: 'Week' })}>
                {week.map(this.renderDay)}
              </tr>
            ))}
          </tbody>
        </table>
      </div>
    );
  }
}
