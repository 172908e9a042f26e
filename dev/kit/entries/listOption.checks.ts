import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a click on the checkbox is told once, as one of the checkbox': async (page) => {
    const row = page.getByText('Weekends');
    await page.getByRole('checkbox').locator('..').click();
    expect(await page.getByRole('checkbox').isChecked()).toBe(true);
    await row.click();
    expect(await row.textContent()).toContain('Weekends box row ');
    expect(await page.getByRole('checkbox').isChecked()).toBe(false);
  },

  'a description fades in where its loading bar was, and the row stays as high': async (page) => {
    const row = page.getByText('Press to load').locator('xpath=../../..');
    const getHeight = () => row.evaluate((element) => element.getBoundingClientRect().height);
    const height = await getHeight();
    await row.click();
    await row.getByText('Alder Books').waitFor();
    expect(await getHeight()).toBe(height);
    await expect.poll(() => row.getByLabel('skeleton-rectangle').count()).toBe(0);
    expect(await getHeight()).toBe(height);
  },
} satisfies Checks;
