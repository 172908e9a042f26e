import { expect, test, vi } from 'vitest';
import { compareClocks } from '../../lib/timer/serviceClock';
import { getTimersForLoggedTime as getTimersOfAllDays } from './cellTimers';
import type { EntryTimer, TimedEntity } from './timerEntries';
import { getTimersForLoggedTime, getTotalMsFromTimers } from './timers';

const MINUTE = 60_000;
const NOW = Date.UTC(2024, 4, 6, 12);
const DAY = '2024-05-06';

const entry: TimedEntity = { logged_time_id: 'e1', task_id: 9, task_meta_id: 70, date: DAY };
const reference: TimedEntity = {
  ...entry,
  isTaskReference: true,
  logged_time_id: 'ref-9.7.2024-05-06',
  task_id: '9',
};

type Entry = NonNullable<EntryTimer['external_meta']>['loggedTime'];

const finished = (_id: string, minutes: number, loggedTime?: Entry): EntryTimer => ({
  _id,
  active: false,
  start_timestamp: NOW - 180 * MINUTE,
  end_timestamp: NOW - (180 - minutes) * MINUTE,
  external_meta: { id: loggedTime?.logged_time_id ?? 'e1', account_id: 1, loggedTime },
});
const running = (_id: string, loggedTime: Entry): EntryTimer => ({
  ...finished(_id, 0, loggedTime),
  active: true,
  start_timestamp: NOW - 10 * MINUTE,
  end_timestamp: null,
});

const timers = [
  finished('half an hour', 30, entry),
  finished('not loaded', 500),
  running('running', entry),
  finished('next day', 60, { ...entry, logged_time_id: 'e2', date: '2024-05-07' }),
  { ...finished('without an end', 0, entry), end_timestamp: null },
  { ...finished('deleted', 90, entry), deleted: true },
  finished('45 minutes', 45, entry),
  finished('other task', 7, { ...entry, logged_time_id: 'e3', task_id: 10 }),
];
const namesOf = (found: EntryTimer[]) => found.map(({ _id }) => _id);

test('an entry counts its own timers, a reference all of its task on that day', () => {
  const OWN = ['half an hour', 'running', 'without an end', '45 minutes'];
  expect(namesOf(getTimersForLoggedTime(entry, timers))).toEqual(OWN);
  expect(namesOf(getTimersForLoggedTime(reference, timers))).toEqual(OWN);
  expect(namesOf(getTimersForLoggedTime(reference, timers, true))).toEqual(['running']);
  expect(namesOf(getTimersOfAllDays(reference, timers))).toEqual([
    'half an hour',
    'running',
    'next day',
    'without an end',
    '45 minutes',
  ]);
});

test('the tracked time grows while a timer runs', () => {
  vi.useFakeTimers({ now: NOW });
  const byId = Object.fromEntries(timers.map((timer) => [timer._id, timer]));
  expect(getTotalMsFromTimers(entry, timers)).toBe(85 * MINUTE);
  expect(getTotalMsFromTimers(reference, byId)).toBe(85 * MINUTE);
  vi.advanceTimersByTime(5 * MINUTE);
  expect(getTotalMsFromTimers(entry, timers)).toBe(90 * MINUTE);
  // The computer's clock is behind the service's.
  vi.setSystemTime(NOW - 15 * MINUTE);
  expect(getTotalMsFromTimers(entry, timers)).toBe(75 * MINUTE);
  vi.useRealTimers();
});

test.each([
  ['right', 0],
  ['ahead', 2 * MINUTE],
  ['behind', -2 * MINUTE],
])(
  'a running timer has the time that the service will book, however late a start was answered, with a clock that is %s',
  (_how, ahead) => {
    vi.useFakeTimers({ now: NOW + ahead });
    compareClocks(Date.now(), NOW);
    // Slow on the way back, and on the way there.
    for (const doneAt of [NOW - 3000, NOW]) compareClocks(Date.now() - 3000, doneAt);
    expect(getTotalMsFromTimers(entry, [running('running', entry)])).toBe(10 * MINUTE);
    compareClocks(Date.now(), Date.now());
    vi.useRealTimers();
  },
);

test('a reference takes the timers of entries without a task by the kind of task', () => {
  const ofKind = (task_meta_id: number | null) => [
    finished('free', 20, { logged_time_id: 'e4', date: DAY, task_meta_id }),
  ];
  expect(getTotalMsFromTimers(reference, ofKind(70))).toBe(20 * MINUTE);
  expect(getTotalMsFromTimers(reference, ofKind(71))).toBe(0);
  expect(getTotalMsFromTimers({ ...reference, task_meta_id: null }, ofKind(null))).toBe(0);
  expect(getTimersForLoggedTime(reference, ofKind(70))).toEqual([]);
});

test('a reference leaves the timers of colleagues on its task alone', () => {
  const own = { ...reference, people_id: 4 };
  const timersOf = (people_id: number | string) => [
    finished('shared', 20, { ...entry, people_id: people_id as number }),
  ];
  expect(getTotalMsFromTimers(own, timersOf(3))).toBe(0);
  expect(getTimersForLoggedTime(own, timersOf(3))).toEqual([]);
  expect(getTimersOfAllDays(own, timersOf(3))).toEqual([]);
  // Live updates write some ids as texts.
  expect(namesOf(getTimersForLoggedTime(own, timersOf('4')))).toEqual(['shared']);
});
