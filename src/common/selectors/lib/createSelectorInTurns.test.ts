/*
 * Checks that work done in turns is shared between prepare and the selector itself, and that a
 * failure leaves nothing half done behind.
 */
import { expect, test, vi } from 'vitest';
import { createSelectorInTurns, inTurns } from './createSelectorInTurns';

type State = { numbers: readonly number[]; other?: number };

/**
 * At 1,000 items a turn this takes three parts: 1,000, 1,000 and 500.
 */
const numbers = Array.from({ length: 2_500 }, () => 1);

const createSum = () => {
  const add = vi.fn((sum: number, number: number) => sum + number);
  const selectSum = createSelectorInTurns(
    [(state: State) => state.numbers],
    function* (added): Generator<undefined, number> {
      let sum = 0;
      yield* inTurns(added, (number) => {
        sum = add(sum, number);
      });
      return sum;
    },
  );
  return { add, selectSum };
};

test('work that was begun goes on where it stopped, and is done once', () => {
  const { add, selectSum } = createSum();
  const state = { numbers };
  selectSum.prepare(state).next();
  const begun = add.mock.calls.length;
  expect(begun).toBeGreaterThan(0);
  expect(begun).toBeLessThan(numbers.length);

  // Another state with the same numbers array finds the same work, so it continues after the first
  // 1,000 instead of adding them again.
  expect([...selectSum.prepare({ numbers, other: 1 })].length).toBeGreaterThan(0);
  expect(selectSum(state)).toBe(2_500);
  expect(add).toHaveBeenCalledTimes(numbers.length);
  expect(selectSum({ numbers: [2, 3] })).toBe(5);
});

test('work that fails begins anew', () => {
  const { add, selectSum } = createSum();
  add.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  expect(() => selectSum({ numbers })).toThrow('broken');
  // The failed generator was dropped, so the sum starts from 0 again.
  expect(selectSum({ numbers })).toBe(2_500);
});
