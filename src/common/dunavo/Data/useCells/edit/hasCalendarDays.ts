import type { DataType } from '../../../types/entities';

const BAR_TYPES: ReadonlySet<DataType> = new Set(['milestone', 'phase', 'timeRange']);

/** Whether all days are alike for the records, as they belong to no person. */
export const hasCalendarDays = (type: DataType): boolean => BAR_TYPES.has(type);
