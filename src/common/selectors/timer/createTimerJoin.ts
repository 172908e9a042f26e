import type { StoredLoggedTime } from '@/libs/types/loggedTime';
import type { Timer, TimerMeta } from '@/libs/types/timer';

export type TimerWithLoggedTime = Omit<Timer, 'external_meta'> & {
  /** `loggedTime` is absent while the entry isn't loaded. */
  external_meta?: TimerMeta & { loggedTime?: StoredLoggedTime };
};

type Entries = Readonly<Record<string, StoredLoggedTime>>;

const join = (timer: Timer, loggedTime: StoredLoggedTime | undefined): TimerWithLoggedTime =>
  timer.external_meta ? { ...timer, external_meta: { ...timer.external_meta, loggedTime } } : timer;

/**
 * Joins a list of timers with their entries again and again. Only what a change concerns becomes
 * a new record, and a change that concerns no timer gives the same list.
 */
export const createTimerJoin = () => {
  let lastTimers: readonly Timer[] = [];
  let lastJoined: readonly TimerWithLoggedTime[] = [];

  return (timers: readonly Timer[], entries: Entries): readonly TimerWithLoggedTime[] => {
    // Timers keep their order, so the joined record stands here or, behind a removed one, next.
    let place = 0;
    let isChanged = timers.length !== lastTimers.length;

    const joined = timers.map((timer) => {
      if (lastTimers[place] !== timer && lastTimers[place + 1] === timer) place += 1;
      const known = lastTimers[place] === timer ? lastJoined[place] : undefined;
      place += 1;
      const loggedTime = entries[timer.external_meta?.id ?? ''];
      if (known && known.external_meta?.loggedTime === loggedTime) return known;
      isChanged = true;
      return join(timer, loggedTime);
    });

    lastTimers = timers;
    if (isChanged) lastJoined = joined;
    return lastJoined;
  };
};
