import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'locked days are grey on paper, too': async (page) => {
    await page.emulateMedia({ media: 'print' });
    const colors = await page
      .locator('[data-is-entity-resizing]')
      .evaluateAll((days) => days.map((day) => getComputedStyle(day).backgroundColor));
    const [grey, white] = ['rgb(248, 248, 248)', 'rgb(255, 255, 255)'];
    expect(colors).toEqual([grey, white, grey]);
  },
} satisfies Checks;
