import { expect, test } from 'vitest';
import type { LoadState } from '@/libs/types/loadState';
import { loadUnchanged } from './createSliceLoader';

/** Loads from a slice that changes during as many of the first loads. */
const loadWhile = async (changes: number, loadState: LoadState) => {
  let slice: { loadState: LoadState } = { loadState: 'LOADING' };
  let loads = 0;
  const load = async () => {
    loads += 1;
    if (loads <= changes) slice = { loadState };
    return loads;
  };
  return loadUnchanged(load, () => slice);
};

test.each<[what: string, changes: number, loadState: LoadState, loads: number]>([
  ['nothing changes', 0, 'LOADING', 1],
  ['something changes once', 1, 'LOADING', 2],
  ['a change ends the loading state', 1, 'LOADED', 2],
  ['the user signs out', 1, 'UNLOADED', 1],
  ['something changes every time', Number.POSITIVE_INFINITY, 'LOADING', 5],
])('while %s', async (_what, changes, loadState, loads) => {
  expect(await loadWhile(changes, loadState)).toBe(loads);
});
