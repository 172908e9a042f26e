/*
 * Checks which timer counts as running, which timers belong to a logged entry, and that joined
 * records are reused. States are built by hand from the reducers' defaults with account 1 as the
 * current one. The last test compares by identity, since the point of the joined records is that
 * an unrelated change leaves them as they were.
 */
import { expect, test } from 'vitest';
import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import { getDefaultState } from '../reducers/currentUser';
import { DEFAULT_STATE as LOGGED_TIMES } from '../reducers/loggedTimes';
import { DEFAULT_STATE as TIMERS } from '../reducers/timer';
import {
  getActiveTimer,
  getLoggedTimeActiveTimer,
  getLoggedTimeHasTimers,
  getTimersByLoggedTime,
  getTimersMap,
  getTimersWithExternalMeta,
} from './timer';

initializeTestConfig();

/**
 * Gives a stopped timer of account 1 that books to the entry entryId; rest can replace any of
 * these fields.
 */
const timerOf = (_id: string, entryId: string, rest: Partial<Timer> = {}): Timer => ({
  _id,
  active: false,
  start_timestamp: 1,
  external_meta: { id: entryId, account_id: 1 },
  ...rest,
});
const entry = (logged_time_id: string, hours = 1) => ({ logged_time_id, hours }) as LoggedTime;

const stateOf = (timers: Timer[], loggedTimes: Record<string, LoggedTime> = {}) => ({
  timer: { ...TIMERS, timers },
  loggedTimes: { ...LOGGED_TIMES, loggedTimes },
  currentUser: { ...getDefaultState(), account_id: 1 },
});

test('the running timer is the account’s first one', () => {
  const other = timerOf('a', 'x', { active: true, external_meta: { id: 'x', account_id: 2 } });
  const nobodys = { _id: 'b', active: true, start_timestamp: 1 };
  const own = timerOf('c', 'x', { active: true });
  // Four timers run, but the first is account 2's and the second has no meta. Of the two that
  // remain, the earlier in the list wins.
  const state = stateOf([other, nobodys, own, timerOf('d', 'x', { active: true })]);
  expect(getActiveTimer(state)).toBe(own);
  expect(getLoggedTimeActiveTimer(state, 'x')).toBe(own);
  expect(getLoggedTimeActiveTimer(state, 'y')).toBeNull();
});

test('an entry’s timers', () => {
  const timers = [
    timerOf('a', 'x', { active: true }),
    timerOf('b', 'x', { start_timestamp: 5, deleted: true }),
    timerOf('c', 'x', { start_timestamp: 9 }),
    timerOf('d', 'x', { start_timestamp: 5 }),
    timerOf('e', 'y', { deleted: true }),
    timerOf('', 'z'),
  ];
  const state = stateOf(timers);
  const ids = (sorted: boolean) => getTimersByLoggedTime(state, 'x', sorted).map(({ _id }) => _id);
  // 'a' is left out because it is running. 'b' is deleted but still listed.
  expect(ids(false)).toEqual(['b', 'c', 'd']);
  // The latest start, 9, comes first. 'b' and 'd' both start at 5 and keep their order, because
  // the sort is stable.
  expect(ids(true)).toEqual(['c', 'b', 'd']);
  // The only timer of 'y' is deleted, which doesn't count here, and an empty id never matches.
  expect(['x', 'y', ''].map((id) => getLoggedTimeHasTimers(state, id))).toEqual([
    true,
    false,
    false,
  ]);
  // The timer with an empty _id gets no key.
  expect(Object.keys(getTimersMap(state))).toEqual(['a', 'b', 'c', 'd', 'e']);
});

test('a change makes new joined records only of the timers that it concerns', () => {
  const [a, b, c] = [timerOf('a', 'x'), timerOf('b', 'y'), timerOf('c', 'x')];
  const entries = { x: entry('x'), y: entry('y') };
  const joined = getTimersWithExternalMeta(stateOf([a, b, c], entries));
  expect(joined[1]?.external_meta?.loggedTime).toBe(entries.y);

  // No timer books to 'z'. The entries map is new, yet every joined record is the same, so the
  // earlier array is returned.
  expect(getTimersWithExternalMeta(stateOf([a, b, c], { ...entries, z: entry('z') }))).toBe(joined);

  const changed = { ...entries, y: entry('y', 2) };
  const withChange = getTimersWithExternalMeta(stateOf([a, b, c], changed));
  // Only the second timer books to 'y', so it alone gets a new record.
  expect(withChange.map((timer, index) => timer === joined[index])).toEqual([true, false, true]);
  expect(withChange[1]?.external_meta?.loggedTime).toBe(changed.y);

  const stopped = { ...a, start_timestamp: 2 };
  // The stopped timer also moves to the end. Joined records are found by timer and entry, not by
  // position, so the other two are reused from their new places.
  const moved = getTimersWithExternalMeta(stateOf([b, c, stopped], changed));
  expect(moved.slice(0, 2)).toEqual(withChange.slice(1));
  expect(moved[0]).toBe(withChange[1]);
  expect(moved[2]).toMatchObject({ _id: 'a', start_timestamp: 2 });
});
