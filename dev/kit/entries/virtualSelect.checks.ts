/*
 * Drives the sample selects with real focus, keys, pointer and clipboard, and compares what the
 * fields show with what they have told. The helpers find a field by its exact label, open it by
 * focus and read the hidden output beside it. That output grows with each choice, so an expected
 * text fixes the number and order of the calls as well as the last value.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import { watchBusyTime } from '../watchBusyTime';

const getField = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true });

/**
 * The text is a log: 'Thursday;Friday;' means two calls, and an empty string means that onChange
 * hasn't run.
 */
const getTold = (page: Page, name: string) =>
  page.getByLabel(`${name}, told`, { exact: true }).textContent();

/**
 * The keys go one after another to whatever has the focus at that moment, so a Tab in the middle
 * sends the rest to the next field.
 */
const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

/** A page that has just come up may tell of the focus a little later. */
const enter = async (page: Page, name: string) => {
  await getField(page, name).focus();
  // The same element must be both the field and expanded. Keys sent before that would meet a
  // closed list.
  await getField(page, name).and(page.locator('[aria-expanded=true]')).waitFor();
};

const getHighlighted = (page: Page) => page.locator('[role=option][aria-selected=true]');

/**
 * The highlighted row must be in the DOM: evaluate waits for it and fails if several rows match.
 */
const isInView = (page: Page) =>
  getHighlighted(page).evaluate((row) => {
    const { top, bottom } = row.getBoundingClientRect();
    const list = row.closest('[role=listbox]')?.getBoundingClientRect();
    // One pixel of slack on both edges allows for fractional positions. A row outside a listbox
    // counts as not in view.
    return !!list && top >= list.top - 1 && bottom <= list.bottom + 1;
  });

export default {
  'who leaves a field at once isn’t brought back to it': async (page) => {
    // Both focus calls run in one task of the page, so nothing can happen between them. The 50 ms
    // then give a delayed return of the focus time to show itself.
    const last = await page.evaluate(async () => {
      const next = document.body.appendChild(document.createElement('button'));
      document.querySelector<HTMLElement>('[role=combobox]')?.focus();
      next.focus();
      await new Promise((resolve) => setTimeout(resolve, 50));
      return document.activeElement === next;
    });
    expect(last).toBe(true);
  },

  'Tab through filled fields changes nothing, unless a row was looked for': async (page) => {
    const task = getField(page, 'Task');
    await enter(page, 'Project');
    // Tab moves from Project to Task, where Escape closes the list. ArrowDown thus meets a closed
    // list, and the last Tab must not take that for a search.
    await press(page, 'Tab', 'Escape', 'ArrowDown', 'Tab');
    expect(await getTold(page, 'Task')).toBe('');
    expect(await task.inputValue()).toBe('Design');
    // Project starts from the number 22 while its options hold strings. One call with the same
    // project is expected here.
    expect(await getTold(page, 'Project')).toBe('22;');

    await enter(page, 'Task');
    // This time ArrowDown meets an open list, so the highlighted row counts as looked for and Tab
    // chooses it.
    await press(page, 'ArrowDown', 'Tab');
    expect(await getTold(page, 'Task')).toBe('Page templates;');
  },

  'a name typed in full means itself, not one that contains it': async (page) => {
    await enter(page, 'Task');
    await page.keyboard.type('design');
    // The exact name stands last, so an Enter that took the first row would tell 'App design;'.
    // Though Task can create names, no offer to add one is expected, as 'design' and 'Design'
    // count as the same.
    expect(await page.getByRole('option').allTextContents()).toEqual([
      'App design',
      'Design review',
      'Design',
    ]);
    await press(page, 'Enter');
    expect(await getTold(page, 'Task')).toBe('Design;');
  },

  'a disabled option is never chosen': async (page) => {
    await enter(page, 'Month');
    await page.keyboard.type('jan');
    // Enter and Tab can both choose a row, so both are tried on January, which has value 0 and is
    // disabled. The field must return to April, its value 3.
    await press(page, 'Enter', 'Tab');
    expect(await getTold(page, 'Month')).toBe('');
    expect(await getField(page, 'Month').inputValue()).toBe('April');
  },

  'the arrow keys scroll, and what slides under the pointer isn’t taken': async (page) => {
    await getField(page, 'Many').click();
    // The wheel turns the list from the input too.
    await page.mouse.wheel(0, 88);
    // A row is 44 px high, so the wheel has moved the list by two rows and the highlighted 4000
    // has left the view.
    await expect.poll(() => isInView(page)).toBe(false);
    await page.getByRole('option', { name: 'Project 4002' }).hover();
    // Twelve steps are twice the six visible rows, so the list has to scroll under the resting
    // pointer.
    for (let count = 0; count < 12; count += 1) {
      await press(page, 'ArrowDown');
      expect(await isInView(page)).toBe(true);
    }
    // A hover that the sliding rows set off late would show within this time. From the hovered
    // 4002, twelve steps lead to 4014, which divides by 3 and so belongs to Alder.
    await page.waitForTimeout(100);
    expect(await getHighlighted(page).textContent()).toBe('Project 4014 of Alder');

    await press(page, 'Home', 'ArrowDown');
    expect(await isInView(page)).toBe(true);
    // One step up must end on 4999, the last of the 5,000 rows: the keys go round at the top. 4999
    // leaves 1 when divided by 3, hence Birch.
    await press(page, 'ArrowUp');
    expect(await getHighlighted(page).textContent()).toBe('Project 4999 of Birch');
    expect(await isInView(page)).toBe(true);
    await press(page, 'Enter');
    expect(await getTold(page, 'Many')).toBe('4999;');
  },

  'a click chooses the row that it meets': async (page) => {
    await getField(page, 'Weekday').click();
    await page.getByRole('option', { name: 'Thursday' }).hover();
    // The pointer rests on Thursday while the key moves the highlight away, so that the two
    // disagree before the press.
    await press(page, 'ArrowUp');
    expect(await getHighlighted(page).textContent()).toBe('Wednesday');
    await page.mouse.down();
    // The press alone, with no move before it, brings the highlight back to the row under the
    // pointer.
    expect(await getHighlighted(page).textContent()).toBe('Thursday');
    await page.mouse.up();
    expect(await getTold(page, 'Weekday')).toBe('Thursday;');
    // The focus has stayed, and the keys go on.
    await press(page, 'ArrowDown', 'ArrowDown', 'Enter');
    expect(await getTold(page, 'Weekday')).toBe('Thursday;Friday;');
  },

  'a button released beside the list pins no row': async (page) => {
    await getField(page, 'Weekday').click();
    await page.getByRole('option', { name: 'Thursday' }).hover();
    await page.mouse.down();
    // The press began on Thursday but is let go outside the list, so it chooses nothing.
    await page.mouse.move(5, 5);
    await page.mouse.up();
    // From Thursday the first step reaches Friday and the second goes round to Monday. The list
    // must still be open and follow the keys.
    await press(page, 'ArrowDown', 'ArrowDown', 'Enter');
    expect(await getTold(page, 'Weekday')).toBe('Monday;');
  },

  'composed, pasted and undone text is taken to the letter': async (page) => {
    const task = getField(page, 'Task');
    await enter(page, 'Task');
    await page.keyboard.type('Caf');
    // Composition can't be played with plain key presses, so it goes through the DevTools
    // protocol, which needs a Chromium browser.
    const client = await page.context().newCDPSession(page);
    // Two stages of one composition: the bare accent, then the accented letter that replaces it.
    // The insertText below commits it, which must leave 'Café' with a single é.
    for (const text of ['´', 'é']) {
      await client.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 });
    }
    await client.send('Input.insertText', { text: 'é' });
    await page.keyboard.insertText(' <b>👍</b>');
    // Cutting puts the whole text on the clipboard and empties the field, ready for the two
    // pastes.
    await press(page, 'ControlOrMeta+a', 'ControlOrMeta+x');
    expect(await task.inputValue()).toBe('');
    // Two pastes and one undo must leave the text exactly once.
    await press(page, 'ControlOrMeta+v', 'ControlOrMeta+v', 'ControlOrMeta+z');
    expect(await task.inputValue()).toBe('Café <b>👍</b>');
    // The tags have to appear as characters. Were they parsed as markup, textContent would lack
    // them.
    expect(await page.getByRole('option').textContent()).toBe('Add "Café <b>👍</b>"');
    await press(page, 'Enter');
    // The plus sign marks a choice that came with isCreate.
    expect(await getTold(page, 'Task')).toBe('+Café <b>👍</b>;');
  },

  'a new name from right to left reads in its offer as it was typed': async (page) => {
    await enter(page, 'Task');
    await page.keyboard.insertText('قائمة (new)');
    // Measures the left edges of the two words, in the order in which they were typed.
    const [first = 0, last = 0] = await page.getByRole('option').evaluate((option) =>
      ['قائمة', 'new'].map((word) => {
        const texts = document.createTreeWalker(option, NodeFilter.SHOW_TEXT);
        // The loop has no body: it stops at the first text node that holds the word. If none does,
        // indexOf gives -1 below, and setStart throws instead of measuring a wrong place.
        while (texts.nextNode() && !texts.currentNode.textContent?.includes(word));
        const place = new Range();
        const start = texts.currentNode.textContent?.indexOf(word) ?? 0;
        place.setStart(texts.currentNode, start);
        place.setEnd(texts.currentNode, start + word.length);
        return place.getBoundingClientRect().left;
      }),
    );
    // Read from right to left, the word typed first stands further to the right.
    expect(first).toBeGreaterThan(last);
  },

  'text that comes without a key opens a closed list and stays': async (page) => {
    await enter(page, 'Weekday');
    await press(page, 'Escape');
    // insertText sends an input event without key events, so the list can't rely on a keydown to
    // open.
    await page.keyboard.insertText('fri');
    expect(await getField(page, 'Weekday').inputValue()).toBe('fri');
    await press(page, 'Enter');
    expect(await getTold(page, 'Weekday')).toBe('Friday;');
  },

  'Escape, the toggle and a click elsewhere close the list and keep the value': async (page) => {
    const field = getField(page, 'Chosen weekday');
    const box = page.locator('.input-container', { has: field });
    const options = page.getByRole('option');
    // The toggle closes the list here and also opens it in the loop, so its two directions are
    // both covered.
    const closings = [
      () => press(page, 'Escape'),
      () => box.getByTestId('toggle-select').click(),
      () => page.mouse.click(5, 5),
    ];
    for (const close of closings) {
      await box.getByTestId('toggle-select').click();
      // Typing waits for the rows, so that the zero counted afterwards comes from the filter and
      // not from a list still on its way.
      await options.first().waitFor();
      // No weekday contains this text. It must vanish on closing, and the next round starts from
      // 'Tuesday' again.
      await page.keyboard.type('xyz');
      expect(await options.count()).toBe(0);
      await close();
      expect(await field.getAttribute('aria-expanded')).toBe('false');
      expect(await field.inputValue()).toBe('Tuesday');
    }
    await box.getByRole('button', { name: 'Clear value' }).click();
    expect(await field.getAttribute('aria-expanded')).toBe('false');
    // A single 'none;' also proves that the three closings before it told nothing.
    expect(await getTold(page, 'Chosen weekday')).toBe('none;');
    // The locator matches just while the field has the focus, so this checks the focus as well as
    // the empty text.
    expect(await field.and(page.locator(':focus')).inputValue()).toBe('');
  },

  'the keys follow a click, also where nothing can be typed': async (page) => {
    const field = getField(page, 'As a button');
    // Weekday is open and focused first, so the click has to take the keys away from another
    // field.
    await enter(page, 'Weekday');
    await page.locator('.input-container', { has: field }).click();
    // With nothing chosen yet, two steps lead past Audio guide to Ticket shop.
    await press(page, 'ArrowDown', 'ArrowDown', 'Enter');
    expect(await getTold(page, 'As a button')).toBe('Ticket shop;');
    await press(page, 'ArrowDown', 'Escape');
    expect(await field.getAttribute('aria-expanded')).toBe('false');
    expect(await getTold(page, 'Weekday')).toBe('');
  },

  'checkboxes leave the list open, rows close it': async (page) => {
    await getField(page, 'Days off').click();
    const getRow = (name: string) => page.getByRole('option', { name });
    // The click goes to the element around the checkbox, which must tell the day yet leave the
    // list open for the next one.
    await getRow('Monday').getByRole('checkbox').locator('..').click();
    await getRow('Friday').getByRole('checkbox').locator('..').click();
    // Near the corner of the row the click meets the row itself, which tells its day and closes
    // the list.
    await getRow('Tuesday').click({ position: { x: 5, y: 5 } });
    expect(await getTold(page, 'Days off')).toBe('Monday;Friday;Tuesday;');
    expect(await page.getByRole('option').count()).toBe(0);
  },

  'the list is as high as its rows and as wide as its box, and ends with the window': async (
    page,
  ) => {
    // The window is tall enough not to cut any of the three lists short.
    await page.setViewportSize({ width: 1280, height: 2000 });
    const getSize = async (name: string) => {
      await getField(page, name).click();
      const list = page.locator('[role=listbox]').locator('..');
      await page.getByRole('option').first().waitFor();
      const { width, height } = (await list.boundingBox()) ?? {};
      // Closes the list before the next field is measured, as the listbox is looked up in the
      // whole page.
      await press(page, 'Escape');
      return [width, height];
    };
    // Five rows of 44 px and 12 px around them make 232. The width is that of the sample's 260 px
    // box.
    expect(await getSize('Weekday')).toEqual([260, 5 * 44 + 12]);
    // Six visible rows make 6 * 44 + 12 = 276, however many options there are.
    expect(await getSize('Many')).toEqual([260, 276]);
    // Month gets its own width and height as props, and these win over the rows and the box.
    expect(await getSize('Month')).toEqual([180, 300]);

    const field = await getField(page, 'Many').boundingBox();
    // Leaves 240 px from the top of the field to the end of the window, less than the 276 px that
    // the list takes when free.
    const height = Math.round(field?.y ?? Number.NaN) + 240;
    await page.setViewportSize({ width: 1280, height });
    await getField(page, 'Many').click();
    const list = await page.getByRole('listbox').boundingBox();
    // A missing box turns the sum into NaN, and the comparison then fails instead of passing
    // unnoticed.
    expect((list?.y ?? Number.NaN) + (list?.height ?? 0)).toBeLessThan(height);
  },

  'a list of 5,000 options opens and follows keys nearly as fast as one of seven': async (page) => {
    const readBusyTime = await watchBusyTime(page);
    // Starts in the field before the measured one, because the Tab that opens the list is timed
    // too. Both calls type three characters, so both sums cover five keys.
    const measure = async (fieldBefore: string, text: string, found: string) => {
      const keys = ['Tab', ...text, 'Backspace'];
      // Keeps the shortest time per key over eight turns, which drops chance delays. Infinity lets
      // the first turn set the value.
      const quickest = keys.map(() => Number.POSITIVE_INFINITY);
      for (let turn = 0; turn < 8; turn += 1) {
        await enter(page, fieldBefore);
        for (const [index, key] of keys.entries()) {
          const start = await readBusyTime();
          await page.keyboard.press(key);
          quickest[index] = Math.min(quickest[index] ?? 0, (await readBusyTime()) - start);
        }
        expect(await page.getByRole('option').first().textContent()).toBe(found);
        // Drops the typed text and closes the list, so that each turn meets the same field.
        await press(page, 'Escape');
      }
      return quickest.reduce((sum, taken) => sum + taken);
    };
    const few = await measure('Weekday', 'tue', 'Tuesday');
    // Backspace leaves '49', and the first label to contain it is that of index 49. 49 leaves 1
    // when divided by 3, hence Birch.
    const many = await measure('Days off', '490', 'Project 49 of Birch');
    // The limit is relative to the short list on the same machine, so a slow machine doesn't fail
    // it.
    expect(many).toBeLessThan(3 * few);
    expect(await getField(page, 'Many').inputValue()).toBe('Project 4000 of Birch');
  },
} satisfies Checks;
