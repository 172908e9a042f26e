import type { GivenDate } from '@/libs/types/dateText';
import type { RawStatus } from '@/libs/types/status';
import * as service from '../../api3/statuses';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { sendDeletion } from '../../lib/answers/sendDeletion';
import { logFailure } from '../../lib/logFailure';
import { cleanUpRepeatState } from '../../lib/scheduled/cleanUpRepeatState';
import { statusChanges } from '../../reducers/statuses';
import type { AppThunk } from '../../state/appThunk';
import type { StatusDeletedAction, StatusesAction, StatusUpdatedAction } from './actionRecords';
import {
  STATUS_DELETED,
  STATUS_UPDATED,
  STATUSES_LOAD_FAILED,
  STATUSES_LOAD_FINISH,
  STATUSES_LOAD_START,
} from './actionTypes';
import { getApiModel, type StatusToSave } from './getApiModel';

/** Never rejects; with `rebuild` the statuses of other ranges are forgotten. */
export const fetchStatuses =
  (start: GivenDate, end: GivenDate, rebuild?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch<StatusesAction>({ type: STATUSES_LOAD_START });
    const { getLoaded } = statusChanges.watch(getState);
    try {
      const statuses = getLoaded(await service.fetchStatuses(start, end));
      dispatch<StatusesAction>({ type: STATUSES_LOAD_FINISH, statuses, rebuild });
    } catch (error) {
      logFailure(error);
      dispatch<StatusesAction>({ type: STATUSES_LOAD_FAILED });
    }
  };

export const fetchStatus =
  (id: number | string): AppThunk<Promise<RawStatus>> =>
  async (dispatch, getState) => {
    const { getLoaded } = statusChanges.watch(getState);
    const status = await service.fetchStatus(id);
    dispatch<StatusesAction>({ type: STATUSES_LOAD_FINISH, statuses: getLoaded([status]) });
    return status;
  };

/** The service's list of field errors or its message, as the schedule's dialog shows them. */
const toSaveError = (failure: unknown): unknown => {
  const { length, message } = Object(failure);
  return length ? failure : message || 'An error occurred.';
};

const orSaveError = <Reply>(reply: Promise<Reply>): Promise<Reply> =>
  reply.catch((failure) => {
    throw toSaveError(failure);
  });

const saveStatus =
  (send: () => Promise<service.StatusChangeResponse>): AppThunk<Promise<StatusUpdatedAction>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    return receive({ type: STATUS_UPDATED, response: await orSaveError(send()) });
  };

export const createStatus = (status: StatusToSave) =>
  saveStatus(() => service.createStatus(getApiModel(status)));

export const updateStatus = (status: StatusToSave) => {
  const cleaned = cleanUpRepeatState(status);
  return saveStatus(() => service.updateStatus(getApiModel(cleaned), status.status_id));
};

export const removeStatus =
  ({ status_id: id }: Pick<StatusToSave, 'status_id'>): AppThunk<Promise<StatusDeletedAction>> =>
  async (dispatch) => {
    if (!id) throw 'Status not found.';
    await orSaveError(sendDeletion(`status ${id}`, () => service.deleteStatus(id)));
    return dispatch<StatusDeletedAction>({ type: STATUS_DELETED, id });
  };
