/*
 * Measures the schedule's grid in a real browser and yields the figures one by one, each with its
 * limit. The service's first company is filled with a year of tasks, and the page is then driven
 * through its global `schedule`. Repeated drawing comes first, then scrolling and dragging, and
 * the growth in elements last, since it sums up what went before. Browser and service are closed
 * after the last figure.
 */
import type { Page } from 'playwright-core';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { launchBrowser } from '../../../e2e/openDesk';
import { startService } from '../../service/startService';
import type { Measured } from '../measure';
import { readFigure } from '../window/openWindow';
import { fillYear } from './fillYear';
import { openGrid } from './openGrid';
import { traceFrames } from './traceFrames';

const ROUNDS = 5;
const DAY_IN_SECONDS = 86_400;
const LONGEST_FRAME = 32;
const MIDDLE_FRAME = 16;
const PIXELS_PER_FRAME = 60;
const FRAMES = 90;
/** What was on its way has come by then. */
const SETTLED_MS = 1500;

/**
 * Sorts the given array in place, by number, as the default order would compare text. Of 40, 10,
 * 30, 20 and 50 the best is 10 and the middle 30; an empty list gives NaN for both.
 */
const sorted = (results: number[]) => {
  results.sort((a, b) => a - b);
  const [best = Number.NaN] = results;
  return { best, middle: results[Math.floor(results.length / 2)] ?? Number.NaN };
};

const scroll = (page: Page, x: number, y: number) =>
  page.evaluate(([left, top, frames]) => schedule.scroll(left, top, frames), [
    x,
    y,
    FRAMES,
  ] as const);

/** Takes the first task in sight to other days and people, and puts it back. */
const drag = async (page: Page) => {
  const box = await page.locator('[data-tavroid^="person-"] [data-tavroid]:visible').nth(8);
  const { x = 0, y = 0 } = (await box.boundingBox()) ?? {};
  // A little inside the corner, so that the press lands on the task and not on its edge.
  const [left, top] = [x + 8, y + 8];
  await page.mouse.move(left, top);
  await page.mouse.down();
  for (let step = 0; step < FRAMES; step += 1) {
    // One closed loop: halfway, at step 45, the angle is pi and the pointer is 240 pixels below
    // its start. On the way it swings up to 200 pixels to either side.
    const angle = (step / FRAMES) * 2 * Math.PI;
    const [across, down] = [200 * Math.sin(angle), 120 * (1 - Math.cos(angle))];
    await page.mouse.move(left + across, top + down);
  }
  // The loop stops one step short of the full circle, so the pointer has to return to its start
  // before the button is released.
  await page.mouse.move(left, top);
  await page.mouse.up();
};

const countElements = (page: Page) => page.locator('*').count();

/** The promises of the schedule's grid, for 2,000 people and a year of their tasks. */
export async function* measureGrid(): AsyncGenerator<Measured> {
  const service = await startService({ tokenLifetime: DAY_IN_SECONDS });
  const today = formatToTavroDate(new Date());
  // Has to come before the page opens, because the page loads its year from this service.
  for (const company of service.companies.slice(0, 1)) fillYear(company, today);
  const browser = await launchBrowser(service, []);
  const page = await openGrid(browser, service.origin);

  const session = await page.context().newCDPSession(page);
  // Asks for the time that the thread has worked, so that waiting does not count as drawing.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  // The browser reports seconds: 0.25 becomes 250 ms, which is within the limit of 300.
  const readTime = async () => (await readFigure(session, 'ThreadTime')) * 1000;

  const shown: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const start = await readTime();
    await page.evaluate(() => schedule.show());
    shown.push((await readTime()) - start);
    // Stands after the reading, so the pause is not measured, and late work is over before the
    // next round starts its count.
    await page.waitForTimeout(SETTLED_MS);
  }
  yield { what: 'from the data to the first picture of the grid', ...sorted(shown), limit: 300 };
  // The base for the growth at the end, so it is taken before anything is scrolled or dragged.
  const numElements = await countElements(page);

  // The order matters: the third movement goes back along both axes by the steps of the first two,
  // so the dragging does not begin far down the grid or weeks away.
  const movements: [what: string, act: () => Promise<unknown>][] = [
    ['scrolling the grid down', () => scroll(page, 0, PIXELS_PER_FRAME)],
    ['scrolling the grid to later weeks', () => scroll(page, PIXELS_PER_FRAME, 0)],
    ['scrolling the grid back', () => scroll(page, -PIXELS_PER_FRAME, -PIXELS_PER_FRAME)],
    ['dragging a task', () => drag(page)],
  ];
  for (const [what, act] of movements) {
    const longest: number[] = [];
    const middle: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      // A round gives its longest and its middle frame. They are gathered apart, and each list is
      // then sorted over the rounds.
      const frames = await traceFrames(browser, page, act);
      longest.push(frames.longest);
      middle.push(frames.middle);
      await page.waitForTimeout(SETTLED_MS);
    }
    yield { what: `${what}: the longest frame`, ...sorted(longest), limit: LONGEST_FRAME };
    yield { what: `${what}: the middle frame`, ...sorted(middle), limit: MIDDLE_FRAME };
  }

  // With 2,000 elements at first and 2,600 now this is 1.3, within the limit of 1.5. It is counted
  // once, so the same number serves as best and middle.
  const growth = (await countElements(page)) / numElements;
  yield {
    what: 'elements on the page after all that, by those at first',
    ...{ best: growth, middle: growth, limit: 1.5 },
  };
  await browser.close();
  await service.close();
}
