import { useCallback } from 'react';
import type { OnProhibited } from '@/common/actions/timer/changeTimer';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import { isExcerpt } from '@/common/lib/notes';
import { delay } from '@/common/lib/promise';
import { getTimersWithExternalMeta, isTimerOf } from '@/common/selectors/timer';
import { useAppStoreStrict } from '@/common/store';
import { formatDate } from '@/libs/dates/formatDate';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { logEvent } from '@/libs/web/analytics/analytics';
import { useSnackbar } from '@/ui/deprecated/Snackbar';
import { pressStart, pressStop } from '../unsaved/timerPresses';
import { completeNotes } from './completeNotes';
import { type TimerEntity, toTimerStartRequest } from './toTimerStartRequest';
import { usePressNotice } from './usePressNotice';
import { useSettledCommands } from './useSettledCommands';

/** Until the day view has moved to today. */
const MOVE_TO_TODAY = 500;
const FROM_EDGE = 15;

const START = { underWay: 'Starting timer…', failed: 'Timer didn’t start.' };
const STOP = { underWay: 'Stopping timer…', failed: 'Timer didn’t stop.', isOfStop: true };

/** Starts and stops timers of the current account, and tells of what the service didn't take. */
export const useTimerCommands = (runningTimerId: string | undefined) => {
  const { dispatch, getState } = useAppStoreStrict();
  const { showSnackbar } = useSnackbar();
  const { settledCommands, follow } = useSettledCommands();
  const tellOf = usePressNotice(runningTimerId);

  const startTimer = useCallback(
    async (card: TimerEntity, toToday: () => void) => {
      // The card may have come before the people.
      const ownId = getState().currentUser.people_id;
      const entity = card.people_id || !ownId ? card : { ...card, people_id: ownId };
      const isOfToday = entity.date === getTodaysDate();
      const [existingTimer] = getTimersForLoggedTime(entity, getTimersWithExternalMeta(getState()));

      const known = toTimerStartRequest(entity, { isOfToday, existingTimer }, getState());
      const prepare = async () => {
        if (!isOfToday) await delay(MOVE_TO_TODAY);
        if (existingTimer) console.log('Using existing timer', existingTimer);
        return isExcerpt(known.notes) ? completeNotes(known, dispatch) : known;
      };
      const start = async (onProhibited: OnProhibited) => {
        const request = prepare();
        // A lost answer says nothing yet: the service may have done it all the same.
        const isTaken = await dispatch(pressStart(request, onProhibited, known));
        logEvent('START_TIMER', {
          ...(await request),
          ...(existingTimer && { timerId: existingTimer._id }),
        });
        return isTaken;
      };

      if (!isOfToday) {
        toToday();
        showSnackbar(`Starting task from ${formatDate(entity.date, 'eee dd LLL')}`, {
          showClose: true,
          placement: 'top',
          space: FROM_EDGE,
          style: { left: 'auto', right: FROM_EDGE },
        });
      }
      follow(tellOf(start, START));
    },
    [dispatch, getState, showSnackbar, follow, tellOf],
  );

  /** Another device may have started one beside it: of an entity its own is stopped. */
  const stopTimer = useCallback(
    (entity?: TimerEntity) => {
      const { account_id } = getState().currentUser;
      const running = getTimersWithExternalMeta(getState()).filter(
        (timer) => timer.active && isTimerOf(account_id, timer),
      );
      const stopped = entity ? getTimersForLoggedTime(entity, running) : running.slice(0, 1);
      const stop = async (onProhibited: OnProhibited) => {
        const stops = stopped.map((timer) => {
          logEvent('STOP_TIMER', { activeTimerId: timer._id });
          return dispatch(pressStop(timer, onProhibited));
        });
        return !(await Promise.all(stops)).includes(false);
      };
      follow(tellOf(stop, STOP));
    },
    [dispatch, getState, follow, tellOf],
  );

  return { startTimer, stopTimer, settledCommands };
};
