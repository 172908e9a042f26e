import { expect, test } from 'vitest';
import { getNumVisibleWeeks } from './getNumVisibleWeeks';

test.each([
  [{}, 1500, 3],
  [{}, 500, 2],
  [{ singleUserView: true }, 1500, 1],
])('with %j, %i pixels share a row height over %i weeks', (view, width, weeks) => {
  const grid = { singleUserView: false, numDays: 7, dayWidth: 100, ...view };
  expect(getNumVisibleWeeks(grid, width)).toBe(weeks);
});
