export { getTeamCapacityHighlights } from '../../search/selectors/teamCapacityHighlights';
export { getHolidays, getHolidaysMap, getHolidaysRawList } from './holidays';
