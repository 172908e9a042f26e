import { useCallback, useEffect, useRef } from 'react';
import type { OnProhibited } from '@/common/actions/timer/changeTimer';
import { useSnackbar } from '@/ui/deprecated/Snackbar';
import { aboveNotice } from '../components/TimerSchedule/connectionNotice.css';
import { untilSeen } from '../lib/untilSeen';

/** Milliseconds in which the service answers as a rule. */
const MOMENT = 1500;

/** Place of a notice, clear of the drawer's stop button. */
export const CLEAR_OF_STOP = { space: 82, style: aboveNotice };

type Texts = { underWay: string; failed: string; isOfStop?: boolean };

type FailureProps = { text: string; onSeen: () => void };

/** Goes once it has been read, since it may lie over the button to press next. */
const Failure = ({ text, onSeen }: FailureProps) => {
  useEffect(() => {
    // Not while somebody signs in again, with the day out of sight.
    let isDrawn = true;
    void untilSeen().then(() => isDrawn && onSeen());
    return () => {
      isDrawn = false;
    };
  }, [onSeen]);
  return <span style={{ whiteSpace: 'normal' }}>{text}</span>;
};

const getNoticeId = (press: number) => `press ${press}`;

/** Tells that the latest press takes long or has failed; the latter no longer than until it is made up for. */
export const usePressNotice = (runningTimerId: string | undefined) => {
  const { showSnackbar, showError, closeSnackbar } = useSnackbar();
  const latest = useRef(0);
  const latestFailed = useRef({ press: 0, isOfStop: false });

  const forgetLatest = useCallback(() => {
    closeSnackbar(getNoticeId(latest.current));
    latest.current += 1;
  }, [closeSnackbar]);
  useEffect(() => forgetLatest, [forgetLatest]);

  useEffect(() => {
    const { press, isOfStop } = latestFailed.current;
    // That one timer has stopped doesn't mean that the other one runs.
    if (runningTimerId || isOfStop) closeSnackbar(getNoticeId(press));
  }, [runningTimerId, closeSnackbar]);

  return useCallback(
    async (press: (onProhibited: OnProhibited) => Promise<boolean>, texts: Texts) => {
      forgetLatest();
      const own = latest.current;
      const notice = { ...CLEAR_OF_STOP, persist: true, id: getNoticeId(own) };
      const tellOfWait = () => {
        if (own === latest.current) showSnackbar(texts.underWay, { ...notice, loader: true });
      };
      const waiting = setTimeout(tellOfWait, MOMENT);
      let advice = 'Try again.';
      const tellReason = (reason: string) => {
        advice = reason;
      };
      const isTaken = await press(tellReason).finally(() => clearTimeout(waiting));
      if (own !== latest.current) return;
      if (isTaken) {
        closeSnackbar(notice.id);
        return;
      }
      latestFailed.current = { press: own, isOfStop: texts.isOfStop === true };
      const close = () => closeSnackbar(notice.id);
      const text = `${texts.failed} ${advice}`;
      // A reason may need several lines.
      const style = { ...notice.style, height: 'auto', paddingBlock: 10 };
      showError(<Failure text={text} onSeen={close} />, { ...notice, loader: false, style });
    },
    [forgetLatest, showSnackbar, showError, closeSnackbar],
  );
};
