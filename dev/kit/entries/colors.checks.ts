/*
 * Puts the dark class on `main` and checks that a swatch inside it changes colour.
 */
import { expect } from 'vitest';
import { darkThemeClass } from '@/libs/theme/themeClasses';
import type { Checks } from '../Checks';

export default {
  'the theme class that is nearest decides': async (page) => {
    const swatch = page.getByText('SurfaceCell.Hover').locator('div');
    // The computed colour is compared, as only that shows which theme's value won.
    const readColor = () => swatch.evaluate((element) => getComputedStyle(element).backgroundColor);
    expect(await readColor()).toBe('rgb(237, 235, 240)');

    await page.locator('main').evaluate((main, name) => main.classList.add(name), darkThemeClass);
    expect(await readColor()).toBe('rgb(67, 71, 79)');
  },
} satisfies Checks;
