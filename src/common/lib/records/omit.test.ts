/*
 * Checks that leaving entries out makes a copy, that the source stays as it was, and that the copy
 * keeps the source's prototype.
 */
import { expect, test } from 'vitest';
import { fastObjectSpread } from '../fast-object-spread';
import { omit, omitBy, omitOne } from './omit';

test('entries are left out of a copy', () => {
  const hours: Record<string, number> = { 1: 8, 2: 4, 3: 0 };
  // A number and its text name the same property.
  expect(omit(hours, [1, '2'])).toEqual({ 3: 0 });
  expect(omitOne(hours, 9)).toEqual(hours);
  expect(omitOne(hours, 9)).not.toBe(hours);
  expect(omitBy(hours, (value, key) => value === 0 || key === '1')).toEqual({ 2: 4 });
  expect(hours).toEqual({ 1: 8, 2: 4, 3: 0 });
});

test('a map without inherited keys stays one', () => {
  const map = fastObjectSpread<Record<string, number>>({ a: 1, b: 1 }, { a: 2 });
  expect({ ...map }).toEqual({ a: 2, b: 1 });
  // A copy begun as a plain `{}` would inherit `toString` from `Object.prototype`.
  expect(omit(map, 'a').toString).toBeUndefined();
  expect(omitBy(map, () => false).toString).toBeUndefined();
});
