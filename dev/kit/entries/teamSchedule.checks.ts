import { expect } from 'vitest';
import type { Checks } from '../Checks';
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
    await expect.poll(() => readEdits(page)).toEqual(['PUT tasks', 'POST tasks', 'POST tasks']);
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
} satisfies Checks;
