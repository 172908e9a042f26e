import { useEffect, useRef } from 'react';
import { ensureConnectionClosed, socket } from '@/common/lib/liveUpdates';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../storeAccess';
import { catchUp } from './catchUp';
import { onSocketMessageReceive } from './onSocketMessageReceive';

/** Until the day has been drawn, and its first press answered. */
const START_PAUSE = 5000;

/** Keeps the store up to date with the user's company for as long as the caller is shown. */
export const useLiveUpdates = (): void => {
  const dispatch = useTimerAppDispatchStrict();
  const jwt = useTimerAppSelectorStrict((state) => state.jwt);
  const currentUser = useTimerAppSelectorStrict((state) => state.currentUser);
  const connectedCompany = useRef<number>(undefined);

  useEffect(
    () => () => {
      ensureConnectionClosed();
      connectedCompany.current = undefined;
    },
    [],
  );

  useEffect(() => {
    const { cid } = currentUser;
    if (cid === connectedCompany.current) return;
    ensureConnectionClosed();
    connectedCompany.current = cid;
    // Signed out: nothing that still comes may reach the next user's store.
    if (!cid) return;
    let listsDelay = START_PAUSE;
    socket.init({
      jwt: jwt.accessToken,
      currentUser,
      onSocketMessageReceive: (frame) => dispatch(onSocketMessageReceive(frame)),
      onDelivery: () => {
        void dispatch(catchUp(listsDelay));
        listsDelay = 0;
      },
    });
  }, [dispatch, jwt, currentUser]);
};
