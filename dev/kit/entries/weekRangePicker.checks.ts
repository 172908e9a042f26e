/*
 * Walks through the picker with pointer and keyboard and reads the chosen week from the text of
 * its trigger. Choosing a preset or a day closes the panel, so the checks wait for it to be gone
 * before they read. They use the first sample, which starts at the current week.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'weeks are chosen by presets, days and arrows': async (page) => {
    // The div that has the trigger as its direct child, so that it also holds the arrows and
    // Today.
    const picker = page.locator('div:has(> button[aria-haspopup="dialog"])').first();
    const trigger = picker.locator('[aria-haspopup="dialog"]');
    const panel = page.getByRole('dialog');
    const today = picker.getByRole('button', { name: 'Today' });
    // In the current week there is nowhere to go back to.
    expect(await today.isDisabled()).toBe(true);

    await trigger.click();
    await panel.getByRole('button', { name: 'This week' }).click();
    // Escape closes the list of presets alone. The panel has to stay, as the next click is made
    // inside it.
    await page.keyboard.press('Escape');
    expect(await panel.getByRole('option').count()).toBe(0);
    await panel.getByRole('button', { name: 'This week' }).click();
    await panel.getByRole('option', { name: 'Next week' }).click();
    await panel.waitFor({ state: 'detached' });
    expect(await trigger.textContent()).toBe('Next week');

    // The trigger now reads 'Next week' too, so the name can match two buttons, and first() takes
    // the earlier one.
    await picker.getByRole('button', { name: 'Next week' }).first().click();
    // Two weeks ahead has no name of its own, so the trigger shows the first and last day.
    expect(await trigger.textContent()).toMatch(/^\d\d \w{3} - \d\d \w{3}/);
    await today.click();
    expect(await trigger.textContent()).toBe('This week');

    await trigger.click();
    await panel.getByRole('button', { name: 'Next month' }).click();
    // Two months on, no day can fall into this week or the next, so the trigger must show dates.
    await panel.getByRole('button', { name: 'Next month' }).click();
    // The 15th can't be one of the neighbouring months' days at the edges of the grid, so the text
    // is found once.
    await panel.getByRole('grid').getByText('15', { exact: true }).click();
    await panel.waitFor({ state: 'detached' });
    expect(await trigger.textContent()).toMatch(/^\d\d \w{3}/);
  },

  'the keyboard goes in to the presets and comes back': async (page) => {
    const trigger = page.locator('[aria-haspopup="dialog"]').first();
    const panel = page.getByRole('dialog');
    await trigger.focus();
    await page.keyboard.press('Enter');
    await panel.waitFor();
    // Opening leaves the focus on the trigger. It is Tab that takes it into the panel.
    await trigger.and(page.locator(':focus')).waitFor();
    await page.keyboard.press('Tab');
    const presets = panel.getByRole('button', { name: 'This week' });
    await presets.and(page.locator(':focus')).waitFor();
    // The first Enter opens the presets, two steps down lead to 'Next week', and the last Enter
    // chooses it.
    for (const key of ['Enter', 'ArrowDown', 'ArrowDown', 'Enter']) await page.keyboard.press(key);
    await panel.waitFor({ state: 'detached' });
    expect(await trigger.textContent()).toBe('Next week');
    // Once the panel is gone the focus must be back on the trigger, or the keyboard would lose its
    // place.
    await trigger.and(page.locator(':focus')).waitFor();
  },

  'it makes way in a narrow window': async (page) => {
    const trigger = page.locator('[aria-haspopup="dialog"]').first();
    // The two widths pin the edge: at 1011 px the picker is still there, at 1010 px it is hidden.
    await page.setViewportSize({ width: 1011, height: 700 });
    expect(await trigger.isVisible()).toBe(true);
    await page.setViewportSize({ width: 1010, height: 700 });
    expect(await trigger.isVisible()).toBe(false);
  },
} satisfies Checks;
