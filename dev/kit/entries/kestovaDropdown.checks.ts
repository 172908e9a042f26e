/*
 * Drives the dropdown in a real page, first by keyboard and then by mouse. Both checks start from
 * the closed dropdown that shows "Day", and each wait must succeed before the next key or press is
 * sent.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'an option is chosen with the keyboard alone': async (page) => {
    // The name is looked up afresh at each use, so this locator stops matching once another option
    // is chosen. That is why the later steps ask for "Week".
    const button = page.getByRole('button', { name: 'Day' }).first();
    const focused = page.locator(':focus');
    await button.focus();
    await page.keyboard.press('Enter');
    await focused.and(page.getByRole('option', { name: 'Day' })).waitFor();
    // Up from the first option wraps round to the last. The two presses down then go from Month
    // over Day to Week.
    await page.keyboard.press('ArrowUp');
    await focused.and(page.getByRole('option', { name: 'Month' })).waitFor();
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    await focused.and(page.getByRole('button', { name: 'Week', expanded: false })).waitFor();

    await page.keyboard.press('Space');
    await focused.and(page.getByRole('option', { name: 'Week' })).waitFor();
    await page.keyboard.press('Escape');
    await focused.and(page.getByRole('button', { name: 'Week', expanded: false })).waitFor();
    // The rows of a closed list aren't on the way to what comes next.
    await page.keyboard.press('Tab');
    expect(await focused.and(page.getByRole('option')).count()).toBe(0);
  },

  'a press outside closes the list, one on its button closes it once': async (page) => {
    const button = page.getByRole('button', { name: 'Day' }).first();
    const list = page.locator('[role="listbox"][aria-labelledby]:not([inert], [inert] *)');
    await button.click();
    await list.waitFor();
    await button.click();
    await list.waitFor({ state: 'detached' });
    // Had the press before this closed the list and opened it again, this click would close it and
    // the next wait would fail.
    await button.click();
    await list.waitFor();
    await page.getByRole('heading', { name: 'Dropdown' }).click();
    await list.waitFor({ state: 'detached' });
  },
} satisfies Checks;
