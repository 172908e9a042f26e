export { createInsightsEntry } from './createInsightsEntry';
export { getPersonInsightRange, isOutsideRange } from './personInsightRange';
export { selectIteratorOverAllLoggedTimeSuggestions } from './selectIteratorOverAllLoggedTimeSuggestions';
export {
  getTimeRangeLoggedTimesByPerson,
  getTimeRangeTasksByPerson,
  isRepeatableEntityWithinTheTimeRange,
} from './timeRangeRecords';
