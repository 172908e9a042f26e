export { persistBulkLoggedTimes } from './persistBulkLoggedTimes';
export { persistLoggedTimeChanges } from './persistLoggedTimeChanges';
