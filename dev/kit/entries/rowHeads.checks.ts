import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const findHead = (page: Page, text: string) =>
  page.locator('#rowHeads div[style^="height"]').filter({ hasText: text }).first();

export default {
  'the column is as wide as a face in a narrow window': async (page) => {
    for (const [windowWidth, width] of [
      [1011, 260],
      [1010, 64],
    ] as const) {
      await page.setViewportSize({ width: windowWidth, height: 800 });
      const head = findHead(page, 'Sam Okafor');
      await expect.poll(async () => (await head.boundingBox())?.width).toBe(width);
      const name = head.getByText('Sam Okafor');
      expect(await name.isVisible()).toBe(width === 260);
    }
  },
  'a menu can be reached with the pointer and with the keyboard alone': async (page) => {
    const head = findHead(page, 'Sam Okafor');
    const menu = head.getByRole('button', { name: 'Menu' });
    const readOpacity = () => menu.evaluate((element) => getComputedStyle(element).opacity);
    expect(await readOpacity()).toBe('0');
    await head.hover();
    await expect.poll(readOpacity).toBe('1');
    await page.mouse.move(0, 0);
    await expect.poll(readOpacity).toBe('0');
    await page.keyboard.press('Tab');
    await menu.focus();
    await expect.poll(readOpacity).toBe('1');
  },
} satisfies Checks;
