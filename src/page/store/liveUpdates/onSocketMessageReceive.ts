import { isTimerLiveUpdate, isViewLiveUpdate } from '@/common/lib/liveUpdates';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { handleBatchActivities } from './handleBatchActivities';
import { handleEntityChange } from './handleEntityChange';
import { handleNotificationFeedMessage } from './handleNotificationFeedMessage';
import { handleTimerUpdates } from './handleTimerUpdates';
import { readLiveUpdate } from './readLiveUpdate';

/** Brings the store up to date with a frame of the live-update channel, or with its text. */
export const onSocketMessageReceive =
  (message: unknown): TimerAppThunk =>
  (dispatch, getState) => {
    const data = readLiveUpdate(message);
    if (!data) return;
    if (isTimerLiveUpdate(data)) {
      handleTimerUpdates({ data, dispatch, state: getState() });
      return;
    }
    if (!('notification' in data) || isViewLiveUpdate(data)) return;

    const { af_item, nf_item, nf_ids_seen } = data.notification;
    if (Array.isArray(af_item) && af_item.length > 0) dispatch(handleBatchActivities(af_item));
    else if (nf_item || nf_ids_seen) dispatch(handleNotificationFeedMessage(data));
    else handleEntityChange(data.notification)(dispatch, getState);
  };
