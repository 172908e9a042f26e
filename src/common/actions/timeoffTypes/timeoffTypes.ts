import type { TimeoffType } from '@/libs/types/timeoffType';
import { keyBy } from '../../lib/keyBy';
import { requestList } from '../../lib/requestList';
import type { AppThunk } from '../../store/types';
import type { TimeoffTypesAction } from './actionRecords';
import {
  TIMEOFF_TYPES_LOAD_FAILED,
  TIMEOFF_TYPES_LOAD_FINISH,
  TIMEOFF_TYPES_LOAD_START,
} from './actionTypes';

/** Never rejects; a failure shows in the slice's load state. */
export const ensureTimeoffTypesLoaded =
  (forceLoad = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().timeoffTypes;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return;

    dispatch<TimeoffTypesAction>({ type: TIMEOFF_TYPES_LOAD_START });
    try {
      const types = await requestList<TimeoffType>('timeoff-types', { 'per-page': 5000 });
      const timeoffTypes = keyBy(types, 'timeoff_type_id');
      dispatch<TimeoffTypesAction>({ type: TIMEOFF_TYPES_LOAD_FINISH, timeoffTypes });
    } catch (error) {
      console.error(error);
      dispatch<TimeoffTypesAction>({ type: TIMEOFF_TYPES_LOAD_FAILED });
    }
  };
