/*
 * Checks `promiseMap` by counting and recording its calls: how many overlap, in what order the
 * results stand, and what a failure does to the calls still to come.
 */
import { expect, test } from 'vitest';
import { delay, promiseMap } from './promise';

test('runs at most so many calls at a time and keeps the inputs’ order', async () => {
  let underWay = 0;
  let most = 0;
  const results = await promiseMap(
    [5, 1, 4, 2, 3],
    async (input) => {
      underWay += 1;
      most = Math.max(most, underWay);
      // Unequal waits let the 1 finish before the 5 that began ahead of it, so results in order of
      // completion would fail.
      await delay(input);
      underWay -= 1;
      return input * 10;
    },
    { concurrency: 2 },
  );
  expect(results).toEqual([50, 10, 40, 20, 30]);
  expect(most).toBe(2);
  expect(await promiseMap([], async () => 1, { concurrency: 5 })).toEqual([]);
});

test('fails at once with the first failure, and still makes the other calls', async () => {
  const made: number[] = [];
  const run = async (input: number) => {
    made.push(input);
    if (input === 1) throw new Error('refused');
    await delay(1);
  };
  await expect(promiseMap([1, 2, 3, 4], run, { concurrency: 2 })).rejects.toThrow('refused');
  // Both runners have taken an input by then; the second still waits, and later takes 3 and 4
  // alone.
  expect(made).toEqual([1, 2]);
  await expect.poll(() => made).toEqual([1, 2, 3, 4]);
});
