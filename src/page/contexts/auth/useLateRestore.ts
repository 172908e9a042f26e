import { useEffect } from 'react';
import { noop } from '@/libs/utils/noop';
import { MESSAGES } from '@/messenger/messages';
import type { AuthOperations } from './createAuthOperations';

/**
 * Tries the stored sign-in again when the user or the network comes back to a page without one:
 * at the start the key store may have been locked, or the network not there yet.
 */
export const useLateRestore = ({ restoreAccounts, isNobodySignedIn }: AuthOperations): void => {
  useEffect(() => {
    const tries = new AbortController();
    const { signal } = tries;
    const giveUp = () => tries.abort();
    const restoreLate = async () => {
      if (!navigator.onLine || !isNobodySignedIn()) return;
      // The sign-in screen is open, so a failure changes nothing.
      const restored = await restoreAccounts(signal).catch(noop);
      if (restored) globalThis.api.send(MESSAGES.WINDOW_RELOAD);
    };
    window.addEventListener('focus', restoreLate, { signal });
    window.addEventListener('online', restoreLate, { signal });
    // Who has begun to type signs in by hand; a reload would take the text away.
    window.addEventListener('input', giveUp, { signal });
    return giveUp;
  }, [restoreAccounts, isNobodySignedIn]);
};
