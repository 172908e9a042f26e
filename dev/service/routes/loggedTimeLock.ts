import type { SignedInRoute } from '../session';
import { V3 } from './recordRoutes';

export const loggedTimeLockRoutes: SignedInRoute[] = [
  { method: 'GET', path: `${V3}/log-time-lock`, answer: ({ company }) => company.lock },
];
