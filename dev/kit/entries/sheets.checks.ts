/*
 * Drives the sheet of the "in use" state by keyboard and mouse, and checks its scroll position and
 * where the focus goes. The steps of a check build on each other: the sheet must be scrolled and
 * closed before its reopening can show that it starts at the top.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a sheet opens at its top, keeps its cross in view, and gives the focus back': async (page) => {
    const opener = page.getByRole('button', { name: 'Open' });
    const sheet = page.getByRole('dialog', { name: 'Lines' });
    const focused = page.locator(':focus');
    const scrollTop = () => sheet.evaluate((element) => element.scrollTop);

    await opener.focus();
    await page.keyboard.press('Tab');
    // Tab from the opener must not lead into the sheet while it is closed.
    expect(await sheet.locator(':focus').count()).toBe(0);

    await opener.focus();
    await page.keyboard.press('Enter');
    await sheet.getByText('A line').last().scrollIntoViewIfNeeded();
    expect(await scrollTop()).toBeGreaterThan(100);
    await focused.and(sheet.getByRole('button', { name: 'Close' })).waitFor();
    // Going back and forth must end on the cross again, or the Enter that follows wouldn't close
    // the sheet.
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await focused.and(opener).waitFor();

    await page.keyboard.press('Enter');
    // The sheet was left more than 100 pixels down, so 0 shows that opening resets it.
    await expect.poll(scrollTop).toBe(0);
    await sheet.getByText('A line').last().scrollIntoViewIfNeeded();
    await sheet.getByRole('button', { name: 'Close' }).click();
    await focused.and(opener).waitFor();
  },
  'Escape closes a sheet after a click beside its controls': async (page) => {
    const opener = page.getByRole('button', { name: 'Open' });
    await opener.click();
    await page.getByText('A line').nth(3).click();
    await page.keyboard.press('Escape');
    await page.locator(':focus').and(opener).waitFor();
  },
} satisfies Checks;
