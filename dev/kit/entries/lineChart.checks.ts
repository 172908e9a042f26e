/*
 * Moves the pointer over the first chart on the page, which has two lines, and over its marked
 * days, and reads the tooltip that results.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'tells of the day under the pointer until that leaves the plot': async (page) => {
    const plot = await page.locator('.overlay').first().boundingBox();
    if (!plot) throw new Error('There is no plot.');
    const tooltip = page.getByRole('tooltip');
    const middle = plot.y + plot.height / 2;
    // Two pixels inside the left edge is still on the plot and nearest to the first day.
    await page.mouse.move(plot.x + 2, middle);
    await tooltip.getByText(/Scheduled \d+h/).waitFor();
    const first = await tooltip.textContent();
    await page.mouse.move(plot.x + plot.width - 2, middle, { steps: 8 });
    await expect.poll(() => tooltip.textContent()).not.toBe(first);
    const shown = page.locator('.data-circle').filter({ visible: true });
    const opacities = await shown.evaluateAll((circles) =>
      circles.map((circle) => getComputedStyle(circle).opacity).filter((each) => each === '1'),
    );
    // One full circle for each of the two lines. More would mean that circles of days passed on
    // the way were still showing.
    expect(opacities).toHaveLength(2);
    await page.mouse.move(plot.x - 30, middle);
    await tooltip.waitFor({ state: 'detached' });
  },

  'lets the pointer into the list of a marked day': async (page) => {
    await page.locator('.marker-content > *').first().hover();
    const list = page.getByRole('tooltip').getByText('Summer party');
    await list.waitFor();
    await list.hover();
    // Gives a delayed closing the time to happen, so that a list still visible has really been
    // kept open by the pointer.
    await page.waitForTimeout(300);
    expect(await list.isVisible()).toBe(true);
  },
} satisfies Checks;
