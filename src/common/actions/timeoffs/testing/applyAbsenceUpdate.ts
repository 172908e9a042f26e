/*
 * Turns an update of the live channel into the action that the store understands and dispatches
 * it, so that tests can play a change made elsewhere. The kind of the notification chooses the
 * action, and the activity tells whether a record came, changed or went. Kinds without a case are
 * dropped without a dispatch.
 */
import type { Action } from 'redux';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { mapHolidayV1ToV3 } from '../../../lib/formatters';
import { ADD_HOLIDAY_SUCCESS, DELETE_HOLIDAY_SUCCESS } from '../../holidays/actionTypes';
import { ONEOFF_CREATED, ONEOFF_DELETED } from '../../oneOffs/actionTypes';
import { STATUS_DELETED, STATUS_UPDATED } from '../../statuses/actionTypes';
import { STATUS_TYPE_UPDATED } from '../../statusTypes/actionTypes';
import {
  ADD_TIMEOFF_TYPE_SUCCESS,
  CREATE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_TYPE_SUCCESS,
  UPDATE_TIMEOFF,
} from '../actionTypes';

type Store = { dispatch: (action: Action) => unknown };
type Activity = Pick<ActivityRecord, 'activity_type' | 'item_id'> & {
  before_data?: unknown;
  after_data?: unknown;
};
type AbsenceUpdate = { notification?: { type: string; af_item: Activity } };

const toAction = (kind: string, { activity_type, item_id: id, ...data }: Activity) => {
  const isDeleted = activity_type === 'delete';
  // A deletion carries its record in `before_data`, anything else in `after_data`. `Object` turns
  // a missing record into an empty object, so that reading an id from it gives undefined instead
  // of throwing.
  const row = Object(isDeleted ? data.before_data : data.after_data);
  const isNew = activity_type === 'create';
  switch (kind) {
    case 'timeoff': {
      // Only time off tells a creation from an edit; types, holidays and one-off days use one
      // action for both.
      const saved = isNew ? CREATE_TIMEOFF_SUCCESS : UPDATE_TIMEOFF;
      return { type: isDeleted ? DELETE_TIMEOFF_SUCCESS : saved, item: row };
    }
    case 'timeoff_type':
      return {
        type: isDeleted ? DELETE_TIMEOFF_TYPE_SUCCESS : ADD_TIMEOFF_TYPE_SUCCESS,
        payload: row,
        id: row.timeoff_type_id,
      };
    case 'holidays':
      return {
        type: isDeleted ? DELETE_HOLIDAY_SUCCESS : ADD_HOLIDAY_SUCCESS,
        payload: mapHolidayV1ToV3(row),
        id: row.holiday_id,
      };
    case 'oneoff_days':
      return { type: isDeleted ? ONEOFF_DELETED : ONEOFF_CREATED, oneOff: row };
    case 'status':
      // The id comes from the activity here, not from the row, and an edited row is wrapped in a
      // list like an answer of the service.
      return isDeleted
        ? { type: STATUS_DELETED, id }
        : { type: STATUS_UPDATED, response: { status: [row] }, id };
    case 'status_type_co':
      return { type: STATUS_TYPE_UPDATED, statusType: row };
    default:
      return undefined;
  }
};

/** Changes the store as the page does when the update arrives on the live channel. */
export const applyAbsenceUpdate = (store: Store, { notification }: AbsenceUpdate): void => {
  const action = notification && toAction(notification.type, notification.af_item);
  if (action) store.dispatch(Object.assign(action, { isLiveUpdate: true }));
};
