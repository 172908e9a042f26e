/*
 * Finds the line between two linked tasks by the places of the tasks themselves, moves the pointer
 * there, and checks whether a button to remove the link appears. The states are told apart by
 * their order on the page, so reordering them in the entry breaks the indexes used here.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const findSurface = (page: Page, state = 0) =>
  page.locator('svg:has(#linkedTaskLineClip)').nth(state);

/** In the middle of the straight line from the first task to the second. */
const findLine = async (page: Page, state = 0) => {
  const findBox = (name: string) =>
    page.locator('.ItemWrapper', { hasText: name }).nth(state).boundingBox();
  // The text is matched in part, so "Des" finds "Design".
  const [from, to] = [await findBox('Wireframes'), await findBox('Des')];
  if (!from || !to) throw new Error('The tasks aren’t there');
  // If the first task ends at 180 and the second begins at 270, x is 225.
  return { x: (from.x + from.width + to.x) / 2, y: from.y + from.height / 2 + 6 };
};

export default {
  'a link is removed by the button on its line': async (page) => {
    const lines = findSurface(page).locator('> g');
    // Three of the chain's four tasks name a parent, which makes three lines.
    expect(await lines.count()).toBe(3);
    const { x, y } = await findLine(page);
    const buttons = findSurface(page).locator('circle');
    expect(
      await buttons.evaluateAll((all) => all.map((each) => getComputedStyle(each).display)),
    ).toEqual(['none', 'none', 'none']);
    await page.mouse.move(x, y);
    const button = findSurface(page).locator('circle:visible');
    expect(await button.count()).toBe(1);
    const box = await button.boundingBox();
    // Half of the button's 16 pixels added to its left edge gives its centre, which must lie under
    // the pointer.
    expect([box?.width, Math.round((box?.x ?? 0) + 8 - x)]).toEqual([16, 0]);
    // The task that the line belongs to doesn't take the pointer for its own.
    await page.waitForTimeout(1200);
    expect(await page.getByRole('tooltip').count()).toBe(0);
    await page.mouse.click(x, y);
    await expect.poll(() => lines.count()).toBe(2);
  },
  'no link can be removed while the end of another is chosen': async (page) => {
    // The state in between has no "Wireframes", so the second match by name belongs to the third
    // surface, index 2 below.
    const { x, y } = await findLine(page, 1);
    await page.mouse.move(x, y);
    // The lines are still there, so a missing button isn't due to missing lines.
    expect(await findSurface(page, 2).locator('> g').count()).toBe(3);
    expect(await findSurface(page, 2).locator('circle:visible').count()).toBe(0);
  },
} satisfies Checks;
