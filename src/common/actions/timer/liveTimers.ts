import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import type { AppThunk } from '../../state/appThunk';
import type { LoggedTimeCreatedAction } from '../loggedTimes/actionRecords';
import { LOGGED_TIME_CREATED } from '../loggedTimes/actionTypes';
import type { TimerAction } from './actionRecords';
import { TIMER_CREATE, TIMER_DELETE, TIMER_START, TIMER_UPDATE } from './actionTypes';
import { keepLatestTimer } from './keepLatestTimer';

/** One timer or several; those that started or stopped hold the fields of their entry too. */
type Payload<Record> = Record | Record[];
type TimerOfEntry = Timer & RawLoggedTime;

const dispatchTimers =
  (
    type: typeof TIMER_CREATE | typeof TIMER_START | typeof TIMER_UPDATE,
    payload: Payload<Timer>,
  ): AppThunk =>
  (dispatch) => {
    for (const timer of [payload].flat()) dispatch<TimerAction>({ type, timer });
  };

const dispatchTimersAndEntries =
  (type: typeof TIMER_START | typeof TIMER_UPDATE, payload: Payload<TimerOfEntry>): AppThunk =>
  (dispatch) => {
    for (const timer of [payload].flat()) {
      dispatch<TimerAction>({ type, timer });
      dispatch<LoggedTimeCreatedAction>({ type: LOGGED_TIME_CREATED, loggedTime: { ...timer } });
    }
  };

/** Another device may not have known of the timer that ran until then. */
export const startTimerFromLiveUpdate =
  (payload: Payload<TimerOfEntry>): AppThunk =>
  (dispatch, getState) => {
    dispatchTimersAndEntries(TIMER_START, payload)(dispatch, getState);
    dispatch(keepLatestTimer());
  };

export const stopTimerFromLiveUpdate = (payload: Payload<TimerOfEntry>): AppThunk =>
  dispatchTimersAndEntries(TIMER_UPDATE, payload);

export const createTimerFromLiveUpdate = (payload: Payload<Timer>): AppThunk =>
  dispatchTimers(TIMER_CREATE, payload);

export const updateTimerFromLiveUpdate = (payload: Payload<Timer>): AppThunk =>
  dispatchTimers(TIMER_UPDATE, payload);

export const deleteTimerFromLiveUpdate =
  (timerId: string): AppThunk =>
  (dispatch) => {
    dispatch<TimerAction>({ type: TIMER_DELETE, timerId });
  };
