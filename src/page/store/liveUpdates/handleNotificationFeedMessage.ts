/*
 * Passes a feed message on to the notification slice, either as a new item or as ids to mark as
 * seen.
 */
import type { LiveUpdateWithNotification } from '@/libs/types/liveUpdate';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { notificationsSeen, receivedNotifications } from '../notifications/actions';
import { isInitiatedByCurrentUser } from './isInitiatedByCurrentUser';

/** What is new to the user, or what the user has seen on another page. */
export const handleNotificationFeedMessage =
  (data: LiveUpdateWithNotification): TimerAppThunk =>
  (dispatch, getState) => {
    const { nf_item, nf_ids_seen } = data.notification;
    // A new item takes precedence if both are present, and it is stored whoever caused it; the
    // check of the initiator concerns only the seen ids.
    if (nf_item) {
      dispatch(receivedNotifications({ items: [nf_item], isLiveUpdate: true, page: 0 }));
    } else if (nf_ids_seen && !isInitiatedByCurrentUser(data, getState().currentUser)) {
      dispatch(notificationsSeen({ ids: nf_ids_seen, isLiveUpdate: true }));
    }
  };
