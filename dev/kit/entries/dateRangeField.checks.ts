/*
 * Drives the date-range field by typing, arrow keys, presses and drags, and compares what it tells
 * with ranges worked out from the start value, 10 to 19 March 2025. getField picks a sample by the
 * position of its output, while getPanel searches the whole page for the dialog. Most steps wait
 * for the panel to open or detach before they read the told text, because a range chosen in the
 * panel is told as it closes.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * The parent of the output is the row of one sample, so the textboxes and buttons found in it
 * belong to that sample alone.
 */
const getField = (page: Page, position = 0) => {
  const told = page.locator('output').nth(position);
  const field = told.locator('..');
  return {
    start: field.getByRole('textbox', { name: 'Start' }),
    end: field.getByRole('textbox', { name: 'End' }),
    toggle: field.getByRole('button', { name: 'Toggle date picker' }),
    next: field.getByRole('button', { name: 'Next', exact: true }),
    readTold: () => told.textContent(),
  };
};

const getPanel = (page: Page) => page.getByRole('dialog');
/**
 * Each press is awaited before the next, so the field handles them in the given order. These are
 * key names; running text goes through keyboard.type.
 */
const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

export default {
  'typing, arrow keys, and what a half-typed date becomes': async (page) => {
    const { start, end, toggle, readTold } = getField(page);
    await start.focus();
    await getPanel(page).waitFor();
    await press(page, 'ControlOrMeta+a');
    await page.keyboard.type('05 mat 2025');
    // The five characters of the space and the year lie after the wrong letter. Five steps left
    // put the caret right behind it, and Backspace and r turn mat into mar.
    await press(page, ...Array(5).fill('ArrowLeft'), 'Backspace', 'r');
    expect(await start.inputValue()).toBe('05 mar 2025');
    // In the end field, a week down and a day back lead from 19 to 26 and then to 25 March.
    // Nothing is told until Enter.
    await press(page, 'Tab', 'ArrowDown', 'ArrowLeft');
    expect(await end.inputValue()).toBe('25 Mar 2025');
    expect(await readTold()).toBe('');
    await press(page, 'Enter');
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('05/03/2025 to 25/03/2025');

    // It opens again, or the change would never be told.
    await press(page, 'ArrowRight', 'End', 'Backspace');
    expect(await end.inputValue()).toBe('26 Mar 202');
    await press(page, 'Escape');
    await getPanel(page).waitFor({ state: 'detached' });
    // The half-typed year is given up for the last whole date, 26 March, and that date is told as
    // the panel closes.
    expect(await end.inputValue()).toBe('26 Mar 2025');
    expect(await readTold()).toBe('05/03/2025 to 26/03/2025');

    // The focus on the toggle still counts as within the field, so the panel stays. Only the
    // second Tab leaves it, and then 27 March is told.
    await press(page, 'ArrowRight', 'Tab');
    await toggle.and(page.locator(':focus')).waitFor();
    expect(await getPanel(page).count()).toBe(1);
    await press(page, 'Tab');
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('05/03/2025 to 27/03/2025');
  },

  'a range from two presses, or from one that is dragged': async (page) => {
    const { start, toggle, readTold } = getField(page);
    // Days that a month's grid borrows from its neighbours are left out by their class. With
    // several months in the panel, first takes the earliest, and the exact match keeps 3 from
    // finding 13.
    const getDay = (day: string) =>
      getPanel(page)
        .locator('.DateRangePicker__Date:not(.DateRangePicker__Date--otherMonth)')
        .getByText(day, { exact: true })
        .first();
    await start.click();
    await getDay('20').click();
    // The later day was pressed first, yet the range is told in order, from 12 to 20.
    await getDay('12').click();
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('12/03/2025 to 20/03/2025');

    await toggle.click();
    // The pointer goes down on one day and up on another, so a single held press has to give both
    // ends.
    await getDay('3').hover();
    await page.mouse.down();
    await getDay('6').hover();
    await page.mouse.up();
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('03/03/2025 to 06/03/2025');

    await toggle.click();
    await getDay('7').dblclick();
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('07/03/2025 to 07/03/2025');
    // A range of one day leaves the field without a textbox for the end.
    expect(await getField(page).end.count()).toBe(0);
  },

  'a range is chosen in the calendar without a mouse': async (page) => {
    const { toggle, readTold } = getField(page);
    await toggle.focus();
    await press(page, 'Enter');
    const march = getPanel(page).getByRole('grid', { name: 'March 2025' });
    await march.focus();
    // From 10 March, a week down gives 17, which Enter takes as the start. Another week and a day
    // give 25, which Space takes as the end.
    await press(page, 'ArrowDown', 'Enter', 'ArrowDown', 'ArrowRight', 'Space');
    await getPanel(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('17/03/2025 to 25/03/2025');
    await toggle.and(page.locator(':focus')).waitFor();
  },

  'all days are within reach in a small window': async (page) => {
    await page.setViewportSize({ width: 420, height: 360 });
    await getField(page).toggle.click();
    const day = getPanel(page).getByRole('grid', { name: 'April 2025' }).getByText('26');
    await day.scrollIntoViewIfNeeded();
    // Without a box both numbers are NaN and both comparisons false. The limits lie 20 px inside
    // the window, and they are held against the top left corner of the day.
    const { x = Number.NaN, y = Number.NaN } = (await day.boundingBox()) ?? {};
    expect([x < 400, y < 340]).toEqual([true, true]);
  },

  'the popover stays open while a month is chosen in it': async (page) => {
    const { toggle } = getField(page);
    const month = getPanel(page).getByRole('combobox', { name: 'Month' }).first();
    await toggle.click();
    await month.click();
    await page.getByRole('option', { name: 'January' }).click();
    await getPanel(page).getByRole('grid', { name: 'January 2025' }).waitFor();
    await month.click();
    await press(page, 'Escape');
    // The list of months has to be gone before the next Escape, or that key could still go to the
    // list. The first Escape must close the list alone, the second the panel.
    await page.getByRole('option').first().waitFor({ state: 'detached' });
    expect(await getPanel(page).count()).toBe(1);
    await press(page, 'Escape');
    await getPanel(page).waitFor({ state: 'detached' });
  },

  'the keyboard goes in to the presets and comes back': async (page) => {
    const { toggle, readTold } = getField(page);
    const presets = getPanel(page).getByRole('button', { name: 'Custom' });
    await toggle.focus();
    await press(page, 'Enter');
    await presets.and(page.locator(':focus')).waitFor();
    // Enter opens the presets and Escape closes just them, so the panel is still there for the
    // Escape that follows.
    await press(page, 'Enter', 'Escape');
    expect(await getPanel(page).count()).toBe(1);
    await press(page, 'Escape');
    await getPanel(page).waitFor({ state: 'detached' });
    await toggle.and(page.locator(':focus')).waitFor();
    expect(await readTold()).toBe('');

    await press(page, 'Enter');
    await presets.and(page.locator(':focus')).waitFor();
    await press(page, 'Enter', 'ArrowDown', 'ArrowDown', 'Enter');
    await getPanel(page).waitFor({ state: 'detached' });
    await toggle.and(page.locator(':focus')).waitFor();
    // Any told range will do, so the check holds whichever preset the two arrow presses reach.
    expect(await readTold()).not.toBe('');
  },

  'a press on the toggle closes once, one on the component opens': async (page) => {
    const { toggle, next, readTold } = getField(page);
    for (const count of [1, 0, 1]) {
      await toggle.click();
      await expect.poll(() => getPanel(page).count()).toBe(count);
      // The count is read again after a moment: a panel that closed on the press and opened again
      // on the click would get past the poll but not past this.
      await page.waitForTimeout(50);
      expect(await getPanel(page).count()).toBe(count);
    }
    await next.click();
    // The range covers ten days with both ends, so the next one begins on 20 March and ends on 29
    // March.
    await expect.poll(readTold).toBe('20/03/2025 to 29/03/2025');
    expect(await getPanel(page).count()).toBe(0);
    await page.getByRole('button', { name: 'Period' }).click();
    await getPanel(page).waitFor();
  },
} satisfies Checks;
