/*
 * Checks that both directions of a `BiMap` agree after adding, replacing and deleting, and that
 * replacing links with equal ones barely grows the heap.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { BiMap } from './BiMap';

test('both sides stay in step', () => {
  const bimap = new BiMap<number | string, string>();
  bimap.assoc(1, ['a', 'b']);
  bimap.assoc(1, ['b', 'c']);
  // The text '1' is a key apart from the number 1, so it still holds 'b' after 1 gives it up.
  bimap.assoc('1', 'b');
  expect(bimap.getFwd(1)).toEqual(['a', 'b', 'c']);
  expect(bimap.getRev('b')).toEqual([1, '1']);

  bimap.replace(1, ['c', 'd']);
  expect([bimap.getFwd(1), bimap.getRev('a'), bimap.getRev('b')]).toEqual([['c', 'd'], [], ['1']]);
  expect(bimap.delete(1)).toEqual(['c', 'd']);
  expect(bimap.delete(1)).toEqual([]);
  expect(bimap.getRev('d')).toEqual([]);
});

test('records that are replaced all day take no more room', () => {
  setFlagsFromString('--expose-gc');
  // The flag adds `gc` only to contexts made after it is set, hence the new one.
  const collectGarbage: () => void = runInNewContext('gc');
  const readMemory = () => {
    collectGarbage();
    return process.memoryUsage().heapUsed;
  };
  const bimap = new BiMap<number, number>();
  // Fills more than half of the room that such a map has.
  for (let id = 0; id < 40_000; id += 1) bimap.assoc(id, [id]);
  const before = readMemory();
  // Each id keeps its value, so no reverse entry is deleted and set again, which would make the
  // map's table grow.
  for (let id = 0; id < 40_000; id += 1) bimap.replace(id, [id]);
  expect(readMemory() - before).toBeLessThan(500_000);
  expect(bimap.getRev(7)).toEqual([7]);
});
