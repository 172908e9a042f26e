/*
 * Reads the computed opacity of the button row in each card of the first day, to see that only the
 * card under the pointer or with the focus shows its buttons.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'the buttons of a card show under the pointer and for the keyboard': async (page) => {
    const day = page.locator('#schedule-container').first();
    const getOpacities = () =>
      day.getByRole('group').evaluateAll((cards) =>
        cards.map((card) => {
          // The opacity is set on the parent of the buttons, so it is read there.
          const buttons = card.querySelector('button')?.parentElement;
          return buttons && getComputedStyle(buttons).opacity;
        }),
      );
    // Parks the pointer in the corner, so that no hover affects the reading.
    await page.mouse.move(0, 0);
    expect(await getOpacities()).toEqual(['0', '0', '0']);
    await day.getByRole('group').nth(1).hover();
    expect(await getOpacities()).toEqual(['0', '1', '0']);

    await page.mouse.move(0, 0);
    await day.getByRole('button', { name: 'Start timer' }).first().focus();
    // The first Tab reaches the edit button of the same card, the second the timer button of the
    // next.
    for (const _step of ['edit', 'next card']) await page.keyboard.press('Tab');
    expect(await getOpacities()).toEqual(['0', '1', '0']);
    expect(await page.locator('button:focus').getAttribute('aria-label')).toBe('Start timer');
  },
} satisfies Checks;
