import { reloadPersonDay } from '@/common/actions/loggedTimes/loadLoggedTimes';
import { createTimer, hasTimes, stopTimer, updateTimer } from '@/common/actions/timer';
import { reloadTimers } from '@/common/actions/timer/reloadTimers';
import type { TimerCreateRequest } from '@/common/api3/timers/timers';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import { getTimerById, getTimersWithExternalMeta } from '@/common/selectors/timer';
import type { AppThunk } from '@/common/state/appThunk';
import type { ReduxState } from '@/common/state/reduxState';
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { keepTime, type TimeRequest, type UnsavedTime } from '../store/unsavedTimes';

const getTimersOfWork = (state: ReduxState, { logged_time_id, ...task }: TimerCreateRequest) => {
  const timers = getTimersWithExternalMeta(state);
  return logged_time_id
    ? timers.filter(
        ({ deleted, external_meta }) => !deleted && external_meta?.id === logged_time_id,
      )
    : getTimersForLoggedTime({ ...task, isTaskReference: true }, timers);
};

/** Whether the service has it, or somebody has settled it otherwise. */
export const isTimeSettled = (state: ReduxState, { request, former }: UnsavedTime): boolean => {
  if (!('_id' in request)) {
    const { logged_time_id } = request;
    const isEntryDeleted = Boolean(logged_time_id && !getLoggedTime(state, logged_time_id));
    return (
      isEntryDeleted || getTimersOfWork(state, request).some((timer) => hasTimes(timer, request))
    );
  }
  const timer = getTimerById(state, request._id);
  if (!timer || timer.deleted || !former) return true;
  // Midnight ends what no stop has reached.
  const isAsBefore = former.end_timestamp
    ? hasTimes(timer, former)
    : timer.active || timer.long_running;
  return hasTimes(timer, request) || !isAsBefore;
};

/** Brings all to the store by which a time counts as settled; resolves with whether it could. */
export const lookForTime =
  ({ request, former }: UnsavedTime): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(reloadTimers()))) return false;
    if (!('_id' in request)) return dispatch(reloadPersonDay(request));
    // A stop wants another end alone; the start may have been corrected since.
    const { start_timestamp } = getTimerById(getState(), request._id) ?? request;
    if (!former?.end_timestamp) request.start_timestamp = start_timestamp;
    return true;
  };

export const sendTime =
  (time: UnsavedTime): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // It may have arrived since somebody was asked.
    if (isTimeSettled(getState(), time)) return true;
    const { request } = time;
    if (!('_id' in request)) {
      // The disk holds no names.
      const name = request.task_id && { task_name: getTaskName(getState(), request) };
      return dispatch(createTimer({ ...name, ...request }));
    }
    const getStored = () => getTimerById(getState(), request._id);
    if (getStored()?.active) {
      if (!(await dispatch(stopTimer(request._id)))) return false;
      // It ended now, which isn't what was wanted; the program may end before that is put right.
      const { start_timestamp, end_timestamp } = getStored() ?? request;
      const ended = { ...time, former: { start_timestamp, end_timestamp } };
      return keepTime(ended, dispatch(updateTimer(request)));
    }
    return dispatch(updateTimer(request));
  };

export const isRunning = (state: ReduxState, request: TimeRequest): boolean =>
  '_id' in request && getTimerById(state, request._id)?.active === true;

const getEntry = (state: ReduxState, request: TimeRequest) => {
  const isStored = '_id' in request;
  const timer = isStored ? getTimerById(state, request._id) : undefined;
  return getLoggedTime(state, (isStored ? timer?.external_meta?.id : request.logged_time_id) ?? '');
};

/** The day that it counts for: its moments may be those of another one. */
export const getTimeDay = (state: ReduxState, { request, former }: UnsavedTime): DateText =>
  'date' in request
    ? request.date
    : (getEntry(state, request)?.date ??
      former?.date ??
      formatToTavroDate(new Date(request.start_timestamp)));

/** The lock may have come since the time was typed. */
export const isDayLocked = (state: ReduxState, day: DateText): boolean =>
  day <= (getLockPeriodDates(state).latest ?? '');

/** What somebody worked on then, where that is loaded. */
export const getTaskName = (state: ReduxState, request: TimeRequest): string | undefined => {
  const task = 'task_id' in request ? state.tasks.tasks[String(request.task_id)] : undefined;
  return getEntry(state, request)?.task_name ?? task?.name;
};
