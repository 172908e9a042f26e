/*
 * Hovers a disabled badge, the one for 3.25 logged hours, and polls until one tooltip has its
 * text. The filter is needed because other tooltips on the page are open from the start.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a badge that can’t be pressed has its tooltip all the same': async (page) => {
    const badge = page.getByRole('button', { name: '03:15' });
    expect(await badge.isDisabled()).toBe(true);
    await badge.hover();
    const tooltip = page.getByRole('tooltip').filter({ hasText: '03:15 logged' });
    await expect.poll(() => tooltip.count()).toBe(1);
  },
} satisfies Checks;
