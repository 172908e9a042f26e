import { useEffect } from 'react';
import { followLock } from '@/common/actions/lockLoggedTime/lockLoggedTime';
import { useTimerAppDispatchStrict } from '../store/storeAccess';

const CHECK_EVERY = 5000;

/** Lets days lock while the window is open. */
export const useLockTurnover = () => {
  const dispatch = useTimerAppDispatchStrict();
  useEffect(() => {
    const timer = setInterval(() => dispatch(followLock()), CHECK_EVERY);
    return () => clearInterval(timer);
  }, [dispatch]);
};
