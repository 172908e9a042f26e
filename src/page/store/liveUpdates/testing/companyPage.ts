import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { GenericLiveUpdate, LiveNotification } from '@/libs/types/liveUpdate';
import type { TimerAppState } from '@/page/state/timerAppState';
import { createTimerAppStore } from '../../createTimerAppStore';
import { onSocketMessageReceive } from '../onSocketMessageReceive';

/** Somebody's page with all records of the made-up company, and what is pushed to it. */
export const createCompanyPage = (firstName = 'Sam', slices: Partial<TimerAppState> = {}) => {
  const store = createTimerAppStore({ ...createCompanyStore(firstName).getState(), ...slices });
  const receive = (data: GenericLiveUpdate) =>
    store.dispatch(onSocketMessageReceive({ event: 'update', data }));
  return {
    ...store,
    receive,
    notify: (notification: LiveNotification) => receive({ notification }),
  };
};

let lastId = 0;

/** What the change log tells of a change; of a deletion, `data` is the record as it was. */
export const changeOf = (
  item_type: string,
  activity_type: string,
  data: ActivityRecord['after_data'],
  fields: Partial<ActivityRecord> = {},
): ActivityRecord => {
  lastId += 1;
  const isDeleted = activity_type === 'delete';
  return {
    _id: `activity${lastId}`,
    item_type,
    activity_type,
    before_data: isDeleted && !Array.isArray(data) ? data : null,
    after_data: isDeleted ? null : data,
    actioned_by: { account_id: 103, name: 'Priya Nair' },
    actioned_timestamp: lastId,
    ...fields,
  };
};
