import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { TIME_FORMAT, type TimeFormat } from '@/libs/constants/time';
import { formatDecimalHoursAsClockTime } from '@/libs/hours/decimalHours';
import { cutDecimalValues } from '@/libs/utils/numbers';

type TimedEntity = Pick<ScheduleEntity, 'hours' | 'length' | 'isResizingHorizontally'>;

const formatNarrowHours = (hours: number): string => {
  const shortHours = Math.trunc(hours * 10) / 10;
  const hasRoomForUnit = Number.isInteger(shortHours) && shortHours < 10;
  return hasRoomForUnit ? `${shortHours}h` : String(shortHours);
};

/** `isNarrow`: for a day of the month view. */
export const formatHours = (
  { hours, length, isResizingHorizontally }: TimedEntity,
  isNarrow = false,
  timeFormat: TimeFormat = TIME_FORMAT.decimal,
): string | null => {
  if (hours === undefined || hours === null) return null;
  // What the span would add up to if it were let go now.
  const shownHours = isResizingHorizontally ? cutDecimalValues(hours * (length || 1)) : hours;
  if (timeFormat === TIME_FORMAT.time) return formatDecimalHoursAsClockTime(shownHours);
  return isNarrow ? formatNarrowHours(shownHours) : `${shownHours}h`;
};
