import { getUser } from '@/common/selectors/currentUser';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { TimerAppState, TimerAppThunk } from '@/page/state/timerAppState';
import { receivedActivity } from '../activity/actions';
import { isUserAuthorizedToView } from './isUserAuthorizedToView';

export const shouldInsertActivityInFeed = (
  record: ActivityRecord | undefined,
  state: TimerAppState,
): record is ActivityRecord =>
  Boolean(record?._id) && isUserAuthorizedToView(record as ActivityRecord, getUser(state));

/** Puts what was pushed on top of the main activity feed. */
export const insertActivities =
  (records: ActivityRecord | ActivityRecord[] | undefined): TimerAppThunk =>
  (dispatch) => {
    // Copies, since the feed's formatting changes the records.
    const items = structuredClone([records ?? []].flat());
    if (items.length === 0) return;
    dispatch(
      receivedActivity({ items, specialName: 'mainActivityFeed', page: 1, needsLatest: true }),
    );
  };
