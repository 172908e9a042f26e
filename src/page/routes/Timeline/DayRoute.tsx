import { type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useMatch } from 'react-router';
import { stopPropagation } from '@/libs/web/events';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { useFocusReturn } from '@/ui/helpers/useFocusReturn';
import { ConfirmModalProvider } from '../../components/ConfirmModalProvider';
import { PrivateRoute } from '../../components/Routes/PrivateRoute';
import { AuthContext, useAuth } from '../../contexts/auth/AuthContext';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';
import { catchUp } from '../../store/liveUpdates/catchUp';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

const { Schedule } = AuthRoutesMap;

const HIDDEN = { display: 'contents', visibility: 'hidden' } as const;
const SHOWN = { display: 'contents' } as const;

/**
 * The day of whoever is signed in. When the service ends their session it stays as it is, with all
 * that was typed, behind the sign-in screen; it goes when somebody else signs in.
 */
export const DayRoute = ({ children }: { children: ReactNode }) => {
  const auth = useAuth();
  const dispatch = useTimerAppDispatchStrict();
  const isAtDay = Boolean(useMatch({ path: Schedule, end: true }));
  const owner = auth?.account ?? auth?.interrupted ?? null;
  const isShown = isAtDay && Boolean(auth?.account);

  const [isOpen, setIsOpen] = useState(isShown);
  const shouldBeOpen = isShown || (isOpen && owner !== null);
  if (isOpen !== shouldBeOpen) setIsOpen(shouldBeOpen);

  const catchUpAfterReturn = useEffectEvent(() => {
    if (isOpen) void dispatch(catchUp());
  });
  const isInterrupted = isOpen && !isShown;
  useEffect(() => {
    if (isInterrupted) return () => catchUpAfterReturn();
  }, [isInterrupted]);

  // Escape, say, would end the typing of a time behind the sign-in screen.
  useEffect(() => {
    if (!isInterrupted) return;
    document.body.addEventListener('keydown', stopPropagation);
    return () => document.body.removeEventListener('keydown', stopPropagation);
  }, [isInterrupted]);

  // Who comes back goes on typing where they were.
  useFocusReturn(isInterrupted);

  const dayAuth = useMemo(() => auth && { ...auth, account: owner }, [auth, owner]);
  return (
    <>
      <PrivateRoute path={Schedule} exact />
      {shouldBeOpen && (
        <div
          key={`${owner?.account.id}:${owner?.company.company_id}`}
          style={isShown ? SHOWN : HIDDEN}
          inert={!isShown}
        >
          <AuthContext value={dayAuth}>
            <SnackbarProvider isInSight={isShown}>
              <ConfirmModalProvider isInSight={isShown}>{children}</ConfirmModalProvider>
            </SnackbarProvider>
          </AuthContext>
        </div>
      )}
    </>
  );
};
