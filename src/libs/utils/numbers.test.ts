/*
 * Checks rounding to hundredths, with operands given as numbers, texts or undefined.
 */
import { expect, test } from 'vitest';
import { cutDecimalValues, divisionOperation, subtractOperation, sumOperation } from './numbers';

test.each([
  [sumOperation(0.1, 0.2), 0.3],
  [sumOperation('1.5', ' 2 '), 3.5],
  [sumOperation('', 2), 2],
  [sumOperation(undefined, 2), Number.NaN],
  [subtractOperation(1, 0.9), 0.1],
  [subtractOperation(0.001, 0.002), 0],
  [divisionOperation(10, 3), 3.33],
  [divisionOperation(1, 0), Number.POSITIVE_INFINITY],
  [cutDecimalValues(0.125), 0.13],
  [cutDecimalValues(-0.125), -0.12],
])('case %#: %d', (result, expected) => {
  // `toBe` compares as `Object.is` does: NaN matches itself, and a result of -0 would fail against
  // 0.
  expect(result).toBe(expected);
});
