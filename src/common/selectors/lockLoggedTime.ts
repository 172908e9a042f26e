import { isBefore, parseISO } from 'date-fns';
import { createSelector } from 'reselect';
import type { DateText } from '@/libs/types/dateText';
import type { LoggedTimeLock, LoggedTimeLockPeriod } from '@/libs/types/loggedTimeLock';
import type { ReduxState } from '../state/reduxState';

export type LockPeriodDates = {
  /** The last locked day. */
  latest: DateText | null;
  /** The day up to which the next period will lock. */
  next: DateText | null;
};

const DATE_TEXT_LENGTH = 10;

const hasTriggered = ({ triggerDate }: LoggedTimeLockPeriod) =>
  isBefore(parseISO(String(triggerDate)), Date.now());

const endDay = (period: LoggedTimeLockPeriod | undefined): DateText | null =>
  period?.endDate ? period.endDate.slice(0, DATE_TEXT_LENGTH) : null;

/** Reckoned when the lock changes, not as time passes. */
export const getLockPeriodDates = createSelector(
  [
    ({ lockLoggedTime }: Pick<ReduxState, 'lockLoggedTime'>) => lockLoggedTime?.config?.active,
    ({ lockLoggedTime }: Pick<ReduxState, 'lockLoggedTime'>) => lockLoggedTime?.config?.calendar,
  ],
  (active: LoggedTimeLock['active'] | undefined, calendar): LockPeriodDates => {
    if (!active || !calendar) return { latest: null, next: null };
    // Before the first trigger the first period counts all the same.
    const current = Math.max(0, calendar.findLastIndex(hasTriggered));
    return { latest: endDay(calendar[current]), next: endDay(calendar[current + 1]) };
  },
);
