export {
  accumulateDecimalHours,
  DECIMAL_HOUR_TO_MINUTE,
  decimalHoursToMinutes,
  formatDecimalHoursAsClockTime,
  MINUTE_TO_DECIMAL_HOUR,
  minutesToDecimalHours,
} from './decimalHours';
export {
  displayHoursFormatIsDecimal,
  displayHoursFormatIsTime,
  getHoursDisplayFormat,
} from './hoursDisplayFormat';
export {
  formatMsAsClockTime,
  getMaxDate,
  getMinDate,
  getTimestampDelta,
  resetSecondsAndMilliseconds,
  resetTime,
} from './timestamps';
export {
  formatAsClockTime,
  formatAsDuration,
  getTimeFormatPattern,
  normalizeClockTime,
  parseInputTime,
  TWELVE_HOUR_FORMAT,
  TWENTY_FOUR_HOUR_FORMAT,
} from './typedTimes';
