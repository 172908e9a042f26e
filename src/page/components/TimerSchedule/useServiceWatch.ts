import { useEffect } from 'react';
import { ensureActiveTimerLoaded } from '@/common/actions/timer/loadTimers';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { isConnectionLost, withoutNotice } from '../../lib/connection';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

const CHECK_INTERVAL = 3000;

/**
 * Finds out that the service can't be reached though there is a network, or can be again. Asks once
 * for each live connection that doesn't open; these are tried more and more rarely.
 */
export const useServiceWatch = () => {
  const dispatch = useTimerAppDispatchStrict();

  useEffect(() => {
    let asked: string | undefined;
    const check = () => {
      const { isOpen, uuid } = liveUpdateSession;
      // Live updates may go on while a gateway answers all else.
      const isDue = isOpen ? isConnectionLost() : uuid !== asked;
      if (!isDue || !navigator.onLine) return;
      asked = uuid;
      void withoutNotice(() => dispatch(ensureActiveTimerLoaded()));
    };
    const checking = setInterval(check, CHECK_INTERVAL);
    return () => clearInterval(checking);
  }, [dispatch]);
};
