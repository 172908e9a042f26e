/*
 * Pins down when two values of a field count as different, including mixed types, nulls and lists.
 */
import { expect, test } from 'vitest';
import { fieldWasChanged } from './fieldWasChanged';

// The order is new value, then old. Only the old one is parsed as a number, so 8 equals "8.0" but
// "8" differs from 8.
test.each<[key: string, a: unknown, b: unknown, wasChanged: boolean]>([
  ['start_date', '2024-03-05', '2024-03-05 10:00:00', false],
  ['start_date', '2024-03-06', '2024-03-05', true],
  ['start_date', '1970-01-01', null, false],
  ['start_date', undefined, undefined, true],
  ['hours', 8, '8.0', false],
  ['hours', '8', 8, true],
  ['hours', 0, null, true],
  ['name', 'a', 'a', false],
  ['name', null, null, false],
  ['name', null, undefined, true],
  ['common', true, 1, true],
  ['people_ids', [9, 10], [10, 9], false],
  ['people_ids', [9], [10], true],
  ['people_ids', [], null, true],
  ['options', { a: 1 }, { a: 2 }, false],
])('%s: whether %j is another value than %j: %s', (key, a, b, wasChanged) => {
  expect(fieldWasChanged(a, b, key)).toBe(wasChanged);
});
