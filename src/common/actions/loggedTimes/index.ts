export * from './actionTypes';
export { formatForRequest, REQUEST_PROPS } from './formatForRequest';
export {
  ensureLoggedHoursLoaded,
  fetchLoggedTime,
  fetchLoggedTimesWithDates,
} from './loadLoggedTimes';
export * from './loggedTimes';
