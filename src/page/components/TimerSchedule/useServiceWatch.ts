import { useEffect } from 'react';
import { ensureActiveTimerLoaded } from '@/common/actions/timer/loadTimers';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { isConnectionLost, onLoss } from '../../lib/connection';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

const CHECK_INTERVAL = 2000;
/** Milliseconds for which a question keeps the next one back: its own connection may be dead. */
const PATIENCE = 15_000;

/**
 * Finds out that the service can't be reached though there is a network, or can be again. Asks once
 * for each live connection that doesn't open, and as soon and as long as the service seems lost.
 */
export const useServiceWatch = () => {
  const dispatch = useTimerAppDispatchStrict();

  useEffect(() => {
    let asked: string | undefined;
    let askedAt = 0;
    const check = async () => {
      const { isOpen, uuid } = liveUpdateSession;
      const isLost = isConnectionLost();
      const isDue = isLost || (!isOpen && uuid !== asked);
      const isAsking = askedAt > 0 && !(isLost && Date.now() - askedAt > PATIENCE);
      if (!isDue || isAsking || !navigator.onLine) return;
      asked = uuid;
      askedAt = Date.now();
      await dispatch(ensureActiveTimerLoaded());
      askedAt = 0;
    };
    const checking = setInterval(check, CHECK_INTERVAL);
    const stopListening = onLoss(check);
    return () => {
      clearInterval(checking);
      stopListening();
    };
  }, [dispatch]);
};
