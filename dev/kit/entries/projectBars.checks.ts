import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const findState = (page: Page, position: number) =>
  page.locator('#schedule-container').nth(position);

/** The places of the states that are used here. */
const [PHASES, PINNED, RANGE, RANGE_LEFT] = [1, 4, 6, 7];

const news = (page: Page, text: string) => page.locator('output', { hasText: text }).waitFor();

export default {
  'the edges of a bar change its dates, the rest of it picks it up': async (page) => {
    const bar = findState(page, PHASES).locator('[data-tavroid="confirmed"]');
    const { width = 0, height = 0 } = (await bar.boundingBox()) ?? {};
    await bar.click({ position: { x: 2, y: height / 2 } });
    await news(page, 'Resizing confirmed at L');
    await bar.click({ position: { x: width - 2, y: height / 2 } });
    await news(page, 'Resizing confirmed at R');
    await bar.click();
    await news(page, 'Picked up confirmed');
  },

  'a pinned title never runs past the end of its bar': async (page) => {
    const row = findState(page, PINNED);
    const title = row
      .locator('.pin-target', { hasText: 'rehearsals' })
      .locator('[data-pinned]')
      .last();
    const bar = row.locator('[data-tavroid="milestone"]');
    await title.waitFor();
    await row
      .locator('div')
      .first()
      .evaluate((element) => element.scrollTo({ left: 290 }));
    const isOnBar = async () => {
      const [titleBox, barBox] = [await title.boundingBox(), await bar.boundingBox()];
      if (!titleBox || !barBox) return 'out of sight';
      const isWithin = titleBox.x + titleBox.width <= barBox.x + barBox.width;
      return isWithin && Math.abs(titleBox.y + titleBox.height - barBox.y - 17.5) <= 1;
    };
    await expect.poll(isOnBar).toBe(true);
  },

  'a time range is removed by its button, which shows under the pointer': async (page) => {
    const band = findState(page, RANGE).locator('.time-range-box');
    await band.hover();
    const button = page.locator('button[aria-label="Remove the time range"]').first();
    await button.hover();
    await page.mouse.down();
    await news(page, 'Removed the range');
    await page.mouse.up();
  },

  'an arrow leads back to the end of a time range that is out of sight': async (page) => {
    const state = findState(page, RANGE_LEFT);
    const arrow = state.getByRole('button');
    // The range never fits: it fills the view more and more, and then wholly.
    for (const [left, name] of [
      [0, 'end'],
      [150, 'end'],
      [300, 'start'],
    ] as const) {
      await state
        .locator('div')
        .first()
        .evaluate((element, scrollLeft) => element.scrollTo({ left: scrollLeft }), left);
      await expect
        .poll(() => arrow.getAttribute('aria-label'))
        .toBe(`Go to the time range’s ${name}`);
      expect(await arrow.count()).toBe(1);
    }
    await arrow.click();
    await news(page, 'Scrolled to week 0');
  },
} satisfies Checks;
