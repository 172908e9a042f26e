import { sendScheduleChange } from '../../api3/scheduleChange';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import type { AppThunk } from '../../state/appThunk';
import type { TaskScheduleChangeAction } from '../tasks/actionRecords';
import { REPLACE_TASK_SUCCESS } from '../tasks/actionTypes';
import type { TimeoffProgressAction, TimeoffsAction } from './actionRecords';
import {
  CREATE_TIMEOFF_SUCCESS,
  INSERT_TIMEOFF,
  INSERT_TIMEOFF_FAILURE,
  INSERT_TIMEOFF_SUCCESS,
  REPLACE_TIMEOFF,
  REPLACE_TIMEOFF_FAILURE,
  REPLACE_TIMEOFF_SUCCESS,
} from './actionTypes';
import { formatTimeoffForRequest, type TimeoffToSave } from './formatTimeoffForRequest';
import { getStoredTimeoff } from './getStoredTimeoff';

/** Called when the request fails; the schedule hands over a record here, which is ignored. */
type OnError = (() => void) | object;

const callBack = (onError: OnError | undefined) => {
  if (typeof onError === 'function') onError();
};

/** Moves on what the person has planned from these days on. */
export const insertTimeoff =
  (timeoff: TimeoffToSave, onError?: OnError): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch<TimeoffProgressAction>({ type: INSERT_TIMEOFF, timeoff });
    const receive = awaitAnswer(dispatch);
    try {
      const response = await sendScheduleChange(
        'schedule/insert/timeoff',
        formatTimeoffForRequest(timeoff),
      );
      receive<TimeoffsAction>({ type: INSERT_TIMEOFF_SUCCESS, response, item: timeoff });
    } catch (error) {
      callBack(onError);
      dispatch<TimeoffProgressAction>({ type: INSERT_TIMEOFF_FAILURE, error });
      throw error;
    }
  };

/** Takes the place of what the person has planned on these days. */
export const replaceTimeoff =
  (timeoff: TimeoffToSave, onError?: OnError): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch<TimeoffProgressAction>({ type: REPLACE_TIMEOFF, timeoff });
    const receive = awaitAnswer(dispatch);
    const previous = getStoredTimeoff(getState(), timeoff);
    try {
      const response = await sendScheduleChange(
        'schedule/replace/timeoff',
        formatTimeoffForRequest(timeoff),
      );
      if (response.delete) {
        receive<TimeoffsAction>({ type: REPLACE_TIMEOFF_SUCCESS, response, item: timeoff });
        return;
      }
      // Nothing gave way, so that this can be undone like the creation of a time off.
      const [first, ...others] = response.timeoff ?? [];
      const created = first && { ...first, previous };
      if (created) receive<TimeoffsAction>({ type: CREATE_TIMEOFF_SUCCESS, item: created });
      receive<TaskScheduleChangeAction>({
        type: REPLACE_TASK_SUCCESS,
        response: created ? { ...response, timeoff: [created, ...others] } : response,
        item: timeoff,
      });
    } catch (error) {
      callBack(onError);
      dispatch<TimeoffProgressAction>({ type: REPLACE_TIMEOFF_FAILURE, error });
      throw error;
    }
  };
