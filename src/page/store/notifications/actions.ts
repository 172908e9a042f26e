import { notifications } from '@/common/api3/notifications';
import { logFailure } from '@/common/lib/logFailure';
import { rememberSession } from '@/common/lib/request/sessionCaches';
import { ACTIVITY_ITEMS_PER_PAGE as itemsPerPage } from '@/libs/constants/activity';
import { getNotifications } from '@/page/selectors/activity';
import type { TimerAppState, TimerAppThunk } from '@/page/state/timerAppState';
import { receivedActivity } from '../activity/actions';
import { dropNonRecords } from '../dropNonRecords';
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

export {
  NOTIFICATION_FEED_CLOSED,
  NOTIFICATIONS_FETCH_BEGIN,
  NOTIFICATIONS_FETCH_SUCCESS,
  NOTIFICATIONS_SEEN,
};

type Id = string | number;

/** Stores a batch; what it tells of goes to the activity feed. */
export const receivedNotifications =
  (batch: Omit<NotificationsReceivedAction, 'type'>): TimerAppThunk =>
  (dispatch) => {
    const { items, page } = batch;
    // Copies, since the feed's formatting changes the records' data.
    const activities = dropNonRecords(items, 'a notification').flatMap(({ activity, seen }) =>
      activity ? [{ ...structuredClone(activity), unseen: !seen }] : [],
    );
    if (activities.length > 0) {
      dispatch(receivedActivity({ items: activities, specialName: 'notificationFeed', page }));
    }
    dispatch<NotificationsAction>({ type: NOTIFICATIONS_FETCH_SUCCESS, ...batch });
  };

/** Fetches the next page, or with `toClear` the first; rejects while another is on its way. */
export const requestNotifications =
  ({ toClear = false } = {}): TimerAppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { page: lastPage, loadState } = getState().notifications;
    if (loadState === 'LOADING') throw new Error('Notifications fetch in progress');

    const report = (action: NotificationsAction) => dispatch(action);
    const isSameSession = rememberSession();
    report({ type: NOTIFICATIONS_FETCH_BEGIN });
    try {
      const page = toClear ? 1 : lastPage + 1;
      const items = await notifications.getNotifications({ page, 'per-page': itemsPerPage });
      if (isSameSession()) {
        dispatch(receivedNotifications({ items, page, perPage: itemsPerPage }));
      }
    } catch (error) {
      report({ type: NOTIFICATIONS_FETCH_FAILED, loadState });
      logFailure('There was an error while fetching notifications', error);
    }
  };

export const notificationsSeen = ({
  ids,
  isLiveUpdate = false,
}: {
  ids: readonly Id[];
  isLiveUpdate?: boolean;
}): NotificationsSeenAction => ({ type: NOTIFICATIONS_SEEN, ids, isLiveUpdate });

/** Never rejects; without the service's word nothing is marked. */
export const markNotificationsAsSeen =
  (ids: readonly Id[]): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      if (await notifications.markNotificationsSeen(ids)) dispatch(notificationsSeen({ ids }));
    } catch (error) {
      logFailure('There was an error while marking a notification as seen', error);
    }
  };

/** Those that wait for the feed to close may have been marked meanwhile. */
const getNotificationsNotAlreadySeen = (state: TimerAppState): Id[] => {
  const waiting = state.notifications.pendingUpdate?.items ?? {};
  return getNotifications(state)
    .filter(({ seen, nf_id }) => !seen && !(nf_id in waiting))
    .map(({ nf_id }) => nf_id);
};

/** Marks all notifications as seen. */
export const closeNotificationFeed =
  (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
    const close = () => dispatch<NotificationsAction>({ type: NOTIFICATION_FEED_CLOSED });
    close();
    const ids = getNotificationsNotAlreadySeen(getState());
    if (ids.length === 0) return;
    await dispatch(markNotificationsAsSeen(ids));
    close();
  };
