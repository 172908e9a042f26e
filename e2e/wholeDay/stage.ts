import { addDays } from 'date-fns';
import type { Page } from 'playwright-core';
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { Company } from '../../dev/service/company/company';
import type { Service } from '../../dev/service/startService';
import { OLIVIA, SAM } from '../signInSteps';
import type { Work } from './makeWork';

type Call = (method: string, path: string, body?: unknown) => Promise<unknown>;

export type Stage = {
  company: Company;
  /** Nobody else's: whatever happens to it changes nothing for the other situations. */
  work: Work;
  today: string;
  tomorrow: string;
  /** What the owner of the company does on another machine. */
  olivia: Call;
  /** What Sam does on another machine. */
  sam: Call;
  /** Sam's window. */
  page: Page;
  /** All of Sam's windows. */
  windows: Page[];
};

export type Step = (stage: Stage) => Promise<unknown>;

export const makeStage = (service: Service, windows: [Page, ...Page[]], work: Work): Stage => {
  const [company] = service.companies;
  if (!company) throw new Error('The service has no company');
  const callAs =
    (email: string): Call =>
    (method, path, body) =>
      service.changeAs({ email, method, path, body });
  const today = new Date();
  return {
    ...{ company, work, windows, page: windows[0] },
    today: formatToTavroDate(today),
    tomorrow: formatToTavroDate(addDays(today, 1)),
    olivia: callAs(OLIVIA),
    sam: callAs(SAM),
  };
};
