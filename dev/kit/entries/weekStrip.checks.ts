/*
 * Tests the swipes, presses and tab order of the week strip in its first sample. getStrip gathers
 * lazy locators, which look the page up anew at each use, so after a swipe they mean the week then
 * shown.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getStrip = (page: Page) => {
  const strip = page.getByRole('region', { name: 'Another day' });
  // Leaves out buttons whose grandparent is inert, and with them the weeks that wait out of sight.
  const days = strip.locator(':not([inert]) > div > button[aria-pressed]');
  // The fifth day, Friday. The sample starts with Wednesday selected, so a press here makes a
  // visible change.
  const day = days.nth(4);
  return {
    day,
    selected: days.and(page.locator('[aria-pressed="true"]')),
    label: strip.locator('[aria-live]'),
    // Presses in the middle of that day and moves in two steps. A positive distance goes to the
    // right, towards the week before.
    drag: async (distance: number) => {
      const box = (await day.boundingBox()) ?? expect.unreachable();
      const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x + distance / 2, y);
      await page.mouse.move(x + distance, y);
      await page.mouse.up();
    },
  };
};

export default {
  'a swipe of more than 40 px shows another week, and none selects a day': async (page) => {
    const { label, selected, drag } = getStrip(page);
    const before = await selected.textContent();
    // 40 px is the limit and must not turn the strip yet; the 41 px below must.
    await drag(40);
    expect(await label.textContent()).toBe('This week');
    await drag(41);
    await expect.poll(() => label.textContent()).toBe('Last week');
    // Last week doesn't hold the selected day. A count above zero would mean that the swipe had
    // pressed one.
    expect(await selected.count()).toBe(0);
    // Leaves time between the two swipes, as the label can change before the strip has come to
    // rest.
    await page.waitForTimeout(800);
    await drag(-41);
    await expect.poll(() => label.textContent()).toBe('This week');
    expect(await selected.textContent()).toBe(before);
  },
  'a press that slips by two pixels still selects its day': async (page) => {
    const { day, drag } = getStrip(page);
    // Far below the limit of a swipe, so it has to count as a click.
    await drag(2);
    expect(await day.getAttribute('aria-pressed')).toBe('true');
  },
  'the keyboard reaches the days of the shown week alone': async (page) => {
    const strip = page.getByRole('region', { name: 'Another day' });
    await strip.getByRole('button', { name: 'Next week' }).focus();
    // The next stop after the arrow must be Monday of the shown week, not a day of a hidden one.
    await page.keyboard.press('Tab');
    expect(await strip.locator(':not([inert]) > div > :focus').textContent()).toContain('Mo');
  },
} satisfies Checks;
