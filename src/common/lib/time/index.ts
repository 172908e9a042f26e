export { TIME_FORMAT, TIME_FORMAT_MAP } from '@/libs/constants/time';
export { parse } from '@/libs/dates/parse';
export {
  convertMsToPaddedHoursAndMinutesWithRollover,
  formatClockTimeAsHours,
  formatClockTimeAsMs,
  hoursToMs,
  normalizeTime,
  roundTime,
} from '@/libs/hours/durations';
export {
  addMinutes,
  getTimeAgoCompact,
  roundToTwoDecimals,
  toDbTime,
} from '../../activity-format/time';
export { toFriendlyTime, toLongFriendlyTime } from './friendlyTime';
export {
  getTimeFormat,
  getUse24HourFormat,
  setUserTimeFormatPref,
  UNSET_TIME_FORMAT_PREF,
} from './timeFormatPreference';
