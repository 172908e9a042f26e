import type { Action } from 'redux';
import type { AppThunk } from '../store/types';

type LoadedSlice =
  | 'accounts'
  | 'clients'
  | 'departments'
  | 'holidays'
  | 'milestones'
  | 'people'
  | 'statusTypes'
  | 'tags'
  | 'timeoffTypes';

type Loader<Record extends Action, Reply> = {
  start: Record;
  load: () => Promise<Reply>;
  finish: (reply: Reply) => Record;
  fail: Record;
  report?: (error: unknown) => void;
};

/**
 * Loads a slice's records unless they are there or on their way. Never rejects: a failure shows in
 * the slice's load state, and nothing is answered.
 */
export const createSliceLoader =
  <Record extends Action, Reply>(
    slice: LoadedSlice,
    { start, load, finish, fail, report }: Loader<Record, Reply>,
  ) =>
  (forceLoad = false): AppThunk<Promise<Reply | undefined>> =>
  async (dispatch, getState) => {
    const { loadState } = getState()[slice];
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return undefined;

    dispatch(start);
    try {
      const reply = await load();
      dispatch(finish(reply));
      return reply;
    } catch (error) {
      report?.(error);
      dispatch(fail);
      return undefined;
    }
  };
