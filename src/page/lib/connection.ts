import { useSyncExternalStore } from 'react';
import { renewReads } from '@/common/lib/request/fetchInTime';
import { hasLossLasted, outages, service } from '@/common/lib/request/outages';

const RETRY = 'retry-load';

outages.addEventListener('return', () => {
  if (!hasLossLasted()) return;
  // A slow service that was never silent would begin anew with each answer.
  if (service.wasSilent) tryAgain();
  else retryLoadsNow();
});

/** The window tells of the network, `outages` of the service. */
const listen = (types: string[], listener: () => void) => {
  const leaving = new AbortController();
  const { signal } = leaving;
  for (const target of [window, outages]) {
    for (const type of types) target.addEventListener(type, listener, { signal });
  }
  return () => leaving.abort();
};

const subscribe = (listener: () => void) =>
  listen(['online', 'offline', 'loss', 'return'], listener);

export const isConnectionLost = () => service.isLost || !navigator.onLine;

export const useIsConnectionLost = () => useSyncExternalStore(subscribe, isConnectionLost);

/** Ends the pauses of all that is to be tried again. */
export const retryLoadsNow = () => window.dispatchEvent(new Event(RETRY));

/** As `retryLoadsNow`, also for what is under way and may have met silence. */
export const tryAgain = () => {
  renewReads();
  retryLoadsNow();
};

/** Calls the listener when the network or the service is back, or the user wants to try. */
export const onReturn = (listener: () => void) => listen([RETRY, 'online', 'return'], listener);

/** Resolves once the network is back, or the user wants to try. */
export const waitForChance = (signal: AbortSignal): Promise<void> =>
  new Promise((resolve) => {
    const stop = listen([RETRY, 'online'], () => resolve());
    signal.addEventListener('abort', stop, { once: true });
  });
