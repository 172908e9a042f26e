import type { Holiday } from '@/libs/types/holiday';
import { requestList } from '../../lib/requestList';
import type { AppThunk } from '../../store/types';
import type { HolidaysAction } from './actionRecords';
import { HOLIDAYS_LOAD_FAILED, HOLIDAYS_LOAD_FINISH, HOLIDAYS_LOAD_START } from './actionTypes';

/** Never rejects; a failure shows in the slice's load state. */
export const ensureHolidaysLoaded =
  (forceLoad = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().holidays;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return;

    dispatch<HolidaysAction>({ type: HOLIDAYS_LOAD_START });
    try {
      const holidays = await requestList<Holiday>('holidays', { 'per-page': 5000 });
      dispatch<HolidaysAction>({ type: HOLIDAYS_LOAD_FINISH, holidays });
    } catch (error) {
      console.error(error);
      dispatch<HolidaysAction>({ type: HOLIDAYS_LOAD_FAILED });
    }
  };
