/*
 * Checks that the highlight lies on the chosen segment after clicks, arrow keys and a change of
 * text width, and that a switch answers to the keyboard and stays readable in forced colors.
 * Results are polled, since the page may need a moment to settle.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'the highlight follows the pointer’s and the keyboard’s choice': async (page) => {
    const group = page.getByRole('radiogroup').first();
    // How far the highlight's edges and its copy of the words are from the chosen segment's.
    const measure = () =>
      group.evaluate((element) => {
        const segments = [...element.querySelectorAll('label')];
        const chosen = element.querySelector('input:checked + label') as HTMLLabelElement;
        const highlight = element.lastElementChild as HTMLElement;
        const copies = highlight.querySelectorAll(':scope > * > span');
        // The copies stand in the same order as the labels, so the index of the chosen label finds
        // its copy.
        const copy = copies[segments.indexOf(chosen)] as HTMLElement;
        const [a, b, c] = [chosen, highlight, copy].map((each) => each.getBoundingClientRect());
        if (!a || !b || !c) return;
        const gaps = [a.left - b.left, a.right - b.right, a.top - b.top, a.left - c.left];
        // Less than a pixel is allowed for rounding: gaps of 0.4 and 0.2 pass, while one of 1
        // fails.
        return [chosen.textContent, Math.max(...gaps.map(Math.abs)) < 1];
      });
    await expect.poll(measure).toEqual(['Week', true]);
    await group.getByText('Month').first().click();
    await expect.poll(measure).toEqual(['Month (4)', true]);
    // Month is the last segment, so the choice wraps round to Day.
    await page.keyboard.press('ArrowRight');
    await expect.poll(measure).toEqual(['Day', true]);
    // As when their font arrives late.
    await page.addStyleTag({ content: 'label, span { letter-spacing: 2px !important }' });
    await expect.poll(measure).toEqual(['Day', true]);
  },

  'a switch is turned with the keyboard': async (page) => {
    // Matches by state, so it finds nothing once the switch is on, and that is what the wait below
    // relies on.
    const off = page.getByRole('switch', { checked: false });
    await off.focus();
    await page.keyboard.press('Space');
    await off.waitFor({ state: 'detached' });
  },

  'high contrast, too, shows how a switch stands': async (page) => {
    await page.emulateMedia({ forcedColors: 'active' });
    const toggle = page.getByRole('switch').first();
    // Focused before the first picture, so that a focus ring is in both and can't be the
    // difference.
    await toggle.focus();
    const look = async () => (await toggle.screenshot()).toString('base64');
    const before = await look();
    await page.keyboard.press('Space');
    await expect.poll(look).not.toBe(before);
  },
} satisfies Checks;
