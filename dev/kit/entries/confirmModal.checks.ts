/*
 * Opens both dialogs with three answers and measures that no button leaves its box and no label
 * its button.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'three answers stay in the box, however long they are': async (page) => {
    for (const label of ['Delete for…', 'Move for…']) {
      await page.getByRole('button', { name: label }).click();
      const answers = page.getByRole('dialog').getByRole('button');
      expect(await answers.count()).toBe(3);
      // Two distances for each button: to its parent's right edge, and between its width and its
      // content's. A label of 210 in a button of 200 gives -10.
      const rooms = await answers.evaluateAll((buttons) =>
        buttons.map((button) => {
          const box = button.parentElement?.getBoundingClientRect();
          const { right } = button.getBoundingClientRect();
          return [(box?.right ?? 0) - right, button.clientWidth - button.scrollWidth];
        }),
      );
      expect(Math.min(...rooms.flat())).toBeGreaterThanOrEqual(0);
      await page.keyboard.press('Escape');
    }
  },
} satisfies Checks;
