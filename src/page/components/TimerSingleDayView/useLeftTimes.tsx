import { formatDate } from '@/libs/dates/formatDate';
import { useOnMount } from '@/libs/hooks/useOnMount';
import {
  getTaskName,
  isTimeLocked,
  isTimeSettled,
  lookForTime,
  sendTime,
} from '../../actions/leftTimes';
import { persistLoad } from '../../lib/persistLoad';
import { untilNobodyTypes } from '../../lib/untilNobodyTypes';
import { useTimerAppStoreStrict } from '../../store/storeAccess';
import {
  forgetTime,
  getLeftTimes,
  keepTime,
  type TimeRequest,
  type UnsavedTime,
} from '../../store/unsavedTimes';
import { useConfirmModal } from '../ConfirmModalProvider';
import { getTimesText } from '../TimerRow/getTimesText';
import { toRequestedTimer } from '../TimersList/toTimerRequests';

/** Asks about each time that the program ended too early to save: by now it may be logged elsewhere. */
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
      </>,
      isLocked ? 'Ok' : 'Save',
      'primary',
      isLocked,
    );

  const settle = async (time: UnsavedTime, signal: AbortSignal) => {
    const { request } = time;
    await persistLoad(() => dispatch(lookForTime(request)), signal);
    await untilNobodyTypes();
    while (!signal.aborted && !isTimeSettled(getState(), time)) {
      const isLocked = isTimeLocked(getState(), request);
      const isWanted = await ask(request, isLocked);
      if (!isWanted || isLocked) break;
      await keepTime(time, dispatch(sendTime(time)));
    }
    if (!signal.aborted) forgetTime(time);
  };

  useOnMount(() => {
    const leaving = new AbortController();
    const settleAll = async () => {
      for (const time of getLeftTimes(getState().currentUser.account_id)) {
        await settle(time, leaving.signal);
      }
    };
    void settleAll();
    return () => leaving.abort();
  });
};
