import { expect } from 'vitest';
import type { Timer } from '@/libs/types/timer';

/** A press that ends one timer, or whichever runs until the press is answered. */
export type EndingPress = {
  at: number;
  until: number;
  timerId?: string | undefined;
  /** The timer that it has started, which it doesn't end. */
  startedId?: string | undefined;
};

/** The next timers of each that a device has shown running beside a later one. */
export type Overlaps = Map<string, Set<string>>;

const toMinute = (time: number) => Math.floor(time / 60_000);

/** Such as one that was started late, after another one had taken its place. */
const isEmpty = ({ start_timestamp, end_timestamp }: Timer) =>
  toMinute(end_timestamp ?? Number.POSITIVE_INFINITY) === toMinute(start_timestamp);

export const byStart = (a: Timer, b: Timer) =>
  a.start_timestamp - b.start_timestamp || a._id.localeCompare(b._id);

/** Each timer runs until the person ends it or until the next one begins, and no minute longer. */
export const expectEveryMinuteOnce = (
  timers: readonly Timer[],
  presses: readonly EndingPress[],
  overlaps: Overlaps,
) => {
  const inOrder = timers.toSorted(byStart);
  for (const [index, { _id, deleted, start_timestamp, end_timestamp }] of inOrder.entries()) {
    if (deleted) continue;
    const end = toMinute(end_timestamp ?? Number.POSITIVE_INFINITY);
    const next =
      inOrder.slice(index + 1).find((timer) => !isEmpty(timer))?.start_timestamp ??
      Number.POSITIVE_INFINITY;
    const sinceThen = new Set(inOrder.slice(index).map((timer) => timer._id));
    // Who stops a later one wants none to run.
    const ending = presses.filter(({ timerId, startedId, until }) =>
      timerId ? sinceThen.has(timerId) : startedId !== _id && until >= start_timestamp,
    );
    const firstEnd = Math.min(next, ...ending.map(({ at }) => at));
    expect(end, `${_id} has lost minutes`).toBeGreaterThanOrEqual(toMinute(firstEnd));
    const later = inOrder.filter(
      (each) => !each.deleted && !isEmpty(each) && overlaps.get(_id)?.has(each._id),
    );
    const latestEnd = Math.min(...later.map((each) => each.start_timestamp));
    expect(end, `${_id} counts minutes of the next timer`).toBeLessThanOrEqual(toMinute(latestEnd));
  }
};
