import { logger } from '@/libs/logger/logger';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { api3 } from '../../api3/api3';
import type { TimerCreateRequest, TimerUpdateRequest } from '../../api3/timers/timers';
import type { AppThunk } from '../../store/types';
import { LOGGED_TIME_CREATED, LOGGED_TIME_UPDATED } from '../loggedTimes/actionTypes';
import type { TimerAction } from './actionRecords';
import { TIMER_CREATE, TIMER_DELETE, TIMER_START, TIMER_STOP, TIMER_UPDATE } from './actionTypes';
import { changeTimer, getTimerOf } from './changeTimer';
import { ensureTimerLoaded } from './loadTimers';

// All operations resolve with whether the service took the change, and log why it did not.

const isNew = ({ _id }: Timer, earlier: readonly Timer[]) =>
  !earlier.some((timer) => timer._id === _id);

const hasTimes = (timer: Timer, times: Pick<Timer, 'start_timestamp' | 'end_timestamp'>) =>
  timer.start_timestamp === times.start_timestamp && timer.end_timestamp === times.end_timestamp;

export const stopTimer = (timerId: string): AppThunk<Promise<boolean>> =>
  changeTimer({
    failure: 'There was an error while stopping a timer',
    timerId,
    send: async (tellStore) => {
      const answer = await api3.stopTimer(timerId);
      tellStore({ type: LOGGED_TIME_CREATED, loggedTime: answer });
      const timer = getTimerOf(answer);
      const end_timestamp = timer.end_timestamp ?? Date.now();
      tellStore({ type: TIMER_STOP, timerId, timer: { ...timer, end_timestamp } });
    },
    isIn: (timers) => !timers.some(({ _id, active }) => _id === timerId && active),
  });

const isRunningFor = (accountId: number | undefined) => (timer: Timer) =>
  timer.active && timer.external_meta?.account_id === accountId;

const stopRunningTimers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    // After a failed load the store may not know of a timer that runs.
    if (getState().timer.loadState === 'LOAD_FAILED') await dispatch(ensureTimerLoaded());
    const { timer, currentUser } = getState();
    const running = timer.timers.filter(isRunningFor(currentUser.account_id));
    await Promise.all(running.map(({ _id }) => dispatch(stopTimer(_id))));
  } catch (error) {
    logger.error(
      'There was an error while stopping the active timers, as part of starting a new timer',
      error,
    );
  }
};

let latestStart: TimerStartRequest | undefined;

/** Starts a timer once the account's running ones have been stopped. */
export const startTimer =
  (request: TimerStartRequest): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { account_id } = getState().currentUser;
    const isOwn = isRunningFor(account_id);
    let startedId = '';
    latestStart = request;
    await dispatch(stopRunningTimers());

    const isStarted = await dispatch(
      changeTimer({
        failure: 'There was an error while starting a timer',
        day: request,
        send: async (tellStore) => {
          const answer = await api3.startTimer(request);
          const timer = getTimerOf(answer);
          startedId = timer._id;
          tellStore({ type: TIMER_START, timer: { ...request, ...timer } });
          const { date } = answer;
          tellStore({
            type: LOGGED_TIME_CREATED,
            loggedTime: { ...answer, start_date: date, end_date: date },
          });
        },
        isIn: (timers, earlier) => timers.some((timer) => isOwn(timer) && isNew(timer, earlier)),
      }),
    );

    // A later start could not know of this timer while it was on its way, and two would run now.
    const { timer, currentUser } = getState();
    const isRunning = timer.timers.some(({ _id, active }) => _id === startedId && active);
    if (latestStart !== request && isRunning && currentUser.account_id === account_id) {
      await dispatch(stopTimer(startedId));
    }
    return isStarted;
  };

/** Adds a finished timer to an entry or to a scheduled task. */
export const createTimer = (request: TimerCreateRequest): AppThunk<Promise<boolean>> =>
  changeTimer({
    failure: 'There was an error while creating a timer',
    day: request,
    send: async (tellStore) => {
      const answer = await api3.createTimer(request);
      const { date } = answer;
      tellStore({
        type: LOGGED_TIME_CREATED,
        loggedTime: { ...answer, start_date: date, end_date: date },
      });
      tellStore({ type: TIMER_CREATE, timer: getTimerOf(answer) });
    },
    isIn: (timers, earlier) =>
      timers.some((timer) => hasTimes(timer, request) && isNew(timer, earlier)),
  });

export const updateTimer = (request: TimerUpdateRequest): AppThunk<Promise<boolean>> =>
  changeTimer({
    failure: 'There was an error while updating a timer',
    timerId: request._id,
    send: async (tellStore) => {
      const answer = await api3.updateTimer(request);
      tellStore({ type: LOGGED_TIME_UPDATED, loggedTime: answer });
      tellStore({ type: TIMER_UPDATE, timer: getTimerOf(answer) });
    },
    isIn: (timers) => timers.some((timer) => timer._id === request._id && hasTimes(timer, request)),
  });

export const deleteTimer =
  (timerId: string): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(
      changeTimer({
        failure: 'There was an error while deleting a timer',
        timerId,
        send: async (tellStore) => {
          tellStore({ type: LOGGED_TIME_UPDATED, loggedTime: await api3.deleteTimer(timerId) });
          dispatch<TimerAction>({ type: TIMER_DELETE, timerId });
        },
        isIn: (timers) => !timers.some(({ _id }) => _id === timerId),
      }),
    );
