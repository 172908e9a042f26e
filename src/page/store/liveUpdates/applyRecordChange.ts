import { handleClientDeletedNotification } from '@/common/actions';
import { getModelFromActivity } from '@/common/activity-format';
import { logWarning } from '@/common/lib/logFailure';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { RawClient } from '@/libs/types/client';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import getAction from './getAction';
import { getActionTypes } from './getActionTypes';
import { liveUpdateDispatchCreator } from './liveUpdateDispatchCreator';
import { saysWhichRecord } from './recordIds';

/** Applies the change of one record; `actionType` is none when no slice takes it in. */
export const applyRecordChange =
  (actionType: string | undefined, afItem: ActivityRecord): TimerAppThunk =>
  (dispatch, getState) => {
    if (!actionType) return;
    if (!saysWhichRecord(afItem)) {
      logWarning(`A live update of "${afItem.item_type}" doesn't say which one changed`);
      return;
    }
    const liveDispatch = liveUpdateDispatchCreator(dispatch);
    const action = getAction({ actionType, afItem, fullState: getState() });
    if (action) {
      liveDispatch(action);
    } else if (afItem.item_type === 'company') {
      const model = getModelFromActivity(afItem);
      liveDispatch({ type: actionType, payload: model, inputData: model, noRequest: true });
    } else if (afItem.item_type === 'client') {
      const model = getModelFromActivity(afItem) as Partial<RawClient>;
      if (actionType === getActionTypes().CLIENT_DELETE) {
        dispatch(handleClientDeletedNotification(model));
      } else {
        liveDispatch({ type: actionType, payload: model, id: model.client_id });
      }
    }
  };
