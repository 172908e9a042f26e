import { expect, test } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TimerAction } from './actionRecords';
import { TIMER_FETCH_SUCCESS } from './actionTypes';
import { getLatestTimer, getOverruns } from './overruns';
import { noteRunning } from './seenRunning';

const at = (time: string) => new Date(`2024-03-13T${time}`).getTime();

const timer = (_id: string, start: string, end?: string, account_id = 104): Timer => ({
  _id,
  active: !end,
  start_timestamp: at(start),
  end_timestamp: end ? at(end) : null,
  external_meta: { id: 'lt1', account_id },
});

const NEXT = timer('next', '09:30:10');

test.each<[what: string, first: Timer, later: Timer, wasSeen: boolean, isCut: boolean]>([
  ['runs on', timer('a', '09:00:20'), NEXT, false, true],
  [
    'runs on beside one that has ended',
    timer('a', '09:00:20'),
    timer('next', '09:30:10', '09:30:20'),
    false,
    true,
  ],
  ['ran on, as this program saw', timer('a', '09:00:20', '09:50:05'), NEXT, true, true],
  ['ran elsewhere alone', timer('a', '09:00:20', '09:50:05'), NEXT, false, false],
  ['has an end by hand', timer('a', '09:00:20', '09:50:00'), NEXT, true, false],
  ['ended in the minute of the next', timer('a', '09:00:20', '09:30:50'), NEXT, true, false],
  [
    'only overlaps times by hand',
    timer('a', '09:00:20', '09:50:05'),
    timer('next', '09:30:00', '10:00:00'),
    true,
    false,
  ],
  ['is somebody else’s', timer('a', '09:00:20', undefined, 102), NEXT, true, false],
])('a timer that %s', (_what, first, later, wasSeen, isCut) => {
  emptySessionCaches();
  const { dispatch, getState } = createSignedInStore({ currentUser: { account_id: 104 } });
  const load = (...timers: Timer[]) =>
    dispatch<TimerAction>({ type: TIMER_FETCH_SUCCESS, shouldRefresh: true, timers });
  if (wasSeen) noteRunning([first]);
  load(first, later);
  expect(getOverruns(getState())).toEqual(
    isCut ? [{ timer: first, end: later.start_timestamp }] : [],
  );
  expect(getLatestTimer(getState())).toEqual(later.active ? later : undefined);
});
