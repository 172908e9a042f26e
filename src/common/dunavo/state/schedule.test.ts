/*
 * Runs the schedule reducer through loads, a reset and a failure, without a store, and checks the
 * block lists and outer dates that result.
 */
import { expect, test } from 'vitest';
import type { ScheduleAction } from './actionRecords';
import schedule, {
  FETCH_SCHED_RANGE,
  FETCH_SCHED_RANGE_FAILURE,
  FETCH_SCHED_RANGE_SUCCESS,
  RESET_SCHED_RANGE,
} from './schedule';

/**
 * Starts from `undefined`, so the first action meets the reducer's default state.
 */
const reduce = (...actions: ScheduleAction[]) =>
  actions.reduce<Parameters<typeof schedule>[0]>(schedule, undefined) ?? expect.unreachable();

const arrive = (block: number, startDate: string, endDate: string): ScheduleAction => ({
  type: FETCH_SCHED_RANGE_SUCCESS,
  ranges: [block],
  startDate,
  endDate,
});

test('the outer dates only widen, also after a reset', () => {
  const loaded = reduce(
    { type: FETCH_SCHED_RANGE, ranges: [3, 5] },
    arrive(5, '2024-03-10', '2024-03-17'),
    arrive(3, '2024-02-25', '2024-03-03'),
  );
  // Requested blocks keep the order of asking, fetched ones that of arrival.
  expect(loaded).toMatchObject({ fetchRequestedRanges: [3, 5], fetchedRanges: [5, 3] });
  // Block 3 moves the start back to 02-25, while its end, 03-03, lies before the held 03-17 and
  // changes nothing.
  expect(loaded).toMatchObject({ startDate: '2024-02-25', endDate: '2024-03-17' });

  const reset = schedule(loaded, { type: RESET_SCHED_RANGE });
  expect(reset).toMatchObject({ fetchRequestedRanges: [], fetchedRanges: [] });
  expect(schedule(reset, arrive(4, '2024-03-03', '2024-03-24'))).toMatchObject({
    startDate: '2024-02-25',
    endDate: '2024-03-24',
  });
});

test('a failure frees its blocks, and a new list of the loaded ones makes the schedule ask again', () => {
  const loaded = reduce(
    { type: FETCH_SCHED_RANGE, ranges: [5, 6, 7] },
    arrive(5, '2024-03-10', '2024-03-17'),
  );
  const failed = schedule(loaded, { type: FETCH_SCHED_RANGE_FAILURE, ranges: [6, 7] });
  expect(failed.fetchRequestedRanges).toEqual([5]);
  expect(failed.fetchedRanges).toEqual([5]);
  // Block 5 stays, so only the list's identity can signal the failure.
  expect(failed.fetchedRanges).not.toBe(loaded.fetchedRanges);
});
