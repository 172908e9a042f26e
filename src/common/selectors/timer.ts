import { createSelector, weakMapMemoize } from 'reselect';
import type { StoredLoggedTime } from '@/libs/types/loggedTime';
import type { Timer, TimerMeta } from '@/libs/types/timer';
import { filterAndKeyBy, keyBy } from '../lib/keyBy';
import type { ReduxState } from '../state/reduxState';
import { SAME_WHILE_EQUAL } from './lib/sameWhileEqual';

type State = Pick<ReduxState, 'timer'>;
type AccountState = State & Pick<ReduxState, 'currentUser'>;

export type TimerWithLoggedTime = Omit<Timer, 'external_meta'> & {
  /** `loggedTime` is absent while the entry isn't loaded. */
  external_meta?: TimerMeta & { loggedTime?: StoredLoggedTime };
};

const NO_TIMERS: readonly Timer[] = [];

const getId = (_state: State, id: string) => id;

export const getTimers = (state: State): readonly Timer[] => state.timer?.timers ?? NO_TIMERS;

/** Whether the timer is the account's, and not another one's of the company. */
export const isTimerOf = (accountId: number | undefined, { external_meta }: Timer): boolean =>
  Boolean(external_meta) && external_meta?.account_id === accountId;

export const getOwnRunningTimers = (state: AccountState): readonly Timer[] =>
  getTimers(state).filter(
    (timer) => timer.active && isTimerOf(state.currentUser.account_id, timer),
  );

/** The stored record, so that another record means another timer or a change of this one. */
export const getActiveTimer = createSelector(
  [getTimers, ({ currentUser }: AccountState) => currentUser.account_id],
  (timers, accountId) => timers.find((timer) => timer.active && isTimerOf(accountId, timer)),
);

export const getLoggedTimeActiveTimer = (
  state: AccountState,
  loggedTimeId: string,
): Timer | null => {
  const timer = getActiveTimer(state);
  return timer?.external_meta?.id === loggedTimeId ? timer : null;
};

const join = weakMapMemoize(
  (timer: Timer, loggedTime?: StoredLoggedTime): TimerWithLoggedTime =>
    timer.external_meta
      ? { ...timer, external_meta: { ...timer.external_meta, loggedTime } }
      : timer,
);

/** Each timer with the entry that it books to; a change makes anew only what it concerns. */
export const getTimersWithExternalMeta = createSelector(
  [getTimers, (state: Pick<ReduxState, 'loggedTimes'>) => state.loggedTimes.loggedTimes],
  (timers, entries) => timers.map((timer) => join(timer, entries[timer.external_meta?.id ?? ''])),
  SAME_WHILE_EQUAL,
);

export const getTimersWithExternalMetaMap = createSelector([getTimersWithExternalMeta], (timers) =>
  keyBy(timers, '_id'),
);

export const getTimersMap = createSelector([getTimers], (timers) =>
  filterAndKeyBy(timers, '_id', ({ _id }) => Boolean(_id)),
);

export const getTimerById = createSelector([getTimers, getId], (timers, id) =>
  timers.find(({ _id }) => _id === id),
);

/** Whether any timer, running or finished, books to the entry. */
export const getLoggedTimeHasTimers = createSelector(
  [getTimers, getId],
  (timers, loggedTimeId) =>
    Boolean(loggedTimeId) &&
    timers.some(({ deleted, external_meta }) => !deleted && external_meta?.id === loggedTimeId),
);

/** The entry's finished timers, latest first when sorted. */
export const getTimersByLoggedTime = createSelector(
  [getTimers, getId, (_state: State, _id: string, sorted = false) => sorted],
  (timers, loggedTimeId, sorted) => {
    const finished = timers.filter(
      ({ active, external_meta }) => !active && external_meta?.id === loggedTimeId,
    );
    return sorted ? finished.sort((a, b) => b.start_timestamp - a.start_timestamp) : finished;
  },
);

export const getTimerWarning = (state: State) => state.timer.warning;
