/*
 * Checks the band of cycles above a schedule grid: how its titles stick and leave, which month it
 * names, and that it neither covers the days nor widens the grid. Places are measured from the
 * grid's left edge, and distances are scrolled in whole days. As the entry counts its cycles from
 * today, the numbers have to hold on each weekday.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * Both repeat measures of the grid; with another day width the scrolls would no longer be whole
 * days.
 */
const DAY_WIDTH = 27;
const SIDE_COLUMN = 260;

const findGrid = (page: Page) => page.getByTestId('scroll').first();

const scrollDays = (page: Page, days: number) =>
  findGrid(page).evaluate((grid, left) => grid.scrollBy(left, 0), days * DAY_WIDTH);

/**
 * A label without a box gives NaN, which fails "less than" and "greater than" alike, where 0 would
 * pass for a title far to the left.
 */
const findLeft = async (page: Page, text: string) => {
  const grid = await findGrid(page).boundingBox();
  const label = await findGrid(page).getByText(text, { exact: true }).boundingBox();
  return (label?.x ?? Number.NaN) - (grid?.x ?? Number.NaN);
};

/** "Mar 2024", so many days after the first one that the grid shows at first. */
const getMonth = (page: Page, days: number) =>
  page.evaluate((daysLater) => {
    // Repeats how the grid finds its first day: eight days back, then back to Sunday. On a
    // Wednesday that is a Tuesday, less 2 days, so ten days ago. It runs in the page, to use the
    // browser's clock and time zone.
    const date = new Date();
    date.setDate(date.getDate() - 8);
    date.setDate(date.getDate() - date.getDay() + daysLater);
    return date.toLocaleDateString('en-US', { month: 'short', year: 'numeric' });
  }, days);

export default {
  'a title stays beside the month until its cycle has passed': async (page) => {
    const left = await findLeft(page, 'Cycle 13');
    // Cycle 13 begins 2 to 8 days into the grid, depending on the weekday, so 8 days always bring
    // its start to the edge. It ends after 16 to 22, so at 21 at most one day is left.
    await scrollDays(page, 8);
    const pinned = await findLeft(page, 'Cycle 13');
    expect(pinned).toBeLessThan(left);
    expect(pinned).toBeGreaterThan(SIDE_COLUMN + 76);
    await scrollDays(page, 1);
    expect(await findLeft(page, 'Cycle 13')).toBe(pinned);
    await scrollDays(page, 12);
    expect(await findLeft(page, 'Cycle 13')).toBeLessThan(SIDE_COLUMN);
  },
  'the month is that of the first day in sight': async (page) => {
    const month = findGrid(page).getByText(/^[A-Z][a-z]{2} \d{4}$/);
    await month.waitFor();
    for (const days of [20, 45, 70]) {
      await scrollDays(page, days);
      await expect.poll(() => month.textContent()).toBe(await getMonth(page, days));
      // Back to the start, as each count is from the first day.
      await scrollDays(page, -days);
    }
  },
  'a title tells its cycle’s whole name, and lets go of the days beside it': async (page) => {
    await findGrid(page).getByText('Cycle 13', { exact: true }).hover();
    await page.getByRole('tooltip', { name: 'Cycle 13' }).waitFor();
    const day = findGrid(page).locator('[data-tavroid^="top:"]');
    const isHead = await findGrid(page).evaluate((grid) => {
      const { x, y, width } = grid.getBoundingClientRect();
      // Asks what lies on top at that point; a covered day would still be found in the document.
      return !!document.elementFromPoint(x + width - 40, y + 10)?.closest('[data-tavroid^="top:"]');
    });
    expect(await day.count()).toBeGreaterThan(0);
    expect(isHead).toBe(true);
  },
  'the band makes the grid no wider': async (page) => {
    const width = await findGrid(page).evaluate((grid) => grid.scrollWidth);
    // 100 weeks of 7 days at 27 pixels are 18900, and with the side column 19160.
    expect(width).toBe(100 * 7 * DAY_WIDTH + SIDE_COLUMN);
  },
} satisfies Checks;
