import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { getTimersForLoggedTime, getTotalMsFromAtTimer } from '@/common/dunavo/util/timers';
import type { TimerWithLoggedTime } from '@/common/selectors/timer';
import { getTimersWithExternalMeta, isTimerOf } from '@/common/selectors/timer';
import { useAppSelectorStrict } from '@/common/store';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { formatMsAsClockTime } from '@/libs/hours/durations';
import { TRAY_TIME, WINDOW_SIGHT } from '@/messenger/messages';
import { useMainListener } from '@/messenger/useMainListener';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { useUser } from '../store/hooks/records';
import { ActiveTimerContext } from './ActiveTimerContext';
import { StartAnnouncement } from './StartAnnouncement';
import type { TimerEntity } from './toTimerStartRequest';
import { useTimerCommands } from './useTimerCommands';

const TICK = 1000;

const useElapsedMs = (timer: TimerWithLoggedTime | undefined) => {
  const [elapsed, setElapsed] = useState(() => getTotalMsFromAtTimer(timer));
  const tick = useCallbackRef(() => setElapsed(getTotalMsFromAtTimer(timer)));

  useEffect(() => {
    tick();
    if (!timer) return undefined;
    const ticking = setInterval(tick, TICK);
    return () => clearInterval(ticking);
  }, [timer, tick]);
  // What stood still out of sight is right as soon as it is seen.
  useMainListener(WINDOW_SIGHT, tick);

  return elapsed;
};

/** Knows the account's running timer, and tells the tray of it. */
export const ActiveTimerProvider = ({ children }: { children: ReactNode }) => {
  const timers = useAppSelectorStrict(getTimersWithExternalMeta);
  const { account_id } = useUser();
  const activeTimer = useMemo(
    () => timers.find((timer) => timer.active && isTimerOf(account_id, timer)),
    [timers, account_id],
  );
  const activeMs = useElapsedMs(activeTimer);
  const { startTimer, stopTimer, settledCommands } = useTimerCommands(activeTimer?._id);

  const sendToShell = useMainMessenger();
  useEffect(() => {
    sendToShell(TRAY_TIME, activeTimer ? formatMsAsClockTime(activeMs) : '');
  }, [sendToShell, activeTimer, activeMs]);

  const getActiveTimerForLoggedTime = useCallback(
    (entity: TimerEntity) => getTimersForLoggedTime(entity, timers, true)[0],
    [timers],
  );

  const value = useMemo(
    () => ({
      activeTimer,
      activeMs,
      startTimer,
      stopTimer,
      getActiveTimerForLoggedTime,
      settledCommands,
    }),
    [activeTimer, activeMs, startTimer, stopTimer, getActiveTimerForLoggedTime, settledCommands],
  );
  return (
    <ActiveTimerContext value={value}>
      {children}
      <StartAnnouncement timer={activeTimer} />
    </ActiveTimerContext>
  );
};
