import type { Timer } from '@/libs/types/timer';
import { getTimerTimes } from './entryTimes';

type Times = Pick<Timer, 'start_timestamp' | 'end_timestamp'>;

/** Tells an entry from the others, such as "09:00am - 10:30am". */
export const getTimesText = ({ start_timestamp, end_timestamp }: Times): string => {
  const { start, end } = getTimerTimes(start_timestamp, end_timestamp ?? start_timestamp);
  return `${start} - ${end}`;
};
