/*
 * Checks the default pattern, a time pattern that takes its day from the base date, and a text
 * that can't be read.
 */
import { expect, test } from 'vitest';
import { parse } from './parse';

test('a date text is read by its pattern', () => {
  expect(parse('2024-05-07')).toEqual(new Date(2024, 4, 7));
  expect(parse('13:45', 'HH:mm', new Date(2024, 4, 7))).toEqual(new Date(2024, 4, 7, 13, 45));
  expect(parse('soon').getTime()).toBeNaN();
});
