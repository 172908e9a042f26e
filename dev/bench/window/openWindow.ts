import type { Browser, CDPSession, Page } from 'playwright-core';
import { readIntroduction, SAM, signIn } from '../../../e2e/signInSteps';
import { makeWindowPage, type PageFiles } from './windowPage';

type WindowOptions = {
  files: PageFiles;
  isEmpty?: boolean;
  /** Begins a simulated clock, which stands still between its steps. */
  time?: Date;
};

/** Until the day is on screen, or the empty page. */
export const seeContent = (page: Page) => page.waitForSelector('[role=group], #empty');

/** The window page with Sam signed in. */
export const openWindow = async (browser: Browser, { files, isEmpty, time }: WindowOptions) => {
  const { page, open } = await makeWindowPage(browser, files);
  if (time) await page.clock.install({ time });
  await open();
  await signIn(page.mainFrame(), SAM);
  if (!isEmpty) await readIntroduction(page.mainFrame());
  await seeContent(page);
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return { page, open, session };
};

export type Window = Awaited<ReturnType<typeof openWindow>>;

/** One of the browser's own figures of the page: seconds, bytes or a number of things. */
export const readFigure = async (session: CDPSession, name: string) => {
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find((metric) => metric.name === name)?.value ?? Number.NaN;
};
