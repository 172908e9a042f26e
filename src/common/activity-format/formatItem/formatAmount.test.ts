/*
 * Checks how amounts are written for the budget types, and that an unknown type throws.
 */
import { expect, it } from 'vitest';
import { formatAmount } from './formatAmount';

// Type 4 is unknown, yet its row gives null, since the missing amount is found first.
it.each([
  [1, 12.5, undefined, '12.5h'],
  [0, 1234.567, undefined, '1,234.57'],
  [null, '1234.50', undefined, '1,234.5'],
  [2, 1500, 'USD', '$1,500'],
  [3, 1500, '', '1,500'],
  [2, 1500, 'XXX', '1,500'],
  [4, null, 'USD', null],
])('writes an amount of budget type %s: %s in %s', (type, amount, currency, text) => {
  expect(formatAmount(type, amount, { currency })).toBe(text);
});

it('refuses an unknown budget type', () => {
  expect(() => formatAmount(4, 1)).toThrow('Unknown budget type 4');
});
