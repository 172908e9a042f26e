export { getMoment } from '@/libs/dates/getMoment';
export { getTimeAgoCompact } from '@/libs/dates/getTimeAgoCompact';
export {
  addMinutes,
  tickTimeValue,
  toDbTime,
  toFriendlyTime,
  toLongFriendlyTime,
} from '@/libs/hours/clockTime';
export { decimalHoursToMinutes as hoursToMinutes } from '@/libs/hours/decimalHours';
export { getStepValue } from '@/libs/hours/getStepValue';
export { cutDecimalValues as roundToTwoDecimals } from '@/libs/utils/numbers';
export { endsWith } from '@/libs/utils/strings';
