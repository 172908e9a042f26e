import type { Browser } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { type Service, startService } from '../dev/service/startService';
import { type Desk, launchBrowser, makeUserFolder, openDesk, restartDesk } from './openDesk';

/** Runs program and service for all tests of the file; gives the desk once they run. */
export const shareDesk = () => {
  let service: Service;
  let browser: Browser;
  let user: Awaited<ReturnType<typeof makeUserFolder>>;
  let desk: Desk;

  const restart = async () => {
    desk = await restartDesk(desk, user.userData);
  };

  beforeAll(async () => {
    service = await startService();
    browser = await launchBrowser(service);
    user = await makeUserFolder();
    desk = await openDesk(browser, user.userData);
  });
  afterAll(async () => {
    await desk?.close();
    await browser?.close();
    await service?.close();
    await user?.remove();
  });
  return () => ({ ...desk, browser, service, user, restart });
};
