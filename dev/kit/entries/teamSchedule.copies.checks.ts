import { expect } from 'vitest';
import type { Checks } from '../Checks';
import { at, DAY_WIDTH, drag, findItem, press, stopGliding } from '../schedule/teamHands';

const ANTON = 'Anton Weiss';

export default {
  'an entry that is copied to another day stands there once': async (page) => {
    await stopGliding(page);
    await page.getByText('Logged time').click();
    await page.keyboard.press('o');
    await press(page, at(await findItem(page, ANTON, '14:00')));
    const entries = page.locator('[data-tavroid*=":hours:"]', { hasText: '01:00Design review' });
    const readIds = () =>
      entries.evaluateAll((items: HTMLElement[]) =>
        items.map(({ dataset }) => dataset.tavroid?.split(':').at(-1)),
      );
    const saved = expect.stringMatching(/^lt\d+$/);
    await expect.poll(readIds).toEqual([saved]);

    await page.keyboard.press('a');
    const grip = at(await findItem(page, ANTON, '01:00Design review'));
    // Wherever in the week today is, that day is in sight.
    const isEarly = grip.x < (page.viewportSize()?.width ?? 0) / 2 + DAY_WIDTH;
    await page.keyboard.down('Shift');
    await drag(page, grip, at(grip, isEarly ? DAY_WIDTH : -DAY_WIDTH, 0));
    await page.keyboard.up('Shift');
    await expect.poll(readIds).toEqual([saved, saved]);
  },
} satisfies Checks;
