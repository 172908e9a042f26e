import { format } from 'date-fns';
import { expect, test } from 'vitest';
import { MASK_TIME_AM_PM, MASK_TIME_DURATION } from './timeMasks';
import { writeClockTime, writeDuration } from './writeTypedTime';

const MINUTES = Array.from({ length: 24 * 60 }, (_, minute) => new Date(2000, 0, 1, 0, minute));

/** How people type a time of day, as patterns of date-fns; "a" is the last key that a mask needs. */
const CLOCK_WRITINGS = ['h:mmaaaaa', 'hmmaaaaa', 'hh:mmaaaaa', 'hhmmaaaaa', 'H:mm', 'HHmm'];

test('every minute of the day is the typed one, or not yet a time', () => {
  const wrong = CLOCK_WRITINGS.flatMap((pattern) =>
    MINUTES.flatMap((time) => {
      const typed = format(time, pattern);
      const text = writeClockTime(typed);
      const isAwaited = /^(0?[1-9]|1[0-2]):?\d\d$/.test(typed);
      const isRight = isAwaited
        ? !MASK_TIME_AM_PM.complete.test(text)
        : text === format(time, 'hh:mmaaa');
      return isRight ? [] : [`${typed} is ${text}`];
    }),
  );
  expect(wrong).toEqual([]);
});

test('every duration is the typed one, or not yet a time', () => {
  const wrong = ['H:mm', 'HH:mm', 'HHmm', 'Hmm'].flatMap((pattern) =>
    MINUTES.flatMap((time) => {
      const typed = format(time, pattern);
      const text = writeDuration(typed);
      const isRight = text === format(time, 'HH:mm') || !MASK_TIME_DURATION.complete.test(text);
      return isRight ? [] : [`${typed} is ${text}`];
    }),
  );
  expect(wrong).toEqual([]);
});

test.each([
  ['1.5', '01:30'],
  ['1.50', '01:50'],
  ['1.25', '01:25'],
  ['0.75', '00:45'],
  ['1.30', '01:30'],
  ['1.55', '01:55'],
  ['1.2', '01:2'],
])('the duration %s is %s', (typed, text) => {
  expect(writeDuration(typed)).toBe(text);
});
