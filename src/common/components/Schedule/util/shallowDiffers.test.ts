/*
 * Pins down what counts as a difference between two records, and what that means for drawing a
 * memoised cell again.
 */
import { expect, test } from 'vitest';
import { areEqualExtractStyle, areEqualExtractStyleAndReduxData } from './areEqualExtractStyle';
import { shallowDiffers } from './shallowDiffers';

// Values are compared with `!==`, so NaN differs from itself while 0 equals -0. A key that holds
// undefined is still a key.
test.each([
  [{}, {}, false],
  [{ a: 1 }, { a: 1, b: 2 }, true],
  [{ a: 1, b: undefined }, { a: 1 }, true],
  [{ a: Number.NaN }, { a: Number.NaN }, true],
  [{ a: 0 }, { a: -0 }, false],
])('%j and %j differ: %j', (prev, next, differs) => {
  expect(shallowDiffers(prev, next)).toBe(differs);
});

test('a cell is drawn again only for another member of its style or of the store’s data', () => {
  // Shared by all the props, since a new object here would count as a change.
  const actions = {};
  const makeProps = (left: number, user: string) => ({
    actions,
    style: { left },
    reduxData: { user },
  });
  expect(areEqualExtractStyleAndReduxData(makeProps(1, 'Ada'), makeProps(1, 'Ada'))).toBe(true);
  expect(areEqualExtractStyleAndReduxData(makeProps(1, 'Ada'), makeProps(2, 'Ada'))).toBe(false);
  expect(areEqualExtractStyleAndReduxData(makeProps(1, 'Ada'), makeProps(1, 'Bo'))).toBe(false);
  // Without the store's variant, a new `reduxData` object differs whatever it holds.
  expect(areEqualExtractStyle(makeProps(1, 'Ada'), makeProps(1, 'Ada'))).toBe(false);
});
