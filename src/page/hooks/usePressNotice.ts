import { useCallback, useEffect, useRef } from 'react';
import { useSnackbar } from '@/ui/deprecated/Snackbar';
import { aboveNotice } from '../components/TimerSchedule/connectionNotice.css';

/** Milliseconds in which the service answers as a rule. */
const MOMENT = 1500;

/** Clear of the drawer's stop button. */
const PLACE = { space: 82, style: aboveNotice, persist: true };

type Texts = { underWay: string; failed: string };

/** Tells that the latest press takes long or has failed, the latter until a timer starts or stops. */
export const usePressNotice = (runningTimerId: string | undefined) => {
  const { showSnackbar, showError, closeSnackbar } = useSnackbar();
  const presses = useRef(0);
  const failure = useRef('');

  const forgetPress = useCallback(() => {
    closeSnackbar(`press ${presses.current}`);
    presses.current += 1;
  }, [closeSnackbar]);
  useEffect(() => forgetPress, [forgetPress]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another running timer is what closes it
  useEffect(() => closeSnackbar(failure.current), [runningTimerId, closeSnackbar]);

  return useCallback(
    async (press: Promise<boolean>, { underWay, failed }: Texts) => {
      forgetPress();
      const id = `press ${presses.current}`;
      const isLatest = () => id === `press ${presses.current}`;
      const tellOfWait = () => {
        if (isLatest()) showSnackbar(underWay, { ...PLACE, id, loader: true });
      };
      const waiting = setTimeout(tellOfWait, MOMENT);
      const isTaken = await press.finally(() => clearTimeout(waiting));
      if (isTaken) closeSnackbar(id);
      if (isTaken || !isLatest()) return;
      failure.current = id;
      showError(failed, { ...PLACE, id, loader: false });
    },
    [forgetPress, showSnackbar, showError, closeSnackbar],
  );
};
