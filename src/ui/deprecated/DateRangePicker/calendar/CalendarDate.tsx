import { isSameMonth, isWeekend } from 'date-fns';
import type { ComponentType, MouseEvent } from 'react';
import { asDateText } from '@/libs/dates/asDateText';
import { DateLockIndicator } from '../../DayMarkers/DateLockIndicator';
import { CalendarDatePeriod, CalendarHighlight, CalendarSelection } from './CalendarMarkers';
import { CalendarPart } from './CalendarPart';
import type { CustomSelectionProps, LockPeriod } from './DateRangePickerProps';
import type { DateState } from './dateStates';
import { lightenDarkenColor } from './lightenDarkenColor';
import { getLocaleTexts } from './localeTexts';

/** Where a day lies in the selection and in the range that is being chosen. */
export type DayFlags = {
  isToday: boolean;
  isDisabled: boolean;
  isSelectedDate: boolean;
  isInSelectedRange: boolean;
  isSelectedRangeStart: boolean;
  isSelectedRangeEnd: boolean;
  isHighlightedDate: boolean;
  isInHighlightedRange: boolean;
  isHighlightedRangeStart: boolean;
  isHighlightedRangeEnd: boolean;
  isInLockPeriod: boolean;
  hasLockPeriodAccess: boolean;
};

export type CalendarDateProps = DayFlags & {
  /** Of the day to which the keys have led. */
  id?: string;
  date: Date;
  firstOfMonth: Date;
  locale?: string;
  lockPeriod?: LockPeriod | null;
  dateRangesForDate: (date: Date) => readonly Pick<DateState, 'color'>[];
  onHighlightDate: (date: Date) => void;
  onUnHighlightDate: (date: Date) => void;
  onSelectDate: (date: Date) => void;
  customSelectionComponent?: ComponentType<CustomSelectionProps>;
};

function getSelectionModifier(day: DayFlags) {
  const isStart = day.isSelectedRangeStart || day.isHighlightedRangeStart;
  const isEnd = day.isSelectedRangeEnd || day.isHighlightedRangeEnd;
  const isWholeRange =
    (day.isSelectedRangeStart && day.isSelectedRangeEnd) ||
    (day.isHighlightedRangeStart && day.isHighlightedRangeEnd);
  if (day.isSelectedDate || isWholeRange) return 'single';
  if (isStart) return 'start';
  if (isEnd) return 'end';
  return day.isInSelectedRange || day.isInHighlightedRange ? 'segment' : undefined;
}

const darken = (color?: string) => (color ? lightenDarkenColor(color, -10) : undefined);

const toDateText = (date: LockPeriod['latest']) => date && asDateText(date);

export class CalendarDate extends CalendarPart<CalendarDateProps> {
  static displayName = 'CalendarDate';

  private isPressed = false;

  override componentWillUnmount() {
    this.stopListening();
  }

  private stopListening() {
    document.removeEventListener('mouseup', this.handleRelease);
  }

  private handleMouseDown = ({ button }: MouseEvent) => {
    if (button !== 0) return;
    this.isPressed = true;
    document.addEventListener('mouseup', this.handleRelease);
  };

  private handleRelease = () => {
    this.isPressed = false;
    this.stopListening();
    this.props.onSelectDate(this.props.date);
  };

  private handleMouseLeave = () => {
    const { date, onSelectDate, onUnHighlightDate } = this.props;
    // The press becomes a drag, which selects once more where it ends.
    if (this.isPressed) onSelectDate(date);
    this.isPressed = false;
    onUnHighlightDate(date);
  };

  private renderSelection(modifier?: ReturnType<typeof getSelectionModifier>) {
    const { isInHighlightedRange: pending, customSelectionComponent: Custom } = this.props;
    if (!modifier) return null;
    if (!Custom || modifier === 'segment') {
      return <CalendarSelection modifier={modifier} pending={pending} />;
    }
    return <Custom modifier={modifier} pending={pending} />;
  }

  private renderDateStates([first, second]: readonly Pick<DateState, 'color'>[]) {
    if (first && second) {
      return (
        <div className={this.cx({ element: 'HalfDateStates' })}>
          <CalendarDatePeriod period="am" color={first.color} />
          <CalendarDatePeriod period="pm" color={second.color} />
        </div>
      );
    }
    if (!first) return null;
    const style = first.color ? { backgroundColor: first.color } : undefined;
    return <div className={this.cx({ element: 'FullDateStates' })} style={style} />;
  }

  override render() {
    const { props } = this;
    const { date, isDisabled, isInLockPeriod, isHighlightedDate, lockPeriod } = props;
    const dateStates = props.dateRangesForDate(date);
    const [first, second = first] = dateStates;
    const modifier = getSelectionModifier(props);
    const isCustom = !!props.customSelectionComponent && !!modifier && modifier !== 'segment';
    const selected = props.isSelectedDate || props.isInSelectedRange || props.isInHighlightedRange;
    const unselectable = isInLockPeriod && !props.hasLockPeriodAccess;

    return (
      // biome-ignore lint/a11y/useAriaPropsSupportedByRole: in a grid it is a grid's cell
      <td
        id={props.id}
        className={this.cx({
          element: 'Date',
          states: {
            disabled: isDisabled,
            highlighted: isHighlightedDate,
            selected,
            locked: isInLockPeriod && !isDisabled,
            unselectable,
          },
          modifiers: {
            today: props.isToday,
            weekend: isWeekend(date),
            otherMonth: !isSameMonth(date, props.firstOfMonth),
          },
        })}
        style={{
          borderLeftColor: darken(first?.color),
          borderRightColor: darken(second?.color),
        }}
        aria-selected={selected}
        aria-disabled={isDisabled || unselectable}
        onMouseEnter={() => props.onHighlightDate(date)}
        onMouseDown={this.handleMouseDown}
        onMouseLeave={this.handleMouseLeave}
      >
        <div className="hover-bg" />
        {this.renderDateStates(dateStates)}
        <span
          className={this.cx({ element: 'DateLabel' })}
          style={isCustom ? { color: '#fff' } : undefined}
        >
          {getLocaleTexts(props.locale ?? 'en-US').formatNumber(date.getDate())}
        </span>
        {this.renderSelection(modifier)}
        {isHighlightedDate && <CalendarHighlight modifier="single" />}
        <DateLockIndicator
          currentDate={asDateText(date)}
          lockPeriodLatest={toDateText(lockPeriod?.latest)}
          lockPeriodNext={toDateText(lockPeriod?.next)}
        />
      </td>
    );
  }
}
