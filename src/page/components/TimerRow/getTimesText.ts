import type { Timer } from '@/libs/types/timer';
import { toEditableTimer } from './entryTimes';

/** Tells an entry from the others, such as "09:00am - 10:30am". */
export const getTimesText = (timer: Timer): string => {
  const { start, end } = toEditableTimer(timer).times;
  return `${start} - ${end}`;
};
