/*
 * Routes one notification to the handler that fits its kind and action. Unknown kinds are dropped
 * first, then the feed gets its entry, and then a request for a reload ends the work early. What
 * remains passes through a chain of branches in which the first match wins, down to the plain
 * change of a single record.
 */
import { fetchLockLoggedTimeConfig } from '@/common/actions';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { LiveNotification } from '@/libs/types/liveUpdate';
import { getField } from '@/libs/utils/records';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { applyRecordChange } from './applyRecordChange';
import { applyResult } from './applyResult';
import { reloadSchedule } from './catchUp';
import { findActionType, getActionTypes, isValidEntityType } from './getActionTypes';
import { handleBulkChange } from './handleBulkChange';
import { handleHolidaysImport } from './handleHolidaysImport';
import { insertActivities, shouldInsertActivityInFeed } from './insertActivities';
import { applyOrLog, liveUpdateDispatchCreator } from './liveUpdateDispatchCreator';

const isOfSchedule = (type: string | undefined) => type === 'task' || type === 'timeoff';

/** What happened to the one record that an import or a change of the schedule tells of. */
const getRecordAction = (type: string, action: string, afItem: ActivityRecord | undefined) => {
  // An import of people or projects that arrives here is applied as an update of its record.
  if (action === 'import' && (type === 'people' || type === 'project')) return 'update';
  // A replaced task whose record says 'create' is handled as a creation; without an activity type
  // it counts as an update.
  if (action === 'replace' && isOfSchedule(type) && afItem) return afItem.activity_type ?? 'update';
  return action;
};

/** Applies one change of one kind of record. */
export const handleEntityChange =
  (notification: LiveNotification): TimerAppThunk =>
  (dispatch, getState) => {
    const { type = '', action = 'update', af_item, result } = notification;
    const kind = type.toLowerCase();
    if (action === 'async_process' || !isValidEntityType(kind)) return;

    // Only a single record is handled from here on; a list leaves afItem undefined.
    const afItem = Array.isArray(af_item) ? undefined : af_item;
    // Comes before the reload check, so the feed gets its entry even when the change itself is
    // left to the reload.
    if (shouldInsertActivityInFeed(afItem, getState())) {
      applyOrLog(() => dispatch(insertActivities(afItem)));
    }

    const isReplace = action === 'replace';
    const isReload = isReplace && isOfSchedule(type) && getField(result, 'request_reload');
    if (isReload) {
      // More than a push can hold.
      void dispatch(reloadSchedule());
      return;
    }

    const recordAction = getRecordAction(type, action, afItem);
    const actionType = findActionType(getActionTypes(), kind, recordAction);
    const change = { actionType, kind, afItem, notification };
    // The special cases must stay above the general ones: a holiday import may also carry a single
    // record, which would otherwise reach the last branch.
    if (action === 'import' && type === 'holidays') {
      dispatch(handleHolidaysImport(notification));
    } else if (type === 'log_time_lock') {
      // Other actions on the lock end here without effect, since this branch has already matched.
      if (action === 'update') dispatch(fetchLockLoggedTimeConfig());
    } else if (action.startsWith('bulk_')) {
      handleBulkChange(kind, notification)(dispatch, getState);
    } else if (action.startsWith('batch_') || (isReplace && result) || action === 'insert') {
      // A replace comes here only when it carries a result; one with just a record goes on to
      // applyRecordChange.
      applyResult(change)(dispatch, getState);
    } else if (kind === 'project_dates') {
      liveUpdateDispatchCreator(dispatch)({ type: actionType, projects: notification.projects });
    } else if (kind === 'task_meta') {
      const { item, ids } = notification;
      liveUpdateDispatchCreator(dispatch)({ type: actionType, item, ids });
    } else if (afItem) {
      applyRecordChange(actionType, afItem)(dispatch, getState);
    }
  };
