export { fetchJson } from '../../../api3/scheduleRanges/fetchJson';
export { getRangeStart } from './getRangeStart';
export { ScheduleDataFetcher } from './ScheduleDataFetcher';
export { ScheduleDataFetcherAPI } from './ScheduleDataFetcherAPI';
export { useScheduleDataFetcherGeneric } from './useScheduleDataFetcherGeneric';
export { useScheduleDataFetcherQuillo } from './useScheduleDataFetcherQuillo';
