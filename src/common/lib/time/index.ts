export { TIME_FORMAT, TIME_FORMAT_MAP } from '@/libs/constants/time';
export {
  addMinutes,
  getTimeAgoCompact,
  roundToTwoDecimals,
  toDbTime,
} from '../../activity-format/time';
export {
  convertMsToPaddedHoursAndMinutesWithRollover,
  formatClockTimeAsHours,
  formatClockTimeAsMs,
  hoursToMs,
  normalizeTime,
  roundTime,
} from './durations';
export { toFriendlyTime, toLongFriendlyTime } from './friendlyTime';
export { parse } from './parse';
export {
  getTimeFormat,
  getUse24HourFormat,
  setUserTimeFormatPref,
  UNSET_TIME_FORMAT_PREF,
} from './timeFormatPreference';
