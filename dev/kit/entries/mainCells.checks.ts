import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a date out of sight stands beside the heads of the rows, however wide these are': async (
    page,
  ) => {
    const label = page.getByRole('button', { name: 'Go to project start' }).first().locator('..');
    const findPlace = () =>
      label.evaluate((inner) => {
        const row = inner.parentElement?.parentElement;
        return inner.getBoundingClientRect().left - (row?.getBoundingClientRect().left ?? 0);
      });
    for (const [width, place] of [
      [1011, 260],
      [1010, 64],
    ] as const) {
      await page.setViewportSize({ width, height: 800 });
      expect([width, await findPlace()]).toEqual([width, place]);
    }
  },
} satisfies Checks;
