import type { RawView, View } from '@/libs/types/view';
import { api3 } from '../../api3/api3';
import { getUser } from '../../selectors/currentUser/getUser';
import { getCurrentViewId } from '../../selectors/views/getCurrentViewId';
import { getViewById, getViewsLoadState } from '../../selectors/views/views';
import type { AppThunk } from '../../state/appThunk';
import type { ViewsAction } from './actionRecords';
import {
  VIEW_CREATED,
  VIEW_DELETED,
  VIEW_UNAPPLY,
  VIEW_UPDATED,
  VIEWS_LOAD_FAILED,
  VIEWS_LOAD_FINISH,
  VIEWS_LOAD_START,
} from './actionTypes';
import { trackViewEvent, trackViewUpdate } from './lib/tracking';
import { viewLastUsedStorage } from './lib/viewLastUsedStorage';
import { formatView, formatViewPayload, type ViewPayload } from './views.helpers';

export const viewCreatedAction = (view: RawView) =>
  ({ type: VIEW_CREATED, view: formatView(view) }) as const;

export const viewUpdatedAction = (view: RawView, undoPayload: View | null) =>
  ({ type: VIEW_UPDATED, view: formatView(view), undoPayload }) as const;

export const unapplyViewAction = () => ({ type: VIEW_UNAPPLY }) as const;

/** Unapplies the view, too, so that the address stops naming it. */
export const viewDeletedAction =
  (id: number, undoPayload: View | null): AppThunk =>
  (dispatch, getState) => {
    const isApplied = getCurrentViewId(getState()) === id;
    dispatch<ViewsAction>({ type: VIEW_DELETED, id, undoPayload });
    if (isApplied) dispatch(unapplyViewAction());
  };

export const ensureViewsLoaded =
  (refetch = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const loadState = getViewsLoadState(getState());
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !refetch)) return;
    try {
      dispatch<ViewsAction>({ type: VIEWS_LOAD_START });
      const views = await api3.getAllViews();
      await dispatch<ViewsAction>({ type: VIEWS_LOAD_FINISH, views: views.map(formatView) });
    } catch (error) {
      dispatch<ViewsAction>({ type: VIEWS_LOAD_FAILED });
      throw error;
    }
  };

export const createView =
  (payload: ViewPayload): AppThunk<Promise<View>> =>
  async (dispatch) => {
    const action = viewCreatedAction(await api3.createView({ data: formatViewPayload(payload) }));
    dispatch(action);
    trackViewEvent('view-added', action.view);
    return action.view;
  };

export const updateView =
  (id: number, payload: ViewPayload): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const previous = getViewById(getState(), id);
    const view = await api3.updateView({ id, data: formatViewPayload(payload) });
    const action = viewUpdatedAction(view, previous);
    if (previous) trackViewUpdate(action.view, previous);
    dispatch(action);
  };

export const deleteView =
  (id: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const view = getViewById(getState(), id);
    await api3.deleteView({ id });
    dispatch(viewDeletedAction(id, view));
    if (view) trackViewEvent('view-removed', view);
  };

/** Sends a change that already shows; a refusal brings the earlier view back and rejects. */
const saveShownChange =
  (previous: View, payload: ViewPayload): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await api3.updateView({ id: previous.id, data: formatViewPayload(payload) });
    } catch (error) {
      dispatch<ViewsAction>({ type: VIEW_UPDATED, view: previous, undoPayload: null });
      throw error;
    }
  };

export const setViewPersonalState =
  (view: View, personal: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const updated = { ...view, modified: new Date().toISOString(), personal };
    dispatch<ViewsAction>({ type: VIEW_UPDATED, view: updated, undoPayload: view });
    trackViewUpdate(updated, view);
    await dispatch(saveShownChange(view, updated));
  };

/** Pins or unpins the view for the current user alone. */
export const setViewPinnedState =
  (view: View, pinned: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A newly pinned view comes first among the last used ones.
    viewLastUsedStorage.update(view.id);
    const lastUsed = viewLastUsedStorage.get(view.id) ?? null;
    const updated = { ...view, modified: new Date().toISOString(), lastUsed, pinned };
    dispatch<ViewsAction>({ type: VIEW_UPDATED, view: updated, undoPayload: view });
    trackViewEvent(pinned ? 'view-pinned' : 'view-unpinned', view);
    const { account_id } = getUser(getState());
    const account_ids = { add: account_id ? [account_id] : [] };
    await dispatch(saveShownChange(view, { ...updated, account_ids }));
  };
