/*
 * Checks how the team schedule prints, by measuring the grid in the page before and after print is
 * simulated. The readers at the top turn the layout into plain numbers and names: places from the
 * grid's left edge, gaps between rows, and tasks at link ends. The checks put the page in print
 * state by dispatching `beforeprint` first and emulating print media second, or print for real
 * with `page.pdf()`. The link check also needs the global `team` that the schedule's entry sets
 * when it opens.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import { scrollGrid } from '../schedule/scrollGrid';

/** Where the heads, the weeks of all rows and the titles of bars begin in the grid. */
const readPlaces = (page: Page) =>
  page.getByTestId('schedule').evaluate((grid) => {
    const { left } = grid.getBoundingClientRect();
    const all = grid.querySelectorAll<HTMLElement>(
      '[data-tavroid^="top:"], [data-translate-y] > [style], [data-pinned="true"]',
    );
    // Heads and titles without a `data-tavroid` go by their text. Where two share a key, the later
    // one in the document wins.
    return Object.fromEntries(
      [...all].map((each) => [
        each.dataset.tavroid ?? each.textContent,
        Math.round(each.getBoundingClientRect().left - left),
      ]),
    );
  });

/** The distance from each row to the one below it, less its own height. */
const readGaps = (page: Page) =>
  page.getByTestId('schedule').evaluate((grid) => {
    const rows = [...grid.querySelectorAll('[data-translate-y]')];
    const boxes = rows.map((row) => row.getBoundingClientRect());
    // Since `slice(1)` drops the first box, `boxes[index]` is the row above: a bottom of 180 and a
    // next top of 180 give 0. One row or none gives an empty list.
    return boxes.slice(1).map(({ top }, index) => Math.round(top - (boxes[index]?.bottom ?? 0)));
  });

/** The tasks at the ends of links, as far as the rows show those ends. */
const readLinkEnds = (page: Page) =>
  page.getByTestId('schedule').evaluate((grid) => {
    const tasks = [...grid.querySelectorAll<HTMLElement>('.ItemWrapper')];
    const lines = grid.querySelectorAll<SVGPathElement>(
      '[data-translate-y] > svg path:first-child',
    );
    const ends = [...lines].flatMap((line) => {
      // A link may be drawn in several rows, so an end counts just in the row whose height holds
      // it.
      const row = line.closest('[data-translate-y]')?.getBoundingClientRect() ?? new DOMRect();
      const find = (length: number, side: 'left' | 'right') => {
        const end = line.getPointAtLength(length);
        // Points on the path are in the SVG's own units. The screen matrix brings them into the
        // viewport pixels that `getBoundingClientRect` uses.
        const { x, y } = end.matrixTransform(line.getScreenCTM() ?? undefined);
        if (y < row.top || y > row.bottom) return [];
        const task = tasks.find((each) => {
          const box = each.getBoundingClientRect();
          // The end must lie within 2 pixels of the middle of the task's side.
          return Math.hypot(box[side] - x, box.top + box.height / 2 - y) < 2;
        });
        // With no task near, this reads "left of undefined", so a stray end fails the comparison
        // instead of vanishing from it.
        return [`${side} of ${task?.dataset.tavroid?.split(':')[3]}`];
      };
      // Links run from the right side of one task to the left side of the next.
      return [...find(0, 'right'), ...find(line.getTotalLength(), 'left')];
    });
    return ends.sort();
  });

const scroll = (page: Page, down = 700) => scrollGrid(page.getByTestId('schedule'), 300, down);

export default {
  'paper shows the weeks in sight, with all rows and the titles of what began earlier': async (
    page,
  ) => {
    await page.getByText('Project plan').click();
    await page.getByTestId('schedule').locator('[aria-expanded]').first().click();
    await page.getByTestId('schedule').getByText('Dana Ruiz').waitFor();
    await scroll(page);
    const screen = await readPlaces(page);
    expect(screen).toHaveProperty('Workshops');
    expect(screen).not.toHaveProperty('Script');

    // Emulating print media fires no print events, so `beforeprint` is dispatched by hand.
    await page.evaluate(() => dispatchEvent(new Event('beforeprint')));
    await page.emulateMedia({ media: 'print' });
    const paper = await readPlaces(page);
    // Paper may hold more than the screen did, but what the screen showed must stand at the same
    // distance from the left.
    expect(paper).toMatchObject(screen);
    // `Workshops` is surely a number after the line above, so a missing `Script` fails here too.
    expect(paper.Script).toBe(paper.Workshops);
    // A set holding just 0 means rows touch. Fewer than two rows would give an empty set and fail
    // as well.
    expect(new Set(await readGaps(page))).toEqual(new Set([0]));
  },
  'paper has as many days beside its heads as a narrow window': async (page) => {
    await page.setViewportSize({ width: 1000, height: 800 });
    const readWidths = () =>
      page.getByTestId('schedule').evaluate((grid) => {
        const head = grid.querySelector('[data-translate-y] > [style^="height"]')?.clientWidth ?? 0;
        return { head, days: grid.clientWidth - head };
      });
    // The narrow head may come a moment after the resize, so its width is polled before the days
    // are measured.
    await expect.poll(readWidths).toMatchObject({ head: 64 });
    const { days } = await readWidths();
    await page.evaluate(() => dispatchEvent(new Event('beforeprint')));
    await page.emulateMedia({ media: 'print' });
    // The head grows from 64 to 260 pixels, so the grid must become 196 wider for the days to keep
    // their width.
    expect(await readWidths()).toEqual({ head: 260, days });
  },
  'on paper links lead from task to task, however far sheets move the rows apart': async (page) => {
    await page.evaluate(() => {
      const { changeAs, company } = team.service;
      const [colleague] = company.accounts;
      if (colleague) void changeAs(colleague, 'PUT', 'tasks/1901', { has_child: 1 });
    });
    await page.getByRole('button', { name: 'Edit mode' }).click();
    await page.getByRole('menuitemradio', { name: 'Link' }).click();
    // From then on the heights of all rows are known, and printing changes none.
    await page.pdf();
    // Of the second link, the first task is out of sight.
    await scroll(page, 1700);
    // Dispatching and counting happen in one call, so stubs must be gone by the time the
    // `beforeprint` listeners return.
    const stubs = await page.evaluate(() => {
      dispatchEvent(new Event('beforeprint'));
      // The browser waits no longer either.
      return document.querySelectorAll('[class*="link-fragment"]').length;
    });
    expect(stubs).toBe(0);
    await page.emulateMedia({ media: 'print' });
    // The margin stands in for the gaps that page breaks make, after the links were prepared for
    // print.
    await page.addStyleTag({ content: '[data-translate-y] { margin-bottom: 70px }' });
    // Task 1902 appears on both sides because one link ends there and another starts. The list is
    // sorted, so it doesn't tell which ends belong together.
    expect(await readLinkEnds(page)).toEqual([
      ...['left of 1009', 'left of 1902', 'left of 1903'],
      ...['right of 1008', 'right of 1901', 'right of 1902'],
    ]);
  },
  'the screen is after printing as it was before': async (page) => {
    // A place in the list was only ever lost from the second print on.
    await page.pdf();
    await scroll(page);
    const grid = page.getByTestId('schedule');
    const before = await grid.screenshot();
    await page.pdf();
    // The screen may settle after the PDF is done, so screenshots are repeated until one equals
    // the first byte for byte.
    await expect.poll(async () => before.equals(await grid.screenshot())).toBe(true);
  },
} satisfies Checks;
