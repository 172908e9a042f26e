import { formatDate } from '@/libs/dates/formatDate';
import type { GivenDate } from '@/libs/types/dateText';

/** As in "5 Mar 2024", or "Mar 2024" for a whole month. */
export const formatTickDate = (date: GivenDate, isMonthMode = false) =>
  formatDate(date, isMonthMode ? 'MMM yyyy' : 'd MMM yyyy');
