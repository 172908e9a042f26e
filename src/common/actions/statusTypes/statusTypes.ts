import type { StatusType } from '@/libs/types/statusType';
import { fetchStatusTypes, saveStatusType } from '../../api3/statusTypes';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { keyBy } from '../../lib/keyBy';
import { logFailure } from '../../lib/logFailure';
import type { AppThunk } from '../../state/appThunk';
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
  load: async () => keyBy(await fetchStatusTypes(), 'status_type_id'),
  finish: (statusTypes) => ({ type: STATUS_TYPES_LOAD_FINISH, statusTypes }),
  fail: { type: STATUS_TYPES_LOAD_FAILED },
  report: logFailure,
});

/** Never rejects: resolves with the error's text, or with null when the type is saved. */
export const updateStatusType =
  (data: Partial<StatusType>): AppThunk<Promise<string | null>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    try {
      const saved = await saveStatusType(data);
      receive<StatusTypesAction>({ type: STATUS_TYPE_UPDATED, statusType: { ...data, ...saved } });
      return null;
    } catch (failure) {
      return Object(failure).message || 'An error occurred.';
    }
  };
