import { formatMinutes } from '@/libs/hours/clockTime';
import { formatAsClockTime, normalizeClockTime } from '@/libs/hours/typedTimes';
import type { TimeFormat } from './TimeType';
import { toReadableTime } from './toReadableTime';

export const MINUTES_PER_DAY = 24 * 60;

/** Minutes since midnight; null for a text that is no time of day. */
export const readClockMinutes = (text: string) => {
  // Today may lack an hour because clocks change.
  const time = normalizeClockTime(toReadableTime(text), new Date(2000, 0, 1));
  return time && time.getHours() * 60 + time.getMinutes();
};

export const writeClockMinutes = (minutes: number, timeFormat: TimeFormat) =>
  formatAsClockTime(formatMinutes(minutes), timeFormat);

/** The first and the last minute of the day that a field takes. */
export const getClockBounds = (min?: string, max?: string) => ({
  lower: (min && readClockMinutes(min)) || 0,
  upper: (max ? readClockMinutes(max) : null) ?? MINUTES_PER_DAY - 1,
});
