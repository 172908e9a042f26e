/*
 * Loads time off from the service, for a range of days or by a single id, and dispatches it as one
 * kind of action. Both loaders begin a watch before they send the request and pass the answer
 * through its `getLoaded`, so the watch must come first. A failed load of a range ends in a
 * dispatched action, while a failed load of one record rejects.
 */
import type { GivenDate } from '@/libs/types/dateText';
import type { RawTimeoff } from '@/libs/types/timeoff';
import * as service from '../../api3/timeoffs';
import { timeoffChanges } from '../../reducers/timeoffs';
import type { AppThunk } from '../../state/appThunk';
import type { TimeoffsAction } from './actionRecords';
import { FETCH_TIMEOFFS, FETCH_TIMEOFFS_FAILURE, FETCH_TIMEOFFS_SUCCESS } from './actionTypes';

export const fetchTimeoffs = () => ({ type: FETCH_TIMEOFFS }) as const;

export const fetchedTimeoffs = (items: RawTimeoff[], rebuild?: boolean) =>
  ({ type: FETCH_TIMEOFFS_SUCCESS, items, rebuild }) as const;

/** Never rejects; with `rebuild` the loaded records replace those of the store. */
export const fetchTimeoffsWithDates =
  (start: GivenDate, end: GivenDate, rebuild?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(fetchTimeoffs());
    const { getLoaded } = timeoffChanges.watch(getState);
    try {
      const rows = await service.fetchTimeoffs(start, end);
      dispatch(fetchedTimeoffs(getLoaded(rows), rebuild));
    } catch (error) {
      dispatch<TimeoffsAction>({ type: FETCH_TIMEOFFS_FAILURE, error });
    }
  };

export const fetchTimeoff =
  (id: number | string): AppThunk<Promise<RawTimeoff>> =>
  async (dispatch, getState) => {
    const { getLoaded } = timeoffChanges.watch(getState);
    const timeoff = await service.fetchTimeoff(id);
    dispatch(fetchedTimeoffs(getLoaded([timeoff]), true));
    // The caller gets the record as the service gave it, not what `getLoaded` made of it.
    return timeoff;
  };
