// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { createRangeGetter } from './createRangeGetter';
import { createRowHeightGetter } from './createRowHeightGetter';
import { getProjectRowEntityTop } from './projectRowGeometry';

const VIEW = {
  boundaryCol: 4,
  containerY: 100,
  hourHeight: 16,
  numVisibleWeeks: 2,
  singleUserView: false,
};

/**
 * Puts all blocks, keyed by column, into one row and measures it; `view` is spread last, so it
 * overrides VIEW.
 */
const getHeight = (
  type: 'person' | 'project',
  blocks: Record<number, number> = {},
  view: Partial<typeof VIEW & { scrollbarSize: number }> = {},
) => {
  const heights = Object.entries(blocks).map(([column, maxHeight]) => [column, { maxHeight }]);
  const cellsHeights = { row: Object.fromEntries(heights) };
  return createRowHeightGetter({ ...VIEW, cellsHeights, ...view })({ id: 'row', type });
};

test.each([
  ['person', {}, 16, 152],
  ['person', { 2: 9, 4: 10.5, 6: 10 }, 16, 192],
  ['person', { 0: 20, 3: 20, 8: 20 }, 16, 152],
  ['person', {}, 8, 76],
  ['person', {}, 64, 608],
  ['project', { 4: 1 }, 16, 87],
  ['project', { 4: 2 }, 8, 72],
  ['project', { 2: 3 }, 16, 114],
  ['project', { 6: 5 }, 8, 140],
] as const)(
  'a %s with blocks of %j is, at %i pixels an hour, %i high',
  (type, blocks, hourHeight, height) => {
    expect(getHeight(type, blocks, { hourHeight })).toBe(height);
  },
);

test('in the view of a single person a short row fills the window, a tall one keeps its height', () => {
  const view = { singleUserView: true, scrollbarSize: 16 };
  expect(getHeight('person', {}, view)).toBe(window.innerHeight - 100 - 53 - 16);
  // (100 + 1.5) * 16 = 1624.
  expect(getHeight('person', { 4: 100 }, view)).toBe(1624);
});

test('bars leave the first lane to the dates', () => {
  // For y = 1 this is (1 + 1) * 28 + 2 = 58.
  expect([0, 1, 2].map((y) => getProjectRowEntityTop({ hourHeight: 16, y }))).toEqual([30, 58, 86]);
  expect([0, 2].map((y) => getProjectRowEntityTop({ hourHeight: 8, y }))).toEqual([25, 71]);
});

// `rowStop` is one past the last row drawn. At 300 the first row in sight is 3 and drawing starts
// two before it; a window without height draws none.
test.each([
  [0, 250, 0, 4],
  [300, 250, 1, 7],
  [350, 100, 2, 6],
  [950, 250, 8, 10],
  [5000, 250, 8, 10],
  [300, 0, 0, 0],
])(
  'scrolled to %i, %i pixels show the rows from %i to %i',
  (scrollTop, height, rowStart, rowStop) => {
    const rows = Array.from({ length: 10 }, (_, index) => ({
      offset: index * 100,
      size: 100,
      id: `person-${index}`,
    }));
    expect(createRangeGetter(rows, height)(scrollTop)).toEqual({ rowStart, rowStop });
  },
);
