/*
 * Checks the deprecated popover in the browser: where the keyboard focus goes on opening and
 * closing, and where the panel sits near the window's edge.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'the keyboard goes into a menu and comes back from it': async (page) => {
    // The three run on one page in turn, so each has to be closed before the next is opened.
    for (const name of ['Menu', 'Modal', 'Hint and menu']) {
      const trigger = page.getByRole('button', { name, exact: true });
      await trigger.focus();
      await page.keyboard.press('Enter');
      // Matches a dialog only while the focus is inside it, so waiting for it proves that the
      // focus moved in.
      const panel = page.locator('[role="dialog"]:focus-within');
      await panel.waitFor();
      await page.keyboard.press('Tab');
      await panel
        .getByRole('button', { name: 'Switch teams' })
        .and(page.locator(':focus'))
        .waitFor();
      await page.keyboard.press('Escape');
      await panel.waitFor({ state: 'detached' });
      // After Escape the focus must be back on the trigger, or a keyboard user would lose their
      // place.
      await trigger.and(page.locator(':focus')).waitFor();
    }
  },

  'a menu keeps off the window’s edge': async (page) => {
    const trigger = page.getByRole('button', { name: 'Menu', exact: true });
    // Pins the trigger into the lower right corner, where there is no room below or to the right.
    await trigger.evaluate((element) => {
      Object.assign(element.style, { position: 'fixed', right: 0, bottom: 0 });
    });
    await trigger.click();
    const panel = page.locator('[role="dialog"]:focus-within');
    const readEdges = () =>
      panel.evaluate((element) => {
        const { right, bottom } = element.getBoundingClientRect();
        // Gives the gap at the right and whether the panel ends more than 40 px above the bottom:
        // in a window 720 px high, its lower edge must lie above 680.
        return [innerWidth - right, bottom < innerHeight - 40];
      });
    // At the side it moves in, at the bottom it opens upwards.
    await expect.poll(readEdges).toEqual([5, true]);
  },
} satisfies Checks;
