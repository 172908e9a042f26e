/*
 * Hovers over the tag in the narrow box while that box is widened and narrowed again, and watches
 * the tooltip come and go.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a tag shows its whole text in a tooltip, but only while it is cut off': async (page) => {
    const tag = page.getByRole('button', { name: /^Website/ });
    const tooltip = page.getByRole('tooltip');
    const setRoom = (width: string) =>
      tag.evaluate((element, value) => {
        if (element.parentElement) element.parentElement.style.width = value;
      }, width);
    // Leaves the tag first, so that each hover enters it anew. The pause gives a delayed tooltip
    // time to show; without it, finding none would prove nothing.
    const rest = async () => {
      await page.mouse.move(0, 0);
      await tag.hover();
      await page.waitForTimeout(600);
    };

    await rest();
    await tooltip.waitFor();
    await setRoom('400px');
    await tooltip.waitFor({ state: 'detached' });
    await rest();
    expect(await tooltip.count()).toBe(0);
    await setRoom('120px');
    await rest();
    await tooltip.waitFor();
  },
} satisfies Checks;
