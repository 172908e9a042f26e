import { isRecord } from '@/libs/utils/records';
import type { NotificationsById, NotificationsState } from '@/page/state/notifications';
import type {
  NotificationsAction,
  NotificationsReceivedAction,
  NotificationsSeenAction,
} from './actionRecords';
import {
  NOTIFICATION_FEED_CLOSED,
  NOTIFICATIONS_FETCH_BEGIN,
  NOTIFICATIONS_FETCH_FAILED,
  NOTIFICATIONS_FETCH_SUCCESS,
  NOTIFICATIONS_SEEN,
} from './actionTypes';

const DEFAULT_STATE: NotificationsState = {
  items: {},
  loadState: 'UNLOADED',
  page: 0,
  new: 0,
  unread: false,
  hasMore: true,
  pendingUpdate: null,
};

const receive = (
  state: NotificationsState,
  { items: batch, page, perPage, isLiveUpdate }: NotificationsReceivedAction,
): NotificationsState => {
  const records = batch.filter(isRecord);
  const items: NotificationsById = page === 1 ? {} : { ...state.items };
  for (const record of records) {
    const { _id, activity_id } = record;
    if (_id) items[_id] = { ...record, nf_id: _id, af_id: activity_id };
  }
  return {
    ...state,
    items,
    loadState: 'LOADED',
    hasMore: perPage !== undefined && batch.length >= perPage,
    page: page || state.page,
    new: (state.new || 0) + (isLiveUpdate ? 1 : 0),
    unread: state.unread || records.some(({ seen }) => !seen),
  };
};

const markSeen = (
  state: NotificationsState,
  { ids, isLiveUpdate }: NotificationsSeenAction,
): NotificationsState => {
  if (!ids?.length) return state;
  const items = { ...state.items };
  for (const id of ids) {
    const stored = items[id];
    if (stored) items[id] = { ...stored, seen: true };
  }
  if (!isLiveUpdate) return { ...state, items };
  return { ...state, items, new: 0, unread: Object.values(items).some(({ seen }) => !seen) };
};

const notifications = (
  state: NotificationsState = DEFAULT_STATE,
  action: NotificationsAction,
): NotificationsState => {
  switch (action.type) {
    case NOTIFICATIONS_FETCH_BEGIN:
      return { ...state, loadState: 'LOADING' };
    case NOTIFICATIONS_FETCH_FAILED:
      // A pushed notification may have ended the loading already.
      return state.loadState === 'LOADING' ? { ...state, loadState: action.loadState } : state;
    case NOTIFICATIONS_FETCH_SUCCESS:
      return receive(state, action);
    case NOTIFICATIONS_SEEN:
      return markSeen(state, action);
    case NOTIFICATION_FEED_CLOSED: {
      if (!state.pendingUpdate) return state;
      const { items, ...fields } = state.pendingUpdate;
      return { ...state, ...fields, items: { ...state.items, ...items }, pendingUpdate: null };
    }
    default:
      return state;
  }
};

export default notifications;
