import { addMinutes, tickTimeValue, toFriendlyTime } from '@/libs/hours/clockTime';
import { decimalHoursToMinutes } from '@/libs/hours/decimalHours';
import type { ActivityData } from '@/libs/types/activityRecord';

/** The clock time so many hours, by default one, after the start, but still on its day. */
export const getEndTime = (start: string, hours: unknown, use24HourFormat = false): string => {
  const minutes = decimalHoursToMinutes(Number(hours) || 1);
  try {
    return toFriendlyTime(addMinutes(start, minutes), use24HourFormat);
  } catch {
    // Old records hold times such as "5:25pm".
    return tickTimeValue(start, minutes);
  }
};

/** Writes a side's start as people read it, with the end that follows from the hours. */
export const formatTime = (
  side: ActivityData,
  hours: unknown,
  use24HourFormat = false,
): ActivityData => {
  const { start_time, end_time } = side;
  if (typeof start_time === 'string' && start_time && !end_time) {
    side.start_time = toFriendlyTime(start_time, use24HourFormat);
    side.end_time = getEndTime(start_time, hours, use24HourFormat);
  } else if (start_time === null) {
    side.end_time = null;
  }
  return side;
};
