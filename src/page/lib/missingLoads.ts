import { useSyncExternalStore } from 'react';

/** Those without which nobody knows what the day holds. */
const missing = new Set<symbol>();
const listeners = new Set<() => void>();

const tellListeners = () => {
  for (const listener of listeners) listener();
};

/** Until the returned function is called, the day is known to be incomplete. */
export const markMissing = (): (() => void) => {
  const load = Symbol('load');
  missing.add(load);
  tellListeners();
  return () => {
    if (missing.delete(load)) tellListeners();
  };
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Whether the service has refused a part of the day: zero and emptiness may be wrong then. */
export const useIsDayIncomplete = () => useSyncExternalStore(subscribe, () => missing.size > 0);
