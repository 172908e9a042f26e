import { useSelector } from 'react-redux';
import { getScheduleData } from '@/common/search/selectors/scheduleData';

type Records = ReturnType<typeof getScheduleData>;

/** What items read besides their own record, which comes with the cell. */
const SHOWN_RECORDS = [
  'user',
  'projects',
  'phases',
  'people',
  'allPeople',
  'timeoffTypes',
  'filters',
  'loggedTimeLockPeriodDates',
] as const satisfies readonly (keyof Records)[];

/** No more than cells are drawn again for. */
export type CellRecords = Pick<Records, (typeof SHOWN_RECORDS)[number] | 'filteredEntities'>;

const lookTheSame = (prev: CellRecords, next: CellRecords): boolean =>
  prev === next ||
  (SHOWN_RECORDS.every((name) => prev[name] === next[name]) &&
    // Without a filter these are the ids of all that is loaded, which grow with each scroll.
    (next.filters.length === 0 || prev.filteredEntities === next.filteredEntities));

/** The store's data for the items of a cell. */
export const useCellRecords = (): CellRecords => useSelector(getScheduleData, lookTheSame);
