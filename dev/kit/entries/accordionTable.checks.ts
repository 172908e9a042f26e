import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getTable = (page: Page, index: number) =>
  page.locator('#accordionTable').getByRole('table').nth(index);

const getLine = (table: Locator, name: string) =>
  table.getByRole('row').filter({ hasText: name }).first();

const getTop = async (line: Locator) => Math.round((await line.boundingBox())?.y ?? Number.NaN);

/** Whether the mouse would hit it: a line that is cut off is in the page all the same. */
const isInSight = (line: Locator) =>
  line.evaluate((element) => {
    element.scrollIntoView({ block: 'center' });
    const { left, bottom } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(left + 90, bottom - 4));
  });

export default {
  'rows open three deep, and the last line of each shows': async (page) => {
    const table = getTable(page, 0);
    for (const name of ['Design', 'Illustration', 'Studio abroad']) {
      await getLine(table, name).click();
    }
    for (const name of ['Dev Anand', 'Emil Horn', 'Freelance']) {
      await expect.poll(() => isInSight(getLine(table, name)), { message: name }).toBe(true);
    }
    const getDistance = async () =>
      (await getTop(getLine(table, 'Engineering'))) - (await getTop(getLine(table, 'Design')));
    // Eight lines of 37 px stand between them, once all have opened.
    await expect.poll(getDistance).toBe(8 * 37);
  },

  'the keyboard sorts and opens': async (page) => {
    const table = getTable(page, 0);
    const getFirst = () => table.getByRole('row').nth(1).textContent();
    const people = table.getByRole('columnheader', { name: 'Scheduled' });
    await people.getByRole('button').focus();
    await page.keyboard.press('Enter');
    await page.keyboard.press('Space');
    expect(await people.getAttribute('aria-sort')).toBe('descending');
    expect(await getFirst()).toContain('Design');

    await table.getByRole('button', { name: 'Details of all rows' }).focus();
    await page.keyboard.press('Enter');
    await getLine(table, 'Fay Osei').waitFor();
    await page.keyboard.press('Enter');
    await expect.poll(() => getLine(table, 'Fay Osei').count()).toBe(0);
  },

  'ten thousand rows: only those in sight are built': async (page) => {
    const table = getTable(page, 1);
    const rows = table.getByRole('row');
    expect(await rows.count()).toBeLessThan(20);
    await table.locator('..').evaluate((scroller) => scroller.scrollTo({ top: 1e6 }));
    await expect.poll(() => rows.nth(-2).textContent()).toContain('Project 9999');
    expect(await rows.count()).toBeLessThan(20);
  },

  'values stand under their headings, in any window and on paper': async (page) => {
    const table = getTable(page, 3);
    await getLine(table, 'Design').click();
    await getLine(table, 'Ada Lund').waitFor();
    // Or all ten thousand rows of its neighbour would be laid out, too.
    const box = await table.elementHandle();
    await getTable(page, 1).evaluate(({ parentElement }) =>
      parentElement?.style.setProperty('display', 'none'),
    );
    for (const isOnPaper of [false, true]) {
      if (isOnPaper) await page.evaluate(() => dispatchEvent(new Event('beforeprint')));
      // Paper gives no time to measure anything.
      const ends = await box?.evaluate((element) =>
        [380, 720, 1600].map((width) => {
          if (element.parentElement) element.parentElement.style.width = `${width}px`;
          const lines = [...element.querySelectorAll('[role="row"]')].map((line) =>
            [...line.children].map((cell) => Math.round(cell.getBoundingClientRect().right)).join(),
          );
          return new Set(lines).size;
        }),
      );
      expect(ends).toEqual([1, 1, 1]);
    }
    await page.evaluate(() => dispatchEvent(new Event('afterprint')));
  },

  'the last column is within reach of a narrow window': async (page) => {
    const table = getTable(page, 3);
    const total = getLine(table, 'Engineering').getByRole('cell').last();
    const isInSight = await total.evaluate((cell) => {
      cell.scrollIntoView({ block: 'center', inline: 'end' });
      const { right, top } = cell.getBoundingClientRect();
      return cell.contains(document.elementFromPoint(right - 30, top + 18));
    });
    expect(isInSight).toBe(true);
  },

  'a line stays where it is pressed, though its row begins above the view': async (page) => {
    const table = getTable(page, 2);
    await getLine(table, 'Design').click();
    const line = getLine(table, 'Illustration');
    await line.waitFor();
    // By then the heights have been measured anew.
    await page.waitForTimeout(300);
    await table.locator('..').evaluate((scroller) => scroller.scrollTo({ top: 100 }));
    const top = await getTop(line);
    await line.click();
    await getLine(table, 'Studio abroad').waitFor();
    await page.waitForTimeout(300);
    expect(await getTop(line)).toBe(top);
  },
} satisfies Checks;
