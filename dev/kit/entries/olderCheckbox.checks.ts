/*
 * Checks that one press leads to one click and one change call, by mouse and by the space bar.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a press and a key are told once each': async (page) => {
    // The label itself carries the counts. The locator is resolved anew on each use, so it still
    // matches after the text has changed.
    const checkbox = page.getByText('clicks').first();
    await checkbox.click();
    expect(await checkbox.textContent()).toBe('1 clicks, 1 changes');
    await page.keyboard.press('Space');
    expect(await checkbox.textContent()).toBe('2 clicks, 2 changes');
    await checkbox.click();
    expect(await checkbox.textContent()).toBe('3 clicks, 3 changes');
  },
} satisfies Checks;
