import { beforeAll, beforeEach } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { makeCompany } from '../dev/service/company/makeCompany';
import { setTimerService } from './daySteps';
import { shareDesk } from './shareDesk';
import { openSignIn, reload, SAM, seeDay, signInToDay } from './signInSteps';

type SharedDesk = ReturnType<ReturnType<typeof shareDesk>>;

/** Shows the day of whoever is signed in as it was made, with a service that is well. */
export const openFreshDay = async ({ service, windowPage: page }: SharedDesk) => {
  setTimerService(service, 'well');
  Object.assign(service.companies[0] ?? {}, makeCompany(formatToTavroDate(new Date())));
  // What the test before had saved may not have been answered yet, and would be asked about. Until it has
  // gone, the page writes its list anew with each answer.
  await page.evaluate(() => {
    window.addEventListener('pagehide', () => localStorage.removeItem('unsavedTimes'));
  });
  await reload(page);
  await seeDay(page, 'Harbour Lane');
  service.forgetCalls();
};

/**
 * As `shareDesk`, with Sam signed in. Each test begins on a fresh day, with the tasks
 * "Page templates", "Checkout" and "Design review".
 */
export const shareDay = () => {
  const getDesk = shareDesk();

  beforeAll(async () => {
    await signInToDay(await openSignIn(getDesk()), SAM);
  });
  beforeEach(() => openFreshDay(getDesk()));

  return getDesk;
};
