import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'sizes hold to the pixel, and the ring is as large as an icon': async (page) => {
    const measure = (state: string) =>
      page
        .getByText(state, { exact: true })
        .evaluate((words) =>
          [...(words.nextElementSibling?.children ?? [])].map((button) => [
            Math.round(button.getBoundingClientRect().width * 8) / 8,
            button.getBoundingClientRect().height,
          ]),
        );

    expect((await measure('xsmall to large')).map(([, height]) => height)).toEqual([
      28, 32, 40, 44,
    ]);
    expect(await measure('icon to large, icon alone')).toEqual(
      [24, 20, 28, 32, 40, 48].map((edge) => [edge, edge]),
    );
    for (const [before, after] of [
      ['icon after', 'busy'],
      ['icon after', 'busy, icon after'],
      ['icon to large, icon alone', 'icon alone, busy'],
    ] as const) {
      expect(await measure(after)).toEqual(await measure(before));
    }
  },

  'the ring grows for the keyboard, not for the mouse': async (page) => {
    const button = page.getByRole('button', { name: 'Add task' }).first();
    const readClip = () =>
      button.evaluate((element) => getComputedStyle(element, '::after').clipPath);

    await button.hover();
    await page.mouse.down();
    await page.waitForTimeout(350);
    expect(await readClip()).toBe('inset(0px round 7.98px)');
    await page.mouse.move(0, 0);
    await page.mouse.up();

    await page.locator('main').focus();
    await page.keyboard.press('Tab');
    await expect.poll(readClip).toBe('inset(-3px round 7.98px)');
    await page.keyboard.press('Enter');
    await expect.poll(readClip).toBe('inset(0px round 7.98px)');
  },
} satisfies Checks;
