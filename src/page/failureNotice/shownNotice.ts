import { useSyncExternalStore } from 'react';
import type { Middleware } from 'redux';
import { type FailureNotice, MODAL_MANAGER_SHOW } from '@/common/lib/request/failureNotice';
import { LOST_CONNECTION } from '@/common/lib/request/handleError';
import { createListeners } from '@/libs/utils/createListeners';

let shown: FailureNotice | null = null;
const { subscribe, tell } = createListeners();

const change = (notice: FailureNotice | null) => {
  shown = notice;
  tell();
};

const isFailureNotice = (action: unknown): action is FailureNotice => {
  const { type, modalType } = action as Partial<FailureNotice>;
  return type === MODAL_MANAGER_SHOW && modalType === 'errorModal';
};

const getMessage = ({ modalSettings }: FailureNotice) => modalSettings.error.message;

/** What the user has read since they last did anything; what follows a failure may fail, too. */
let justRead: string | undefined;
const forgetIt = () => {
  justRead = undefined;
};

/** The bar tells of a lost connection. */
const isToldElsewhere = (notice: FailureNotice) =>
  [justRead, LOST_CONNECTION].includes(getMessage(notice));

/** Shows the first notice asked for; twenty calls that lose the connection ask twenty times. */
export const failureNotices: Middleware = () => (next) => (action) => {
  if (isFailureNotice(action) && !isToldElsewhere(action) && !shown) change(action);
  return next(action);
};

export const closeFailureNotice = () => {
  if (!shown) return;
  justRead = getMessage(shown);
  for (const input of ['pointerdown', 'keydown']) {
    window.addEventListener(input, forgetIt, { capture: true, once: true });
  }
  change(null);
};

export const useFailureNotice = () => useSyncExternalStore(subscribe, () => shown);
