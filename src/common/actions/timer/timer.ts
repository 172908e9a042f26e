import { logger } from '@/libs/logger/logger';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { api3 } from '../../api3/api3';
import type { TimerCreateRequest, TimerUpdateRequest } from '../../api3/timers/timers';
import type { ReduxState } from '../../store/reduxState';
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

const stopTimers =
  (isToStop: (timer: Timer) => boolean): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    Promise.all(
      getState()
        .timer.timers.filter(isToStop)
        .map(({ _id }) => dispatch(stopTimer(_id))),
    );

const isOwnRunning =
  ({ currentUser }: ReduxState) =>
  ({ active, external_meta }: Timer) =>
    active && external_meta?.account_id === currentUser.account_id;

const startNext =
  (request: TimerStartRequest): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // After a failed load the store may not know of a timer that runs.
    if (getState().timer.loadState === 'LOAD_FAILED') await dispatch(ensureTimerLoaded());
    const isOwn = isOwnRunning(getState());
    await dispatch(stopTimers(isOwn)).catch((error) => {
      logger.error(
        'There was an error while stopping the active timers, as part of starting a new timer',
        error,
      );
    });
    const { timers: earlier } = getState().timer;

    const isStarted = await dispatch(
      changeTimer({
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
        isIn: (timers) => timers.some((timer) => isOwn(timer) && isNew(timer, earlier)),
      }),
    );
    // A timer that could not be stopped doesn't hold the new one up, but only one may go on.
    if (isStarted) await dispatch(stopTimers((timer) => isOwn(timer) && !isNew(timer, earlier)));
    return isStarted;
  };

let latestStart: Promise<unknown> = Promise.resolve();

/**
 * Starts a timer once the account's running ones have been stopped. Of two starts at once the later
 * one waits, or neither would know of the other's timer and both would run.
 */
export const startTimer =
  (request: TimerStartRequest): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    const start = () => dispatch(startNext(request));
    const started = latestStart.then(start, start);
    latestStart = started;
    return started;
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
