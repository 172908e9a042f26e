/*
 * Drives the dropdowns by keys, clicks and the wheel, and checks what is chosen, that the menu
 * closes and where the focus ends. The steps build on each other within a check, as each choice
 * changes the name of the trigger and the row from which the next arrow starts.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'keys open, choose and close, and the focus comes back': async (page) => {
    const trigger = page.getByRole('button', { name: 'Design' }).first();
    await trigger.focus();
    // Enter opens the menu, the arrows move through it and Space chooses, after which the focus is
    // back on the trigger with its new text.
    for (const key of ['Enter', 'ArrowDown', 'ArrowDown', 'Space']) await page.keyboard.press(key);
    const focused = page.locator('button:focus');
    expect(await focused.textContent()).toBe('Build, until June');
    expect(await page.getByRole('option').count()).toBe(0);

    // Past the disabled option, round to the first.
    for (const key of ['Space', 'ArrowUp', 'ArrowDown', 'Enter']) await page.keyboard.press(key);
    expect(await focused.textContent()).toBe('No phase');

    // Escape drops the highlighted row and keeps No phase. Tab, after the same arrow, takes the
    // row and closes the menu, which gives Design.
    for (const key of ['Enter', 'ArrowDown', 'Escape']) await page.keyboard.press(key);
    expect(await focused.textContent()).toBe('No phase');
    for (const key of ['Enter', 'ArrowDown', 'Tab']) await page.keyboard.press(key);
    expect(await page.getByRole('option').count()).toBe(0);
    expect(await focused.textContent()).toBe('Design');
  },

  'a click runs an action once, wherever in its row': async (page) => {
    const more = page.getByRole('button', { name: 'More' }).first();
    for (const [name, told] of [
      ['Open in browser', 'web'],
      ['Delete', 'delete'],
    ] as const) {
      await more.click();
      // Presses the corner of the row, not its text, so the whole row has to respond.
      await page.getByRole('menuitem', { name }).click({ position: { x: 2, y: 2 } });
      expect(await page.locator('output').first().textContent()).toBe(told);
    }
    // The second click closes what the first opened.
    await more.dblclick();
    expect(await page.getByRole('menuitem').count()).toBe(0);
  },

  'a long menu ends with the window, and its current row is in sight': async (page) => {
    const trigger = page.getByRole('button', { name: 'Phase 25' });
    await trigger.click();
    const menu = page.getByRole('listbox');
    // Both the menu and its chosen row must end above 720 px, the bottom edge of the window. A
    // missing box gives NaN and fails.
    for (const element of [menu, menu.getByRole('option', { selected: true })]) {
      const box = await element.boundingBox();
      expect((box?.y ?? Number.NaN) + (box?.height ?? 0)).toBeLessThan(720);
    }
    // The wheel acts on what lies under the pointer, so the pointer has to be over the menu first.
    await menu.hover();
    await page.mouse.wheel(0, 5000);
    await menu.getByText('Phase 39').click();
    await page.getByRole('button', { name: 'Phase 39' }).waitFor();
  },

  'the title shows while the menu is closed': async (page) => {
    const trigger = page.getByRole('button', { name: 'Design' }).last();
    const title = page.getByRole('tooltip');
    await trigger.click();
    // Leaves a tooltip time to appear, so that its absence means something.
    await page.waitForTimeout(600);
    expect(await title.count()).toBe(0);
    await trigger.click();
    // Leaves the trigger and enters it again, so that the hover begins anew with the menu closed.
    await page.mouse.move(0, 0);
    await trigger.hover();
    await title.waitFor();
  },
} satisfies Checks;
