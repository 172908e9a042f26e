import { useEffect } from 'react';
import { ensureActiveTimerLoaded } from '@/common/actions/timer/loadTimers';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { outages, service } from '@/common/lib/request/outages';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

const CHECK_INTERVAL = 2000;
/** Milliseconds for which a question keeps the next one back: its own connection may be dead. */
const PATIENCE = 15_000;
/** The part of a loss by which its end may be noticed late: all who lost the service ask for it. */
const LATENESS = 0.1;

/**
 * Finds out that the service can't be reached though there is a network, or can be again. Asks once
 * for each live connection that doesn't open, and as soon and as long as the service seems lost.
 */
export const useServiceWatch = () => {
  const dispatch = useTimerAppDispatchStrict();

  useEffect(() => {
    let asked: string | undefined;
    let askedAt = 0;
    let isAsking = false;
    const check = async () => {
      const { isOpen, uuid } = liveUpdateSession;
      const lateness = (Date.now() - service.lostAt) * LATENESS;
      const pause = isAsking ? PATIENCE : Math.min(lateness, PATIENCE);
      const isDue = service.isLost
        ? Date.now() - askedAt >= pause
        : !isAsking && !isOpen && uuid !== asked;
      if (!isDue || !navigator.onLine) return;
      asked = uuid;
      askedAt = Date.now();
      isAsking = true;
      await dispatch(ensureActiveTimerLoaded());
      isAsking = false;
    };
    const checking = setInterval(check, CHECK_INTERVAL);
    outages.addEventListener('loss', check);
    return () => {
      clearInterval(checking);
      outages.removeEventListener('loss', check);
    };
  }, [dispatch]);
};
