/*
 * Drives the colour picker by mouse, by keyboard and through the platform's own chooser. Each
 * check reads two things: whether the menu is there, and the value that the field's owner holds,
 * which the entry prints beside it.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * Fields are told apart by the order of their outputs: 0 is the one with a colour, 1 the one
 * without. From the output it goes up to the parent to find the rest of the field.
 */
const getField = (page: Page, position: number) => {
  const value = page.locator('output').nth(position);
  const field = value.locator('..');
  return {
    trigger: field.getByRole('button', { name: 'Color' }),
    arrow: field.locator('svg'),
    readValue: () => value.textContent(),
  };
};

const getPanel = (page: Page) => page.getByRole('dialog');

export default {
  'the arrow opens and closes': async (page) => {
    const { arrow } = getField(page, 0);
    for (const isOpen of [true, false, true]) {
      await arrow.click();
      await expect.poll(() => getPanel(page).count()).toBe(isOpen ? 1 : 0);
      // Looks again a little later, as a menu that the same press closes and opens again would
      // pass the first look.
      await page.waitForTimeout(50);
      expect(await getPanel(page).count()).toBe(isOpen ? 1 : 0);
    }
    // The third round left the menu open, so this press has something to close.
    await page.mouse.click(2, 2);
    await getPanel(page).waitFor({ state: 'detached' });
  },

  'a first colour stays the one that was chosen': async (page) => {
    const { trigger, readValue } = getField(page, 1);
    await trigger.click();
    await getPanel(page).getByRole('button', { name: 'Select the 34c754 color' }).first().click();
    // The value is read after the menu has gone, so a change made by closing would be noticed.
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readValue()).toBe('34c754');
  },

  'typed colours count once they are whole; Enter keeps, Escape takes back': async (page) => {
    const { trigger, readValue } = getField(page, 0);
    // Opens the menu from the focused trigger, types, and returns two values: the one told while
    // the menu is still open, and the one left after the closing keys. Each call needs the focus
    // that the call before gave back.
    const type = async (text: string, ...keys: string[]) => {
      // A menu that has closed gives the focus back a little later.
      await trigger.and(page.locator(':focus')).waitFor();
      await page.keyboard.press('Enter');
      // The text is selected.
      await getPanel(page).locator('input:focus').waitFor();
      await page.keyboard.type(text);
      const told = await readValue();
      for (const key of keys) await page.keyboard.press(key);
      await getPanel(page).waitFor({ state: 'detached' });
      return [told, await readValue()];
    };
    await trigger.focus();
    // The "#" is dropped and three digits are enough. "12 34" is no whole colour, so FFB stays.
    // "ed5f00" is told at once, but Escape returns to 3451b2, the colour the field began with, and
    // not to FFB.
    expect(await type('#FFB', 'Enter')).toEqual(['FFB', 'FFB']);
    expect(await type('12 34', 'Enter')).toEqual(['FFB', 'FFB']);
    expect(await type('ed5f00', 'Escape')).toEqual(['ed5f00', '3451b2']);
    expect(await type('ed', 'Tab')).toEqual(['3451b2', '3451b2']);
    // On to the next field.
    await getField(page, 1).trigger.and(page.locator(':focus')).waitFor();
  },

  'the platform’s chooser leaves the menu open, with its colour as text': async (page) => {
    const { trigger, readValue } = getField(page, 0);
    await trigger.click();
    const button = getPanel(page).getByRole('button', { name: 'Set custom color...' });
    // Fills the input directly, because the platform's chooser is no part of the page and can't be
    // pressed from here.
    await button.locator('input').fill('#112233');
    expect(await readValue()).toBe('112233');
    expect(await getPanel(page).getByLabel('HEX #').inputValue()).toBe('112233');
  },
} satisfies Checks;
