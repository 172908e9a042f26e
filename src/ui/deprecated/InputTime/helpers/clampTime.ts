/*
 * Reads a field's text as minutes, pulls them between the field's bounds and writes them out
 * again, by clock rules or by duration rules.
 */
import { formatMinutes } from '@/libs/hours/clockTime';
import { getClockBounds, readClockMinutes, writeClockMinutes } from './clockMinutes';
import { getDurationBounds, readDurationMinutes } from './durationMinutes';
import type { TimeFormat, TimeType } from './TimeType';

/** The complete form of the time nearest to the text's within the bounds. */
export const clampTime = (
  text: string,
  timeType: TimeType,
  timeFormat: TimeFormat,
  min?: string,
  max?: string,
) => {
  const time = readClockMinutes(text);
  // What can't be read as a time comes back as it was, for durations too.
  if (time === null) return text;
  if (timeType === 'clock') {
    const { lower, upper } = getClockBounds(min, max);
    // With bounds of 540 and 1020, 1100 becomes 1020.
    return writeClockMinutes(Math.min(Math.max(time, lower), upper), timeFormat);
  }
  const { lower, upper } = getDurationBounds(timeFormat, min, max);
  return formatMinutes(Math.max(Math.min(readDurationMinutes(text, timeFormat), upper), lower));
};
