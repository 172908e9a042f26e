import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'Tab stays in the dialog, and Escape closes the topmost alone': async (page) => {
    const focused = page.locator(':focus');
    const dialogs = page.getByRole('dialog');
    await page.getByRole('button', { name: 'Centred' }).click();
    await focused.and(page.getByLabel('Name')).waitFor();
    await page.keyboard.press('Shift+Tab');
    await focused.and(page.getByRole('button', { name: 'Cancel' })).waitFor();
    await page.keyboard.press('Tab');
    await focused.and(page.getByLabel('Name')).waitFor();

    await page.getByRole('button', { name: 'Another' }).click();
    expect(await dialogs.count()).toBe(2);
    await page.keyboard.press('Escape');
    await dialogs.nth(1).waitFor({ state: 'detached' });
    await page.keyboard.press('Control+Escape');
    expect(await dialogs.count()).toBe(1);
    await page.keyboard.press('Escape');
    await dialogs.waitFor({ state: 'detached' });

    const opener = page.getByRole('button', { name: 'Notes' });
    await opener.press('Enter');
    await page.keyboard.press('Tab');
    await focused.and(page.getByLabel('Text')).waitFor();
    await page.keyboard.press('Escape');
    await focused.and(opener).waitFor();
  },

  'the focus comes back however many menus and dialogs have followed each other': async (page) => {
    const opener = page.getByRole('button', { name: 'More' });
    const dialog = page.getByRole('dialog');
    const answerAll = async () => {
      await opener.press('Enter');
      await page.getByRole('button', { name: 'Archive' }).press('Enter');
      for (const question of ['Its tasks too?', 'For everybody?']) {
        await dialog.getByText(question).waitFor();
        await page.keyboard.press('Tab');
        await page.keyboard.press('Enter');
      }
      await dialog.waitFor({ state: 'detached' });
      await opener.and(page.locator(':focus')).waitFor();
    };
    await answerAll();

    // Who is quick leaves the menu before it has begun to fade in.
    await page.addStyleTag({ content: '* { animation-duration: 9s !important }' });
    await page.evaluate(() =>
      window.addEventListener('animationstart', (event) => event.stopPropagation(), true),
    );
    await answerAll();
  },

  'the Enter that opens a dialog is not its answer': async (page) => {
    await page.getByLabel('Task').fill('Réunion 🙂');
    const dialog = page.getByRole('dialog');
    // Held down: the browser repeats the key.
    for (let times = 0; times < 3; times += 1) await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    await dialog.getByRole('button', { name: 'Cancel' }).press('Enter');
    await dialog.waitFor({ state: 'detached' });

    await page.getByLabel('Task').press('Enter');
    await dialog.waitFor();
    await page.keyboard.press('Enter');
    await page.getByText('added 1').waitFor();
    expect(await page.getByLabel('Task').inputValue()).toBe('Réunion 🙂');
  },

  'a question is answered with the keyboard alone, but not by the Enter that asks it': async (
    page,
  ) => {
    for (const [opener, key, answer] of [
      [page.getByRole('button', { name: 'Ask' }), 'Enter', 'deleted'],
      [page.getByLabel('Ask by Enter'), 'Escape', 'kept'],
    ] as const) {
      await opener.focus();
      await page.keyboard.press('Enter');
      await page.getByRole('dialog').waitFor();
      await page.keyboard.press(key);
      await page.getByText(answer, { exact: true }).waitFor();
    }
  },

  'a dialog that is taller than the window can be read whole': async (page) => {
    await page.setViewportSize({ width: 320, height: 200 });
    await page.getByRole('button', { name: 'Centred' }).click();
    const title = page.getByRole('heading', { name: 'Centred' });
    await title.scrollIntoViewIfNeeded();
    expect((await title.boundingBox())?.y).toBeGreaterThan(0);
  },

  'a press outside closes, a text selected beyond the edge does not': async (page) => {
    await page.getByRole('button', { name: 'Notes' }).click();
    await page.getByLabel('Text').hover();
    await page.mouse.down();
    await page.mouse.move(20, 20);
    await page.mouse.up();
    await page.getByRole('dialog').waitFor();
    await page.mouse.click(20, 20);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  },
} satisfies Checks;
