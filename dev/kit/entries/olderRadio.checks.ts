import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'high contrast, too, shows the mark of a chosen option': async (page) => {
    await page.emulateMedia({ forcedColors: 'active' });
    const marks = await page
      .locator('[role="radio"][aria-checked="true"] svg')
      .evaluateAll((icons) =>
        icons.map((icon) => {
          const [disc, mark] = icon.querySelectorAll('circle, path');
          return disc && mark && getComputedStyle(disc).fill !== getComputedStyle(mark).fill;
        }),
      );
    expect(new Set(marks)).toEqual(new Set([true]));
  },
} satisfies Checks;
