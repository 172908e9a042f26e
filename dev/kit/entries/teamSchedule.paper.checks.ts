import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/** Where the heads, the weeks of all rows and the titles of bars begin in the grid. */
const readPlaces = (page: Page) =>
  page.getByTestId('schedule').evaluate((grid) => {
    const { left } = grid.getBoundingClientRect();
    const all = grid.querySelectorAll<HTMLElement>(
      '[data-tavroid^="top:"], [data-translate-y] > [style], [data-pinned="true"]',
    );
    return Object.fromEntries(
      [...all].map((each) => [
        each.dataset.tavroid ?? each.textContent,
        Math.round(each.getBoundingClientRect().left - left),
      ]),
    );
  });

/** The distance from each row to the one below it, less its own height. */
const readGaps = (page: Page) =>
  page.getByTestId('schedule').evaluate((grid) => {
    const rows = [...grid.querySelectorAll('[data-translate-y]')];
    const boxes = rows.map((row) => row.getBoundingClientRect());
    return boxes.slice(1).map(({ top }, index) => Math.round(top - (boxes[index]?.bottom ?? 0)));
  });

const scroll = async (page: Page) => {
  await page.getByTestId('schedule').evaluate((grid) => grid.scrollBy(300, 700));
  // By then the grid has come to rest.
  await page.waitForTimeout(700);
};

export default {
  'paper shows the weeks in sight, with all rows and the titles of what began earlier': async (
    page,
  ) => {
    await page.getByText('Project plan').click();
    await page.getByTestId('schedule').locator('[aria-expanded]').first().click();
    await page.getByTestId('schedule').getByText('Dana Ruiz').waitFor();
    await scroll(page);
    const screen = await readPlaces(page);
    expect(screen).toHaveProperty('Workshops');
    expect(screen).not.toHaveProperty('Script');

    await page.evaluate(() => dispatchEvent(new Event('beforeprint')));
    await page.emulateMedia({ media: 'print' });
    const paper = await readPlaces(page);
    expect(paper).toMatchObject(screen);
    expect(paper.Script).toBe(paper.Workshops);
    expect(new Set(await readGaps(page))).toEqual(new Set([0]));
  },
  'paper has as many days beside its heads as a narrow window': async (page) => {
    await page.setViewportSize({ width: 1000, height: 800 });
    const readWidths = () =>
      page.getByTestId('schedule').evaluate((grid) => {
        const head = grid.querySelector('[data-translate-y] > [style^="height"]')?.clientWidth ?? 0;
        return { head, days: grid.clientWidth - head };
      });
    await expect.poll(readWidths).toMatchObject({ head: 64 });
    const { days } = await readWidths();
    await page.evaluate(() => dispatchEvent(new Event('beforeprint')));
    await page.emulateMedia({ media: 'print' });
    expect(await readWidths()).toEqual({ head: 260, days });
  },
  'the screen is after printing as it was before': async (page) => {
    // A place in the list was only ever lost from the second print on.
    await page.pdf();
    await scroll(page);
    const grid = page.getByTestId('schedule');
    const before = await grid.screenshot();
    await page.pdf();
    await expect.poll(async () => before.equals(await grid.screenshot())).toBe(true);
  },
} satisfies Checks;
