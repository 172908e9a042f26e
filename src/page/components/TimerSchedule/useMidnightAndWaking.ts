import { endOfDay } from 'date-fns';
import { useEffect, useRef } from 'react';
import type { TimerAction } from '@/common/actions/timer/actionRecords';
import { TIMER_UPDATE, TIMER_WARNING_SHOW } from '@/common/actions/timer/actionTypes';
import { ensureTimerLoaded } from '@/common/actions/timer/loadTimers';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { getTimersWithExternalMeta } from '@/common/selectors/timer';
import { todayManager } from '@/libs/dates/todayManager';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { APP_RESTORE } from '@/messenger/messages';
import { useMainListener } from '@/messenger/useMainListener';
import { useDayChangeCheck } from '../../hooks/useDayChangeCheck';
import { isSomebodyThere } from '../../lib/untilNobodyIsBusy';
import { waitForNetwork } from '../../lib/waitForNetwork';
import { useTimerAppStoreStrict } from '../../store/storeAccess';
import { timersToldOf } from '../../store/timersToldOf';
import { findUnsavedTime, getLaterPresses } from '../../unsaved/unsavedWork';
import { useLoadShownWeek } from './useLoadShownWeek';

/** Milliseconds; later a new day is only found after a sleep. */
const A_WHILE = 60_000;

const getDayEnd = () => endOfDay(Date.now()).getTime();

/**
 * Loads the week on show, ends what ran past midnight, and catches up after the machine has slept;
 * `reload` brings the lists of the company up to date.
 */
export const useMidnightAndWaking = (reload: () => Promise<void>) => {
  const reloadLoggedTime = useLoadShownWeek();
  const { cellsWrapper, suvSingleDay, setSuvSingleDay } = useScheduleContext();
  const { dispatch, getState } = useTimerAppStoreStrict();

  const markLongRunningAndWarn = (end_timestamp: number) => {
    const running = getTimersWithExternalMeta(getState()).filter(
      ({ active, start_timestamp }) => active && start_timestamp <= end_timestamp,
    );
    if (running.length === 0) return;

    for (const timer of running) {
      const ended = { ...timer, end_timestamp, long_running: true, active: false };
      dispatch<TimerAction>({ type: TIMER_UPDATE, timer: ended });
    }
    const { account_id } = getState().currentUser;
    // Whose end was pressed may have ended then, and if it hasn't, its own question tells.
    const isForgotten = running.some(
      (timer) =>
        (!timer.external_meta || timer.external_meta.account_id === account_id) &&
        !findUnsavedTime({ account_id, work: timer._id }) &&
        getLaterPresses({ account_id, request: timer }).length === 0,
    );
    if (isForgotten) {
      for (const { _id } of running) timersToldOf.add(_id);
      dispatch<TimerAction>({ type: TIMER_WARNING_SHOW, warning: 'flag-long-running' });
    }
    void dispatch(ensureTimerLoaded(true));
    reloadLoggedTime();
  };

  const dayEnd = useRef(getDayEnd());
  /** A timer's day ends where it began: the date also changes on a journey, or when a clock is set. */
  const followToday = () => {
    const day = todayManager.getToday();
    const today = todayManager.updateToday();
    if (today === day) return;
    const end = dayEnd.current;
    // The morning begins with today, whatever was looked at before. Who logs past midnight goes on.
    const isNight = Date.now() - end < A_WHILE;
    if (suvSingleDay === day || !isNight || !isSomebodyThere()) setSuvSingleDay(today);
    if (today < day) return;
    dayEnd.current = getDayEnd();
    if (Date.now() > end) markLongRunningAndWarn(end);
  };

  const { formatted } = useDayChangeCheck(todayManager.getToday());
  const followReportedDay = useCallbackRef(() => {
    if (formatted !== todayManager.getToday()) followToday();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each day that is reported
  useEffect(followReportedDay, [formatted]);

  const hasLeft = useRef(false);
  useOnMount(() => () => {
    hasLeft.current = true;
  });
  useMainListener(APP_RESTORE, async () => {
    followToday();
    await waitForNetwork();
    if (hasLeft.current) return;
    await reload();
    cellsWrapper.dispatch({ type: 'REBUILD_ALL_CELLS' });
  });
};
