import { expect, test } from 'vitest';
import { normalize } from './normalize';

test.each([
  [' Crème Brûlée ', 'creme brulee'],
  ['ABC', 'abc'],
  ['Søren', 'søren'],
  [null, ''],
  [42, ''],
])('folds %j to %j', (text, folded) => {
  expect(normalize(text)).toBe(folded);
});
