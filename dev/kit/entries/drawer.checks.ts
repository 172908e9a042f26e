/*
 * Checks the layout of the open drawer by measuring it in the page: the caret must stay above the
 * buttons of the notes, and the time fields must not cut their text when it grows. Both start from
 * getDetails.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * Several samples have task details; only those with editable notes can be typed in.
 */
const getDetails = (page: Page) =>
  page
    .getByLabel('Task details')
    .filter({ has: page.locator('[contenteditable=true]') })
    .first();

/** How far the line of the caret is above the buttons, in px. */
const getRoomBelowCaret = (page: Page) =>
  getDetails(page)
    .getByRole('button', { name: 'Save notes' })
    .evaluate((button) => {
      // Without a selection the bottom counts as infinite, so the room is negative and the check
      // fails.
      const caret = getSelection()?.getRangeAt(0).getBoundingClientRect();
      return button.getBoundingClientRect().top - (caret?.bottom ?? Number.POSITIVE_INFINITY);
    });

export default {
  'however long the notes, their buttons don’t lie on what is being typed': async (page) => {
    await getDetails(page).getByRole('textbox', { name: 'Task notes' }).click();
    await page.keyboard.press('ControlOrMeta+End');
    for (let line = 0; line < 30; line++) {
      await page.keyboard.press('Enter');
      await page.keyboard.type('and');
    }
    await expect.poll(() => getRoomBelowCaret(page)).toBeGreaterThan(0);
    // Goes back up to the middle of the text, where the line of the caret may have to be scrolled
    // clear of the buttons again.
    for (let line = 0; line < 15; line++) await page.keyboard.press('ArrowUp');
    await expect.poll(() => getRoomBelowCaret(page)).toBeGreaterThan(0);
  },

  'times are whole with text half as large again': async (page) => {
    const times = getDetails(page).getByRole('textbox', { name: /Duration|Start|End/ });
    const cut = await times.evaluateAll((fields) =>
      fields.filter((field) => {
        const row = field.parentElement as HTMLElement;
        row.style.fontSize = field.style.fontSize = '19.5px';
        const isInRow = field.getBoundingClientRect().right <= row.getBoundingClientRect().right;
        // A field fails if its text is wider than its box or if it sticks out of its row on the
        // right.
        return field.scrollWidth > field.clientWidth || !isInRow;
      }),
    );
    // With no fields found, the list of cut ones would be empty too, and the check would prove
    // nothing.
    expect(await times.count()).toBeGreaterThan(0);
    expect(cut).toEqual([]);
  },
} satisfies Checks;
