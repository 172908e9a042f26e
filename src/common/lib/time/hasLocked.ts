import { isBefore, parseISO } from 'date-fns';
import type { LoggedTimeLockPeriod } from '@/libs/types/loggedTimeLock';

/** Whether days of the period are locked at the time, in epoch milliseconds. */
export const hasLocked = ({ triggerDate, endDate }: LoggedTimeLockPeriod, time: number): boolean =>
  Boolean(endDate) && isBefore(parseISO(triggerDate ?? ''), time);
