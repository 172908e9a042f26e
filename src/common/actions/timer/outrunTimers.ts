import type { Timer } from '@/libs/types/timer';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { getOwnRunningTimers } from '../../selectors/timer';
import type { ReduxState } from '../../state/reduxState';

/**
 * By id, the timers that have run on beside a later one, with when that one began. They are kept:
 * another device that knows of fewer timers may still give them a later end.
 */
const outrun = new Map<string, number>();
emptyOnSignOut(() => outrun.clear());

/** The same on every device, or each could stop the other's timer. */
const byStart = (a: Timer, b: Timer) =>
  a.start_timestamp - b.start_timestamp || (a._id < b._id ? -1 : 1);

const getRunningInOrder = (state: ReduxState) => getOwnRunningTimers(state).toSorted(byStart);

/** The one that goes on. */
export const getLatestTimer = (state: ReduxState): Timer | undefined =>
  getRunningInOrder(state).at(-1);

/** To be called whenever the store may have learnt of a running timer. */
export const noteOutrunTimers = (state: ReduxState): void => {
  const running = getRunningInOrder(state);
  for (const [index, { _id }] of running.entries()) {
    const next = running[index + 1]?.start_timestamp;
    if (next) outrun.set(_id, Math.min(next, outrun.get(_id) ?? next));
  }
};

export const getOutrunTimers = (): [timerId: string, end: number][] => [...outrun];
