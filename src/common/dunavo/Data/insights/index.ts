export { createInsightsEntry, type InsightsEntry } from './createInsightsEntry';
export { getPersonInsightRange, isOutsideRange } from './personInsightRange';
export {
  type SuggestionIterator,
  selectIteratorOverAllLoggedTimeSuggestions,
} from './selectIteratorOverAllLoggedTimeSuggestions';
export {
  getTimeRangeLoggedTimesByPerson,
  getTimeRangeTasksByPerson,
  type InsightTimeRange,
  isRepeatableEntityWithinTheTimeRange,
} from './timeRangeRecords';
