import { createSelector } from 'reselect';
import type { DateText } from '@/libs/types/dateText';
import type { LoggedTimeLockPeriod } from '@/libs/types/loggedTimeLock';
import { hasLocked } from '../lib/time/hasLocked';
import type { ReduxState } from '../state/reduxState';

export type LockPeriodDates = {
  /** The last locked day. */
  latest: DateText | null;
  /** The day up to which the next period will lock. */
  next: DateText | null;
};

type State = Pick<ReduxState, 'lockLoggedTime'>;

const DATE_TEXT_LENGTH = 10;

const endDay = (period: LoggedTimeLockPeriod | undefined): DateText | null =>
  period?.endDate ? period.endDate.slice(0, DATE_TEXT_LENGTH) : null;

const getPeriods = createSelector(
  [
    ({ lockLoggedTime }: State) => lockLoggedTime?.config,
    ({ lockLoggedTime }: State) => lockLoggedTime?.time,
  ],
  (config, time = Date.now()) => {
    if (!config?.active || !config.calendar) return [];
    // Before the first trigger the first period counts all the same.
    const current = config.calendar.findLastIndex((period) => hasLocked(period, time));
    return config.calendar.slice(Math.max(0, current));
  },
);

/** The same record for as long as both days are. */
export const getLockPeriodDates = createSelector(
  [(state: State) => endDay(getPeriods(state)[0]), (state: State) => endDay(getPeriods(state)[1])],
  (latest, next): LockPeriodDates => ({ latest, next }),
);
