import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getTour = (page: Page) => page.locator('#carousel [data-state-box]').first();

export default {
  'steps pass each other, and the old one leaves': async (page) => {
    const tour = getTour(page);
    const getLeft = async (title: string) => (await tour.getByText(title).boundingBox())?.x ?? 0;
    const middle = await getLeft('Plan');

    await tour.getByRole('button', { name: 'Next' }).click();
    await expect.poll(() => getLeft('Plan')).toBeLessThan(middle - 20);
    expect(await getLeft('Work')).toBeGreaterThan(middle);
    await expect.poll(() => tour.getByText('Plan').count()).toBe(0);

    await tour.getByRole('button', { name: 'Step 1' }).click();
    await expect.poll(() => getLeft('Work')).toBeGreaterThan(middle + 20);
    await expect.poll(() => tour.getByText('Work').count()).toBe(0);
    expect(await getLeft('Plan')).toBe(middle);
  },
} satisfies Checks;
