import { useEffect, useEffectEvent } from 'react';
import { formatDate } from '@/libs/dates/formatDate';
import {
  getTaskName,
  getTimeDay,
  isDayLocked,
  isRunning,
  isTimeSettled,
  lookForTime,
  sendTime,
} from '../../actions/leftTimes';
import { persistLoad } from '../../lib/persistLoad';
import { untilNobodyTypes } from '../../lib/untilNobodyTypes';
import { useTimerAppSelectorStrict } from '../../store';
import { useTimerAppStoreStrict } from '../../store/storeAccess';
import { forgetTime, keepTime, type UnsavedTime, useLeftTime } from '../../store/unsavedTimes';
import { useConfirmModal } from '../ConfirmModalProvider';
import { getTimesText } from '../TimerRow/getTimesText';
import { toRequestedTimer } from '../TimersList/toTimerRequests';

const STILL_RUNS = 'The timer still runs. If you save, it ends, and the time since then goes.';

/**
 * Asks about each time that couldn't be saved, also before the program was last quit, once the service
 * can be asked: by now it may be logged.
 */
export const useLeftTimes = () => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const { showInTurn: show } = useConfirmModal();
  const left = useLeftTime(useTimerAppSelectorStrict(({ currentUser }) => currentUser.account_id));
  const isSettled = useTimerAppSelectorStrict((state) => left && isTimeSettled(state, left));

  const ask = async (time: UnsavedTime, signal: AbortSignal) => {
    const day = getTimeDay(getState(), time);
    const isLocked = isDayLocked(getState(), day);
    const isSubmitted = await show(
      "Time entry wasn't saved",
      <>
        {getTaskName(getState(), time.request)}
        <div>
          {formatDate(day, 'eee dd LLL')}, {getTimesText(toRequestedTimer(time.request))}
        </div>
        {isLocked && 'This day is locked.'}
        {!isLocked && isRunning(getState(), time.request) && STILL_RUNS}
      </>,
      isLocked ? 'Ok' : 'Save',
      'primary',
      isLocked,
      undefined,
      undefined,
      signal,
    );
    return isSubmitted && !isLocked;
  };

  const settle = useEffectEvent(async (time: UnsavedTime, signal: AbortSignal) => {
    await persistLoad(() => dispatch(lookForTime(time)), signal);
    await untilNobodyTypes();
    if (signal.aborted) return;
    const isWanted = !isTimeSettled(getState(), time) && (await ask(time, signal));
    // Else the question has gone with the day.
    if (signal.aborted) return;
    if (isWanted) await keepTime(time, dispatch(sendTime(time)));
    else forgetTime(time);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: an open question goes once others have settled it.
  useEffect(() => {
    if (!left) return;
    const leaving = new AbortController();
    void settle(left, leaving.signal);
    return () => leaving.abort();
  }, [left, isSettled]);
};
