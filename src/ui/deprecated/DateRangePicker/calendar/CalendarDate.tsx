import { getDate, isWeekend } from 'date-fns';
import { memo, useEffect, useRef } from 'react';
import { cx } from './bemCx';

type Place = 'single' | 'start' | 'end' | 'segment';

type CalendarDateProps = {
  /** Of the day to which the keys have led. */
  id?: string;
  /** The start of the day, in milliseconds: the same day is drawn once. */
  time: number;
  isToday: boolean;
  isOtherMonth: boolean;
  isDisabled: boolean;
  /** Where it lies in the selected range. */
  place?: Place;
  /** That range is still being chosen. */
  isPending: boolean;
  onHighlightDate: (date: Date) => void;
  onSelectDate: (date: Date) => void;
};

const CalendarDateCell = ({
  id,
  time,
  isToday,
  isOtherMonth,
  isDisabled,
  place,
  isPending,
  onHighlightDate,
  onSelectDate,
}: CalendarDateProps) => {
  const date = new Date(time);
  const isPressed = useRef(false);
  const stopListening = useRef<() => void>(undefined);
  useEffect(() => () => stopListening.current?.(), []);

  const handleMouseDown = () => {
    stopListening.current?.();
    isPressed.current = true;
    const handleRelease = () => {
      stopListening.current?.();
      isPressed.current = false;
      onSelectDate(date);
    };
    stopListening.current = () => document.removeEventListener('mouseup', handleRelease);
    document.addEventListener('mouseup', handleRelease);
  };

  const handleMouseLeave = () => {
    // The press becomes a drag, which selects once more where it ends.
    if (isPressed.current) onSelectDate(date);
    isPressed.current = false;
  };

  return (
    <td
      id={id}
      className={cx(
        'Date',
        { disabled: isDisabled, selected: !!place },
        { today: isToday, weekend: isWeekend(date), otherMonth: isOtherMonth },
      )}
      onMouseEnter={() => onHighlightDate(date)}
      onMouseDown={(event) => event.button === 0 && handleMouseDown()}
      onMouseLeave={handleMouseLeave}
    >
      <div className="hover-bg" />
      <span className={cx('DateLabel')}>{getDate(date)}</span>
      {place && (
        <div className={cx('CalendarSelection', { pending: isPending }, { [place]: true })} />
      )}
    </td>
  );
};

export const CalendarDate = memo(CalendarDateCell);

export function getPlace(date: Date, range?: { start: Date; end: Date }): Place | undefined {
  if (!range || date < range.start || date > range.end) return undefined;
  const isStart = date.getTime() === range.start.getTime();
  const isEnd = date.getTime() === range.end.getTime();
  if (isStart && isEnd) return 'single';
  if (isStart) return 'start';
  return isEnd ? 'end' : 'segment';
}
