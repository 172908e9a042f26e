import type { StatusType } from '@/libs/types/statusType';
import { keyBy } from '../../lib/keyBy';
import { request } from '../../lib/request/request';
import { requestList } from '../../lib/requestList';
import type { AppThunk } from '../../store/types';
import type { StatusTypesAction } from './actionRecords';
import {
  STATUS_TYPE_UPDATED,
  STATUS_TYPES_LOAD_FAILED,
  STATUS_TYPES_LOAD_FINISH,
  STATUS_TYPES_LOAD_START,
} from './actionTypes';

/** Never rejects; a failure shows in the slice's load state. */
export const ensureStatusTypesLoaded =
  (forceLoad = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().statusTypes;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return;

    dispatch<StatusTypesAction>({ type: STATUS_TYPES_LOAD_START });
    try {
      const types = await requestList<StatusType>('status-type-co');
      const statusTypes = keyBy(types, 'status_type_id');
      dispatch<StatusTypesAction>({ type: STATUS_TYPES_LOAD_FINISH, statusTypes });
    } catch (error) {
      console.error(error);
      dispatch<StatusTypesAction>({ type: STATUS_TYPES_LOAD_FAILED });
    }
  };

/** Never rejects: resolves with the error's text, or with null when the type is saved. */
export const updateStatusType =
  (data: Partial<StatusType>): AppThunk<Promise<string | null>> =>
  async (dispatch) => {
    try {
      const saved = await request.post<StatusType>('status-type-co', data, { version: 'f3' });
      dispatch<StatusTypesAction>({ type: STATUS_TYPE_UPDATED, statusType: { ...data, ...saved } });
      return null;
    } catch (failure) {
      return Object(failure).message || 'An error occurred.';
    }
  };
