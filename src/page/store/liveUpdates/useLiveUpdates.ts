import { useEffect, useRef } from 'react';
import { ensureConnectionClosed, socket } from '@/common/lib/liveUpdates';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../storeAccess';
import { catchUp } from './catchUp';
import { onSocketMessageReceive } from './onSocketMessageReceive';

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
    socket.init({
      jwt: jwt.accessToken,
      currentUser,
      onSocketMessageReceive: (frame) => dispatch(onSocketMessageReceive(frame)),
      onDelivery: () => dispatch(catchUp()),
    });
  }, [dispatch, jwt, currentUser]);
};
