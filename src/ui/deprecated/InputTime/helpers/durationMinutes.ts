import { formatClockTimeAsMs } from '@/libs/hours/durations';
import { formatTime } from './formatTime';
import type { TimeFormat } from './TimeType';

const MS_PER_MINUTE = 60_000;

const toMinutes = (text: string) => formatClockTimeAsMs(text) / MS_PER_MINUTE;

export const readDurationMinutes = (text: string, timeFormat: TimeFormat) =>
  toMinutes(formatTime(text, 'duration', timeFormat));

/** The least and the most minutes that a field takes; `cap` is what its format allows. */
export const getDurationBounds = (timeFormat: TimeFormat, min?: string, max?: string) => {
  const cap = Number(timeFormat) * 60;
  return { cap, lower: min ? toMinutes(min) : 0, upper: max ? toMinutes(max) : cap };
};
