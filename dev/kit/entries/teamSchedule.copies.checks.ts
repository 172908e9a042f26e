import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import {
  at,
  DAY_WIDTH,
  drag,
  findItem,
  press,
  readEdits,
  stopGliding,
} from '../schedule/teamHands';

const ANTON = 'Anton Weiss';
const SUGGESTION = '14:00';
const ENTRY = '01:00Design review';

const copyToOtherDay = async (page: Page, text: string) => {
  const grip = at(await findItem(page, ANTON, text));
  // Wherever in the week today is, that day is in sight.
  const isEarly = grip.x < (page.viewportSize()?.width ?? 0) / 2 + DAY_WIDTH;
  await page.keyboard.down('Shift');
  await drag(page, grip, at(grip, isEarly ? DAY_WIDTH : -DAY_WIDTH, 0));
  await page.keyboard.up('Shift');
};

export default {
  'an entry that is copied to another day stands there once': async (page) => {
    await stopGliding(page);
    await page.getByText('Logged time').click();
    await page.keyboard.press('o');
    await press(page, at(await findItem(page, ANTON, SUGGESTION)));
    const entries = page.locator('[data-tavroid*=":hours:"]', { hasText: ENTRY });
    const readIds = () =>
      entries.evaluateAll((items: HTMLElement[]) =>
        items.map(({ dataset }) => dataset.tavroid?.split(':').at(-1)),
      );
    const saved = expect.stringMatching(/^lt\d+$/);
    await expect.poll(readIds).toEqual([saved]);

    await page.keyboard.press('a');
    await copyToOtherDay(page, ENTRY);
    await expect.poll(readIds).toEqual([saved, saved]);
  },
  'a suggestion that slips or is copied is still offered on its day': async (page) => {
    await stopGliding(page);
    await page.getByText('Logged time').click();
    const grip = at(await findItem(page, ANTON, SUGGESTION));
    await drag(page, grip, at(grip, 3, 0));
    await copyToOtherDay(page, SUGGESTION);
    await page.locator('[data-tavroid*=":hours:lt"]', { hasText: ENTRY }).waitFor();
    await findItem(page, ANTON, SUGGESTION);
    expect(await readEdits(page)).toEqual(['POST logged-time']);
  },
} satisfies Checks;
