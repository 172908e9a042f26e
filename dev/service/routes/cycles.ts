import type { SignedInRoute } from '../session';
import { V3 } from './recordRoutes';

/** Only a company that has cycles takes them over from an issue tracker. */
export const cyclesRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: '/svc/integ/cycles/config',
    answer: ({ company }) => (company.timeframes.length > 0 ? { active: true } : undefined),
  },
  {
    method: 'GET',
    path: `${V3}/timeframes`,
    answer: ({ company }) =>
      company.timeframes.toSorted((a, b) => a.start_date.localeCompare(b.start_date)),
  },
];
