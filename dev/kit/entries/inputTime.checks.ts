/*
 * Types, pastes, steps and undoes in the time fields and compares the text that is left, in places
 * the caret too. getField finds a field by its label and takes the first, as some labels occur
 * more than once. Keys go to whatever has the focus, so a check focuses its field before it
 * presses any. Several checks count on the times that the entry starts with, such as 07:30 in
 * Hours.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getField = (page: Page, name: string) => page.getByRole('textbox', { name }).first();

/**
 * Reads the focused element, so it is of use just while a time field has the focus. The result is
 * the text and where the caret or selection starts.
 */
const read = (page: Page) =>
  page.evaluate(() => {
    const { value, selectionStart } = document.activeElement as HTMLInputElement;
    return [value, selectionStart];
  });

/**
 * Goes through the real clipboard, so the field gets a paste as from a person. Writing to the
 * clipboard needs the permission first, and the focus has to be in the field already.
 */
const paste = async (page: Page, text: string) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
  await page.keyboard.press('ControlOrMeta+V');
};

/**
 * Start is a clock of 12 hours, End one of 24, and Hours a duration from 00:01 up. Without letters
 * Start takes '0930' as morning, but '12' as noon and '2130' as 09:30pm. In Hours a point can part
 * hours and minutes, as '12.25' gives 12:25, or mark a fraction, as '1.5' gives 01:30 and '1.75'
 * gives 01:45. Too much ends at the limits: '75:3' at 24:00 and '0000' at 00:01.
 */
const TYPED_TIMES: Record<string, [typed: string, left: string][]> = {
  Start: [
    ['9:30pm', '09:30pm'],
    ['9:30PM', '09:30pm'],
    ['1:30P', '01:30pm'],
    ['0930', '09:30am'],
    ['0930pm', '09:30pm'],
    ['930pm', '09:30pm'],
    ['130PM', '01:30pm'],
    ['130', '01:30am'],
    ['115pm', '01:15pm'],
    ['100 pm', '01:00pm'],
    ['11:5pm', '11:05pm'],
    ['9.15 pm', '09:15pm'],
    ['9 pm', '09:00pm'],
    ['9', '09:00am'],
    ['9p', '09:00pm'],
    ['13:05', '01:05pm'],
    ['2130', '09:30pm'],
    ['12:00am', '12:00am'],
    ['12AM', '12:00am'],
    ['12:30am', '12:30am'],
    ['12', '12:00pm'],
    ['1200PM', '12:00pm'],
    ['12:30PM', '12:30pm'],
    ['24:00', '12:00am'],
    ['0000', '12:00am'],
  ],
  End: [
    ['9:5', '09:05'],
    ['930', '09:30'],
    ['0930', '09:30'],
    ['21:30', '21:30'],
    ['2130', '21:30'],
    ['12', '12:00'],
    ['1230pm', '12:30'],
    ['0:15', '00:15'],
    ['24:00', '00:00'],
    ['2400', '00:00'],
  ],
  Hours: [
    ['1', '01:00'],
    ['12:3', '12:03'],
    ['0130', '01:30'],
    ['1:30', '01:30'],
    ['1.30', '01:30'],
    ['1,30', '01:30'],
    ['1 30', '01:30'],
    ['12.3', '12:03'],
    ['1.5', '01:30'],
    ['12.25', '12:25'],
    ['10.50', '10:50'],
    ['1.75', '01:45'],
    ['0150', '01:50'],
    ['730', '07:30'],
    ['117', '01:17'],
    ['2400', '24:00'],
    ['75:3', '24:00'],
    ['0000', '00:01'],
  ],
};

export default {
  'typed times end in the right minute': async (page) => {
    for (const [name, rows] of Object.entries(TYPED_TIMES)) {
      const field = getField(page, name);
      await field.focus();
      for (const [typed, left] of rows) {
        // Selecting all first makes the typed text replace what the row before has left.
        await page.keyboard.press('ControlOrMeta+A');
        await page.keyboard.type(typed);
        await page.keyboard.press('Enter');
        // The label and the typed text stand on both sides so that a failure tells which row it
        // was.
        expect([name, typed, await field.inputValue()]).toEqual([name, typed, left]);
      }
    }
  },

  'pasted times, and times that lost their colon': async (page) => {
    const hours = getField(page, 'Hours');
    await hours.selectText();
    await paste(page, '0130');
    await page.keyboard.press('Enter');
    expect(await hours.inputValue()).toBe('01:30');
    expect(await page.getByText('submits').textContent()).toBe('submits 01:30');

    // Position 3 is right behind the colon of '01:30', so Backspace removes the colon. ArrowUp
    // still has to read '0130' as 01:30 and step to 01:31.
    await hours.evaluate((element: HTMLInputElement) => element.setSelectionRange(3, 3));
    await page.keyboard.press('Backspace');
    expect(await hours.inputValue()).toBe('0130');
    await page.keyboard.press('ArrowUp');
    expect(await hours.inputValue()).toBe('01:31');

    const start = getField(page, 'Start');
    await start.selectText();
    await paste(page, '930pm');
    await page.keyboard.press('Tab');
    expect(await start.inputValue()).toBe('09:30pm');
    await start.selectText();
    // Markup around a time makes it no time, so the text from the paste before has to stay,
    // although it was selected.
    await paste(page, '<b>9:00</b>');
    expect(await start.inputValue()).toBe('09:30pm');
  },

  'what is no time leaves text, caret and undo alone': async (page) => {
    const start = getField(page, 'Start');
    await start.selectText();
    await page.keyboard.type('1130');
    // The caret goes from 5, the end of '11:30', to 3. None of the next characters fits there, not
    // even the 7, so text and caret have to be as before.
    for (let moves = 0; moves < 2; moves += 1) await page.keyboard.press('ArrowLeft');
    await page.keyboard.type('x: é7');
    expect(await read(page)).toEqual(['11:30', 3]);

    const devtools = await page.context().newCDPSession(page);
    // A composition is text still being put together, as with a dead key: the accent waits and 'é'
    // then replaces it. The browser's own protocol can start one, which plain key presses don't.
    await devtools.send('Input.imeSetComposition', {
      text: '´',
      selectionStart: 1,
      selectionEnd: 1,
    });
    await devtools.send('Input.insertText', { text: 'é' });
    await devtools.send('Input.insertText', { text: '🕘' });
    expect((await read(page))[0]).toBe('11:30');
  },

  'undo and redo pass through texts that were there': async (page) => {
    // End has an owner that passes each text back, while the first Break has a fixed value and no
    // owner. Undo has to work the same in both.
    for (const [name, first, stepped] of [
      ['End', '21:30', '11:31'],
      ['Break', '00:45', '11:31'],
    ] as const) {
      const field = getField(page, name);
      await field.selectText();
      await page.keyboard.type('1130');
      await page.keyboard.press('ArrowUp');
      const seen = [await field.inputValue()];
      for (const key of ['Z', 'Z', 'Z', 'Shift+Z', 'Shift+Z', 'Shift+Z']) {
        await page.keyboard.press(`ControlOrMeta+${key}`);
        seen.push(await field.inputValue());
      }
      // The first item is the text before any undo. Three undos go back over '11:30' and '11' to
      // the starting time, and three redos return the same way.
      expect(seen).toEqual([stepped, '11:30', '11', first, '11', '11:30', stepped]);
    }
  },

  'arrow keys step where the caret is': async (page) => {
    const hours = getField(page, 'Hours');
    await hours.focus();
    await page.keyboard.press('Home');
    await page.keyboard.press('ArrowUp');
    // The minute goes up although the caret is at the very start, and the caret stays there. With
    // Shift the step is ten: 07:31 becomes 07:21.
    expect(await read(page)).toEqual(['07:31', 0]);
    await page.keyboard.press('Shift+ArrowDown');
    expect(await read(page)).toEqual(['07:21', 0]);
  },

  'Tab goes from field to field, Escape leaves and finishes the time': async (page) => {
    await getField(page, 'Hours').focus();
    await page.keyboard.press('Tab');
    await getField(page, 'Start').and(page.locator(':focus')).waitFor();
    // Tab selects the text of the field it enters, so '8p' replaces 09:05am. Escape then completes
    // it to 08:00pm.
    await page.keyboard.type('8p');
    await page.keyboard.press('Escape');
    expect(await getField(page, 'Start').inputValue()).toBe('08:00pm');
    expect(await page.locator('input:focus').count()).toBe(0);
  },
} satisfies Checks;
