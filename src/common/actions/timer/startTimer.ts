import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { api3 } from '../../api3/api3';
import { liveUpdateSession } from '../../lib/request/liveUpdateSession';
import { rememberSession } from '../../lib/request/sessionCaches';
import { getJWTAccessToken } from '../../lib/request/tokens/getJWTAccessToken';
import { compareClocks } from '../../lib/timer/serviceClock';
import { isFullLoggedTime } from '../../selectors/loggedTimes';
import { getOwnRunningTimers } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import { LOGGED_TIME_CREATED } from '../loggedTimes/actionTypes';
import { TIMER_START } from './actionTypes';
import { getTimerOf, isNewAmong, type OnProhibited, sendTimerChange } from './changeTimer';
import { keepLatestTimer } from './keepLatestTimer';
import { ensureActiveTimerLoaded, ensureTimerLoaded } from './loadTimers';
import { getLatestTimer } from './overruns';
import { LONG_WAIT, sendStop } from './stopTimer';

/** Whether the timer's entry is the one that the request asked for. */
const isAskedFor = (
  { loggedTimes }: ReduxState,
  { external_meta }: Timer,
  { logged_time_id, task_meta_id, task_name }: TimerStartRequest,
) => {
  const entryId = external_meta?.id ?? '';
  if (logged_time_id) return entryId === logged_time_id;
  const entry = loggedTimes.loggedTimes[entryId];
  if (!isFullLoggedTime(entry)) return false;
  return task_meta_id ? entry.task_meta_id === task_meta_id : entry.task_name === task_name;
};

type Prepared = TimerStartRequest | Promise<TimerStartRequest>;

const startNext =
  (
    prepared: Prepared,
    onProhibited: OnProhibited | undefined,
    isSameSession: () => boolean,
    isInTime: () => boolean,
  ): AppThunk<Promise<{ isTaken: Promise<boolean> }>> =>
  async (dispatch, getState) => {
    const request = await prepared;
    // It would stop the timers of the next person, or start one for them.
    const notStarted = { isTaken: Promise.resolve(false) };
    if (!isSameSession()) return notStarted;
    // Once a timer has started, the slice counts as loaded.
    const isLoadDue = getState().timer.loadState === 'LOAD_FAILED';
    const stops = getOwnRunningTimers(getState()).map(({ _id }) => dispatch(sendStop(_id)).sent);
    // A timer that can't be stopped now doesn't hold the new one up.
    await Promise.all(stops);
    if (!isSameSession()) return notStarted;

    const { sent, end, isTaken } = dispatch(
      sendTimerChange({
        kind: 'press',
        failure: 'There was an error while starting a timer',
        request,
        day: request,
        onProhibited,
        send: async (tellStore) => {
          // Else the request itself would wait for it.
          await dispatch(getJWTAccessToken());
          const askedAt = Date.now();
          // It would run from now on, though on the day of the press, and its person may be gone.
          if (!isSameSession() || !isInTime()) throw new Error('The start comes too late');
          const answer = await api3.startTimer(request);
          const timer = getTimerOf(answer);
          compareClocks(askedAt, timer.start_timestamp);
          tellStore({ type: TIMER_START, timer: { ...request, ...timer } });
          const { date } = answer;
          tellStore({
            type: LOGGED_TIME_CREATED,
            loggedTime: { ...answer, start_date: date, end_date: date },
          });
        },
        isIn: (_timers, earlier) => {
          const latest = getLatestTimer(getState());
          return Boolean(
            latest && isNewAmong(earlier, latest) && isAskedFor(getState(), latest, request),
          );
        },
      }),
    );

    const keepOnlyThisOne = async () => {
      // What was given up may still start.
      if (!(await isTaken)) await end;
      dispatch(keepLatestTimer());
      if (isLoadDue) return dispatch(ensureTimerLoaded(true));
      // Without live updates another device's timer may run unseen.
      if (liveUpdateSession.isOpen) return;
      await dispatch(ensureActiveTimerLoaded());
      dispatch(keepLatestTimer());
    };
    keepOnlyThisOne();
    await sent;
    return { isTaken };
  };

let latestStart: Promise<unknown> = Promise.resolve();

/**
 * Starts a timer once the account's running ones have been stopped. Of two starts at once the later
 * one waits for the requests of the first, or neither would know of the other's timer; it doesn't
 * wait until the first one is sure of what else runs. A request that is still being prepared has its
 * turn all the same, so that the last press wins.
 */
export const startTimer =
  (request: Prepared, onProhibited?: OnProhibited): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSameSession = rememberSession();
    const [pressedAt, day] = [Date.now(), getTodaysDate()];
    const isInTime = () => Date.now() - pressedAt <= LONG_WAIT && day === getTodaysDate();
    const start = () => dispatch(startNext(request, onProhibited, isSameSession, isInTime));
    const sent = latestStart.then(start, start);
    latestStart = sent;
    return (await sent).isTaken;
  };
