/*
 * Checks the timer reducer by running actions over a given list of timers and comparing the state
 * that results. The table covers the list itself, with late, repeated and merged copies of a
 * timer; the single tests cover kept fields, the fetched range and warnings.
 */
import { expect, test } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import type { TimerAction } from '../actions/timer/actionRecords';
import {
  TIMER_CREATE,
  TIMER_DELETE,
  TIMER_FETCH_ERROR,
  TIMER_FETCH_SUCCESS,
  TIMER_START,
  TIMER_STOP,
  TIMER_UPDATE,
  TIMER_WARNING_HIDE,
  TIMER_WARNING_SHOW,
} from '../actions/timer/actionTypes';
import type { TimerState } from '../state/timer';
import { DEFAULT_STATE, timer } from './timer';

/**
 * The two builders share `start_timestamp` 1 by default, so the copies of one timer differ in
 * whether it runs and when it ended.
 */
const running = (_id: string, start_timestamp = 1): Timer => ({
  _id,
  active: true,
  start_timestamp,
});
const ended = (_id: string, end_timestamp = 9): Timer => ({
  _id,
  active: false,
  start_timestamp: 1,
  end_timestamp,
});

/**
 * Starts from the default state with the given timers and feeds the actions through the reducer in
 * order.
 */
const after = (timers: Timer[], ...actions: TimerAction[]) =>
  actions.reduce<TimerState>(timer, { ...DEFAULT_STATE, timers });

// The order in the expected lists matters: a stop moves the timer to the end, while an update or a
// newer copy keeps its place. In the merging load, the held 'a' that ended at 5 wins over the
// loaded one that ended at 9, but the running 'b' gives way to its ended copy. In the last case
// the refresh drops 'z', and the ended 'a' takes the place of the running one before it.
test.each<[what: string, stored: Timer[], action: TimerAction, expected: Timer[]]>([
  ['a start', [ended('a')], { type: TIMER_START, timer: running('b') }, [ended('a'), running('b')]],
  [
    'the echo of a start',
    [running('a'), running('b')],
    { type: TIMER_START, timer: running('a', 5) },
    [running('a', 5), running('b')],
  ],
  ['a late start', [ended('a')], { type: TIMER_START, timer: running('a') }, [ended('a')]],
  ['a repeated create', [ended('a')], { type: TIMER_CREATE, timer: ended('a') }, [ended('a')]],
  [
    'a stop',
    [running('a'), ended('b')],
    { type: TIMER_STOP, timerId: 'a', timer: ended('a') },
    [ended('b'), ended('a')],
  ],
  [
    'an update',
    [running('a'), ended('b')],
    { type: TIMER_UPDATE, timer: ended('a') },
    [ended('a'), ended('b')],
  ],
  ['an update of an unknown timer', [], { type: TIMER_UPDATE, timer: ended('a') }, []],
  ['a delete', [ended('a'), ended('b')], { type: TIMER_DELETE, timerId: 'a' }, [ended('b')]],
  [
    'a merging load',
    [ended('a', 5), running('b')],
    {
      type: TIMER_FETCH_SUCCESS,
      timers: [ended('a'), ended('b'), ended('c')],
      shouldRefresh: false,
    },
    [ended('a', 5), ended('b'), ended('c')],
  ],
  [
    'a load that a stop came between',
    [ended('z')],
    {
      type: TIMER_FETCH_SUCCESS,
      timers: [running('a'), ended('b'), ended('a')],
      shouldRefresh: true,
    },
    [ended('a'), ended('b')],
  ],
])('%s', (_what, stored, action, expected) => {
  expect(after(stored, action).timers).toEqual(expected);
});

test('a timer that was stored keeps the fields that its echo lacks', () => {
  const stored = { ...running('a'), notes: 'Mine' };
  // The echo has no `notes`, so a plain replacement would lose 'Mine'.
  expect(after([stored], { type: TIMER_START, timer: running('a') }).timers).toEqual([stored]);
});

test('the fetched range grows over all that was asked for', () => {
  const load = (start_date: string, end_date: string): TimerAction => ({
    type: TIMER_FETCH_SUCCESS,
    timers: [],
    shouldRefresh: false,
    fetchedRange: { start_date, end_date },
  });
  // The second load is the earlier week: it moves the start back to 2024-02-26, while its end,
  // 2024-03-03, leaves 2024-03-10 standing.
  const state = after([], load('2024-03-04', '2024-03-10'), load('2024-02-26', '2024-03-03'));
  expect(state.fetchedRange).toEqual({ start_date: '2024-02-26', end_date: '2024-03-10' });
  // A failed load changes `loadState` alone; the range and the timers stay.
  expect(timer(state, { type: TIMER_FETCH_ERROR })).toEqual({ ...state, loadState: 'LOAD_FAILED' });
});

test('the latest warning waits until it is hidden', () => {
  const warned = after(
    [],
    { type: TIMER_WARNING_SHOW, warning: 'flag-long-running' },
    { type: TIMER_WARNING_SHOW, warning: 'delete-by-association' },
  );
  // A second warning takes the place of the first, and there is no queue, so a single hide clears
  // it.
  expect(warned.warning).toBe('delete-by-association');
  expect(timer(warned, { type: TIMER_WARNING_HIDE }).warning).toBeNull();
});
