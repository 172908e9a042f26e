import { formatDate } from '@/libs/dates/formatDate';
import { useOnMount } from '@/libs/hooks/useOnMount';
import {
  getTaskName,
  isRunning,
  isTimeLocked,
  isTimeSettled,
  lookForTime,
  sendTime,
} from '../../actions/leftTimes';
import { onReturn } from '../../lib/connection';
import { persistLoad } from '../../lib/persistLoad';
import { untilNobodyTypes } from '../../lib/untilNobodyTypes';
import { useTimerAppStoreStrict } from '../../store/storeAccess';
import {
  forgetTime,
  getLeftStops,
  getLeftTimes,
  keepTime,
  type TimeRequest,
  type UnsavedTime,
} from '../../store/unsavedTimes';
import { useConfirmModal } from '../ConfirmModalProvider';
import { getTimesText } from '../TimerRow/getTimesText';
import { toRequestedTimer } from '../TimersList/toTimerRequests';

const STILL_RUNS = 'The timer still runs. If you save, it ends, and the time since then goes.';

/**
 * Asks about each time that the program ended too early to save, and about stops once the connection
 * is back: by now it may be logged elsewhere.
 */
export const useLeftTimes = () => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const { showInTurn: show } = useConfirmModal();

  const ask = (request: TimeRequest, isLocked: boolean) =>
    show(
      "Time entry wasn't saved",
      <>
        {getTaskName(getState(), request)}
        <div>
          {formatDate(new Date(request.start_timestamp), 'eee dd LLL')},{' '}
          {getTimesText(toRequestedTimer(request))}
        </div>
        {isLocked && 'This day is locked.'}
        {!isLocked && isRunning(getState(), request) && STILL_RUNS}
      </>,
      isLocked ? 'Ok' : 'Save',
      'primary',
      isLocked,
    );

  const settle = async (time: UnsavedTime, signal: AbortSignal) => {
    const { request } = time;
    await persistLoad(() => dispatch(lookForTime(time)), signal);
    await untilNobodyTypes();
    // A later press on Stop may have taken its place.
    const isLeft = () => getLeftTimes(time.account_id).includes(time);
    while (!signal.aborted && isLeft() && !isTimeSettled(getState(), time)) {
      const isLocked = isTimeLocked(getState(), request);
      const isWanted = await ask(request, isLocked);
      if (!isWanted || isLocked) break;
      await keepTime(time, dispatch(sendTime(time)));
    }
    if (!signal.aborted) forgetTime(time);
  };

  useOnMount(() => {
    const leaving = new AbortController();
    const { account_id } = getState().currentUser;
    const inHand = new WeakSet<UnsavedTime>();
    const settleAll = async (times: UnsavedTime[]) => {
      for (const time of times) {
        if (inHand.has(time)) continue;
        inHand.add(time);
        await settle(time, leaving.signal);
      }
    };
    void settleAll(getLeftTimes(account_id));
    const stopListening = onReturn(async () => settleAll(await getLeftStops(account_id)));
    return () => {
      leaving.abort();
      stopListening();
    };
  });
};
