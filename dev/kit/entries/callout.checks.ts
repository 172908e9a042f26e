/*
 * Follows one callout through its life: shown below its button, kept by a press on itself, gone
 * after a press near the page's corner, and opened again from the button.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'stands below its anchor, and leaves on a press outside': async (page) => {
    const bubble = page.getByText('Your week at a glance');
    const anchor = await page.getByRole('button', { name: 'Open the week' }).boundingBox();
    await expect.poll(async () => (await bubble.boundingBox())?.y).toBeGreaterThan(anchor?.y ?? 0);
    await page.waitForTimeout(1000);
    await bubble.click();
    expect(await bubble.isVisible()).toBe(true);
    await page.mouse.click(5, 5);
    // Detached and not just hidden, so the wait at the end proves a new showing.
    await bubble.waitFor({ state: 'detached' });
    await page.getByRole('button', { name: 'Open the week' }).click();
    await bubble.waitFor();
  },
} satisfies Checks;
