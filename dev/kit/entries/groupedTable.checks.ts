/*
 * Drives the grouped table's states by keyboard, pointer and wheel, and reads the outcome from the
 * page. Within a check the steps build on each other: the focus, sort and selection that one step
 * leaves are where the next begins. The expected names and numbers follow from how the entry makes
 * its people out of their index.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'keys sort, tick and act; the rows stay where they are': async (page) => {
    const table = page.locator('[data-state-box]').first();
    const firstRow = table.locator('[data-table-list] > *').first();
    // Measured while nothing is selected, so that the same measure at nine selected shows whether
    // the selection's bar pushed the rows down.
    const top = await firstRow.evaluate((row) => row.getBoundingClientRect().top);

    await table.getByRole('button', { name: 'Name', exact: true }).focus();
    await page.keyboard.press('Enter');
    await page.keyboard.press('Enter');
    // Two presses leave the names in descending order, and Fay Holm is the last of the nine by
    // alphabet.
    expect(await firstRow.textContent()).toMatch(/^Fay Holm/);

    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Space');
    await table.getByText('9 selected').waitFor();
    expect(await firstRow.evaluate((row) => row.getBoundingClientRect().top)).toBe(top);
    await table.getByRole('button', { name: 'Clear' }).press('Enter');
    // One row is ticked after Clear, so Delete gets one key and the output reads 'Delete 1'.
    await firstRow.getByRole('checkbox').press('Space');
    await table.getByRole('button', { name: 'Delete' }).press('Enter');
    expect(await table.locator('output').textContent()).toBe('Delete 1');
    await table.getByText(/selected$/).waitFor({ state: 'detached' });
  },

  'rows are as wide as their header, beside a scrollbar too, and name their checkboxes': async (
    page,
  ) => {
    const table = page.locator('[data-state-box]').first();
    // Tests run without scrollbars: this takes as much room.
    await table.locator(':has(> * > [data-table-list])').evaluate((scroller) => {
      scroller.style.paddingRight = '15px';
    });
    const getLeft = async (text: string) =>
      (await table.getByText(text, { exact: true }).first().boundingBox())?.x;
    // Hours are 20 + (id * 7) % 21, so the person with id 1 has 27. That cell has to start where
    // its header does.
    expect(await getLeft('27')).toBe(await getLeft('Hours'));
    await table
      .getByRole('checkbox', { name: 'Dana Fox', exact: true })
      .waitFor({ state: 'attached' });
  },

  'ten thousand rows scroll to their end, with few in the page': async (page) => {
    await page.getByRole('button', { name: 'Ten thousand people' }).click();
    const list = page.locator('[data-table-list]').last();
    await list.getByText('Ann Lee', { exact: true }).waitFor();
    await list.hover();
    await page.mouse.wheel(0, 1_000_000);
    // 9999 % 6 is 3, which picks Dana Fox, and ids from 6 on carry their number.
    await list.getByText('Dana Fox 9999').waitFor();
    expect(await list.locator('> *').count()).toBeLessThan(30);
  },

  'links of a row show under the pointer, and their clicks stay with them': async (page) => {
    const row = page.locator('[data-table-list]').first().locator('> *').nth(1);
    const link = row.getByRole('link', { name: 'Projects' });
    // Without opacityProperty, checkVisibility would call a link with an opacity of 0 visible.
    const isShown = () => link.evaluate((each) => each.checkVisibility({ opacityProperty: true }));
    // The row's checkbox keeps the focus when the pointer has gone.
    await row.locator('label').click();
    await page.mouse.move(0, 0);
    expect(await isShown()).toBe(false);
    await link.hover();
    await page.getByRole('tooltip', { name: 'Projects' }).waitFor();
    expect(await isShown()).toBe(true);
  },
} satisfies Checks;
