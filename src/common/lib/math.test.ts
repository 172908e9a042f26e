import { expect, test } from 'vitest';
import { clamp, map } from './math';

test('clamp takes its bounds in either order', () => {
  expect([clamp(5, 10, 0), clamp(-1, 10, 0), clamp(11, 0, 10)]).toEqual([5, 0, 10]);
});

test.each([
  [5, 0, 10, false, 150],
  [20, 0, 10, false, 300],
  [20, 0, 10, true, 200],
  [0, 0, 0, false, 200],
])('%i of %i to %i, clamped: %s, maps to %i', (value, min, max, clamped, result) => {
  expect(map(value, min, max, 100, 200, clamped)).toBe(result);
});
