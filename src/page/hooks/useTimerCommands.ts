import { useCallback } from 'react';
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
import { isPlannedOn } from './isPlannedOn';
import { type TimerEntity, toTimerStartRequest } from './toTimerStartRequest';
import { usePressNotice } from './usePressNotice';
import { useSettledCommands } from './useSettledCommands';

/** Until the day view has moved to today. */
const MOVE_TO_TODAY = 500;
const FROM_EDGE = 15;

const START = { underWay: 'Starting timer…', failed: 'Timer didn’t start.' };
const STOP = { underWay: 'Stopping timer…', failed: 'Timer didn’t stop.', isOfStop: true };

/** The texts of a press, with what the service says to somebody who may not do it. */
const withReason = <Texts extends object>(own: Texts) => {
  const texts = { ...own, advice: 'Try again.' };
  const tellReason = (reason: string) => {
    texts.advice = reason;
  };
  return { texts, tellReason };
};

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

      const { texts, tellReason } = withReason(START);
      const prepare = async () => {
        if (!isOfToday) await delay(MOVE_TO_TODAY);
        if (existingTimer) console.log('Using existing timer', existingTimer);
        const isPlannedToday = isPlannedOn(getState(), entity, getTodaysDate());
        const known = toTimerStartRequest(entity, { isOfToday, isPlannedToday, existingTimer });
        return isExcerpt(known.notes) ? completeNotes(known, dispatch) : known;
      };
      const start = async () => {
        const request = prepare();
        // A lost answer says nothing yet: the service may have done it all the same.
        const isTaken = await dispatch(pressStart(request, tellReason));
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
      follow(tellOf(start(), texts));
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
      const { texts, tellReason } = withReason(STOP);
      const stops = stopped.map((timer) => {
        logEvent('STOP_TIMER', { activeTimerId: timer._id });
        return dispatch(pressStop(timer, tellReason));
      });
      const isTaken = Promise.all(stops).then((answers) => !answers.includes(false));
      follow(tellOf(isTaken, texts));
    },
    [dispatch, getState, follow, tellOf],
  );

  return { startTimer, stopTimer, settledCommands };
};
