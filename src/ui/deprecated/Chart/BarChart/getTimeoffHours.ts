import type { DateRecord } from './BarChartProps';

/** Beside logged hours only the time off counts that is certain. */
export const getTimeoffHours = (
  { timeoff, tentative }: Pick<DateRecord, 'timeoff'> & { tentative: { timeoff: number } },
  isLogged?: boolean,
) => (isLogged ? Math.max(0, timeoff - tentative.timeoff) : timeoff);
