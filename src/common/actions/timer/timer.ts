import type { Timer } from '@/libs/types/timer';
import { api3 } from '../../api3/api3';
import type { TimerCreateRequest, TimerUpdateRequest } from '../../api3/timers/timers';
import type { AppThunk } from '../../state/appThunk';
import { LOGGED_TIME_CREATED, LOGGED_TIME_UPDATED } from '../loggedTimes/actionTypes';
import type { TimerAction } from './actionRecords';
import { TIMER_CREATE, TIMER_DELETE, TIMER_UPDATE } from './actionTypes';
import { changeTimer, getTimerOf, isNewAmong, type TimerChange } from './changeTimer';

// All operations, also those that start and stop, resolve with whether the service took the change,
// and log why it did not.

const hasTimes = (timer: Timer, times: Pick<Timer, 'start_timestamp' | 'end_timestamp'>) =>
  timer.start_timestamp === times.start_timestamp && timer.end_timestamp === times.end_timestamp;

/** Adds a finished timer to an entry or to a scheduled task. */
export const createTimer = (request: TimerCreateRequest): AppThunk<Promise<boolean>> =>
  changeTimer({
    kind: 'time',
    failure: 'There was an error while creating a timer',
    request,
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
      timers.some((timer) => hasTimes(timer, request) && isNewAmong(earlier, timer)),
  });

export const updating = (request: TimerUpdateRequest): TimerChange => ({
  kind: 'time',
  failure: 'There was an error while updating a timer',
  request,
  timerId: request._id,
  send: async (tellStore) => {
    const answer = await api3.updateTimer(request);
    tellStore({ type: LOGGED_TIME_UPDATED, loggedTime: answer });
    tellStore({ type: TIMER_UPDATE, timer: getTimerOf(answer) });
  },
  isIn: (timers) => timers.some((timer) => timer._id === request._id && hasTimes(timer, request)),
});

export const updateTimer = (request: TimerUpdateRequest): AppThunk<Promise<boolean>> =>
  changeTimer(updating(request));

export const deleteTimer =
  (timerId: string): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(
      changeTimer({
        kind: 'time',
        failure: 'There was an error while deleting a timer',
        request: timerId,
        timerId,
        send: async (tellStore) => {
          tellStore({ type: LOGGED_TIME_UPDATED, loggedTime: await api3.deleteTimer(timerId) });
          dispatch<TimerAction>({ type: TIMER_DELETE, timerId });
        },
        isIn: (timers) => !timers.some(({ _id, deleted }) => _id === timerId && !deleted),
      }),
    );
