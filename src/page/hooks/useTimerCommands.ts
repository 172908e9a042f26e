import { useCallback, useRef } from 'react';
import { startTimer as requestStart, stopTimer as requestStop } from '@/common/actions/timer';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import { isExcerpt } from '@/common/lib/notes';
import { delay } from '@/common/lib/promise';
import { formatDate } from '@/common/lib/utils/formatDate';
import { getActiveTimer, getTimersWithExternalMeta } from '@/common/selectors/timer';
import { useAppStoreStrict } from '@/common/store';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { logEvent } from '@/libs/web/analytics/analytics';
import { useSnackbar } from '@/ui/deprecated/Snackbar';
import { aboveNotice } from '../components/TimerSchedule/connectionNotice.css';
import { withoutNotice } from '../lib/connection';
import { completeNotes } from './completeNotes';
import { type TimerEntity, toTimerStartRequest } from './toTimerStartRequest';
import { useSettledCommands } from './useSettledCommands';

/** Until the day view has moved to today. */
const MOVE_TO_TODAY = 500;
const FROM_EDGE = 15;
/** Clear of the drawer's stop button. */
const ABOVE_DRAWER = 82;
/** How long a start that hangs holds up the next one. */
const LONGEST_TURN = 5000;

const NOT_STARTED = 'Timer didn’t start. Try again.';
const NOT_STOPPED = 'Timer didn’t stop. Try again.';

/** Runs starts in the order of the presses, so that the last one goes on; the first runs at once. */
const useTurns = () => {
  const latest = useRef<Promise<unknown>>(undefined);
  return useCallback((start: () => Promise<void>) => {
    const earlier = latest.current;
    const own = earlier ? Promise.race([earlier, delay(LONGEST_TURN)]).then(start) : start();
    const end = () => {
      if (latest.current === ended) latest.current = undefined;
    };
    const ended = own.then(end, end);
    latest.current = ended;
    return own;
  }, []);
};

/** Starts and stops timers of the current account, and tells of what the service didn't take. */
export const useTimerCommands = () => {
  const { dispatch, getState } = useAppStoreStrict();
  const { showSnackbar, showError, closeSnackbar } = useSnackbar();
  const { settledCommands, follow } = useSettledCommands();
  const takeTurn = useTurns();

  const refusals = useRef(0);
  const tellIfRefused = useCallback(
    async (command: () => Promise<boolean>, message: string) => {
      // What became of an earlier press says nothing of this one.
      closeSnackbar(`refusal ${refusals.current}`);
      // A lost answer says nothing yet: the service may have done it all the same.
      if (await withoutNotice(command)) return;
      refusals.current += 1;
      showError(message, {
        id: `refusal ${refusals.current}`,
        space: ABOVE_DRAWER,
        style: aboveNotice,
      });
    },
    [showError, closeSnackbar],
  );

  const startTimer = useCallback(
    async (entity: TimerEntity, toToday: () => void) => {
      const isOfToday = entity.date === getTodaysDate();
      const [existingTimer] = getTimersForLoggedTime(entity, getTimersWithExternalMeta(getState()));

      const start = async () => {
        if (existingTimer) console.log('Using existing timer', existingTimer);
        const known = toTimerStartRequest(entity, { isOfToday, existingTimer });
        const request = isExcerpt(known.notes)
          ? await withoutNotice(() => completeNotes(known, dispatch))
          : known;
        await tellIfRefused(() => dispatch(requestStart(request)), NOT_STARTED);
        logEvent('START_TIMER', {
          ...request,
          ...(existingTimer && { timerId: existingTimer._id }),
        });
      };

      if (isOfToday) {
        follow(takeTurn(start));
        return;
      }
      toToday();
      showSnackbar(`Starting task from ${formatDate(entity.date, 'eee dd LLL')}`, {
        showClose: true,
        placement: 'top',
        space: FROM_EDGE,
        style: { left: 'auto', right: FROM_EDGE },
      });
      follow(takeTurn(() => delay(MOVE_TO_TODAY).then(start)));
    },
    [dispatch, getState, showSnackbar, follow, takeTurn, tellIfRefused],
  );

  const stopTimer = useCallback(() => {
    const activeTimer = getActiveTimer(getState());
    if (!activeTimer) return;
    follow(tellIfRefused(() => dispatch(requestStop(activeTimer._id)), NOT_STOPPED));
    logEvent('STOP_TIMER', { activeTimerId: activeTimer._id });
  }, [dispatch, getState, follow, tellIfRefused]);

  return { startTimer, stopTimer, settledCommands };
};
