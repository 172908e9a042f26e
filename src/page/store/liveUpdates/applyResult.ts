import { getModelFromActivity } from '@/common/activity-format';
import { batch } from '@/common/lib/pageStore/batch';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { LiveNotification } from '@/libs/types/liveUpdate';
import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import { getField } from '@/libs/utils/records';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { findActionType, getActionTypes } from './getActionTypes';
import { liveUpdateDispatchCreator } from './liveUpdateDispatchCreator';
import { ID_FIELDS } from './recordIds';

type ResultChange = {
  actionType: string | undefined;
  /** The kind of record, in lower case. */
  kind: string;
  afItem: ActivityRecord | undefined;
  notification: LiveNotification;
};

/** Whether the result goes beyond the one record that the update names. */
const namesOthers = (result: LiveNotification['result'], kind: string, model: unknown) => {
  const {
    task = [],
    timeoff = [],
    delete: deleted = {},
  } = (result ?? {}) as ScheduleChangeResponse;
  const getId = (record: unknown) => String(getField(record, String(getField(ID_FIELDS, kind))));
  const records: unknown[] = [task, timeoff, ...Object.values(deleted)].flat();
  return records.some((record) => getId(record) !== getId(model));
};

/** Applies a change that may concern more records than the one it tells of. */
export const applyResult =
  ({ actionType: type, kind, afItem, notification }: ResultChange): TimerAppThunk =>
  (dispatch) => {
    const { action = '', result } = notification;
    const model = afItem && getModelFromActivity(afItem);
    const item = notification.item ?? model;
    const response = action === 'insert' && model && !result ? { [kind]: [model] } : result;
    const wholeType = findActionType(getActionTypes(), kind, action);

    const liveDispatch = liveUpdateDispatchCreator(dispatch);
    batch(() => {
      liveDispatch({ type, response, item });
      // The action of the one record leaves the others out.
      if (wholeType !== type && namesOthers(result, kind, model)) {
        liveDispatch({ type: wholeType, response });
      }
    });
  };
