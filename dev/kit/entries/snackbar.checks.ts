/*
 * Opens the long error in a narrow window, checks where the bar and its cross stand, and closes
 * the bar by keyboard.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a long error keeps its close button inside a small window': async (page) => {
    await page.setViewportSize({ width: 320, height: 540 });
    await page.getByRole('button', { name: 'Error' }).click();
    const bar = page.locator('body > [role="status"]');
    const close = bar.getByRole('button', { name: 'Close' });
    const [outer, inner] = [await bar.boundingBox(), await close.boundingBox()];
    // The bar runs from 16 to 304, leaving 16 on both sides of 320.
    expect([outer?.x, outer?.width, inner?.x]).toEqual([16, 288, 272]);
    await close.focus();
    await page.keyboard.press('Enter');
    await bar.waitFor({ state: 'detached' });
  },
} satisfies Checks;
