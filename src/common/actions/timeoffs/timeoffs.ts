import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { RawTimeoff, StoredTimeoff } from '@/libs/types/timeoff';
import { asDateText } from '../../lib/asDateText';
import { cleanUpRepeatState } from '../../lib/cleanUpRepeatState';
import { formatTimeoffId } from '../../lib/formatters';
import { request } from '../../lib/request/request';
import { followEdit } from '../../lib/unsavedEdits';
import { generateId } from '../../lib/utils/generateId';
import type { ReduxState } from '../../store/reduxState';
import type { AppThunk } from '../../store/types';
import type { TaskScheduleChangeAction } from '../tasks/actionRecords';
import { REPLACE_TASK_SUCCESS } from '../tasks/actionTypes';
import type {
  TimeoffDeleteFailedAction,
  TimeoffProgressAction,
  TimeoffsAction,
} from './actionRecords';
import {
  CREATE_TIMEOFF,
  CREATE_TIMEOFF_FAILURE,
  CREATE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF,
  DELETE_TIMEOFF_FAILURE,
  DELETE_TIMEOFF_SUCCESS,
  INSERT_TIMEOFF,
  INSERT_TIMEOFF_FAILURE,
  INSERT_TIMEOFF_SUCCESS,
  REPLACE_TIMEOFF,
  REPLACE_TIMEOFF_FAILURE,
  REPLACE_TIMEOFF_SUCCESS,
  UPDATE_TIMEOFF,
  UPDATE_TIMEOFF_FAILURE,
  UPDATE_TIMEOFF_SUCCESS,
} from './actionTypes';
import { formatTimeoffForRequest, type TimeoffToSave } from './formatTimeoffForRequest';
import { watchTimeoffs } from './watchTimeoffs';

export { generateId };

type SavedTimeoff = TimeoffToSave & { timeoff_id: number | string };

type CreateOptions = { undoBatchId?: unknown };

type UpdateOptions = CreateOptions & {
  /** The time off before the edit, which may have changed the stored record itself. */
  originalEntity?: StoredTimeoff;
  /** The service holds the change already. */
  taskWasntUpdated?: boolean;
};

/** Called when the request fails; the schedule hands over a record here, which is ignored. */
type OnError = (() => void) | object;

/** The time off in the form in which the store and the service know it. */
const withDateTexts = <Given extends TimeoffToSave>(timeoff: Given) => ({
  ...timeoff,
  start_date: asDateText(timeoff.start_date),
  end_date: asDateText(timeoff.end_date),
  repeat_end_date: timeoff.repeat_end_date && asDateText(timeoff.repeat_end_date),
});

const getStored = ({ timeoffs }: ReduxState, { timeoff_id }: TimeoffToSave) =>
  timeoff_id ? timeoffs.timeoffs[formatTimeoffId({ timeoff_id })] : undefined;

/** Shows the time off at once; when the service refuses it, it goes again and the promise rejects. */
export const createTimeoff =
  (timeoff: TimeoffToSave, { undoBatchId }: CreateOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const createdTs = timeoff.temporaryId || generateId();
    const unsaved = { ...withDateTexts(timeoff), timeoff_id: createdTs, createdTs };
    dispatch<TimeoffsAction>({ type: CREATE_TIMEOFF, item: unsaved });
    const { getSaved } = watchTimeoffs(getState);
    try {
      const answer = await request.post<RawTimeoff>('timeoffs', formatTimeoffForRequest(timeoff), {
        version: 'f3',
      });
      const [saved] = getSaved([answer]);
      dispatch<TimeoffsAction>(
        saved
          ? { type: CREATE_TIMEOFF_SUCCESS, item: { ...saved, createdTs }, undoBatchId }
          : { type: DELETE_TIMEOFF_SUCCESS, item: unsaved },
      );
    } catch (error) {
      dispatch<TimeoffsAction>({ type: CREATE_TIMEOFF_FAILURE, item: unsaved });
      throw error;
    }
  };

/** Shows the change at once; when the service refuses it, it is taken back and the promise rejects. */
export const updateTimeoff =
  (
    timeoff: SavedTimeoff,
    { originalEntity, taskWasntUpdated = false, undoBatchId }: UpdateOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const replaced = getStored(getState(), timeoff);
    const previous = originalEntity ?? replaced;
    const item = cleanUpRepeatState(withDateTexts(timeoff));
    dispatch<TimeoffsAction>({ type: UPDATE_TIMEOFF, item, previous });
    const edit = followEdit({ previous, replaced, shown: getStored(getState(), timeoff) });
    try {
      const saved: RawTimeoff = taskWasntUpdated
        ? item
        : await request.put(`timeoffs/${formatTimeoffId(item)}`, formatTimeoffForRequest(item), {
            version: 'f3',
          });
      edit.save();
      dispatch<TimeoffProgressAction>({
        type: UPDATE_TIMEOFF_SUCCESS,
        item: { ...saved, priority_info: item.priority_info },
        previous,
        undoBatchId,
      });
    } catch (error) {
      dispatch<TimeoffsAction>({
        type: UPDATE_TIMEOFF_FAILURE,
        error,
        item,
        previous: edit.refuse(getStored(getState(), timeoff)),
      });
      throw error;
    }
  };

/**
 * The time off goes when the service has deleted it. Never rejects: after a refusal the promise
 * resolves with the record that tells of it.
 */
export const deleteTimeoff =
  (
    timeoff: Pick<RawTimeoff, 'timeoff_id'>,
  ): AppThunk<Promise<TimeoffDeleteFailedAction | undefined>> =>
  async (dispatch) => {
    dispatch<TimeoffProgressAction>({ type: DELETE_TIMEOFF, item: timeoff });
    try {
      await request.del(`timeoffs/${timeoff.timeoff_id}`, undefined, { version: 'f3' });
      dispatch<TimeoffsAction>({ type: DELETE_TIMEOFF_SUCCESS, item: timeoff });
      return undefined;
    } catch (error) {
      return dispatch<TimeoffDeleteFailedAction>({
        type: DELETE_TIMEOFF_FAILURE,
        item: timeoff,
        error,
      });
    }
  };

const sendScheduleChange = async (
  mode: 'insert' | 'replace',
  timeoff: TimeoffToSave,
  getState: () => ReduxState,
): Promise<ScheduleChangeResponse> => {
  const { getSaved } = watchTimeoffs(getState);
  const response = await request.post<ScheduleChangeResponse>(
    `schedule/${mode}/timeoff`,
    formatTimeoffForRequest(timeoff),
    { version: 'f3' },
  );
  return response.timeoff ? { ...response, timeoff: getSaved(response.timeoff) } : response;
};

const callBack = (onError: OnError | undefined) => {
  if (typeof onError === 'function') onError();
};

/** Moves on what the person has planned from these days on. */
export const insertTimeoff =
  (timeoff: TimeoffToSave, onError?: OnError): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch<TimeoffProgressAction>({ type: INSERT_TIMEOFF, timeoff });
    try {
      const response = await sendScheduleChange('insert', timeoff, getState);
      dispatch<TimeoffsAction>({ type: INSERT_TIMEOFF_SUCCESS, response, item: timeoff });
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
    const previous = getStored(getState(), timeoff);
    try {
      const response = await sendScheduleChange('replace', timeoff, getState);
      if (response.delete) {
        dispatch<TimeoffsAction>({ type: REPLACE_TIMEOFF_SUCCESS, response, item: timeoff });
        return;
      }
      // Nothing gave way, so that this can be undone like the creation of a time off.
      const [first, ...others] = response.timeoff ?? [];
      const created = first && { ...first, previous };
      if (created) dispatch<TimeoffsAction>({ type: CREATE_TIMEOFF_SUCCESS, item: created });
      dispatch<TaskScheduleChangeAction>({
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
