import type { StatusType } from '@/libs/types/statusType';
import { createSliceLoader } from '../../lib/createSliceLoader';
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

export const ensureStatusTypesLoaded = createSliceLoader<
  StatusTypesAction,
  Record<string, StatusType>
>('statusTypes', {
  start: { type: STATUS_TYPES_LOAD_START },
  load: async () => keyBy(await requestList<StatusType>('status-type-co'), 'status_type_id'),
  finish: (statusTypes) => ({ type: STATUS_TYPES_LOAD_FINISH, statusTypes }),
  fail: { type: STATUS_TYPES_LOAD_FAILED },
  report: (error) => console.error(error),
});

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
