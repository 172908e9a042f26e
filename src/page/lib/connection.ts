import { useSyncExternalStore } from 'react';
import { outages, renewReads } from '@/common/lib/request/outages';

const RETRY = 'retry-load';
const LOST = 'service-lost';
const FOUND = 'service-found';

/** Milliseconds. A shorter loss may be that of a single call, which a gateway refuses for long. */
const REAL_LOSS = 4000;

let lostAt: number | undefined;

outages.addEventListener('outage', () => {
  if (lostAt !== undefined) return;
  lostAt = Date.now();
  window.dispatchEvent(new Event(LOST));
});
outages.addEventListener('answer', () => {
  if (lostAt === undefined) return;
  const isReal = Date.now() - lostAt > REAL_LOSS;
  lostAt = undefined;
  window.dispatchEvent(new Event(FOUND));
  if (isReal) tryAgain();
});

const listen = (types: string[], listener: () => void) => {
  for (const type of types) window.addEventListener(type, listener);
  return () => {
    for (const type of types) window.removeEventListener(type, listener);
  };
};

const subscribe = (listener: () => void) => listen(['online', 'offline', LOST, FOUND], listener);

export const isConnectionLost = () => lostAt !== undefined || !navigator.onLine;

export const useIsConnectionLost = () => useSyncExternalStore(subscribe, isConnectionLost);

/** Ends the pauses of all that is to be tried again. */
export const retryLoadsNow = () => window.dispatchEvent(new Event(RETRY));

/** As `retryLoadsNow`, also for what is under way and may have met silence. */
export const tryAgain = () => {
  renewReads();
  retryLoadsNow();
};

export const onLoss = (listener: () => void) => listen([LOST], listener);

/** Calls the listener when the network or the service is back, or the user wants to try. */
export const onReturn = (listener: () => void) => listen([RETRY, 'online', FOUND], listener);

/** Resolves once the network is back, or the user wants to try. */
export const waitForChance = (signal: AbortSignal): Promise<void> =>
  new Promise((resolve) => {
    const stop = listen([RETRY, 'online'], () => resolve());
    signal.addEventListener('abort', stop, { once: true });
  });
