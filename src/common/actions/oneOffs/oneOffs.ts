import type { GivenDate } from '@/libs/types/dateText';
import type { OneOff } from '@/libs/types/oneOff';
import { keyBy } from '../../lib/keyBy';
import { request } from '../../lib/request/request';
import { requestListOfDays } from '../../lib/requestList';
import { oneOffChanges } from '../../reducers/oneOffs';
import type { AppThunk } from '../../store/types';
import type { OneOffCreatedAction, OneOffsAction } from './actionRecords';
import {
  ONEOFF_CREATED,
  ONEOFF_DELETED,
  ONEOFFS_LOAD_FAILED,
  ONEOFFS_LOAD_FINISH,
  ONEOFFS_LOAD_START,
} from './actionTypes';

/** Never rejects; with `rebuild` the days of other ranges are forgotten. */
export const fetchOneOffs =
  (start: GivenDate, end: GivenDate, rebuild?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch<OneOffsAction>({ type: ONEOFFS_LOAD_START });
    const { getLoaded } = oneOffChanges.watch(getState);
    try {
      const days = await requestListOfDays<OneOff>('oneoff-days', start, end, {
        'per-page': 5000,
      });
      const oneOffs = keyBy(getLoaded(days), 'oneoff_id');
      dispatch<OneOffsAction>({ type: ONEOFFS_LOAD_FINISH, oneOffs, rebuild });
    } catch (error) {
      console.error(error);
      dispatch<OneOffsAction>({ type: ONEOFFS_LOAD_FAILED });
    }
  };

/** The day is stored when the service has it, in place of the unsaved one. */
export const createOneOff =
  ({ oneoff_id, date, people_id }: OneOff): AppThunk<Promise<OneOffCreatedAction>> =>
  async (dispatch, getState) => {
    const { getSaved } = oneOffChanges.watch(getState);
    const body = { date, people_id };
    const answer = await request.post<OneOff>('oneoff-days', body, { version: 'f3' });
    const oneOff = { ...answer, replacesTempId: oneoff_id };
    const action: OneOffCreatedAction = { type: ONEOFF_CREATED, oneOff };
    // Somebody may have been quick to delete the day again.
    return getSaved([answer]).length > 0 ? dispatch(action) : action;
  };

export const removeOneOff =
  (oneOff: Pick<OneOff, 'oneoff_id'>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await request.del(`oneoff-days/${oneOff.oneoff_id}`, undefined, { version: 'f3' });
    dispatch<OneOffsAction>({ type: ONEOFF_DELETED, oneOff });
  };
