import { useSyncExternalStore } from 'react';
import { outages } from '@/common/lib/request/outages';

const RETRY = 'retry-load';
const CHANGE = 'connection-change';

let quietCalls = 0;
let losses = 0;
let isServiceLost = false;

const setServiceLost = (isLost: boolean) => {
  if (isLost === isServiceLost) return;
  isServiceLost = isLost;
  if (isLost) window.addEventListener('online', () => setServiceLost(false), { once: true });
  window.dispatchEvent(new Event(CHANGE));
};

/**
 * For what nobody has just asked for, and for what tells of its failure itself: `useIsConnectionLost`
 * tells of a lost connection, not a dialog.
 */
export const withoutNotice = async <Result>(call: () => Promise<Result>): Promise<Result> => {
  const lossesBefore = losses;
  quietCalls++;
  try {
    return await call();
  } finally {
    quietCalls--;
    // Else it doesn't know whether the connection has been found since.
    if (losses === lossesBefore) setServiceLost(false);
  }
};

const noteLoss = () => {
  losses++;
  setServiceLost(true);
};

outages.addEventListener('outage', noteLoss);

/** Takes a loss upon itself while quiet calls are under way; says whether it did. */
export const takeConnectionLoss = (): boolean => {
  if (quietCalls === 0) return false;
  noteLoss();
  return true;
};

const listen = (types: string[], listener: () => void) => {
  for (const type of types) window.addEventListener(type, listener);
  return () => {
    for (const type of types) window.removeEventListener(type, listener);
  };
};

const subscribe = (listener: () => void) => listen(['online', 'offline', CHANGE], listener);

export const isConnectionLost = () => isServiceLost || !navigator.onLine;

export const useIsConnectionLost = () => useSyncExternalStore(subscribe, isConnectionLost);

/** Ends the pauses of all loads that are to be repeated. */
export const retryLoadsNow = () => window.dispatchEvent(new Event(RETRY));

/** Resolves once the network is back, or the user wants to try. */
export const waitForChance = (signal: AbortSignal): Promise<void> =>
  new Promise((resolve) => {
    const stop = listen([RETRY, 'online'], () => resolve());
    signal.addEventListener('abort', stop, { once: true });
  });
