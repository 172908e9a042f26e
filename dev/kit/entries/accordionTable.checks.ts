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
    // Eight lines of 37 px stand between them.
    const distance =
      (await getTop(getLine(table, 'Engineering'))) - (await getTop(getLine(table, 'Design')));
    expect(distance).toBe(8 * 37);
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

  'rows end with the header, in a narrow window and in a wide one': async (page) => {
    const table = getTable(page, 0);
    const getEnds = () =>
      table.getByRole('row').evaluateAll((lines) => {
        const ends = lines.flatMap((line) => [line, line.lastElementChild ?? line]);
        return new Set(ends.map((end) => Math.round(end.getBoundingClientRect().right))).size;
      });
    for (const width of [640, 1600]) {
      await table.locator('..').evaluate((scroller, room) => {
        scroller.style.width = `${room}px`;
      }, width);
      await expect.poll(getEnds, { message: `${width} px` }).toBe(1);
    }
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
