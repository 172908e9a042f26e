/*
 * Exercises the deprecated text field as a person would: typing, composing, pasting, pressing its
 * box and icon, and moving by keyboard. Fields are found by their accessible names in the entry,
 * and the results are read from the input's value, the page's selection, the focus or the measured
 * width.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * The match is exact because names overlap: “Auto” would otherwise also find “Auto, empty”.
 */
const getField = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

const getSelectedText = (page: Page) => page.evaluate(() => getSelection()?.toString());

const getWidth = (page: Page, name: string) =>
  getField(page, name).evaluate((input) => input.getBoundingClientRect().width);

export default {
  'typing, composing, pasting and undo change no other letter': async (page) => {
    const field = getField(page, 'Name');
    // A press on the visible label has to move the focus into the field, or the typing below would
    // go nowhere.
    await page.getByText('Name', { exact: true }).click();
    await page.keyboard.type('Caf');
    const client = await page.context().newCDPSession(page);
    // Composes an accent and then the whole letter, as a dead key does, before insertText commits
    // it.
    for (const text of ['´', 'é']) {
      await client.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 });
    }
    await client.send('Input.insertText', { text: 'é' });
    // Arrives as one input without key presses. The tags must stay plain text and the emoji, a
    // surrogate pair, must stay whole.
    await page.keyboard.insertText(' <b>👍</b>');
    expect(await field.inputValue()).toBe('Café <b>👍</b>');

    await page.keyboard.press('ControlOrMeta+a');
    await page.keyboard.press('ControlOrMeta+x');
    expect(await field.inputValue()).toBe('');
    await page.keyboard.press('ControlOrMeta+v');
    await page.keyboard.press('ControlOrMeta+v');
    // Two pastes and one undo must leave the text there once.
    await page.keyboard.press('ControlOrMeta+z');
    expect(await field.inputValue()).toBe('Café <b>👍</b>');
  },

  'a press anywhere on the box leads into it': async (page) => {
    await page.getByText('per hour').click();
    // Waits until the input itself has the focus, not merely some part of its box.
    await getField(page, 'Price').and(page.locator(':focus')).waitFor();
  },

  'text is selected on the way in, by mouse and by keyboard': async (page) => {
    await getField(page, 'Selected').click();
    expect(await getSelectedText(page)).toBe('Page templates');
    // Collapses the selection first, so that the text found selected at the end must have been
    // selected by tabbing back in.
    await page.keyboard.press('End');
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Tab');
    expect(await getSelectedText(page)).toBe('Page templates');
  },

  'an icon can be pressed without a mouse': async (page) => {
    await getField(page, 'Clickable').focus();
    // Drops any selection, so the one read below can only come from the icon's handler.
    await page.keyboard.press('End');
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await getField(page, 'Clickable').and(page.locator(':focus')).waitFor();
    expect(await getSelectedText(page)).toBe('Page templates');
  },

  'an autosized field is as wide as its text, within its box': async (page) => {
    const field = getField(page, 'Auto');
    const pencil = page.locator('.input-container', { has: field }).locator('button');
    const short = await getWidth(page, 'Auto');
    // The pencil opens the field for editing: the text is selected, the button is gone and the
    // input grows beyond 150 px.
    await pencil.click();
    expect(await getSelectedText(page)).toBe('Templates');
    expect(await pencil.count()).toBe(0);
    expect(await getWidth(page, 'Auto')).toBeGreaterThan(150);

    await page.keyboard.press('End');
    await page.keyboard.type(' new');
    await page.keyboard.press('Tab');
    const longer = await getWidth(page, 'Auto');
    // The four added characters must widen the resting field by more than 20 and less than 40 px.
    expect(longer).toBeGreaterThan(short + 20);
    expect(longer).toBeLessThan(short + 40);

    await field.fill('W'.repeat(40));
    await field.blur();
    expect(await getWidth(page, 'Auto')).toBe(longer);
    expect(await getWidth(page, 'Long')).toBeGreaterThan(longer);
    await pencil.waitFor();
  },

  'a notice is dismissed with the keyboard': async (page) => {
    await page.getByRole('button', { name: 'Dismiss' }).press('Enter');
    // Playwright waits for the field to be enabled before it clicks, so this passes only once the
    // notice has let go of it.
    await getField(page, 'Covered').click();
  },
} satisfies Checks;
