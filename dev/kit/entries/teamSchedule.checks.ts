import { expect } from 'vitest';
import type { Checks } from '../Checks';
import { scrollGrid } from '../schedule/scrollGrid';
import { at, DAY_WIDTH, drag, findItem, readEdits } from '../schedule/teamHands';

const AMARA = 'Amara Osei';
/** Weekly, and shared by three people. */
const SERIES = '10:00';

export default {
  'who moves one task of a series is asked which ones are meant': async (page) => {
    const findSeries = () => findItem(page, AMARA, SERIES);
    const dragToNextDay = async () => {
      const grip = at(await findSeries());
      await drag(page, grip, at(grip, DAY_WIDTH, 0));
    };
    const { x } = await findSeries();
    await dragToNextDay();
    await page.getByText('This task repeats').waitFor();
    await page.keyboard.press('Escape');
    await expect.poll(async () => (await findSeries()).x).toBe(x);
    expect(await readEdits(page)).toEqual([]);

    await dragToNextDay();
    await page.getByText('Only this one').click();
    await expect.poll(() => readEdits(page)).toEqual(['POST tasks', 'POST tasks', 'PUT tasks']);
    await expect.poll(async () => (await findSeries()).x).toBe(x + DAY_WIDTH);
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
  'a task that the pointer has only crossed is neither held nor cut': async (page) => {
    const grid = page.getByTestId('schedule');
    const readHeight = () => grid.evaluate(({ scrollHeight }) => scrollHeight);
    const pieces = page.getByText('Page templates');
    const [height, numPieces] = [await readHeight(), await pieces.count()];
    const { x, y } = at(await findItem(page, AMARA, 'Page templates'));
    await page.mouse.move(x, y);
    await page.mouse.move(x + DAY_WIDTH, y);
    await page.mouse.move(0, 0);
    await page.keyboard.press('s');
    await page.getByText('Edit mode: split').waitFor();
    expect(await pieces.count()).toBe(numPieces);

    await page.keyboard.press('a');
    await page.mouse.move(x, y);
    await page.mouse.move(0, 0);
    await page.getByText('Project plan').click();
    await expect.poll(readHeight).toBeLessThan(height);
  },
  'a project that is partly in sight shows its people below it': async (page) => {
    await page.getByText('Project plan').click();
    const grid = page.getByTestId('schedule');
    const toggle = grid.locator('[aria-expanded]').first();
    await expect.poll(() => toggle.getAttribute('aria-expanded')).toBe('false');
    await grid.evaluate((element) => element.scrollBy(0, 10));
    const place = await toggle.boundingBox();
    await toggle.click();
    await grid.getByText('Dana Ruiz').waitFor();
    expect(await toggle.boundingBox()).toEqual(place);
  },
  'heads of rows change their height at once while the weeks are scrolled': async (page) => {
    const head = page.getByText(AMARA).locator('xpath=ancestor::div[@style][2]');
    const readGlide = () =>
      head.evaluate((element) => getComputedStyle(element).transitionProperty);
    // It has just scrolled to this week.
    await expect.poll(readGlide).toBe('height');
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
  'people who are added or leave above the view move nobody in it': async (page) => {
    const grid = page.getByTestId('schedule');
    const readHeight = () => grid.evaluate(({ scrollHeight }) => scrollHeight);
    const readTop = async () => (await grid.locator('[data-tavroid="person-6"]').boundingBox())?.y;
    const change = (method: string, path: string, body?: object) =>
      page.evaluate(
        async ([how, where, fields]) => {
          const { changeAs, company } = team.service;
          const [colleague] = company.accounts;
          if (!colleague) throw new Error('There is no colleague');
          const { body: answer } = await changeAs(colleague, how, where, fields);
          return answer as { people_id: number };
        },
        [method, path, body] as const,
      );
    await scrollGrid(grid, 0, 500);
    const [height, top] = [await readHeight(), await readTop()];

    const { people_id } = await change('POST', 'people', { name: 'Aaron Abel', people_type_id: 1 });
    await expect.poll(readHeight).toBeGreaterThan(height);
    expect(await readTop()).toBe(top);
    await change('DELETE', `people/${people_id}`);
    await expect.poll(readHeight).toBe(height);
    expect(await readTop()).toBe(top);
  },
} satisfies Checks;
