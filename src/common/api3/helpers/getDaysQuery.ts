import { asDateText } from '@/libs/dates/asDateText';
import type { GivenDate } from '@/libs/types/dateText';
import type { DaySpan } from '@/libs/types/daySpan';

/** Asks for the records that touch the days from start to end. */
export const getDaysQuery = (start: GivenDate, end: GivenDate): DaySpan => ({
  start_date: asDateText(start),
  end_date: asDateText(end),
});
