import { format } from 'date-fns';
import { expect, test } from 'vitest';
import {
  formatAsClockTime,
  formatAsDuration,
  normalizeClockTime,
  parseInputTime,
} from './typedTimes';

test.each([
  ['9:30am', { hours: 9, minutes: 30, period: 'am' }],
  ['12:75p', { hours: 12, minutes: 59, period: 'p' }],
  ['24:10', { hours: 0, minutes: 10 }],
  ['12:30PM', { hours: 12, minutes: 0 }],
])('typed time %s', (text, expected) => {
  expect(parseInputTime(text)).toEqual(expected);
});

test.each([
  ['0:30am', null],
  ['0:30', '00:30'],
  ['12am', '00:00'],
  ['12:05p', '12:05'],
  ['13:15pm', '13:15'],
  ['25:00', null],
  ['9.5', null],
])('the clock time of %s is %s', (text, expected) => {
  const time = normalizeClockTime(text);
  expect(time && format(time, 'HH:mm')).toBe(expected);
});

test.each([
  [formatAsClockTime('9:5', 24), '09:05'],
  [formatAsClockTime('9:30p', '12'), '09:30pm'],
  [formatAsClockTime('21:30', '12'), '09:30pm'],
  [formatAsClockTime('12am', '12'), '12:00am'],
  [formatAsClockTime('abc', 24), '00:00'],
  [formatAsDuration('7:5', 24), '07:05'],
  [formatAsDuration('24:30', 24), '24:00'],
  [formatAsDuration('23:75', 24), '23:59'],
  [formatAsDuration('13:00', '12'), '12:00'],
  [formatAsDuration('x:y', 24), '00:00'],
])('what was typed is completed: %s', (actual, expected) => {
  expect(actual).toBe(expected);
});
