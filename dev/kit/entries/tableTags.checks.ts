/*
 * Checks how the line of tags divides its tags between the line and the tooltip of its counter. It
 * reads joined text without spaces, so both the names and their order in the sample matter.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'what had no room stands in the tooltip of the counter': async (page) => {
    // Five tags with two in sight leave three for the counter.
    const counter = page.locator('#tableTags').getByText('+3').first();
    await counter.hover();
    const more = page.getByRole('tooltip');
    await expect.poll(() => more.textContent()).toBe('IllustrationMuseumEvenings');
  },
  'a wider line shows more of them': async (page) => {
    const line = page.locator('#tableTags div[style*="420"]');
    await expect.poll(() => line.textContent()).toBe('RemoteFirst aidIllustrationMuseumEvenings');
  },
  'tags that come later have the whole line too': async (page) => {
    const load = page.getByRole('button', { name: 'Load' });
    await load.click();
    // The parent's text includes the button's own label.
    await expect
      .poll(() => load.locator('..').textContent())
      .toBe('LoadRemoteFirst aidIllustrationMuseumEvenings');
  },
} satisfies Checks;
