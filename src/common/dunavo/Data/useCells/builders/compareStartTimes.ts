import { stringCompare } from '@/libs/utils/stringCompare';
import type { ScheduleEntity } from '../../../types/entities';

type Timed = Pick<ScheduleEntity, 'start_time'>;

/** Those with a time go last, and between two of them nothing else counts; else undecided. */
export const compareStartTimes = (
  { start_time: a }: Timed,
  { start_time: b }: Timed,
): number | undefined => {
  if (a && b) return stringCompare(a, b);
  return a || b ? Number(Boolean(a)) - Number(Boolean(b)) : undefined;
};
