export { getMaxDate, getMinDate } from '@/libs/dates/dateRanges';
export {
  accumulateDecimalHours,
  DECIMAL_HOUR_TO_MINUTE,
  decimalHoursToMinutes,
  formatDecimalHoursAsClockTime,
  MINUTE_TO_DECIMAL_HOUR,
  minutesToDecimalHours,
} from '@/libs/hours/decimalHours';
export { formatMsAsClockTime } from '@/libs/hours/durations';
export {
  displayHoursFormatIsDecimal,
  displayHoursFormatIsTime,
  getHoursDisplayFormat,
} from '@/libs/hours/hoursDisplayFormat';
export {
  formatAsClockTime,
  formatAsDuration,
  getTimeFormatPattern,
  normalizeClockTime,
  parseInputTime,
  TWELVE_HOUR_FORMAT,
  TWENTY_FOUR_HOUR_FORMAT,
} from '@/libs/hours/typedTimes';
export {
  getTimestampDelta,
  resetSecondsAndMilliseconds,
  resetTime,
} from './timestamps';
