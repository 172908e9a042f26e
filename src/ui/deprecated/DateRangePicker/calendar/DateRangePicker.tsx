/*
 * Holds the months on show, the choice in progress and the limits on what can be picked, and
 * passes them to one `CalendarMonth` for each calendar. The months report presses and pointer
 * moves back: a first press stores the start, moves build a trimmed `highlightedRange`, and the
 * next press tells that range to `onSelect`. State changes go through `change`, which updates
 * `latest` before React draws; the handlers read `latest`, so they see the newest choice. The
 * picked value is never stored here, but comes back from the owner as `value`.
 */
import {
  addMonths,
  differenceInCalendarDays,
  differenceInCalendarMonths,
  getDefaultOptions,
  isDate,
  isSameDay,
  isSameMonth,
  setMonth,
  setYear,
  startOfDay,
} from 'date-fns';
import { createRef, PureComponent } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { CalendarDate } from './CalendarDate';
import { CalendarMonth } from './CalendarMonth';
import { cutAtLock, cutAtStates, moveInto } from './cutRange';
import type { DateRange } from './DateRange';
import { DateRangePickerBemMixin } from './DateRangePickerBemMixin';
import type { DateRangePickerProps, DefaultedProps } from './DateRangePickerProps';
import { type DateState, getDateStates } from './dateStates';
import { getEnabledRange } from './enabledRange';
import { Legend } from './Legend';
import { containsDate, doRangesIntersect, isMomentRange } from './momentRanges';
import { getGridRange } from './monthGrid';
import { PaginationArrow } from './PaginationArrow';
import {
  getEndMonth,
  getFirstMonths,
  getStartMonth,
  getYearMonthProps,
  hasDaysAfter,
  hasDaysBefore,
  moveMonthInto,
  type ShownMonths,
  showMonth,
  toEndMonth,
  toStartMonth,
} from './shownMonths';

type State = ShownMonths & {
  /** The first click of a range that is being chosen. */
  selectedStartDate?: Date;
  /**
   * The day under the pointer while no range is being chosen. In single mode it is also the day
   * that a press tells.
   */
  highlightedDate?: Date;
  /** From the first click to the pointer. */
  highlightedRange?: DateRange;
  /** While another range is being chosen. */
  hideSelection: boolean;
  /**
   * Compared with the props after each update and replaced when its first or last day changes.
   */
  enabledRange: DateRange;
  /**
   * Computed once, when the component is created; later props don't refresh it.
   */
  dateStates: readonly DateState[];
};

/**
 * The keys are spelled out as undefined because `change` merges by spreading: a key left out would
 * keep its old value.
 */
const NOTHING_CHOSEN = {
  selectedStartDate: undefined,
  highlightedDate: undefined,
  highlightedRange: undefined,
  hideSelection: false,
};

/** A calendar of one or two months, from which a day, a range of days or a week is picked. */
export class DateRangePicker extends PureComponent<DateRangePickerProps, State> {
  static displayName = 'DateRangePicker';

  /**
   * `onSelectDate` calls the two selectable tests without asking whether they exist, so it relies
   * on these defaults. React fills them in for undefined, not for null.
   */
  static defaultProps: DefaultedProps = {
    firstOfWeek: 0,
    numberOfCalendars: 1,
    stateDefinitions: { __default: {} },
    defaultState: '__default',
    dateStates: [],
    initialFromValue: true,
    locale: getDefaultOptions().locale?.code ?? 'en-US',
    isStartDateSelectable: () => true,
    isEndDateSelectable: () => true,
    paginationArrowComponent: PaginationArrow,
    showLegend: false,
    selectedLabel: 'Your selected dates',
  };

  /**
   * Has to stay above `latest`, which starts as this same object; class fields are set in the
   * order in which they are written.
   */
  override state: State = {
    ...getFirstMonths(this.props),
    ...NOTHING_CHOSEN,
    enabledRange: getEnabledRange(this.props),
    dateStates: getDateStates(this.props),
  };

  /** A press may follow the pointer's last move before that move is drawn. */
  private latest = this.state;
  private readonly root = createRef<HTMLDivElement>();
  private readonly cx = DateRangePickerBemMixin.cx;

  /**
   * Compares calendar days rather than objects, since the range is computed anew each time.
   * Without that test each update would set state and cause the next one; with it, the second pass
   * finds no difference and stops.
   */
  override componentDidUpdate() {
    const next = this.getEnabledRange(this.props);
    const { start, end } = this.latest.enabledRange;
    if (differenceInCalendarDays(next.start, start) || differenceInCalendarDays(next.end, end)) {
      this.change({ enabledRange: next });
    }
  }

  /**
   * Merges into `latest` at once and hands React the whole state, so two changes within one event
   * build on each other. State set by any other way would be overwritten by the next call.
   */
  private change(part: Partial<State>) {
    this.latest = { ...this.latest, ...part };
    this.setState(this.latest);
  }

  getEnabledRange = getEnabledRange;
  getDateStates = getDateStates;
  getYearMonthProps = getYearMonthProps;

  /**
   * Outside the enabled range, or refused by the owner's function; undefined from that function
   * counts as enabled.
   */
  isDateDisabled = (date: Date): boolean =>
    !containsDate(this.latest.enabledRange, date) || !!this.props.disableDayFn?.(date);

  /**
   * One selectable state is enough where two meet: if a leave begins on the 10th, that day also
   * belongs to the state before it and stays selectable. A day without any state is not
   * selectable. Without `hasLockPeriodAccess` no lock applies here.
   */
  isDateSelectable = (date: Date): boolean =>
    this.dateRangesForDate(date).some(({ selectable }) => selectable) &&
    (this.props.hasLockPeriodAccess?.(date) ?? true);

  private canPick = (date: Date) => !this.isDateDisabled(date) && this.isDateSelectable(date);

  nonSelectableStateRanges = () => this.latest.dateStates.filter(({ selectable }) => !selectable);

  dateRangesForDate = (date: Date): DateState[] =>
    this.latest.dateStates.filter(({ range }) => containsDate(range, date));

  statesForDate = (date: Date): string[] => this.dateRangesForDate(date).map(({ state }) => state);

  /**
   * For more than one day, states that merely touch the range don't count: 5 to 10 March tells
   * `__default`, not the leave that begins on the 10th. Names may repeat, as each matching entry
   * adds its own.
   */
  statesForRange = (range: DateRange): string[] =>
    isSameDay(range.start, range.end)
      ? this.statesForDate(range.start)
      : this.latest.dateStates
          .filter((entry) => doRangesIntersect(entry.range, range))
          .map(({ state }) => state);

  /** Cuts what can't be picked off a range whose first click is its start, or else its end. */
  sanitizeRange = (range: DateRange, forwards: boolean): DateRange => {
    // The states are cut first, seen from the first click, then the limits and the lock narrow
    // what is left. With a leave from the 10th and a maximum on the 8th, 5 to 20 becomes 5 to 10
    // and then 5 to 8.
    const free = cutAtStates(range, this.nonSelectableStateRanges(), forwards);
    return cutAtLock(moveInto(free, this.latest.enabledRange), this.props);
  };

  /**
   * Puts the two days in order of time and remembers which was clicked first, since the swap hides
   * it: 20 then 12 gives 12 to 20 with `forwards` false. The same day twice counts as forwards.
   */
  private getPendingRange(firstClick: Date, date: Date) {
    const forwards = firstClick <= date;
    const [start, end] = forwards ? [firstClick, date] : [date, firstClick];
    return this.sanitizeRange({ start, end }, forwards);
  }

  onSelectDate = (date: Date) => {
    const { selectionType, weekSelection, singleDateRange } = this.props;
    // Doesn't ask whether the day is selectable: a second press inside a leave still ends the
    // range, which has been trimmed to the leave's edge. If the day fails this test, the press
    // falls through to the last branch and may begin a new range there.
    const isEnd =
      !!this.latest.selectedStartDate &&
      !this.isDateDisabled(date) &&
      this.props.isEndDateSelectable(date);
    if (selectionType === 'single') {
      if (this.canPick(date)) this.completeSelection();
    } else if (weekSelection || isEnd) {
      // A week reaches this without `canPick`, so even a day beyond the maximum is told.
      this.completeRangeSelection(date);
    } else if (this.canPick(date) && this.props.isStartDateSelectable(date)) {
      // With `singleDateRange` the start is highlighted as a range of one day, so that a second
      // press can end it without any move of the pointer.
      this.startRangeSelection(date);
      if (singleDateRange) this.highlightRange({ start: date, end: date });
    }
  };

  /**
   * Once a start is stored, any day will do, because the pending range is trimmed afterwards.
   * Before that, only a day that can be picked lights up.
   */
  onHighlightDate = (date: Date) => {
    const { selectedStartDate } = this.latest;
    if (selectedStartDate && this.props.selectionType !== 'single') {
      this.highlightRange(this.getPendingRange(selectedStartDate, date));
    } else if (this.canPick(date)) {
      this.highlightDate(date);
    }
  };

  /**
   * Leaves `highlightedRange` alone, so a pending range stays while the pointer passes between
   * cells.
   */
  onUnHighlightDate = () => this.change({ highlightedDate: undefined });

  startRangeSelection = (date: Date) => {
    this.change({ hideSelection: true, selectedStartDate: date });
    // The owner gets a copy; changing it can't shift the stored start.
    this.props.onSelectStart?.(new Date(date));
  };

  highlightDate = (date: Date) => {
    this.change({ highlightedDate: date });
    this.props.onHighlightDate?.(date, this.statesForDate(date));
  };

  highlightRange = (range: DateRange) => {
    this.change({ highlightedRange: range, highlightedDate: undefined });
    this.props.onHighlightRange?.(range, this.statesForRange(range));
  };

  /**
   * Tells the highlighted day and does nothing without one, so a pointer move has to come first.
   * The highlight is cleared before `onSelect` runs, and the owner's code finds the choice
   * finished.
   */
  completeSelection = () => {
    const { props } = this;
    const { highlightedDate } = this.latest;
    if (!highlightedDate || props.selectionType !== 'single') return;
    this.change({ hideSelection: false, highlightedDate: undefined });
    props.onSelect?.(highlightedDate, this.statesForDate(highlightedDate));
  };

  completeRangeSelection = (date?: Date) => {
    const { props } = this;
    if (props.selectionType === 'single') return;
    // Only the day is told, without states; a call without a date is ignored.
    if (props.weekSelection) {
      if (!date) return;
      this.change(NOTHING_CHOSEN);
      props.onSelect?.(date);
      return;
    }
    const { selectedStartDate, highlightedRange } = this.latest;
    // On a touch screen the range is built from the pressed date, as no move has kept the
    // highlight up to date.
    const range =
      props.isMobile && date && selectedStartDate
        ? this.getPendingRange(selectedStartDate, date)
        : highlightedRange;
    // Returns before anything is cleared, so after 5 and 5 the start remains and another day can
    // still end the range.
    if (!range || (isSameDay(range.start, range.end) && !props.singleDateRange)) return;
    this.change(NOTHING_CHOSEN);
    props.onSelect?.(range, this.statesForRange(range));
  };

  getMonthDate = (isEndCalendar = false): Date =>
    isEndCalendar ? getEndMonth(this.latest) : getStartMonth(this.latest);

  getYearMonth = (date: unknown, isEndCalendar = false) => {
    if (!isDate(date)) return undefined;
    return isEndCalendar ? toEndMonth(date) : toStartMonth(date);
  };

  /**
   * Neighbouring months differ by 1, as March and April do; from 2 on, as with March and May,
   * there is room for one to move towards the other.
   */
  private areMonthsApart = () =>
    differenceInCalendarMonths(this.getMonthDate(true), this.getMonthDate()) > 1;

  canMoveBack = (isEndCalendar = false): boolean =>
    hasDaysBefore(this.getMonthDate(isEndCalendar), this.latest.enabledRange) &&
    (!isEndCalendar || this.areMonthsApart());

  canMoveForward = (isEndCalendar = false): boolean => {
    if (this.props.weekSelection) return true;
    // The gap matters only to the first of two calendars, since the second moves away from it.
    return (
      hasDaysAfter(this.getMonthDate(isEndCalendar), this.latest.enabledRange) &&
      (isEndCalendar || this.props.numberOfCalendars === 1 || this.areMonthsApart())
    );
  };

  /** One month back or forward, where there are days to pick. */
  moveBack = (isEndCalendar = false) => {
    if (this.canMoveBack(isEndCalendar)) this.move(-1, isEndCalendar);
  };

  moveForward = (isEndCalendar = false) => {
    if (this.canMoveForward(isEndCalendar)) this.move(1, isEndCalendar);
  };

  private move(count: 1 | -1, isEndCalendar: boolean) {
    const month = addMonths(this.getMonthDate(isEndCalendar), count);
    this.change(showMonth(this.latest, month, isEndCalendar));
  }

  changeMonth = (month: number, isEndCalendar = false) =>
    this.jumpTo(setMonth(this.getMonthDate(isEndCalendar), month), isEndCalendar);

  /**
   * The first calendar is moved to a month with enabled days: from March 2025 to 2024, with 15
   * June 2024 as the minimum, it shows June 2024. The second keeps the month as asked.
   */
  changeYear = (year: number, isEndCalendar = false) => {
    const month = setYear(this.getMonthDate(isEndCalendar), year);
    this.jumpTo(
      isEndCalendar ? month : moveMonthInto(month, this.latest.enabledRange),
      isEndCalendar,
    );
  };

  private jumpTo(month: Date, isEndCalendar: boolean) {
    // Who only passes through a select with Tab chooses what it shows.
    if (isSameMonth(month, this.getMonthDate(isEndCalendar))) return;
    this.change(showMonth(this.latest, month, isEndCalendar));
    // An owner that passes this callback replaces the default and so takes over the care for the
    // focus.
    const { onChangeNativeSelect = () => this.keepFocus(isEndCalendar) } = this.props;
    onChangeNativeSelect();
  }

  /** The select goes with its month, and the focus would go with the select. */
  private keepFocus(isEndCalendar: boolean) {
    // Waits until the new month is drawn. Focus falls to the body when the focused element is
    // removed; if it is anywhere else, it is left there. After an unmount the ref is null and
    // nothing happens.
    setTimeout(() => {
      if (document.activeElement !== document.body) return;
      const months = this.root.current?.querySelectorAll('table');
      months?.[isEndCalendar ? 1 : 0]?.focus({ preventScroll: true });
    });
  }

  /**
   * The tests of the ends add ranges that only touch `a`, such as one that ends on its first day.
   */
  rangesOverlap = (a: DateRange, b: DateRange): boolean =>
    doRangesIntersect(a, b) || containsDate(a, b.start) || containsDate(a, b.end);

  isVisibleSingle = (date: Date): boolean => isSameMonth(date, this.getMonthDate());

  isVisibleRange = (date: Date): boolean =>
    this.isVisibleSingle(date) || isSameMonth(date, this.getMonthDate(true));

  /**
   * A range needs both ends in the months on show: with March and April, one from February to May
   * covers them and still gives false.
   */
  valueIsVisible = ({ value }: Pick<DateRangePickerProps, 'value'>): boolean => {
    if (isMomentRange(value)) {
      return this.isVisibleRange(value.start) && this.isVisibleRange(value.end);
    }
    return isDate(value) && this.isVisibleSingle(value);
  };

  renderCalendar = (index: number) => {
    const { props, state } = this;
    const isEndCalendar = index === 1;
    const Arrow = props.paginationArrowComponent;
    const firstOfMonth = this.getMonthDate(isEndCalendar);
    // Year and month are part of the key, so another month mounts a new `CalendarMonth`. The
    // arrows are keyed by index alone and stay.
    const month = `${index}-${firstOfMonth.getFullYear()}-${firstOfMonth.getMonth()}`;
    const grid = getGridRange(firstOfMonth, props.firstOfWeek);
    // Gives a month only what touches its grid, whole and not clipped. Otherwise it gets undefined
    // each time, so a highlight elsewhere doesn't change this prop.
    const getOnGrid = <Chosen extends Date | DateRange>(chosen?: Chosen | null) => {
      if (!chosen) return undefined;
      const isOnGrid = isMomentRange(chosen)
        ? this.rangesOverlap(grid, chosen)
        : isDate(chosen) && containsDate(grid, startOfDay(chosen));
      return isOnGrid ? chosen : undefined;
    };

    return [
      <Arrow
        key={`${index} back`}
        left
        isEndCalendar={isEndCalendar}
        disabled={!this.canMoveBack(isEndCalendar)}
        onClick={() => this.moveBack(isEndCalendar)}
      />,
      <CalendarMonth
        key={month}
        firstOfMonth={firstOfMonth}
        firstOfWeek={props.firstOfWeek}
        isEndCalendar={isEndCalendar}
        locale={props.locale}
        selectionType={props.selectionType}
        value={getOnGrid<Date | DateRange>(props.value)}
        highlightedDate={getOnGrid(state.highlightedDate)}
        highlightedRange={getOnGrid(state.highlightedRange)}
        hideSelection={state.hideSelection}
        enabledRange={state.enabledRange}
        dateStates={state.dateStates}
        dateComponent={CalendarDate}
        dateRangesForDate={this.dateRangesForDate}
        // The test that follows stays the same when this one changes.
        disableDayFn={props.disableDayFn}
        isDateDisabled={this.isDateDisabled}
        isDateInLockPeriod={props.isDateInLockPeriod}
        hasLockPeriodAccess={props.hasLockPeriodAccess}
        lockPeriod={props.lockPeriod}
        customSelectionComponent={props.customSelectionComponent}
        onMonthChange={this.changeMonth}
        onYearChange={this.changeYear}
        onSelectDate={this.onSelectDate}
        onHighlightDate={this.onHighlightDate}
        onUnHighlightDate={this.onUnHighlightDate}
      />,
      <Arrow
        key={`${index} forward`}
        left={false}
        isEndCalendar={isEndCalendar}
        disabled={!this.canMoveForward(isEndCalendar)}
        onClick={() => this.moveForward(isEndCalendar)}
      />,
    ];
  };

  override render() {
    const { className, numberOfCalendars, helpMessage, showLegend } = this.props;
    return (
      <div ref={this.root} className={joinClasses(this.cx({ element: null }), className)}>
        {Array.from({ length: numberOfCalendars }, (_, index) => this.renderCalendar(index))}
        {helpMessage && <div className={this.cx({ element: 'HelpMessage' })}>{helpMessage}</div>}
        {showLegend && (
          <Legend
            stateDefinitions={this.props.stateDefinitions}
            selectedLabel={this.props.selectedLabel}
          />
        )}
      </div>
    );
  }
}
