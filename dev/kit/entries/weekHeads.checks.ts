/*
 * Tests in the laid-out page what hovering, stacking and narrow widths do to the day heads.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'the dots of a day tell what they stand for': async (page) => {
    const days = page.locator('[data-date-view-type="weekly"]');
    // Several samples show today, and the first one is enough.
    const today = days.and(page.locator('[data-is-today]')).first();
    const dot = today.locator('span[style*="background-color"]');
    await dot.hover();
    const entry = page.locator('[data-radix-popper-content-wrapper] li').first();
    // The first milestone lies on today and belongs to project 1, whose name follows the slash.
    await expect.poll(() => entry.innerText()).toBe('Milestone 1 / Website relaunch');
    await entry.click();
    // A click on an entry has to close the popover.
    await expect.poll(() => entry.count()).toBe(0);
  },

  'a time range can be reached behind the days': async (page) => {
    const range = page.locator('.time-range-box').first();
    const box = await range.boundingBox();
    if (!box) throw new Error('No time range');
    // On the number of its first day.
    await page.mouse.move(box.x + 45, box.y + 14);
    // The range matches :hover just when it or something inside it is topmost at that point. A day
    // head lying over it would fail this.
    expect(await range.evaluate((element) => element.matches(':hover'))).toBe(true);
  },

  'the narrowest days stand in one line, whatever is marked': async (page) => {
    const numbers = page.locator('[data-date-view-type="monthly"] > :first-child');
    // 35 heads are the five weeks of one months sample. Equal tops leave a single value in the
    // set.
    const tops = await numbers.evaluateAll((elements) =>
      elements.slice(0, 35).map((element) => element.getBoundingClientRect().top),
    );
    expect(new Set(tops).size).toBe(1);
  },
} satisfies Checks;
