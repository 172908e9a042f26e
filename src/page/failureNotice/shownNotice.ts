import { useSyncExternalStore } from 'react';
import type { Middleware } from 'redux';
import { type FailureNotice, MODAL_MANAGER_SHOW } from '@/common/lib/request/failureNotice';

let shown: FailureNotice | null = null;
const listeners = new Set<() => void>();

const change = (notice: FailureNotice | null) => {
  shown = notice;
  for (const listener of listeners) listener();
};

const isFailureNotice = (action: unknown): action is FailureNotice => {
  const { type, modalType } = action as Partial<FailureNotice>;
  return type === MODAL_MANAGER_SHOW && modalType === 'errorModal';
};

/** Shows the first notice asked for; twenty calls that lose the connection ask twenty times. */
export const failureNotices: Middleware = () => (next) => (action) => {
  if (!shown && isFailureNotice(action)) change(action);
  return next(action);
};

export const closeFailureNotice = () => change(null);

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const useFailureNotice = () => useSyncExternalStore(subscribe, () => shown);
