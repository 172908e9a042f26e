/*
 * Checks that the listing handed from one map version to the next agrees with the map itself, also
 * when versions branch.
 */
import { expect, test } from 'vitest';
import { getRecords, withRecords } from './recordMap';

test('versions that grow from one map list what they hold, in the map’s own order', () => {
  const start = { b: 'b1', 7: 'seven' };
  const first = withRecords(start, { x: 'x1', b: 'b2' });
  // `first` has already put x into the places it shares with `start`, so this version needs places
  // of its own.
  const second = withRecords(start, { y: 'y1', x: 'x2' });
  // The 5 belongs before the 7, so this version is listed afresh.
  const third = withRecords(withRecords(first, { x: 'x3' }), { 5: 'five', z: 'z1' });
  for (const map of [start, first, second, third]) {
    expect(getRecords(map)).toEqual(Object.values(map));
  }
  expect(first).toEqual({ 7: 'seven', b: 'b2', x: 'x1' });
  expect(third).toEqual({ 5: 'five', 7: 'seven', b: 'b2', x: 'x3', z: 'z1' });
  expect(start).toEqual({ b: 'b1', 7: 'seven' });
});
