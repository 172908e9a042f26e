import { useSyncExternalStore } from 'react';

const CHECK_EVERY = 5000;

const subscribe = (check: () => void) => {
  const checking = setInterval(check, CHECK_EVERY);
  return () => clearInterval(checking);
};

const getTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The machine's, which changes on a journey; no event tells of it. */
export const useTimeZone = (): string => useSyncExternalStore(subscribe, getTimeZone);
