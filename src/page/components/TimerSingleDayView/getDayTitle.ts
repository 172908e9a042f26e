import { formatDate } from '@/libs/dates/formatDate';
import type { DateText } from '@/libs/types/dateText';

export const getDayTitle = (date: DateText, today: DateText) =>
  date === today ? 'Today' : formatDate(date, 'eee do MMM');
