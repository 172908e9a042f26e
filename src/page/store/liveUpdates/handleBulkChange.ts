/*
 * Translates a bulk notification into one action for its kind. Deletions and the field changes of
 * people and projects work from the ids in the activity record, while the other kinds pass on the
 * result of the notification as it came.
 */
import type { LiveNotification } from '@/libs/types/liveUpdate';
import { getField } from '@/libs/utils/records';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { getActionTypes } from './getActionTypes';
import { liveUpdateDispatchCreator } from './liveUpdateDispatchCreator';

/** Applies one change of many records of a kind. */
export const handleBulkChange =
  (kind: string, { action, af_item, result }: LiveNotification): TimerAppThunk =>
  (dispatch, getState) => {
    const liveDispatch = liveUpdateDispatchCreator(dispatch);
    const types = getActionTypes();
    // A list of records counts as none, which leaves the ids empty and the fields undefined.
    const record = Array.isArray(af_item) ? undefined : af_item;
    const ids = record?.item_ids ?? [];
    const fields = getField(record?.after_data, 'fields');

    if (action === 'bulk_delete') {
      if (kind === 'people') liveDispatch({ type: types.PEOPLE_BULK_DELETE, ids });
      if (kind === 'project') liveDispatch({ type: types.PROJECT_BULK_DELETE, ids });
      return;
    }
    // A copy may say nothing of fields.
    if (kind === 'people' && fields) {
      const stored = getState().people.people;
      // People who are not stored drop out: for the ids 1 and 9 with only 1 stored, people has one
      // member, yet ids still names both.
      const people = ids.flatMap((id) => stored[Number(id)] ?? []);
      liveDispatch({ type: types.PEOPLE_BULK_UPDATE, people, fields, ids });
    }
    if (kind === 'project' && fields) {
      liveDispatch({ type: types.PROJECT_BULK_UPDATE, ids, fields });
    }
    // The kinds below need exactly this action, whereas the two branches above run for any action
    // but bulk_delete.
    if (action !== 'bulk_update') return;
    if (kind === 'milestones') liveDispatch({ type: types.MILESTONES_BULK_UPDATE, result });
    if (kind === 'department') liveDispatch({ type: types.DEPARTMENT_BULK_UPDATE, result });
    if (kind === 'client') liveDispatch({ type: types.CLIENT_BULK_UPDATE, result });
    if (kind === 'phase') liveDispatch({ type: types.PHASES_BULK_UPDATE, result });
  };
