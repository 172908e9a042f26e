import type { DateSpan } from '@/libs/types/project';

/** The ends that the shift moves. */
export const getShiftedDates = ({ start_date, end_date }: DateSpan): DateSpan => ({
  ...(start_date && { start_date }),
  ...(end_date && { end_date }),
});
