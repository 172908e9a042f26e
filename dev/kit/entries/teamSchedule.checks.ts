import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import type { OpenTeam } from '../schedule/openTeam';

declare global {
  /** What the entry has opened. */
  var team: OpenTeam;
}

const DAY_WIDTH = 90;
const STEPS = 10;
/** Beside the heads of the rows. */
const SIDE_COLUMN_WIDTH = 260;

/** The box of the first task with this text that begins in sight. */
const findTask = async (page: Page, text: string) => {
  const grid = await page.getByTestId('schedule').boundingBox();
  const left = (grid?.x ?? 0) + SIDE_COLUMN_WIDTH;
  for (const task of await page.locator('[data-tavroid^="person-"] [data-tavroid]').all()) {
    const box = await task.boundingBox();
    if (box && box.x >= left && (await task.textContent())?.includes(text)) return box;
  }
  throw new Error(`No task in sight says ${text}`);
};

const dragBy = async (page: Page, text: string, days: number) => {
  const { x, y } = await findTask(page, text);
  const [left, top] = [x + 20, y + 6];
  await page.mouse.move(left, top);
  await page.mouse.down();
  for (let step = 1; step <= STEPS; step += 1) {
    await page.mouse.move(left + (step / STEPS) * days * DAY_WIDTH, top);
  }
  await page.mouse.up();
};

/** What the service was asked to change, by method and kind of record. */
const readEdits = (page: Page) =>
  page.evaluate(() =>
    team.service
      .calls('/svc/api3/v3/')
      .filter(({ method }) => method !== 'GET')
      .map(({ method, url }) => `${method} ${url.split('/')[4]}`),
  );

const TASK = 'Accessibility audit';
/** Weekly, and shared by three people. */
const SERIES = '10:00';

export default {
  'a task that is dragged to another day is there for everybody': async (page) => {
    const { x } = await findTask(page, TASK);
    await dragBy(page, TASK, 1);
    await expect.poll(() => readEdits(page)).toEqual(['PUT tasks']);
    await expect.poll(async () => (await findTask(page, TASK)).x).toBe(x + DAY_WIDTH);
  },
  'a refused edit leaves everything as it was, and the person is told': async (page) => {
    // The failure is logged, too.
    await page.evaluate(() => {
      console.error = () => undefined;
      const body = [{ field: 'start_date', message: 'Nobody works there then' }];
      team.service.fail({ path: 'tasks/', method: 'PUT', status: 422, body });
    });
    const { x } = await findTask(page, TASK);
    await dragBy(page, TASK, 1);
    await page.getByText('Nobody works there then').waitFor();
    await page.getByText('OK', { exact: true }).click();
    await expect.poll(async () => (await findTask(page, TASK)).x).toBe(x);
  },
  'who moves one task of a series is asked which ones are meant': async (page) => {
    const { x } = await findTask(page, SERIES);
    await dragBy(page, SERIES, 1);
    await page.getByText('This task repeats').waitFor();
    await page.keyboard.press('Escape');
    await expect.poll(async () => (await findTask(page, SERIES)).x).toBe(x);
    expect(await readEdits(page)).toEqual([]);

    await dragBy(page, SERIES, 1);
    await page.getByText('Only this one').click();
    await expect.poll(() => readEdits(page)).toEqual(['PUT tasks', 'POST tasks', 'POST tasks']);
    await expect.poll(async () => (await findTask(page, SERIES)).x).toBe(x + DAY_WIDTH);
  },
  'a project shows its people, and hides them again': async (page) => {
    await page.getByText('Project plan').click();
    const toggle = page.getByTestId('schedule').locator('[aria-expanded]').first();
    const people = page.getByTestId('schedule').getByText('Dana Ruiz');
    await expect.poll(() => toggle.getAttribute('aria-expanded')).toBe('false');
    expect(await people.count()).toBe(0);
    await toggle.click();
    await expect.poll(() => people.count()).toBeGreaterThan(0);
    await toggle.click();
    await expect.poll(() => people.count()).toBe(0);
  },
  'heads of rows change their height at once while the weeks are scrolled': async (page) => {
    const head = page.getByText('Amara Osei').locator('xpath=ancestor::div[@style][2]');
    const readGlide = () =>
      head.evaluate((element) => getComputedStyle(element).transitionProperty);
    expect(await readGlide()).toBe('height');
    const whileScrolling = await head.evaluate(async (element) => {
      const grid = element.closest('[data-testid="schedule"]');
      grid?.scrollBy(40, 0);
      await new Promise((resolve) => grid?.addEventListener('scroll', resolve, { once: true }));
      await new Promise(requestAnimationFrame);
      return getComputedStyle(element).transitionProperty;
    });
    expect(whileScrolling).toBe('none');
    await expect.poll(readGlide).toBe('height');
  },
} satisfies Checks;
