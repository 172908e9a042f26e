/*
 * Compares the widths of idle, busy and finished buttons, so that a loader can't make the layout
 * jump.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a button stays as wide while it is busy, and when the work is done': async (page) => {
    // Looks up the caption by its exact text and measures the buttons in the element right after
    // it.
    const measure = (state: string) =>
      page
        .getByText(state, { exact: true })
        .locator('xpath=following-sibling::*[1]')
        .locator('button')
        .evaluateAll((buttons) => buttons.map((button) => button.getBoundingClientRect().width));
    const widths = await measure('small, medium, large');
    // Without this, two empty lists would count as equal widths.
    expect(widths).toHaveLength(3);
    expect(await measure('busy, in each size')).toEqual(widths);
    expect(await measure('done')).toEqual(widths);
    expect(await measure('iconRight, busy')).toEqual(await measure('iconRight'));
  },
} satisfies Checks;
