/*
 * Scrolls the sample grid in a real browser and checks that what is in sight stays where the
 * reader expects it. Each check picks an element in sight by its key, notes its place, scrolls,
 * and looks the same key up again. The key is needed because the grid may redraw its elements
 * between the two measurements.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import { scrollGrid } from '../schedule/scrollGrid';

const WEEK_WIDTH = 630;

const findGrid = (page: Page) => page.getByTestId('scroll').first();

const scrollBy = (page: Page, left: number, top: number) => scrollGrid(findGrid(page), left, top);

const findPlace = async (page: Page, key: string) => {
  const box = await findGrid(page).locator(`[data-tavroid="${key}"]`).boundingBox();
  // In the check of the weeks, NaN for a missing element fails the comparison, as NaN is never at
  // most 1.
  return box ?? { x: Number.NaN, y: Number.NaN };
};

/** The key of the first one that begins in sight. */
const findFirst = (page: Page, selector: string, side: 'left' | 'top', covered: number) =>
  findGrid(page).evaluate(
    (grid, options) => {
      // With a grid that begins at 0 and 260 covered pixels, a piece at 259 is passed over and one
      // at 260 is taken.
      const edge = grid.getBoundingClientRect()[options.side] + options.covered;
      const pieces = [...grid.querySelectorAll<HTMLElement>(options.selector)];
      const first = pieces.find((piece) => piece.getBoundingClientRect()[options.side] >= edge);
      return first?.dataset.tavroid ?? '';
    },
    { selector, side, covered },
  );

export default {
  'weeks that come in at the left end move nothing in sight': async (page) => {
    const atStart = await findGrid(page).evaluate((grid) => grid.scrollLeft);
    await scrollBy(page, 2 * WEEK_WIDTH + 100 - atStart, 0);
    const week = await findFirst(page, '[data-tavroid^="top:"]', 'left', 260);
    const { x } = await findPlace(page, week);
    await scrollBy(page, -200, 0);
    // The grid stood near 1360 and went back by 200, so only weeks added at the left can explain
    // an offset this large.
    expect(await findGrid(page).evaluate((grid) => grid.scrollLeft)).toBeGreaterThan(30_000);
    // Scrolling 200 to the left moves the content 200 to the right; one pixel is left for
    // rounding.
    expect(Math.abs((await findPlace(page, week)).x - x - 200)).toBeLessThanOrEqual(1);
  },
  'a row keeps its place while those above it change their height': async (page) => {
    await scrollBy(page, 0, 700);
    const scrollTops = new Set<number>();
    for (const weeks of [2, 2, -3, 6, -8]) {
      const row = await findFirst(page, '[data-translate-y]', 'top', 53);
      const { y } = await findPlace(page, row);
      await scrollBy(page, weeks * WEEK_WIDTH, 0);
      // A soft expectation lets the other steps run, and the step and row in the array tell which
      // one failed.
      expect.soft([weeks, row, (await findPlace(page, row)).y]).toEqual([weeks, row, y]);
      scrollTops.add(await findGrid(page).evaluate((grid) => grid.scrollTop));
    }
    // If the offset never changed, no height above had changed either, and the loop would have
    // proved nothing.
    expect(scrollTops.size).toBeGreaterThan(1);
  },
} satisfies Checks;
