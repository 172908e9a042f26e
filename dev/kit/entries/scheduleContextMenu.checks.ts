import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a right-click opens the menu, another moves it, a click beside it closes it': async (page) => {
    const grid = page.getByRole('button', { name: 'Mode:' });
    const menu = page.getByRole('menu').nth(2);
    await grid.click({ button: 'right' });
    const first = await menu.boundingBox();
    await page.mouse.click(900, 300, { button: 'right' });
    const second = await menu.boundingBox();
    expect(second?.x).toBe(904);
    expect(second?.y).not.toBe(first?.y);
    await page.mouse.click(20, 20);
    await menu.waitFor({ state: 'detached' });
    await grid.getByText('addEdit').waitFor();
  },

  'near the window’s corner the whole menu is in sight, and its rows can be picked': async (
    page,
  ) => {
    const grid = page.getByRole('button', { name: 'Mode:' });
    const menu = page.getByRole('menu').nth(2);
    await grid.click({ button: 'right' });
    const { width, height } = page.viewportSize() ?? expect.unreachable();
    await page.mouse.click(width - 5, height - 5, { button: 'right' });
    const box = (await menu.boundingBox()) ?? expect.unreachable();
    expect(box.x + box.width).toBeLessThanOrEqual(width);
    expect(box.y + box.height).toBeLessThanOrEqual(height);
    await menu.getByRole('menuitemradio', { name: 'Delete' }).click();
    await menu.waitFor({ state: 'detached' });
    await grid.getByText('delete').waitFor();
    await page.keyboard.press('Escape');
    await grid.getByText('addEdit').waitFor();
  },
} satisfies Checks;
