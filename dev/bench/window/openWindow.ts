import type { Browser, CDPSession, Page } from 'playwright-core';
import { readIntroduction, SAM, signIn } from '../../../e2e/signInSteps';
import type { PageFiles } from '../../pageFiles';
import { makeWindowPage } from './windowPage';

type WindowOptions = {
  files: PageFiles;
  isEmpty?: boolean;
  /** Begins a simulated clock, which stands still between its steps. */
  time?: Date;
};

const CONTENT = '[role=group], #empty';

/** Until the day is on screen, or the empty page. */
export const seeContent = (page: Page) => page.waitForSelector(CONTENT);

/** Until the first frame with content; `seeContent` looks now and then, up to half a second later. */
export const seeFirstFrame = (page: Page) =>
  page.evaluate(
    (content) =>
      new Promise<void>((resolve) => {
        const observer = new MutationObserver(() => {
          if (!document.querySelector(content)) return;
          observer.disconnect();
          requestAnimationFrame(() => setTimeout(resolve));
        });
        observer.observe(document, { subtree: true, childList: true });
        // It may stand there already.
        document.body.append('');
      }),
    CONTENT,
  );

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
