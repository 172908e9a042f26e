import { asDateText } from '@/libs/dates/asDateText';
import type { DateText, GivenDate } from '@/libs/types/dateText';

type DaysQuery = { start_date: DateText; end_date: DateText };

/** Asks for the records that touch the days from start to end. */
export const getDaysQuery = (start: GivenDate, end: GivenDate): DaysQuery => ({
  start_date: asDateText(start),
  end_date: asDateText(end),
});
