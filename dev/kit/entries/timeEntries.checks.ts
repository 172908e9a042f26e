/*
 * Works the time entry rows by keyboard and compares what the fields hold afterwards. Two tables
 * carry the cases for typing: one for whole times typed over a selection, one for keys pressed
 * inside a time that is already there. The other checks cover pasting and undo, the Tab order,
 * scrolling and storing. Most of them open a row first with `openRow`, and they rely on the times
 * and delays that the entry sets up.
 */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const read = (page: Page) =>
  page.evaluate(() => {
    const { value, selectionStart } = document.activeElement as HTMLInputElement;
    return [value, selectionStart];
  });

/**
 * Keys go one after another, each awaited, so a later key meets the field as the earlier one left
 * it.
 */
const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

const getTexts = (fields: Locator) =>
  fields.evaluateAll((all) => all.map((field) => (field as HTMLInputElement).value).join(' '));

const focusedName = (page: Page) => page.locator(':focus').getAttribute('aria-label');

/** Opens the first row, which stands alone, by keyboard. */
const openRow = async (page: Page) => {
  // The first "Edit" belongs to the row at rest, whose timer runs from 13:15 to 14:03. The checks
  // count on its 00:48.
  await page.getByRole('button', { name: 'Edit' }).first().focus();
  await press(page, 'Enter');
  await page.getByRole('button', { name: 'Save' }).waitFor();
  const getField = (name: string) => page.getByRole('textbox', { name }).first();
  return {
    getField,
    fields: page.getByRole('textbox').filter({ hasNot: page.locator(':disabled') }),
  };
};

/** What ends as no time is refused when the entry is saved. */
const TYPED: Record<string, [typed: string, left: string][]> = {
  Duration: [
    ['0130', '01:30'],
    ['1:30', '01:30'],
    ['1.30', '01:30'],
    ['1 30', '01:30'],
    ['530', '05:30'],
    ['250', '02:50'],
    ['117', '01:17'],
    ['130', '13:0'],
    ['30', '03:0'],
    ['99', '09:09'],
    ['076', '07:06'],
    ['1.25', '01:25'],
    ['1.75', '01:45'],
    ['1h', '1'],
    ['24300', '24:00'],
    ['24:30', '24:0'],
    ['25:00', '25:00'],
    ['12:75', '12:75'],
    ['x0a1 45', '01:45'],
  ],
  Start: [
    ['9:30pm', '09:30pm'],
    ['930a', '09:30am'],
    ['1:15 PM', '01:15pm'],
    ['115pm', '01:15pm'],
    ['100pm', '01:00pm'],
    ['105pm', '01:05pm'],
    ['1150pm', '11:50pm'],
    ['11:5pm', '11:05pm'],
    ['12:00am', '12:00am'],
    ['9 p', '09:00pm'],
    ['130p', '01:30pm'],
    ['1030p', '10:30pm'],
    ['17:30', '05:30pm'],
    ['1530', '03:30pm'],
    ['0:15', '12:15am'],
    ['11:30', '11:30'],
    ['12:75p', '12:75pm'],
    ['25:10p', '25:10pm'],
  ],
};

/** Typed where the caret stands in "12:45pm" or "02:45", after the keys. */
const CHANGED_PARTS: [field: string, keys: string[], left: string][] = [
  ['Start', ['Home', '0', '9'], '09:45pm'],
  ['Start', ['Home', ...'1105a'], '11:05am'],
  ['Start', ['Home', ...'115a'], '01:15am'],
  ['Start', ['Home', ...'130'], '01:30pm'],
  ['Start', ['Home', ...'17:30'], '05:30pm'],
  ['Start', ['End', 'a'], '12:45am'],
  ['Start', ['End', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'a'], '12:45am'],
  ['Start', ['End', ...'115'], '12:45pm'],
  ['Start', ['ControlOrMeta+A', ...'115', 'Backspace', ...'0p'], '01:10pm'],
  ['Start', ['Home', 'ArrowRight', 'ArrowRight', 'Backspace', 'Backspace', '3'], '03:45pm'],
  ['Start', ['End', ...Array(4).fill('Backspace'), '2', '0'], '12:20pm'],
  ['Start', ['Home', 'ArrowRight', 'ArrowRight', 'ArrowRight', 'Delete', 'Delete'], '12:00pm'],
  ['Duration', ['Home', '2', '3'], '23:45'],
  ['Duration', ['Home', '2', '4'], '24'],
  ['Duration', ['End', ...'.0130'], '02:45'],
  ['Duration', ['End', 'Backspace', '0'], '02:40'],
  ['Duration', ['End', ...Array(4).fill('Backspace'), '0', '1', '3', '0'], '01:30'],
];

export default {
  'typed times end in the right minute': async (page) => {
    const { getField } = await openRow(page);
    for (const [name, rows] of Object.entries(TYPED)) {
      // Focus is set once per field; each case then selects everything and types over the case
      // before.
      await getField(name).focus();
      for (const [typed, left] of rows) {
        await press(page, 'ControlOrMeta+A');
        await page.keyboard.type(typed);
        // The typed text stands on both sides, so that a failure names the case. For example,
        // "117" must give 01:17, as 7 can't start the minutes after 11, while "130" stays at 13:0.
        // "1.75" must give 01:45, three quarters of an hour, but "1.25" gives 01:25, since 25 can
        // be minutes.
        expect([typed, await getField(name).inputValue()]).toEqual([typed, left]);
      }
    }
  },

  'each part can be changed and deleted alone': async (page) => {
    const { getField } = await openRow(page);
    for (const [name, keys, left] of CHANGED_PARTS) {
      await getField(name).focus();
      await press(page, 'ControlOrMeta+A');
      // Each case starts from a fresh 12:45pm or 02:45, so none depends on the one before.
      await page.keyboard.type(name === 'Start' ? '1245p' : '0245');
      await press(page, ...keys);
      // Typing over the hours keeps the rest: "0" and "9" at the start of 12:45pm give 09:45pm.
      // Hours of 24 drop the minutes, so 02:45 becomes "24", and digits typed behind a full time
      // change nothing.
      expect([keys, await getField(name).inputValue()]).toEqual([keys, left]);
    }
  },

  'whole times can be pasted, and undone': async (page) => {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    const { getField } = await openRow(page);
    const paste = async (text: string) => {
      await page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
      await press(page, 'ControlOrMeta+V');
    };
    await getField('End').focus();
    for (const [pasted, left] of [
      ['15:20', '03:20pm'],
      ['9:05 P.M.', '09:05pm'],
      ['tomorrow', '09:05pm'],
    ] as const) {
      await paste(pasted);
      // Text that holds no time leaves the field as it was: after "tomorrow" it still reads
      // 09:05pm.
      expect(await getField('End').inputValue()).toBe(left);
    }
    await press(page, 'ControlOrMeta+Z');
    // One undo leads from 09:05pm back to 03:20pm, so the refused paste left no step of its own.
    expect(await getField('End').inputValue()).toBe('03:20pm');
    await press(page, 'ControlOrMeta+Z');
    // The second undo takes back the first paste, and the duration follows to the original 48
    // minutes.
    expect(await getTexts(page.getByRole('textbox').locator('nth=0'))).toBe('00:48');
    await press(page, 'ControlOrMeta+Shift+Z');
    // Redo sets the end to 15:20 again, which is 2 hours and 5 minutes after the start at 13:15.
    expect(await getField('Duration').inputValue()).toBe('02:05');
  },

  'the Tab key stays in the edited row, Escape gives all back': async (page) => {
    await openRow(page);
    const names = [];
    for (let stops = 0; stops < 6; stops += 1) {
      names.push(await focusedName(page));
      await press(page, 'Tab');
    }
    // The sixth stop is the first again, so Tab goes round within the row.
    expect(names).toEqual(['Duration', 'Start', 'End', 'Save', 'Cancel', 'Duration']);
    // The loop ended with one more Tab, on "Start". Two steps back pass "Duration" and must wrap
    // round to "Cancel".
    await press(page, 'Shift+Tab', 'Shift+Tab');
    expect(await focusedName(page)).toBe('Cancel');
    // Two more steps back reach "End", where the "1" makes a change for Escape to undo.
    await press(page, 'Shift+Tab', 'Shift+Tab', '1');
    await press(page, 'Escape');
    // Escape must also bring the focus back to the button that opened the row.
    await page.getByRole('button', { name: 'Edit' }).first().and(page.locator(':focus')).waitFor();
    expect(await page.getByRole('textbox').first().inputValue()).toBe('00:48');
  },

  'the last row is scrolled up, so that its buttons show': async (page) => {
    const list = page.getByRole('button', { name: 'Add time' }).first().locator('xpath=../..');
    await list.getByRole('button', { name: 'Edit' }).last().focus();
    await press(page, 'Enter');
    const isCovered = () =>
      list.getByRole('button', { name: 'Save' }).evaluate((button) => {
        // Looks at what lies on top just inside the lower left corner of the button. Outside the
        // window `elementFromPoint` gives null, which counts as covered too.
        const { left, bottom } = button.getBoundingClientRect();
        return !button.contains(document.elementFromPoint(left + 4, bottom - 2));
      });
    await expect.poll(isCovered).toBe(false);
  },

  'a new time is stored once, however often Enter is pressed': async (page) => {
    // The second "Add time" belongs to the list that starts without entries.
    const add = page.getByRole('button', { name: 'Add time' }).nth(1);
    const list = add.locator('xpath=../..');
    await add.click();
    await add.click();
    // Three fields make one row: the second click must not open another.
    await expect.poll(() => list.getByRole('textbox').count()).toBe(3);
    // Proposed from now on, it may end on the next day.
    await press(page, 'Tab', 'ControlOrMeta+A');
    await page.keyboard.type('0900a');
    await press(page, 'Shift+Tab', 'ControlOrMeta+A');
    await page.keyboard.type('0020');
    // The caret must stand behind the fifth character, at the end of the time.
    expect(await read(page)).toEqual(['00:20', 5]);
    // Twelve presses 80 milliseconds apart take about a second, while the entry's service answers
    // after 600. So Enter comes both while the time is being stored and after.
    for (let presses = 0; presses < 12; presses += 1) {
      await press(page, 'Enter');
      await page.waitForTimeout(80);
    }
    await list.getByText('1 time entry').waitFor();
    // Still three fields: the stored row is there once, and no empty one was opened beside it.
    await expect.poll(() => list.getByRole('textbox').count()).toBe(3);
    expect(await list.getByRole('textbox').first().inputValue()).toBe('00:20');
  },
} satisfies Checks;
