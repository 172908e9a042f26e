import { formatToTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';

/** By the machine's clock at this moment. */
export const getToday = (): DateText => formatToTavroDate(new Date());

export const isToday = (date: DateText): boolean => date === getToday();
