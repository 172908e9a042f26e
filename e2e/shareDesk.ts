import type { Browser } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { type Desk, launchBrowser, makeUserFolder, openDesk } from './openDesk';

/** Runs the program for all tests of the file; gives its desk once they run. */
export const shareDesk = (): (() => Desk & { browser: Browser }) => {
  let browser: Browser;
  let user: Awaited<ReturnType<typeof makeUserFolder>>;
  let desk: Desk;

  beforeAll(async () => {
    browser = await launchBrowser();
    user = await makeUserFolder();
    desk = await openDesk(browser, user.userData);
  });
  afterAll(async () => {
    await desk?.close();
    await browser?.close();
    await user?.remove();
  });
  return () => ({ ...desk, browser });
};
