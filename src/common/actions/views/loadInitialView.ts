import { api3 } from '../../api3/api3';
import { getViewIdFromSearchParams } from '../../lib/getViewIdFromSearchParams';
import { logFailure } from '../../lib/logFailure';
import { getViewsLoadState } from '../../selectors/views/views';
import type { AppThunk } from '../../state/appThunk';
import type { ViewsAction } from './actionRecords';
import { INITIAL_VIEW_LOADED } from './actionTypes';
import { formatView } from './views.helpers';

/** Loads the view that the page's address names, ahead of all others. */
export const loadInitialView = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const loadState = getViewsLoadState(getState());
  if (loadState === 'LOADING' || loadState === 'LOADED') return;
  const id = getViewIdFromSearchParams(window.location.search);
  if (!id) return;
  try {
    const view = formatView(await api3.getView({ id }));
    await dispatch<ViewsAction>({ type: INITIAL_VIEW_LOADED, view });
  } catch (error) {
    logFailure('Failed to fetch initial view', error);
    throw error;
  }
};
