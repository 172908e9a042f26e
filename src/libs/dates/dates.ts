export type { DatesManager } from './DatesManager';
export { getDatesFromRange, getWeekBoundary } from './dateRanges';
export { datesCreator as default, MONTH_SHORT } from './datesCreator';
export { datesCreatorWithGlobalCache } from './datesCreatorWithGlobalCache';
export {
  DATE_TEXT_PATTERN,
  DATE_TEXT_PATTERN as DATE_FORMAT,
  formatToTavroDate,
  parseTavroDate,
} from './dateText';
export { TodayManager, todayManager } from './todayManager';
