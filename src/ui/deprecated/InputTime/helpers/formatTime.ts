import { formatAsClockTime, formatAsDuration } from '@/libs/hours/typedTimes';
import type { TimeFormat, TimeType } from './TimeType';
import { toReadableTime } from './toReadableTime';

/** The complete form of a text; one that is no time gives midnight or no duration. */
export const formatTime = (text: string, timeType: TimeType, timeFormat: TimeFormat) => {
  const format = timeType === 'clock' ? formatAsClockTime : formatAsDuration;
  return format(toReadableTime(text, timeFormat), timeFormat);
};
