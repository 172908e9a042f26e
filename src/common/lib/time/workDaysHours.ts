import type {
  RawWorkDaysHoursHistory,
  WorkDaysHours,
  WorkDaysHoursHistory,
} from '@/libs/types/workDaysHours';

/** Reads the hours, or their JSON text; null when there are none. */
export const toWorkDaysHours = (
  hours: readonly (number | string)[] | string | null | undefined,
): WorkDaysHours | null => {
  const list: unknown = typeof hours === 'string' && hours ? JSON.parse(hours) : hours;
  return Array.isArray(list) && list.length > 0 ? list.map(Number) : null;
};

/** The service's map as a list, newest date first; a list stays as it is. */
export const convertWorkDaysHoursHistory = <Absent extends null | undefined = never>(
  history: RawWorkDaysHoursHistory | WorkDaysHoursHistory | Absent,
): WorkDaysHoursHistory | Absent => {
  if (!history || Array.isArray(history)) return history;
  return Object.entries(history)
    .sort(([a], [b]) => (a < b ? 1 : -1))
    .map(([from, hours]) => [from, hours.map(Number)]);
};
