import { expect, test } from 'vitest';
import { calculateNextIndex, Direction } from './calculateNextIndex';

/** "x" is a disabled option, any other letter one that can be chosen. */
test.each([
  ['axc', 0, 2, 2],
  ['axc', 2, 0, 0],
  ['abc', -1, 0, 0],
  ['xbc', -1, 1, 2],
  ['xxx', -1, -1, -1],
  ['xxx', 1, 1, 1],
  ['xbx', 1, 1, 1],
  ['', 3, 3, 3],
  ['abc', 7, 2, 2],
])('in "%s" from %i, Down goes to %i and Up to %i', (letters, from, down, up) => {
  const options = [...letters].map((letter) => ({ disabled: letter === 'x' }));
  expect(calculateNextIndex(options, from, Direction.Down)).toBe(down);
  expect(calculateNextIndex(options, from, Direction.Up)).toBe(up);
});
