import { beforeAll, beforeEach } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { makeCompany } from '../dev/service/company/makeCompany';
import { setTimerService } from './daySteps';
import { shareDesk } from './shareDesk';
import { openSignIn, reload, SAM, seeDay, signInToDay } from './signInSteps';

/**
 * As `shareDesk`, with Sam signed in. Each test begins on their day as it was made, with the tasks
 * "Page templates", "Checkout" and "Design review", and with a service that is well.
 */
export const shareDay = () => {
  const getDesk = shareDesk();

  beforeAll(async () => {
    await signInToDay(await openSignIn(getDesk()), SAM);
  });

  beforeEach(async () => {
    const { service, windowPage: page } = getDesk();
    setTimerService(service, 'well');
    Object.assign(service.companies[0] ?? {}, makeCompany(formatToTavroDate(new Date())));
    await reload(page);
    await seeDay(page, 'Harbour Lane');
    service.forgetCalls();
  });

  return getDesk;
};
