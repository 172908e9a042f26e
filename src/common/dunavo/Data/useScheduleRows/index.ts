export { getPeopleSortedRows } from './getPeopleSortedRows';
export { getPreKestovaAvailability } from './getPreKestovaAvailability';
export { getProjectSortedRows } from './getProjectSortedRows';
export type { ScheduleRow } from './ScheduleRow';
export { useScheduleRows } from './useScheduleRows';
export { useSortPrefs } from './useSortPrefs';
