/*
 * Calls the tests that `validators` makes, after the configuration that `number` reads its
 * language from is set up.
 */
import { beforeAll, expect, test } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { validators } from './validators';

beforeAll(initializeTestConfig);

// Separators don't count as digits: "1,234" has four, too many for 3 but fine without a limit.
test.each([
  ['', 3, true],
  ['123.45', 3, true],
  ['1,234', 3, false],
  ['1,234', undefined, true],
  ['123.456', 3, false],
  ['10.5', 2, true],
  ['12a', undefined, false],
  ['-1', undefined, false],
])('"%s" with up to %s digits before the point: %s', (text, maxLength, isValid) => {
  expect(validators.number(maxLength)(text)).toBe(isValid);
});

test('a pattern is tested anew each time, against the empty text where there is none', () => {
  // With the `g` flag, `RegExp.test` would go on from its last match and fail the second time;
  // `search` starts from the beginning.
  const hasDigit = validators.regex(/\d/g);
  expect([hasDigit('a1'), hasDigit('a1'), hasDigit(null)]).toEqual([true, true, false]);
});
