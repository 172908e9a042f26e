/*
 * Renames the activity type of a time-off record by its status before and after; other records
 * keep the type they came with.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getField } from '@/libs/utils/records';
import {
  TIMEOFF_STATUS_APPROVED,
  TIMEOFF_STATUS_DECLINED,
  TIMEOFF_STATUS_TENTATIVE,
} from '../formatItemHistory/timeoffStatuses';
import type { ActivityUser } from '../types';

type ChangeOfStatus = Pick<
  ActivityRecord,
  'item_type' | 'activity_type' | 'before_data' | 'after_data'
>;

/** Tells requests for time off, and the answers to them, from other changes. */
export const formatActivityType = (data: ChangeOfStatus, user: ActivityUser): string => {
  const { item_type, activity_type, before_data, after_data } = data;
  if (item_type !== 'timeoff') return activity_type;

  const status = getField(after_data, 'status');
  if (activity_type === 'create') {
    // Without approvals, a tentative entry is simply a 'create'.
    const isRequest = user.timeoff_approvals && status === TIMEOFF_STATUS_TENTATIVE;
    return isRequest ? 'request' : activity_type;
  }
  // Only a change away from tentative is an answer: from approved to declined stays 'update'.
  if (activity_type !== 'update' || getField(before_data, 'status') !== TIMEOFF_STATUS_TENTATIVE) {
    return activity_type;
  }
  // Tentative to approved gives 'approve' for a user with approvals and 'confirm' for one without.
  if (status === TIMEOFF_STATUS_APPROVED) return user.timeoff_approvals ? 'approve' : 'confirm';
  return status === TIMEOFF_STATUS_DECLINED ? 'decline' : activity_type;
};
