import type { Page } from 'playwright-core';
import { pressOnCard } from '../../../e2e/daySteps';
import type { Service } from '../../service/startService';
import type { Measured } from '../measure';
import { readFigure, seeFirstFrame, type Window } from './openWindow';

const TASK = 'Page templates';
const RUNNING = 'Timer is running...';
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const MEGABYTE = 1_000_000;

type Results = Pick<Measured, 'best' | 'middle'>;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const repeat = async (rounds: number, act: () => Promise<number>): Promise<Results> => {
  const results: number[] = [];
  for (let round = 0; round < rounds; round += 1) results.push(await act());
  results.sort((a, b) => a - b);
  const [best = Number.NaN] = results;
  return { best, middle: results[Math.floor(rounds / 2)] ?? Number.NaN };
};

/** Processor time of the page's own thread, which neither the service nor other programs lengthen. */
const start = async ({ page, open, session }: Window) => {
  await open();
  await seeFirstFrame(page);
  // Counts from the moment at which the page was opened.
  return (await readFigure(session, 'ThreadTime')) * SECOND;
};

export const measureStart = async (day: Window, empty: Window): Promise<Measured> => {
  const others: number[] = [];
  const results = await repeat(9, async () => {
    others.push(await start(empty));
    return start(day);
  });
  return {
    what: 'from the opening of the page to the day on screen, for 2,000 people',
    ...results,
    limit: Math.min(...others) * 1.3,
    comparison: '1.3 times an empty page',
  };
};

/** From the press to the frame that shows the running clock. */
const timePress = async (page: Page, press: () => Promise<void>) => {
  const shown = page.evaluate(
    (text) =>
      new Promise<number>((resolve) => {
        const once = { capture: true, once: true };
        document.addEventListener(
          'click',
          ({ timeStamp }) =>
            new MutationObserver((_changes, observer) => {
              if (!document.body.textContent?.includes(text)) return;
              observer.disconnect();
              requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - timeStamp)));
            }).observe(document.body, { subtree: true, childList: true, characterData: true }),
          once,
        );
      }),
    RUNNING,
  );
  await press();
  return shown;
};

/** Leaves the timer running. */
export const measurePress = async ({ page }: Window, empty: Window): Promise<Measured> => {
  const running = page.getByText(RUNNING).first();
  const results = await repeat(9, async () => {
    if (await running.isVisible()) {
      await pressOnCard(page.mainFrame(), TASK, 'Stop timer');
      await running.waitFor({ state: 'detached' });
      await wait(SECOND);
    }
    return timePress(page, () => pressOnCard(page.mainFrame(), TASK, 'Start timer'));
  });
  const beside = await timePress(empty.page, () => empty.page.click('#empty'));
  return { what: 'from a press on start to the running clock', ...results, limit: 100, beside };
};

/** Processor time of all of the page's threads, less that of an empty page in the same seconds. */
export const measureHiddenTimer = async (day: Window, empty: Window): Promise<Measured> => {
  const windows = [day, empty];
  const seconds = 10;
  // The window hides when it loses the keyboard; its page goes on as if it were seen.
  for (const { page } of windows) await page.evaluate(() => dispatchEvent(new Event('blur')));
  await wait(5 * SECOND);
  const readTimes = () =>
    Promise.all(windows.map(({ session }) => readFigure(session, 'ProcessTime')));
  const others: number[] = [];
  const results = await repeat(5, async () => {
    const before = await readTimes();
    await wait(seconds * SECOND);
    const after = await readTimes();
    const [own = 0, other = 0] = after.map((time, index) => time - (before[index] ?? 0));
    others.push((other / seconds) * 100);
    return ((own - other) / seconds) * 100;
  });
  return {
    what: 'percent of one core that a running timer takes in a hidden window',
    ...results,
    limit: 0.5,
    beside: Math.min(...others),
  };
};

const readMemory = async ({ session }: Window) => {
  await session.send('HeapProfiler.collectGarbage');
  return (await readFigure(session, 'JSHeapUsedSize')) / MEGABYTE;
};

/** Twenty changes of colleagues' tasks in one frame. */
const pushChanges = (service: Service, minute: number) => {
  const tasks = service.companies[0]?.tasks.slice(0, 20) ?? [];
  const changes = tasks.map((task, index) => ({
    _id: `${minute}-${index}`,
    item_type: 'task',
    activity_type: 'update',
    before_data: { hours: task.hours },
    after_data: { ...task, task_name: task.name, hours: (minute % 7) + 1 },
    actioned_by: { account_id: 102 },
    actioned_timestamp: Date.now() + minute,
  }));
  service.push({ update: { notification: { type: 'task', af_item: changes } } });
};

/** The channel breaks, and the page asks for all that it may have missed. */
const breakConnection = async ({ page }: Window, service: Service) => {
  let isCaughtUp = false;
  const answer = page.waitForResponse(/lean=1/).finally(() => {
    isCaughtUp = true;
  });
  service.dropLiveConnections();
  while (!isCaughtUp) await page.clock.runFor(SECOND);
  await answer;
  await wait(SECOND);
};

export const measureLongDay = async (day: Window, service: Service): Promise<Measured> => {
  const running = day.page.getByText(RUNNING).first();
  if (!(await running.isVisible())) await pressOnCard(day.page.mainFrame(), TASK, 'Start timer');
  await running.waitFor();
  // What the page keeps of other weeks after a break takes room once, so the first hour has one too.
  const spendHour = async (hour: number) => {
    for (let minute = 0; minute < 60; minute += 1) {
      if (minute === 30) await breakConnection(day, service);
      pushChanges(service, hour * 60 + minute);
      // The simulated clock runs ahead of the service's own signs of life.
      for (let half = 0; half < 2; half += 1) {
        service.beat();
        await day.page.clock.runFor(MINUTE / 2);
      }
    }
  };
  await spendHour(0);
  const first = await readMemory(day);
  for (let hour = 1; hour < 8; hour += 1) await spendHour(hour);
  const growth = (await readMemory(day)) - first;
  return {
    what: `megabytes more after eight hours of pushes and ticks than the ${first.toFixed()} after the first`,
    best: growth,
    middle: growth,
    // The heap's own rounding.
    limit: 0.3,
  };
};
