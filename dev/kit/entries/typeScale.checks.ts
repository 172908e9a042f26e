/*
 * Tests in a real page what the styles come to: the breakpoint and height that the page publishes
 * as custom properties, the loaded font and a margin class.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'the page tells its breakpoint and its height': async (page) => {
    // The breakpoint comes from the body's computed style, the height from the inline style of the
    // root element.
    const read = () =>
      page.evaluate(() => [
        getComputedStyle(document.body).getPropertyValue('--current-breakpoint'),
        document.documentElement.style.getPropertyValue('--screen-height'),
      ]);
    // 767 and 768 pin the edge between small and medium. The inner quotes belong to the value, as
    // a custom property keeps its text as written.
    for (const [width, breakpoint] of [
      [320, "'small'"],
      [767, "'small'"],
      [768, "'medium'"],
      [1110, "'large'"],
      [1460, "'xlarge'"],
    ] as const) {
      await page.setViewportSize({ width, height: 540 });
      expect((await read())[0]).toBe(breakpoint);
    }
    // The height follows within 600 ms.
    await expect.poll(async () => (await read())[1]).toBe('540px');
  },

  'text is set in Inter, and a class moves what has margins of its own': async (page) => {
    const text = page.locator('#typeScale span', { hasText: 'timer' }).first();
    await text.evaluate((element) => element.classList.add('mt-3'));
    expect(await text.evaluate((element) => getComputedStyle(element).marginTop)).toBe('54.88px');
    const loaded = await page.evaluate(() =>
      [...document.fonts].filter(({ status }) => status === 'loaded').map(({ family }) => family),
    );
    expect(loaded).toContain('Inter');
  },
} satisfies Checks;
