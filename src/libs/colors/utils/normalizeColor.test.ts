/*
 * Only one number sign is taken off, so "##abc" keeps its second, and eight digits are cut to six.
 */
import { expect, test } from 'vitest';
import { normalizeColor } from './normalizeColor';

test.each([
  [undefined, '0095D8'],
  ['', '0095D8'],
  ['abcd', '0095D8'],
  ['abcdeg', '0095D8'],
  ['#ABC', 'ABC'],
  ['#0095d8', '0095d8'],
  [' #abcdef12 ', 'abcdef'],
  ['##abc', '#abc'],
])('%j is %s', (color, normalized) => {
  expect(normalizeColor(color)).toBe(normalized);
});
