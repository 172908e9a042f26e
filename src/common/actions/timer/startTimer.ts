import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { api3 } from '../../api3/api3';
import { liveUpdateSession } from '../../lib/request/liveUpdateSession';
import { isFullLoggedTime } from '../../selectors/loggedTimes';
import { getOwnRunningTimers, getTimers } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import { LOGGED_TIME_CREATED } from '../loggedTimes/actionTypes';
import { TIMER_START } from './actionTypes';
import { getTimerOf, sendTimerChange } from './changeTimer';
import { keepLatestTimer } from './keepLatestTimer';
import { ensureActiveTimerLoaded, ensureTimerLoaded } from './loadTimers';
import { getLatestTimer } from './outrunTimers';
import { stopping } from './stopTimer';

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

/** The live connection that has told of every start since the running timers were asked for. */
let completeSince: string | undefined;

/** Ends timers that other devices started while no live update could tell of them. */
const endOthers = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { isOpen, uuid } = liveUpdateSession;
  if (isOpen && uuid === completeSince) return;
  const isLoaded = await dispatch(ensureActiveTimerLoaded());
  if (isOpen && isLoaded) completeSince = uuid;
  dispatch(keepLatestTimer());
};

const startNext =
  (request: TimerStartRequest): AppThunk<Promise<{ isTaken: Promise<boolean> }>> =>
  async (dispatch, getState) => {
    // Once a timer has started, the slice counts as loaded.
    const isLoadDue = getState().timer.loadState === 'LOAD_FAILED';
    const stops = getOwnRunningTimers(getState()).map(({ _id }) =>
      dispatch(sendTimerChange(stopping(_id))),
    );
    // A timer that can't be stopped now doesn't hold the new one up.
    await Promise.all(stops);

    const earlier = new Set(getTimers(getState()).map(({ _id }) => _id));
    const { isTaken } = await dispatch(
      sendTimerChange({
        failure: 'There was an error while starting a timer',
        day: request,
        send: async (tellStore) => {
          const answer = await api3.startTimer(request);
          tellStore({ type: TIMER_START, timer: { ...request, ...getTimerOf(answer) } });
          const { date } = answer;
          tellStore({
            type: LOGGED_TIME_CREATED,
            loggedTime: { ...answer, start_date: date, end_date: date },
          });
        },
        isIn: () => {
          const latest = getLatestTimer(getState());
          return Boolean(
            latest && !earlier.has(latest._id) && isAskedFor(getState(), latest, request),
          );
        },
      }),
    );

    const keepOnlyThisOne = async () => {
      if (!(await isTaken)) return;
      dispatch(keepLatestTimer());
      dispatch(isLoadDue ? ensureTimerLoaded(true) : endOthers());
    };
    keepOnlyThisOne();
    return { isTaken };
  };

let latestStart: Promise<unknown> = Promise.resolve();

/**
 * Starts a timer once the account's running ones have been stopped. Of two starts at once the later
 * one waits for the requests of the first, or neither would know of the other's timer; it doesn't
 * wait until the first one is sure of what else runs.
 */
export const startTimer =
  (request: TimerStartRequest): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const start = () => dispatch(startNext(request));
    const sent = latestStart.then(start, start);
    latestStart = sent;
    return (await sent).isTaken;
  };
