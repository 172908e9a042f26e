/*
 * Checks the tooltips of the first bar chart: where they stand, that they follow the pointer, and
 * that it can enter them. The expected texts come from the data of the chart's entry.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getFirstChart = (page: Page) => page.locator('#barChart .bar-chart').first();

const getEdges = async (page: Page) => {
  // The box has a position and a size only, so the lower edge and the middle are worked out from
  // them.
  const box = await page.getByRole('tooltip').boundingBox();
  if (!box) throw new Error('No tooltip is open.');
  return { ...box, bottom: box.y + box.height, middle: box.x + box.width / 2 };
};

export default {
  'the figures of a column stand over it, and follow the pointer to the next': async (page) => {
    await page.setViewportSize({ width: 1280, height: 900 });
    const columns = getFirstChart(page).locator('.bar-handler');
    // The picture leaves no room above the first chart, so that a longer tooltip goes elsewhere.
    await page.locator('#barChart').evaluate((sheet) => {
      sheet.style.marginTop = '200px';
    });
    const tooltip = page.getByRole('tooltip');
    // The pointer goes straight from one column to the next. Index 3 must show Week 13, and index
    // 6 then Week 16 in the same tooltip.
    for (const index of [3, 6]) {
      const column = columns.nth(index);
      await column.hover();
      await expect.poll(() => tooltip.textContent()).toContain(`Week ${10 + index}`);
      const area = await column.boundingBox();
      if (!area) throw new Error('The column has no place.');
      await expect
        .poll(async () => Math.abs((await getEdges(page)).middle - area.x - area.width / 2))
        .toBeLessThan(2);
      // The tooltip ends 15 pixels above the lower edge of the column's area: at a lower edge of
      // 400 it ends at 385, give or take less than one.
      const distance = area.y + area.height - (await getEdges(page)).bottom;
      expect(Math.abs(distance - 15)).toBeLessThan(1);
    }
    await page.mouse.move(0, 0);
    await expect.poll(() => tooltip.count()).toBe(0);
  },
  'the pointer may move into the list of milestones': async (page) => {
    const marker = getFirstChart(page).locator('.marker-content').first();
    await marker.hover();
    const launch = page.getByRole('tooltip').getByText('Launch / Website relaunch');
    await launch.hover();
    // Gives a delayed closing the time to happen; looking at once would pass even if the list were
    // about to vanish.
    await page.waitForTimeout(300);
    expect(await launch.isVisible()).toBe(true);
  },
} satisfies Checks;
