import { useLayoutEffect } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { listenToMain } from './listenToMain';
import type { HeardKey, HeardPayload } from './shellBridge';

/** Calls the latest `cb` with what the shell sends, for as long as the component is mounted. */
export const useMainListener = <K extends HeardKey>(
  message: K,
  cb: (...payload: HeardPayload<K>) => void,
) => {
  const latestCallback = useCallbackRef(cb);
  // A layout effect ends with the component, a plain one some time after.
  useLayoutEffect(() => listenToMain(message, latestCallback), [message, latestCallback]);
};
