export { cutDecimalValues as roundToTwoDecimals } from '@/libs/utils/numbers';
export {
  addMinutes,
  tickTimeValue,
  toDbTime,
  toFriendlyTime,
  toLongFriendlyTime,
} from './clockTime';
export { endsWith } from './endsWith';
export { getMoment } from './getMoment';
export { getTimeAgoCompact } from './getTimeAgoCompact';
export { getStepValue, hoursToMinutes } from './hours';
