import { useEffect, useRef } from 'react';
import { ensureConnectionClosed, socket } from '@/common/lib/liveUpdates';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { isExpired } from '@/common/lib/request/tokens/isExpired';
import { useAuth } from '@/page/contexts/auth/AuthContext';
import { onReturn, retryLoadsNow } from '@/page/lib/connection';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../storeAccess';
import { catchUp } from './catchUp';
import { onSocketMessageReceive } from './onSocketMessageReceive';

/** Until the day has been drawn; what is missed meanwhile comes with the first catching up. */
const CONNECTION_PAUSE = 500;
/** How long the lists count as new that a start, or a return to the day, has loaded. */
const START_TIME = 10_000;

/** Keeps the store up to date with the user's company for as long as the caller is shown. */
export const useLiveUpdates = (): void => {
  const dispatch = useTimerAppDispatchStrict();
  const jwt = useTimerAppSelectorStrict((state) => state.jwt);
  const currentUser = useTimerAppSelectorStrict((state) => state.currentUser);
  const isInterrupted = Boolean(useAuth()?.interrupted);
  const connectedCompany = useRef<number>(undefined);

  useEffect(() => {
    const catchUpInUse = () => {
      // Some networks let no live connection through: nothing else tells of others' changes.
      if (connectedCompany.current && !liveUpdateSession.isOpen) void dispatch(catchUp());
      else retryLoadsNow();
    };
    // The page counts as visible also while its window is hidden.
    window.addEventListener('focus', catchUpInUse);
    const stop = onReturn(socket.retryNow);
    return () => {
      window.removeEventListener('focus', catchUpInUse);
      stop();
    };
  }, [dispatch]);

  useEffect(
    () => () => {
      ensureConnectionClosed();
      connectedCompany.current = undefined;
    },
    [],
  );

  useEffect(() => {
    // Who has to sign in again comes back with another token.
    const cid = isInterrupted ? undefined : currentUser.cid;
    if (cid === connectedCompany.current) return undefined;
    // Signed out: nothing that still comes may reach the next user's store.
    ensureConnectionClosed();
    connectedCompany.current = undefined;
    if (!cid) return undefined;
    const connect = () => {
      connectedCompany.current = cid;
      let startEnd = Date.now() + START_TIME;
      socket.init({
        // In place of none, the socket sends one that holds.
        jwt: isExpired(jwt.expiry) ? null : jwt.accessToken,
        currentUser,
        onSocketMessageReceive: (frame) => dispatch(onSocketMessageReceive(frame)),
        onDelivery: () => {
          void dispatch(catchUp(Date.now() < startEnd));
          startEnd = 0;
        },
      });
    };
    const waiting = setTimeout(connect, CONNECTION_PAUSE);
    return () => clearTimeout(waiting);
  }, [dispatch, jwt, currentUser, isInterrupted]);
};
