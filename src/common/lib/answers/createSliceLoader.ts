import type { Action } from 'redux';
import type { LoadState } from '@/libs/types/loadState';
import type { AppThunk } from '../../state/appThunk';

type LoadedSlice =
  | 'accounts'
  | 'clients'
  | 'departments'
  | 'holidays'
  | 'milestones'
  | 'people'
  | 'roles'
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

// In a busy company something changes during every load, and it has to end all the same.
const ATTEMPTS = 5;

/** Loads again when the slice changed meanwhile: the answer may not know of the change yet. */
export const loadUnchanged = async <Reply>(
  load: () => Promise<Reply>,
  getSlice: () => object & { loadState?: LoadState },
  attempts = ATTEMPTS,
): Promise<Reply> => {
  const before = getSlice();
  const reply = await load();
  const after = getSlice();
  // A sign-out has emptied the slice.
  const isOutdated = after !== before && after.loadState !== 'UNLOADED';
  return isOutdated && attempts > 1 ? loadUnchanged(load, getSlice, attempts - 1) : reply;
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
      const reply = await loadUnchanged(load, () => getState()[slice]);
      await dispatch(finish(reply));
      return reply;
    } catch (error) {
      report?.(error);
      dispatch(fail);
      return undefined;
    }
  };
