import type { Timer } from '@/libs/types/timer';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { resetSecondsAndMilliseconds } from '../../lib/timer';
import { getTimers, isTimerOf } from '../../selectors/timer';
import type { ReduxState } from '../../state/reduxState';
import { isAnsweredHere, isGivenUp, isStartedHere } from './ownStarts';
import { wasSeenRunning } from './seenRunning';

/** When a stop was pressed, by the id of a timer that it reached much later. */
const pressedEnds = new Map<string, number>();
emptyOnSignOut(() => pressedEnds.clear());

export const notePressedEnd = (timerId: string, pressedAt: number): void => {
  pressedEnds.set(timerId, pressedAt);
};

/** A timer, and when it should have ended: the time since was not worked, or would count twice. */
export type Overrun = {
  timer: Timer;
  end: number;
  /** Another device may be about to put it in order, and knows better. */
  isTooEarly: boolean;
};

/** Milliseconds in which a device puts in order what it has started. */
const TURN = 12_000;
/** Milliseconds after which it would have ended the timers that ran before. */
const FIRST_STOPS = 2000;

const isNew = ({ start_timestamp }: Timer, limit: number) =>
  Math.abs(Date.now() - start_timestamp) < limit;

/** The same on every device, or each could end the other's timer. */
const byStart = (a: Timer, b: Timer) =>
  a.start_timestamp - b.start_timestamp || (a._id < b._id ? -1 : 1);

const LAST_INSTANT = 59_999;

/** People write whole minutes, and what they write they want; the page ends a day by a guess. */
const isByHand = (time: number) => time === resetSecondsAndMilliseconds(time);
const isGuess = (time: number) => time - resetSecondsAndMilliseconds(time) === LAST_INSTANT;

const mayEnd = (timer: Timer) => {
  const { active, end_timestamp, long_running } = timer;
  if (active) return true;
  if (!end_timestamp || !wasSeenRunning(timer)) return false;
  return long_running ? !isGuess(end_timestamp) : !isByHand(end_timestamp);
};

const isPastMinuteOf = (end: number, { end_timestamp }: Timer) =>
  !end_timestamp || resetSecondsAndMilliseconds(end_timestamp) > resetSecondsAndMilliseconds(end);

/** It holds nothing, so it ends no other one. */
const isEmpty = ({ start_timestamp, end_timestamp }: Timer) => start_timestamp === end_timestamp;

/** Timers of the account that run or ran on beside a later one, or after they were to stop. */
export const getOverruns = (state: ReduxState): Overrun[] => {
  const started = getTimers(state)
    .filter((timer) => !timer.deleted && isTimerOf(state.currentUser.account_id, timer))
    .filter(({ active, start_timestamp }) => active || !isByHand(start_timestamp))
    .filter((timer) => !isEmpty(timer));
  const late = started.filter((timer) => isGivenUp(state, timer));
  const inOrder = started.filter((timer) => !late.includes(timer)).toSorted(byStart);
  const overruns = [
    ...late.map((timer) => ({
      timer,
      end: timer.start_timestamp,
      isTooEarly: !isAnsweredHere(timer) && isNew(timer, FIRST_STOPS),
    })),
    ...inOrder.flatMap((timer, index) => {
      const next = inOrder[index + 1];
      const nextStart = next?.start_timestamp ?? Number.POSITIVE_INFINITY;
      const end = Math.min(nextStart, (!timer.active && pressedEnds.get(timer._id)) || nextStart);
      if (!Number.isFinite(end) || !isPastMinuteOf(end, timer)) return [];
      const isTooEarly = next !== undefined && !isStartedHere(next) && isNew(next, TURN);
      return { timer, end, isTooEarly };
    }),
  ];
  return overruns.filter(({ timer }) => mayEnd(timer));
};
