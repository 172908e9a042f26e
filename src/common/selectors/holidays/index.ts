export { getHolidays, getHolidaysMap, getHolidaysRawList } from './holidays';
export { getTeamCapacityHighlights } from './teamCapacityHighlights';
