/*
 * Checks reading, adding and showing clock times through tables of input and expected result. The
 * two ways of adding differ at midnight: `addMinutes` stops there, `tickTimeValue` goes round. The
 * last test ties reading and showing together over a whole day.
 */
import { expect, test } from 'vitest';
import {
  addMinutes,
  formatMinutes,
  tickTimeValue,
  toDbTime,
  toFriendlyTime,
  toLongFriendlyTime,
} from './clockTime';

// With a point of 15, 7 minutes past goes down and 8 goes up, as 2 * 8 >= 15. 23:53 would go up to
// 24:00 but is held at 23:45. 24:00 itself reads as midnight, while 24:30 is no time.
test.each([
  ['9:07am', 15, '09:00'],
  ['9:08am', 15, '09:15'],
  ['11:53pm', 15, '23:45'],
  ['23:59', 1, '23:59'],
  ['12:00am', 15, '00:00'],
  ['12pm', 15, '12:00'],
  ['9:5pm', 1, '21:05'],
  ['9 P.M.', 15, '21:00'],
  ['at 9pm', 15, '21:00'],
  ['9:30Pam', 15, '21:30'],
  ['9:30:15\u202fPM', 15, '21:30'],
  ['21:30', 15, '21:30'],
  ['930', 15, '09:30'],
  ['1745', 15, '17:45'],
  ['24:00', 15, '00:00'],
  ['24:30', 15, null],
  ['25:00', 15, null],
  ['9:60am', 15, null],
  ['noon', 15, null],
  ['', 15, null],
])('toDbTime(%j, %j) is %j', (text, point, time) => {
  expect(toDbTime(text, point)).toBe(time);
});

// 17:00 plus 480 is minute 1500, cut to 1439 with a point of 1. 23:30 plus 60 is cut to 1425 with
// a point of 15.
test.each([
  ['09:00', 90, 1, '10:30'],
  ['17:00:00', 480, 1, '23:59'],
  ['23:30', 60, 15, '23:45'],
  ['00:10', -30, 1, '00:00'],
])('addMinutes(%j, %j, %j) is %j', (time, minutes, point, result) => {
  expect(addMinutes(time, minutes, point)).toBe(result);
});

test('addMinutes refuses what lies off the point, and times of the 12-hour clock', () => {
  expect(() => addMinutes('09:07', 15, 15)).toThrow(
    'addMinutes only works in 15 minute intervals (09:07, 15)',
  );
  // "25pm" is not a number, and the remainder of NaN is never 0, so even a point of 1 refuses it.
  expect(() => addMinutes('5:25pm', 60)).toThrow();
});

// 9:00am plus 960 is minute 1500: two half days and 60 left, so the marker stays. 12:15pm less 30
// is -15: one half day back and 705 left, so 11:45 with the marker turned.
test.each([
  ['5:25pm', 60, '6:25pm'],
  ['11:30am', 30, '12:00pm'],
  ['11:30pm', 60, '12:30am'],
  ['9:00pm', 480, '5:00am'],
  ['9:00am', 960, '1:00am'],
  ['12:15pm', -30, '11:45am'],
  ['12:00am', 0, '12:00am'],
  ['10:00', 30, '10:30am'],
  ['10:00', 180, '1:00pm'],
  ['11:30AM', 60, '12:30pm'],
  ['5pm', 90, '6:30pm'],
])('tickTimeValue(%j, %j) is %j', (time, minutes, result) => {
  expect(tickTimeValue(time, minutes)).toBe(result);
});

// Seconds are cut off, and "5:25pm" passes unchanged because it is not in the form the formatter
// reads.
test.each([
  ['00:00', '12am', '12:00am', '00:00'],
  ['12:30', '12:30pm', '12:30pm', '12:30'],
  ['13:00:00', '1pm', '1:00pm', '13:00'],
  ['9:00', '9am', '9:00am', '9:00'],
  ['5:25pm', '5:25pm', '5:25pm', '5:25pm'],
])('%s is shown as %s, %s or %s', (time, short, long, twentyFour) => {
  expect(toFriendlyTime(time, false)).toBe(short);
  expect(toLongFriendlyTime(time, false)).toBe(long);
  expect(toFriendlyTime(time, true)).toBe(twentyFour);
});

test('every minute of the day is read back from what both clocks show', () => {
  // All 1440 minutes, read back with a point of 1 so that rounding cannot hide a difference.
  const times = Array.from({ length: 24 * 60 }, (_, minute) => formatMinutes(minute));
  for (const show of [toFriendlyTime, toLongFriendlyTime]) {
    expect(times.map((time) => toDbTime(show(time, false), 1))).toEqual(times);
    expect(times.map((time) => toDbTime(show(time, true), 1))).toEqual(times);
  }
});
