import { type ReactNode, useState } from 'react';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { logger } from '@/libs/logger/logger';
import { LateStartContext, StartNotice } from './components/TimerSchedule/ConnectionNotice';
import { useAuth } from './contexts/auth/AuthContext';
import { AuthRoutesMap } from './contexts/auth/AuthRoutesMap';
import { identifyAccount } from './contexts/auth/identifyAccount';
import { useHasLasted } from './hooks/useHasLasted';
import { isConnectionLost } from './lib/connection';
import { isUnanswered } from './lib/isUnanswered';
import { LATE, persistLoad, retryLoad } from './lib/persistLoad';
import type { OnboardingAction } from './store/actions/onboarding/actionRecords';
import { ONBOARDING_SET_INITAL_STATE } from './store/actions/onboarding/actionTypes';
import { useTimerAppDispatchStrict } from './store/storeAccess';

/** Nobody sees their day before it, but all who lost the service ask for it. */
const PAUSES = { first: 3000, last: 15_000, growth: 1.1 };

/**
 * Holds the screens back until the stored sign-in is restored, or can't be. Without a connection
 * that isn't known yet, and nobody is asked to sign in who still is.
 */
export const WithRestoredAccounts = ({ children }: { children?: ReactNode }) => {
  const [isReady, setIsReady] = useState(false);
  const [wasLost, setWasLost] = useState(false);
  const auth = useAuth();
  const dispatch = useTimerAppDispatchStrict();
  // On the sign-in screen nobody waits.
  const isLate = useHasLasted(!isReady || Boolean(auth?.account), LATE);

  const restore = async () => {
    const restored = await auth?.restoreAccounts();
    if (!restored) return;
    // A page that was reloaded on the sign-in screen would else stay there.
    history.replaceState(null, '', `#${AuthRoutesMap.Schedule}`);
    const { account } = restored;
    await identifyAccount(account);
    dispatch<OnboardingAction>({ type: ONBOARDING_SET_INITAL_STATE, account: account.account });
  };

  const hasRestoreEnded = async () => {
    try {
      await restore();
      return true;
    } catch (error) {
      logger.error('There was an error while restoring accounts', error);
      const isLost = isConnectionLost();
      setWasLost(isLost);
      // A mistake in the page is a TypeError, too: that one would come again each time.
      return !isLost && (error instanceof TypeError || !isUnanswered(error));
    }
  };

  useOnMount(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    const retry: typeof retryLoad = (load) => retryLoad(load, signal, PAUSES);
    void persistLoad(hasRestoreEnded, signal, retry).then(() => setIsReady(true));
    return () => leaving.abort();
  });

  return (
    // A service that was out of reach is back once somebody is signed in.
    <LateStartContext value={isLate && !wasLost}>
      {isReady ? children : <StartNotice isLost={wasLost} />}
    </LateStartContext>
  );
};
