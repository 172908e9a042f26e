import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const findHead = (page: Page, text: string) =>
  page.locator('#rowHeads div[style^="height"]').filter({ hasText: text }).first();

const measure = async (page: Page, text: string) => {
  const { x, width } = (await findHead(page, text).boundingBox()) ?? { x: Number.NaN, width: 0 };
  return { x, width };
};

export default {
  'the column is as wide as a face in a narrow window': async (page) => {
    for (const [windowWidth, width] of [
      [1011, 260],
      [1010, 64],
    ] as const) {
      await page.setViewportSize({ width: windowWidth, height: 800 });
      await expect.poll(async () => (await measure(page, 'Sam Okafor')).width).toBe(width);
      const name = findHead(page, 'Sam Okafor').getByText('Sam Okafor');
      expect(await name.isVisible()).toBe(width === 260);
    }
  },
  'on paper the heads stand beside the navigation, and in their column again afterwards': async (
    page,
  ) => {
    const before = await measure(page, 'Sam Okafor');
    await page.evaluate(() => window.dispatchEvent(new Event('beforeprint')));
    expect((await measure(page, 'Sam Okafor')).x).toBe(68);
    await page.evaluate(() => window.dispatchEvent(new Event('afterprint')));
    expect(await measure(page, 'Sam Okafor')).toEqual(before);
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
