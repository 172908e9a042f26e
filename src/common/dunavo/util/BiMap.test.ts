import { expect, test } from 'vitest';
import { BiMap } from './BiMap';

test('both sides stay in step', () => {
  const bimap = new BiMap<number | string, string>();
  bimap.assoc(1, ['a', 'b']);
  bimap.assoc(1, ['b', 'c']);
  bimap.assoc('1', 'b');
  expect(bimap.getFwd(1)).toEqual(['a', 'b', 'c']);
  expect(bimap.getRev('b')).toEqual([1, '1']);

  bimap.replace(1, ['c', 'd']);
  expect([bimap.getFwd(1), bimap.getRev('a'), bimap.getRev('b')]).toEqual([['c', 'd'], [], ['1']]);
  expect(bimap.delete(1)).toEqual(['c', 'd']);
  expect(bimap.delete(1)).toEqual([]);
  expect(bimap.getRev('d')).toEqual([]);
});
