/*
 * Keeps the lock on logged time as one object for the company: reading returns it, and saving
 * merges the request into it.
 */
import type { SignedInCall, SignedInRoute } from '../session';
import { V3 } from './recordRoutes';

const save = ({ company, body, push }: SignedInCall) => {
  company.lock = { ...company.lock, ...Object(body) };
  // The message says only that the lock was updated, without its new content.
  push({ notification: { type: 'log_time_lock', action: 'update' } });
  return company.lock;
};

export const loggedTimeLockRoutes: SignedInRoute[] = [
  { method: 'GET', path: `${V3}/log-time-lock`, answer: ({ company }) => company.lock },
  { method: 'POST', path: '/log-time-lock', answer: save },
];
