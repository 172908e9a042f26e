/*
 * Types, pastes and clicks in the text areas of the kit as a person would, then compares what the
 * field reported with what was meant. The reported text comes from the `data-text` attribute that
 * the entry keeps around each field, so it shows what `onChange` delivered and not just what the
 * browser displays. Composition, focus and window state go through a DevTools session, which ties
 * those checks to Chromium.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * Without `exact`, a name would also match as part of a longer one.
 */
const getField = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** What the field told its owner last. */
const getReported = (page: Page, name: string) =>
  getField(page, name).locator('xpath=ancestor::*[@data-text]').getAttribute('data-text');

/** Puts on the clipboard what another program would. */
const copy = (page: Page, text: string) =>
  page.evaluate(async (copied) => {
    const markup = `<h1>${copied.replaceAll('<', '&lt;')}</h1>`;
    // Both formats are offered at once, so a field that took the HTML would show itself by an
    // `h1`.
    const as = (type: string, content: string) => ({ [type]: new Blob([content], { type }) });
    await navigator.clipboard.write([
      new ClipboardItem({ ...as('text/plain', copied), ...as('text/html', markup) }),
    ]);
  }, text);

/**
 * Holds what a field easily loses: an emoji joined from several characters, an empty line, leading
 * blanks, markup signs and a last line break.
 */
const NOTE = 'Café 👩‍👩‍👧\n\n  <b>two</b> & more\n';

export default {
  'lines, blanks and composed letters arrive as they were typed, and stay': async (page) => {
    const field = getField(page, 'Notes');
    await field.click();
    await page.keyboard.type('Caf');
    const client = await page.context().newCDPSession(page);
    // Each composition replaces the one before, and the inserted text then replaces the last.
    // After "Caf" exactly one "é" must remain.
    for (const text of ['´', 'é']) {
      await client.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 });
    }
    await client.send('Input.insertText', { text: 'é' });
    await page.keyboard.insertText(' 👩‍👩‍👧');
    await page.keyboard.type('\n\n  <b>two</b> & more\n');
    expect(await getReported(page, 'Notes')).toBe(NOTE);

    // Leaving and coming back must not change the text: the "x" has to land behind the final line
    // break.
    await field.blur();
    await field.focus();
    await page.keyboard.press('ControlOrMeta+End');
    await page.keyboard.type('x');
    expect(await getReported(page, 'Notes')).toBe(`${NOTE}x`);

    await page.keyboard.press('ControlOrMeta+a');
    await page.keyboard.press('Backspace');
    expect(await getReported(page, 'Notes')).toBe('');
    await page.keyboard.press('ControlOrMeta+z');
    expect(await getReported(page, 'Notes')).toBe(`${NOTE}x`);
  },

  'what is pasted arrives as text, and can be undone': async (page) => {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await getField(page, 'Notes').click();
    await page.keyboard.type('Was: ');
    await copy(page, NOTE);
    await page.keyboard.press('ControlOrMeta+v');
    expect(await getReported(page, 'Notes')).toBe(`Was: ${NOTE}`);
    // The tags in the note are plain characters and must not turn into elements.
    expect(await getField(page, 'Notes').locator('h1, b').count()).toBe(0);
    await page.keyboard.type('x');
    expect(await getReported(page, 'Notes')).toBe(`Was: ${NOTE}x`);
    // The first undo takes back the "x", the second the whole paste.
    for (let count = 0; count < 2; count++) await page.keyboard.press('ControlOrMeta+z');
    expect(await getReported(page, 'Notes')).toBe('Was: ');
  },

  'a full field takes only the keys that it can spare': async (page) => {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    const field = getField(page, 'Ten characters');
    await field.focus();
    await page.keyboard.press('ControlOrMeta+End');
    // "Templates!" already has ten characters, so neither a letter nor a line break may get in.
    await page.keyboard.type('x');
    expect(await field.innerText()).toBe('Templates!');
    await page.keyboard.press('Enter');
    expect(await getReported(page, 'Ten characters')).toBe('Templates!');
    for (let count = 0; count < 6; count++) await page.keyboard.press('Backspace');
    expect(await getReported(page, 'Ten characters')).toBe('Templ');

    // The tenth unit is the first half of the emoji.
    await copy(page, 'ate 👍 and more');
    await page.keyboard.press('ControlOrMeta+v');
    // "Template " fills nine of ten units and the emoji needs two. It is left out whole, along
    // with what follows, rather than cut in half.
    expect(await getReported(page, 'Ten characters')).toBe('Template ');
    expect((await field.innerText()).trimEnd()).toBe('Template');
    await page.keyboard.press('ControlOrMeta+a');
    await page.keyboard.press('ControlOrMeta+v');
    // Pasting over the selection frees all ten units: four for "ate ", two for the emoji and four
    // for " and".
    expect(await getReported(page, 'Ten characters')).toBe('ate 👍 and');
  },

  'links open outside, also while the text is edited, and Tab passes them by': async (page) => {
    const field = getField(page, 'Linked');
    const links = field.getByRole('link');
    const addresses = await links.evaluateAll((all) =>
      all.map((link) => link.getAttribute('href')),
    );
    // The first link is written without a scheme and gets one. The comma and the full stop behind
    // the links don't belong to them, and the mail address becomes no link.
    expect(addresses).toEqual(['https://www.example.com/shop', 'https://example.com/inter']);
    // Offline, the opened windows load nothing from outside, while the popup event still comes.
    await page.context().setOffline(true);
    const ownAddress = page.url();
    for (const isEdited of [false, true]) {
      if (isEdited) await field.focus();
      // Waiting starts before the click, as the popup might otherwise open unnoticed.
      const opened = page.waitForEvent('popup');
      await links.nth(1).click();
      await opened;
      expect(page.url()).toBe(ownAddress);
    }
    // The next stop after "Linked" must be the next field, not one of its links.
    await page.keyboard.press('Tab');
    await getField(page, 'Ten characters').and(page.locator(':focus')).waitFor();
  },

  'somebody who looks something up in another window goes on where they were': async (page) => {
    const field = getField(page, 'Notes');
    await field.click();
    await page.keyboard.type('Alder');
    await page.keyboard.press('ArrowLeft');
    const client = await page.context().newCDPSession(page);
    const emulateFocus = (enabled: boolean) =>
      client.send('Emulation.setFocusEmulationEnabled', { enabled });
    const { windowId } = await client.send('Browser.getWindowForTarget');
    // With emulated focus the page would believe itself focused even when its window is minimized,
    // so the emulation is off while the window goes away and returns.
    await emulateFocus(false);
    // A browser without windows of its own takes the focus away only from one that is put away.
    for (const windowState of ['minimized', 'normal'] as const) {
      await client.send('Browser.setWindowBounds', { windowId, bounds: { windowState } });
      const hasFocus = () => page.evaluate(() => document.hasFocus());
      await expect.poll(hasFocus).toBe(windowState === 'normal');
    }
    await emulateFocus(true);
    await page.keyboard.type('-');
    // The caret stood before the "r" and must be there again, neither at the start nor at the end.
    expect(await getReported(page, 'Notes')).toBe('Alde-r');
  },

  'a press beside the text leads to its end': async (page) => {
    const field = getField(page, 'No border');
    const box = await field.boundingBox();
    // The press lands 8 pixels left of the field, outside its box, and must still focus it with
    // the caret behind the last letter.
    await page.mouse.click((box?.x ?? 0) - 8, (box?.y ?? 0) + 12);
    await field.and(page.locator(':focus')).waitFor();
    await page.keyboard.type('!');
    expect(await getReported(page, 'No border')).toBe('Page templates!');
  },
} satisfies Checks;
