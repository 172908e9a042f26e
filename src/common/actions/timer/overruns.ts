import type { Timer } from '@/libs/types/timer';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { resetSecondsAndMilliseconds } from '../../lib/timer/timestamps';
import { getOwnRunningTimers, getTimers, isTimerOf } from '../../selectors/timer';
import type { ReduxState } from '../../state/reduxState';
import { wasSeenRunning } from './seenRunning';

/** When a stop was pressed, by the id of a timer that it reached much later. */
const pressedEnds = new Map<string, number>();
emptyOnSignOut(() => pressedEnds.clear());

export const notePressedEnd = (timerId: string, pressedAt: number): void => {
  pressedEnds.set(timerId, pressedAt);
};

/** A timer, and when it should have ended: the time since was not worked, or would count twice. */
export type Overrun = { timer: Timer; end: number };

/** The same on every device, or each could end the other's timer. */
const byStart = (a: Timer, b: Timer) =>
  a.start_timestamp - b.start_timestamp || (a._id < b._id ? -1 : 1);

const LAST_INSTANT = 59_999;

/** People write whole minutes, and what they write they want; the page ends a day by a guess. */
export const isByHand = (time: number) => time === resetSecondsAndMilliseconds(time);
const isGuess = (time: number) => time - resetSecondsAndMilliseconds(time) === LAST_INSTANT;

const isOverrun = (timer: Timer, end: number) => {
  const { active, end_timestamp, long_running } = timer;
  if (active) return true;
  if (!end_timestamp || !wasSeenRunning(timer)) return false;
  if (long_running ? isGuess(end_timestamp) : isByHand(end_timestamp)) return false;
  return resetSecondsAndMilliseconds(end_timestamp) > resetSecondsAndMilliseconds(end);
};

/** Timers of the account that run or ran on beside a later one, or after they were to stop. */
export const getOverruns = (state: ReduxState): Overrun[] => {
  const started = getTimers(state)
    .filter((timer) => !timer.deleted && isTimerOf(state.currentUser.account_id, timer))
    .filter(({ active, start_timestamp }) => active || !isByHand(start_timestamp))
    .toSorted(byStart);
  return started.flatMap((timer, index) => {
    const next = started[index + 1]?.start_timestamp ?? Number.POSITIVE_INFINITY;
    const pressed = (!timer.active && pressedEnds.get(timer._id)) || next;
    // The press is told by this computer's clock, the start by the service's.
    const end = Math.max(timer.start_timestamp, Math.min(next, pressed));
    return Number.isFinite(end) && isOverrun(timer, end) ? { timer, end } : [];
  });
};

/** The one that goes on: none when a later one has ended already. */
export const getLatestTimer = (state: ReduxState): Timer | undefined => {
  const overruns = new Set(getOverruns(state).map(({ timer }) => timer._id));
  return getOwnRunningTimers(state).find(({ _id }) => !overruns.has(_id));
};
