/*
 * Checks how layers stacked over a dialog close: one at a time with Escape, by a press elsewhere,
 * and without a double click reaching what lies beneath. Most checks open the dialog through the
 * same helper, then go through the openers and count the layers left. The dialog is counted
 * separately, since closing a layer must not take it along.
 */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const openDialog = async (page: Page) => {
  await page.getByRole('button', { name: 'Open the dialog' }).click();
  const dialog = page.locator('[aria-modal]');
  await dialog.waitFor();
  return dialog;
};

/**
 * Matches Radix poppers and listboxes that aren't inert. A list that is still in the document but
 * inert counts as closed.
 */
const LAYERS = '[data-radix-popper-content-wrapper], [role="listbox"]:not([inert])';

/**
 * These are lazy locators, looked up at each use, so the list can be made before any layer is
 * open.
 */
const getOpeners = (dialog: Locator) => [
  dialog.getByRole('button', { name: 'Parents’ portal' }),
  dialog.getByRole('button', { name: 'Hours' }),
  dialog.getByRole('combobox', { name: 'Task' }),
  dialog.getByLabel('Day'),
  dialog.getByLabel('Start'),
  dialog.getByRole('button', { name: 'Color' }),
  dialog.getByRole('button', { name: 'This week' }),
  dialog.getByRole('button', { name: 'Details' }),
];

export default {
  'Escape closes what is topmost, and that alone': async (page) => {
    const dialog = await openDialog(page);
    for (const opener of getOpeners(dialog)) {
      await opener.click();
      await page.locator(LAYERS).first().waitFor();
      // Held down, it goes on to tell of itself.
      for (const _ of [1, 2, 3]) await page.keyboard.down('Escape');
      // The repeated keydowns are over by now. Had one of them gone past the layer, the dialog
      // would be closed too and the count below would be 0.
      await page.keyboard.up('Escape');
      await expect.poll(() => page.locator(LAYERS).count()).toBe(0);
      expect(await dialog.count()).toBe(1);
    }
    await dialog.getByLabel('Notes').click();
    // Typed with a delay, so that the field sees the mention grow letter by letter.
    await page.keyboard.type('@an', { delay: 20 });
    await page.getByText('Ann Lee').waitFor();
    await page.keyboard.press('Escape');
    await page.getByText('Ann Lee').waitFor({ state: 'detached' });

    // The presets lie over their popover, which lies over the dialog.
    await dialog.getByRole('button', { name: 'This week' }).click();
    const panel = page.getByRole('dialog', { name: 'Date range' });
    await panel.getByRole('button', { name: 'This week' }).click();
    // Two layers are open here. The first Escape leaves one and the second none, and only a third
    // closes the dialog.
    for (const left of [1, 0]) {
      await page.keyboard.press('Escape');
      await expect.poll(() => page.locator(LAYERS).count()).toBe(left);
    }
    expect(await dialog.count()).toBe(1);
    await page.keyboard.press('Escape');
    await dialog.waitFor({ state: 'detached' });
  },

  'so does a press beside the dialog, or elsewhere in it': async (page) => {
    const dialog = await openDialog(page);
    const box = dialog.getByTestId('modal-scrolling-container').locator('> *');
    for (const opener of getOpeners(dialog)) {
      // Each opener is tried twice, with a press beside the dialog and one at the inner edge of
      // its box. Neither may close more than the layer.
      for (const press of [
        () => page.mouse.click(5, 700),
        () => box.click({ position: { x: 3, y: 12 } }),
      ]) {
        await opener.click();
        await page.locator(LAYERS).first().waitFor();
        await press();
        await expect.poll(() => page.locator(LAYERS).count()).toBe(0);
        expect(await dialog.count()).toBe(1);
      }
    }
    // With no layer left, the same press beside the dialog closes the dialog itself.
    await page.mouse.click(5, 700);
    await dialog.waitFor({ state: 'detached' });
  },

  'a double click opens a dialog, or closes it and leaves alone what lay beneath': async (page) => {
    // If the second click closed the dialog again, there would be no Done button to measure.
    await page.getByRole('button', { name: 'Open the dialog' }).dblclick();
    const dialog = page.locator('[aria-modal]');
    const done = await dialog.getByRole('button', { name: 'Done' }).boundingBox();
    if (!done) throw new Error('There is no button.');
    // Puts a button exactly where Done lies, under the dialog. It notes each click in its own
    // text, so a stray one can be read off afterwards.
    await page.evaluate(({ x, y }) => {
      const beneath = document.createElement('button');
      beneath.textContent = 'Beneath';
      beneath.style.cssText = `position: fixed; left: ${x}px; top: ${y}px`;
      beneath.onclick = () => beneath.append(' pressed');
      document.querySelector('main')?.append(beneath);
    }, done);
    const beneath = page.getByRole('button', { name: 'Beneath' });
    await page.mouse.dblclick(done.x + 8, done.y + 8);
    await dialog.waitFor({ state: 'detached' });
    expect(await beneath.textContent()).toBe('Beneath');
    // Shows that the button does count: one click from Enter and two from the double click make
    // three. It also shows that later presses aren't swallowed.
    await beneath.press('Enter');
    await beneath.dblclick();
    expect(await beneath.textContent()).toBe(`Beneath${' pressed'.repeat(3)}`);
  },

  'a long name leaves its menu in the window, with the tick in sight': async (page) => {
    await page.setViewportSize({ width: 400, height: 720 });
    const dialog = await openDialog(page);
    for (const name of ['Parents’ portal', 'Hours']) {
      await dialog.getByRole('button', { name }).click();
      const menu = page.locator('[role="listbox"]:not([inert])');
      const tick = menu.getByRole('option', { selected: true }).locator('svg');
      // The tick is measured apart from its menu, because a long name could push it out of sight
      // inside a menu that itself fits the 400px window.
      for (const part of [menu, tick]) {
        const box = await part.boundingBox();
        if (!box) throw new Error(`${name}: out of sight`);
        expect(box.x).toBeGreaterThanOrEqual(0);
        expect(box.x + box.width).toBeLessThanOrEqual(400);
      }
      await page.keyboard.press('Escape');
    }
  },
} satisfies Checks;
