/*
 * Drives the amount and hours fields with real key presses, composition, clipboard and wheel
 * events, and reads the text they are left with. The expected values build on the starting values
 * of the entry: an empty en-US amount first, and 7.5 hours. Within a test the steps build on each
 * other too, so their order matters.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getAmount = (page: Page) => page.getByRole('textbox', { name: 'en-US' }).first();
const getHours = (page: Page) => page.getByRole('spinbutton');

/**
 * Fills the clipboard without a permission prompt: the copy command fires a copy event, the
 * listener puts its own text in, and preventDefault makes the browser keep that text instead of
 * the selection. The key press then causes a genuine paste.
 */
const paste = async (page: Page, text: string) => {
  await page.evaluate((copied) => {
    const listener = (event: ClipboardEvent) => {
      event.clipboardData?.setData('text/plain', copied);
      event.preventDefault();
    };
    document.addEventListener('copy', listener, { once: true });
    document.execCommand('copy');
  }, text);
  await page.keyboard.press('ControlOrMeta+v');
};

export default {
  'what belongs to no amount changes neither the text nor the place in it': async (page) => {
    const amount = getAmount(page);
    await amount.focus();
    // The letters, space, bracket and bar are dropped one by one, which leaves 123.5. The paste
    // after it is refused as a whole, digits included.
    await page.keyboard.type('1a2 3(.5|x');
    await paste(page, '1 000 kr');
    expect(await amount.inputValue()).toBe('123.5');

    await page.keyboard.press('Home');
    const client = await page.context().newCDPSession(page);
    // Plays a dead key: the accent is composed first, then the finished letter, and insertText
    // commits it.
    for (const text of ['´', 'é']) {
      await client.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 });
    }
    await client.send('Input.insertText', { text: 'é' });
    // The caret is still at the start, so 4 lands in front of 123.5. The pasted 1,0 follows it,
    // and one undo takes back just that paste.
    await page.keyboard.type('a4');
    await paste(page, '1,0');
    expect(await amount.inputValue()).toBe('41,0123.5');
    await page.keyboard.press('ControlOrMeta+z');
    expect(await amount.inputValue()).toBe('4123.5');
  },

  'typed hours are read as they are meant': async (page) => {
    const hours = getHours(page);
    // Object.entries lists the integer-like key 30 first. That does no harm, as the field is
    // cleared before each value.
    for (const [typed, left] of Object.entries({
      '7.5': '7.5',
      '7,5': '7.5',
      '.5': '.5',
      '7.': '7',
      '5-': '5',
      '1.234': '1.23',
      '30': '24',
      '': '0',
    })) {
      await hours.focus();
      await page.keyboard.press('ControlOrMeta+a');
      await page.keyboard.press('Delete');
      await page.keyboard.type(typed);
      // Leaving the field settles the text: 30 is cut to 24 and an empty field becomes 0.
      await page.keyboard.press('Tab');
      expect([typed, await hours.inputValue()]).toEqual([typed, left]);
    }
  },

  'pasted text that is no number of hours leaves them alone': async (page) => {
    const hours = getHours(page);
    await hours.focus();
    // Nothing resets the field between rounds, so the refused texts must come before 6,25, which
    // replaces 7.5.
    for (const [pasted, left] of Object.entries({
      '7:30': '7.5',
      '1 234': '7.5',
      abc: '7.5',
      '6,25\n': '6.25',
    })) {
      await page.keyboard.press('ControlOrMeta+a');
      await paste(page, pasted);
      expect([pasted, await hours.inputValue()]).toEqual([pasted, left]);
    }
  },

  'scrolling over the hours doesn’t change them': async (page) => {
    await getHours(page).click();
    await page.mouse.wheel(0, 100);
    // The wheel takes the focus out of the field, so the value is read after nothing has focus any
    // more.
    await expect.poll(() => page.locator(':focus').count()).toBe(0);
    expect(await getHours(page).inputValue()).toBe('7.5');
  },
} satisfies Checks;
