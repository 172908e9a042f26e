import { createContext, type ReactNode, useState } from 'react';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { logger } from '@/libs/logger/logger';
import { ConnectionNotice } from './components/TimerSchedule/ConnectionNotice';
import { useAuth } from './contexts/auth/AuthContext';
import { AuthRoutesMap } from './contexts/auth/AuthRoutesMap';
import { identifyAccount } from './contexts/auth/identifyAccount';
import { useHasLasted } from './hooks/useHasLasted';
import { isConnectionLost, retryLoadsNow } from './lib/connection';
import { isUnanswered } from './lib/isUnanswered';
import { LATE, persistLoad } from './lib/persistLoad';
import type { OnboardingAction } from './store/actions/onboarding/actionRecords';
import { ONBOARDING_SET_INITAL_STATE } from './store/actions/onboarding/actionTypes';
import { useTimerAppDispatchStrict } from './store/storeAccess';

/** Milliseconds. */
const RETRY_INTERVAL = 3000;

/** Whether the sign-in was so late that the notice stays until the day is there, too. */
export const LateStartContext = createContext(false);

/**
 * Holds the screens back until the stored sign-in is restored, or can't be. Without a connection
 * that isn't known yet, and nobody is asked to sign in who still is.
 */
export const WithRestoredAccounts = ({ children }: { children?: ReactNode }) => {
  const [isReady, setIsReady] = useState(false);
  const [isAwaited, setIsAwaited] = useState(false);
  const [wasLate, setWasLate] = useState(false);
  const isLate = useHasLasted(!isReady, LATE);
  if (isLate && !wasLate) setWasLate(true);
  const auth = useAuth();
  const dispatch = useTimerAppDispatchStrict();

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
      // A mistake in the page is a TypeError, too: that one would come again each time.
      const isMistake = error instanceof TypeError;
      const isToBeRepeated = (!isMistake && isUnanswered(error)) || isConnectionLost();
      setIsAwaited(isToBeRepeated);
      return !isToBeRepeated;
    }
  };

  useOnMount(() => {
    const leaving = new AbortController();
    const retrying = setInterval(retryLoadsNow, RETRY_INTERVAL);
    void persistLoad(hasRestoreEnded, leaving.signal).then(() => {
      clearInterval(retrying);
      setIsReady(true);
    });
    return () => leaving.abort();
  });

  return isReady ? (
    <LateStartContext value={wasLate}>{children}</LateStartContext>
  ) : (
    <ConnectionNotice hasDay={false} isAwaited={isAwaited} isLate={isLate} />
  );
};
