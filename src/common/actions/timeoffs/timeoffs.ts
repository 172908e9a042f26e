import { asDateText } from '@/libs/dates/asDateText';
import type { RawTimeoff, StoredTimeoff } from '@/libs/types/timeoff';
import * as service from '../../api3/timeoffs';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { followEdit } from '../../lib/answers/followEdit';
import { sendDeletion } from '../../lib/answers/sendDeletion';
import { formatTimeoffId } from '../../lib/formatters';
import { cleanUpRepeatState } from '../../lib/scheduled/cleanUpRepeatState';
import { generateId } from '../../lib/utils/generateId';
import type { AppThunk } from '../../state/appThunk';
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
  UPDATE_TIMEOFF,
  UPDATE_TIMEOFF_FAILURE,
  UPDATE_TIMEOFF_SUCCESS,
} from './actionTypes';
import { formatTimeoffForRequest, type TimeoffToSave } from './formatTimeoffForRequest';
import { getStoredTimeoff } from './getStoredTimeoff';

export { generateId };

type SavedTimeoff = TimeoffToSave & { timeoff_id: number | string };

type CreateOptions = { undoBatchId?: unknown };

type UpdateOptions = CreateOptions & {
  /**
   * The time off before the edit, which may have changed the stored record itself. A repetition
   * lists the time off that it repeats first.
   */
  originalEntity?: StoredTimeoff & { allInstances?: readonly StoredTimeoff[] };
  /** The service holds the change already. */
  taskWasntUpdated?: boolean;
};

/** The time off in the form in which the store and the service know it. */
const withDateTexts = <Given extends TimeoffToSave>(timeoff: Given) => {
  const repeatEnd = timeoff.repeat_end_date ? asDateText(timeoff.repeat_end_date) : null;
  return {
    ...timeoff,
    start_date: asDateText(timeoff.start_date),
    end_date: asDateText(timeoff.end_date),
    repeat_end_date: repeatEnd,
    // A copy of a stored time off brings the service's own field along.
    repeat_end: repeatEnd,
  };
};

/** Shows the time off at once; when the service refuses it, it goes again and the promise rejects. */
export const createTimeoff =
  (timeoff: TimeoffToSave, { undoBatchId }: CreateOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const createdTs = timeoff.temporaryId || generateId();
    const unsaved = { ...withDateTexts(timeoff), timeoff_id: createdTs, createdTs };
    dispatch<TimeoffsAction>({ type: CREATE_TIMEOFF, item: unsaved });
    const receive = awaitAnswer(dispatch);
    try {
      const saved = await service.createTimeoff(formatTimeoffForRequest(timeoff));
      const item = { ...saved, createdTs };
      receive<TimeoffsAction>({ type: CREATE_TIMEOFF_SUCCESS, item, undoBatchId });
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
    const replaced = getStoredTimeoff(getState(), timeoff);
    const previous = originalEntity?.allInstances?.[0] ?? originalEntity ?? replaced;
    const item = cleanUpRepeatState(withDateTexts(timeoff));
    dispatch<TimeoffsAction>({ type: UPDATE_TIMEOFF, item, previous });
    // A time off that somebody deleted while it was being edited doesn't come back.
    const shown = getStoredTimeoff(getState(), timeoff);
    const edit = followEdit({ previous: replaced && previous, replaced, shown });
    try {
      const saved: RawTimeoff = taskWasntUpdated
        ? item
        : await service.updateTimeoff(formatTimeoffForRequest(item), formatTimeoffId(item));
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
        previous: edit.refuse(getStoredTimeoff(getState(), timeoff)),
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
      const { timeoff_id: id } = timeoff;
      await sendDeletion(`timeoff ${id}`, () => service.deleteTimeoff(id));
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
