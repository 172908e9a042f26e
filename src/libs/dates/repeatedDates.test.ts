/*
 * Checks the days that a repeated record covers, the overlap of ranges and the quick test made
 * before occurrences are worked out. The records last two days, so an occurrence can run past the
 * end of its repetition.
 */
import { expect, test } from 'vitest';
import { RepeatState } from '../types/repeatState';
import datesCreator from './dates';
import {
  forEachEntityDate,
  getAreDatesOverlapping,
  speculativelyCheckIfRepeatableEntityIntersectsWithDateRange,
} from './repeatedDates';

const dates = datesCreator();
const task = { start_date: '2024-05-13', end_date: '2024-05-14' };
/**
 * The end of the repetition limits the starts, not the days: the occurrence of the 27th is kept
 * whole and covers the 28th too.
 */
const weekly = { ...task, repeat_state: RepeatState.Weekly, repeat_end_date: '2024-05-27' };

test.each([
  ['once', task, ['13', '14']],
  ['every week', weekly, ['13', '14', '20', '21', '27', '28']],
  ['without an end of the repetition', { ...weekly, repeat_end_date: null }, ['13', '14']],
  ['with its ends swapped', { start_date: '2024-05-14', end_date: '2024-05-13' }, []],
])('days of a record %s', (_, entity, expected) => {
  const days: string[] = [];
  // Cuts "2024-05-13" down to "13".
  forEachEntityDate(dates, entity, (num) => days.push(dates.fromNum(num).slice(8)));
  expect(days).toEqual(expected);
});

test('ranges overlap when they share a day', () => {
  expect(getAreDatesOverlapping(1, 5, 5, 9)).toBe(true);
  expect(getAreDatesOverlapping('2024-05-01', '2024-05-05', '2024-05-06', '2024-05-09')).toBe(
    false,
  );
});

// The last possible end is 27 May plus the record's length of one day, the 28th. A record without
// an end of repetition gets false even on its own first day.
test.each([
  [weekly, '2024-05-28', true],
  [weekly, '2024-05-29', false],
  [weekly, '2024-05-12', false],
  [task, '2024-05-13', false],
])('quick test of repetitions %#', (entity, day, expected) => {
  expect(speculativelyCheckIfRepeatableEntityIntersectsWithDateRange(entity, dates, day)).toBe(
    expected,
  );
});
