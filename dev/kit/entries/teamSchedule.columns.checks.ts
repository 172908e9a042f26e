import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { updateCompanyPrefsNoRequest } from '@/common/actions/companyPrefs/updatedCompanyPrefs';
import type { Checks } from '../Checks';
import { openKit } from '../openKit';

const findGrid = (page: Page) => page.getByTestId('schedule');

const openAs = (page: Page, query: string) => {
  const { origin } = new URL(page.url());
  return openKit(page, origin, `?only=teamSchedule&${query}#teamSchedule`);
};

/** The days that begin in sight, by how far right of the grid's edge they do. */
const readHeads = (page: Page) =>
  findGrid(page).evaluate((grid) => {
    const { x } = grid.getBoundingClientRect();
    const heads = [...grid.querySelectorAll('[data-date-view-type]')];
    return heads
      .map((head) => [head.getBoundingClientRect().x - x, head.textContent] as const)
      .filter(([left]) => left >= -1);
  });

const changeSettings = async (
  page: Page,
  settings: Parameters<typeof updateCompanyPrefsNoRequest>[0],
) => {
  const action = updateCompanyPrefsNoRequest(settings);
  await page.evaluate((change) => void team.store.dispatch(change), action);
};

export default {
  'weeks stay where they are when their weekends are hidden or shown': async (page) => {
    // The stand-in's company works today, also at a weekend.
    await changeSettings(page, { work_days_hours: [0, 8, 8, 8, 8, 8, 0] });
    // So far right that the narrower grid ends before.
    await findGrid(page).evaluate((grid) => grid.scrollBy(30 * 630, 0));
    const readFirst = async () => (await readHeads(page)).find(([left]) => left >= 259);
    await expect.poll(readFirst).toEqual([259, expect.stringMatching(/^Mon/)]);
    const first = await readFirst();
    for (const isHidden of [1, 0] as const) {
      await changeSettings(page, { hide_non_wk_days: isHidden });
      await expect.poll(async () => String(await readHeads(page)).includes('Sat')).toBe(!isHidden);
      expect(await readFirst()).toEqual(first);
    }
  },
  'the time range stays when weeks begin on another day': async (page) => {
    const findFirstDay = () =>
      findGrid(page).locator('[data-date-view-type]').first().textContent();
    await changeSettings(page, { start_work_week: 0 });
    await expect.poll(findFirstDay).toMatch(/^Sun/);
    await expect.poll(() => page.locator('.time-range-box').count()).toBe(1);
  },
  'one’s own week has its heads above its days, from the edge on': async (page) => {
    for (const query of ['as=Ines', 'path=/log-time']) {
      await openAs(page, query);
      const cell = findGrid(page).locator('.MainCell-Wrapper').first();
      const column = (await cell.getAttribute('data-tavroid'))?.split(':')[1];
      const head = findGrid(page).locator(`[data-tavroid="top:${column}"]`);
      await expect
        .poll(async () => (await head.boundingBox())?.x)
        .toBe((await cell.boundingBox())?.x);
    }
  },
  'who has no person record sees an empty week of their own': async (page) => {
    await openAs(page, 'as=Bea&path=/log-time');
    expect(await readHeads(page)).toHaveLength(7);
    expect(await findGrid(page).locator('.MainCell-Wrapper').count()).toBe(0);
  },
  'an arrow leads back to a time range, also after a jump over it': async (page) => {
    for (const [distance, end] of [
      [2000, 'start'],
      [-4000, 'end'],
      [4000, 'start'],
    ] as const) {
      await findGrid(page).evaluate((grid, left) => grid.scrollBy(left, 0), distance);
      await page.getByLabel(`Go to the time range’s ${end}`).waitFor();
    }
  },
  'a time range can be removed where only its last day is in sight': async (page) => {
    await findGrid(page).evaluate((grid) => grid.scrollBy(6 * 90, 0));
    const arrow = await page.getByLabel('Go to the time range’s start').boundingBox();
    if (!arrow) throw new Error('The time range begins in sight');
    await page.mouse.move(arrow.x + 40, arrow.y + 10);
    await page.getByLabel('Remove the time range').click();
    await expect.poll(() => page.locator('.time-range-box').count()).toBe(0);
  },
  'the button that removes a time range stays in the grid when its end doesn’t': async (page) => {
    const band = await page.locator('.time-range-box').boundingBox();
    const grid = await findGrid(page).boundingBox();
    if (!band || !grid) throw new Error('There is no time range');
    const end = grid.x + grid.width;
    expect(band.x + band.width).toBeGreaterThan(end);
    await page.mouse.move(band.x + 150, band.y + 12);
    const button = page.getByLabel('Remove the time range');
    const place = await button.boundingBox();
    expect((place?.x ?? end) + 20).toBeLessThan(end);
    await button.click();
    await expect.poll(() => page.locator('.time-range-box').count()).toBe(0);
  },
} satisfies Checks;
