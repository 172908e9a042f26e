/*
 * Drives the date and time fields in a browser page by clicks and keys, then compares the text of
 * the input, the text that the sample writes when its change handler runs, and the element that
 * has the focus. Each check gets a page, finds its field by label and reads the told text on
 * demand through readTold. The expected dates rest on the samples starting at 7 March 2025, and
 * the times on a start of 14:00.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getCalendar = (page: Page) => page.getByRole('grid');

const getField = (page: Page, label: string) => {
  const input = page.getByLabel(label, { exact: true }).first();
  // Goes from the input out to the div that contains it and has an output as a direct child. The
  // child combinator keeps outer wrappers from matching, since they hold outputs only deeper down.
  const told = page.locator('div:has(> output)').filter({ has: input }).locator('output');
  return { input, readTold: () => told.textContent() };
};

export default {
  'a date is told when the field is left, not on Escape': async (page) => {
    const { input, readTold } = getField(page, 'End');
    await input.click();
    await getCalendar(page).waitFor();
    await input.fill('10 Mar 2025');
    // One week down: 10 March becomes 17 March in the input, while nothing is told until the field
    // is left.
    await page.keyboard.press('ArrowDown');
    expect(await input.inputValue()).toBe('17 Mar 2025');
    await page.keyboard.press('Escape');
    await getCalendar(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('');
    await page.keyboard.press('Tab');
    await expect.poll(readTold).toBe('17/03/2025');
  },

  'a day is picked and the focus stays': async (page) => {
    const { input, readTold } = getField(page, 'End');
    await input.click();
    await getCalendar(page).getByText('12', { exact: true }).click();
    await getCalendar(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('12/03/2025');
    // Joining the input with :focus and waiting retries until the focus is there, so a focus that
    // returns late still passes.
    await input.and(page.locator(':focus')).waitFor();
    await page.getByRole('button', { name: 'Clear' }).click();
    // The word none is what the sample writes for a null date; an empty told text would mean that
    // the handler never ran.
    expect([await readTold(), await input.inputValue()]).toEqual(['none', '']);
    await input.and(page.locator(':focus')).waitFor();
  },

  'a double click on a day keeps the focus, and the next click opens the calendar': async (
    page,
  ) => {
    const { input } = getField(page, 'End');
    await input.click();
    await getCalendar(page).getByText('12', { exact: true }).dblclick();
    await getCalendar(page).waitFor({ state: 'detached' });
    await input.and(page.locator(':focus')).waitFor();
    await input.click();
    await getCalendar(page).waitFor();
  },

  'all days are within reach in a low window': async (page) => {
    await page.setViewportSize({ width: 640, height: 360 });
    await getField(page, 'End').input.click();
    const day = getCalendar(page).getByText('31', { exact: true });
    await day.scrollIntoViewIfNeeded();
    const box = await day.boundingBox();
    // A day without a box gives NaN, and NaN is not less than 360, so a missing day fails the
    // check instead of passing.
    expect((box?.y ?? Number.NaN) + (box?.height ?? 0)).toBeLessThan(360);
  },

  'the popover stays open for what lies in it': async (page) => {
    const { input, readTold } = getField(page, 'End');
    await input.click();
    const checkbox = page.getByRole('checkbox', { name: 'Fixed end date' });
    await page.getByText('Fixed end date').click();
    // The toggle starts switched on, so one press on its text turns it off and Space on the
    // checkbox turns it on again.
    expect(await checkbox.isChecked()).toBe(false);
    await input.and(page.locator(':focus')).waitFor();
    await checkbox.press('Space');
    expect(await checkbox.isChecked()).toBe(true);
    await checkbox.and(page.locator(':focus')).waitFor();
    await page.getByRole('button', { name: 'Next month' }).click();
    await page.getByRole('grid', { name: 'April 2025' }).waitFor();
    await page.getByRole('combobox', { name: 'Month' }).click();
    await page.getByRole('option', { name: 'June' }).click();
    await page.getByRole('grid', { name: 'June 2025' }).waitFor();
    await input.and(page.locator(':focus')).waitFor();
    // Going through the months tells nothing. Only the press outside, on a heading, closes the
    // popover and tells the unchanged 7 March.
    expect(await readTold()).toBe('');
    await page.getByRole('heading').first().click();
    await getCalendar(page).waitFor({ state: 'detached' });
    expect(await readTold()).toBe('07/03/2025');
  },

  'a time is typed and stepped': async (page) => {
    const time = page.getByLabel('From').first();
    await time.click();
    await page.keyboard.press('ControlOrMeta+a');
    // The letter is dropped and the four digits become 09:15. The arrow then adds a minute and
    // puts the text in the 12-hour form.
    await page.keyboard.type('0915x');
    expect(await time.inputValue()).toBe('09:15');
    await page.keyboard.press('ArrowUp');
    expect(await time.inputValue()).toBe('9:16pm');
    await time.fill('');
    await page.keyboard.press('Tab');
    // An emptied field goes back to the 14:00 that the sample started with, not to the stepped
    // 9:16pm.
    expect(await time.inputValue()).toBe('2:00pm');
  },
} satisfies Checks;
