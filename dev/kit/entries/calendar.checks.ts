/*
 * Checks the calendars by mouse and keyboard and reads the result from the text under each one.
 * The pickers are found by their place on the sheet, so their order in the entry matters. The
 * expected dates follow from the values and limits set there.
 */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getCalendar = (page: Page, position: number) =>
  page.locator('.DateRangePicker').nth(position);
/**
 * Days of neighbouring months are left out, as their numbers can appear twice. The exact match
 * keeps 2 from finding 20.
 */
const getDay = (calendar: Locator, day: number) =>
  calendar
    .locator('.DateRangePicker__Date:not(.DateRangePicker__Date--otherMonth)')
    .getByText(String(day), { exact: true })
    .first();
/**
 * The output is a sibling of the picker, hence the step up to the parent.
 */
const readTold = (calendar: Locator) => calendar.locator('..').locator('output').textContent();

/**
 * Places counted from 0 over the whole sheet: three pickers come before the two months, five
 * before the day states and six before the locked days.
 */
const TWO_MONTHS = 3;
const STATES = 5;
const LOCKED = 6;

export default {
  'a month is chosen with the mouse, and with the keyboard': async (page) => {
    const calendar = getCalendar(page, 0);
    const month = calendar.getByRole('combobox', { name: 'Month' });
    const year = calendar.getByRole('combobox', { name: 'Year' });
    await month.click();
    await page.getByRole('option', { name: 'May' }).click();
    const grid = (name: string) => calendar.getByRole('grid', { name });
    // Choosing has to move the focus into the grid, since the next key presses start from there.
    await grid('May 2025').and(page.locator(':focus')).waitFor();

    await page.keyboard.press('Shift+Tab');
    await year.and(page.locator(':focus')).waitFor();
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    await grid('May 2026').and(page.locator(':focus')).waitFor();
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('Enter');
    // The arrow moves from the first of the month to the second before Enter chooses it.
    expect(await readTold(calendar)).toBe('02/05/2026');
  },

  'a press chooses the day under the pointer, a drag a range': async (page) => {
    const day = getCalendar(page, 0);
    await getDay(day, 20).click();
    expect(await readTold(day)).toBe('20/03/2025');

    // The days of the next month aren't seen.
    const unseen = day.locator('.DateRangePicker__Date--otherMonth').last();
    // Force skips the test for visibility, which an unseen day would fail. The press must leave
    // the chosen day alone.
    await unseen.click({ force: true });
    expect(await readTold(day)).toBe('20/03/2025');

    const range = getCalendar(page, TWO_MONTHS);
    await getDay(range, 20).hover();
    await page.mouse.down();
    await getDay(range, 6).hover();
    await page.mouse.up();
    // Dragged backwards from 20 to 6, the range still comes out with the earlier day first.
    expect(await readTold(range)).toBe('06/03/2025 to 20/03/2025 (__default)');
  },

  'a range ends where days are on leave, and begins after locked days': async (page) => {
    const states = getCalendar(page, STATES);
    // The 12th is on leave and can't begin a range. As the end of one begun on the 5th, it stops
    // at the 10th, where the leave starts.
    await getDay(states, 12).click();
    await getDay(states, 5).click();
    await getDay(states, 12).click();
    expect(await readTold(states)).toBe('05/03/2025 to 10/03/2025 (free)');

    const locked = getCalendar(page, LOCKED);
    // Locked as well, so the 14th begins the range. Going back to the 5th then reaches only the
    // 10th, the first day that is open.
    await getDay(locked, 5).click();
    await getDay(locked, 14).click();
    await getDay(locked, 5).click();
    expect(await readTold(locked)).toBe('10/03/2025 to 14/03/2025 (__default)');
  },
} satisfies Checks;
