import { isBefore, parseISO } from 'date-fns';
import type { LoggedTimeLockPeriod } from '@/libs/types/loggedTimeLock';

/** Whether the period's days are locked at the time, in epoch milliseconds. */
export const hasLocked = ({ triggerDate }: LoggedTimeLockPeriod, time: number): boolean =>
  isBefore(parseISO(triggerDate), time);
