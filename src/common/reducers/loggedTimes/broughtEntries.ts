/*
 * Works out which logged-time entries an action tells of: whole records for creates and updates,
 * bare ids for deletions and undone bulk creates. A replaced task or time off counts through the
 * logged_time list under delete in its response. The result comes from the action alone, and an
 * action without entries gives an empty list instead of undefined.
 */
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import {
  LOGGED_TIME_BULK_CREATED,
  LOGGED_TIME_BULK_CREATED_UNDO,
  LOGGED_TIME_CREATED,
  LOGGED_TIME_DELETED,
  LOGGED_TIME_UPDATED,
} from '../../actions/loggedTimes/actionTypes';
import { REPLACE_TASK_SUCCESS } from '../../actions/tasks/actionTypes';
import { REPLACE_TIMEOFF_SUCCESS } from '../../actions/timeoffs/actionTypes';
import { isEntry } from './entries';
import type { HandledAction } from './handledActions';

/** An entry, or only the id of a deleted one. */
export type BroughtEntry = RawLoggedTime | Pick<RawLoggedTime, 'logged_time_id'>;

/** What a write or a live update tells of entries; loads don't count. */
export const getBroughtEntries = (action: HandledAction): BroughtEntry[] => {
  switch (action.type) {
    case LOGGED_TIME_CREATED:
    case LOGGED_TIME_UPDATED:
    case LOGGED_TIME_BULK_CREATED:
      // The payload may be one entry or a list. Wrapping and flattening makes a list of both, and
      // isEntry then drops whatever has no logged_time_id.
      return [action.loggedTime].flat().filter(isEntry);
    case LOGGED_TIME_DELETED:
      return action.id ? [{ logged_time_id: action.id }] : [];
    case LOGGED_TIME_BULK_CREATED_UNDO:
      return (action.ids ?? []).map((logged_time_id) => ({ logged_time_id }));
    case REPLACE_TASK_SUCCESS:
    case REPLACE_TIMEOFF_SUCCESS:
      return action.response?.delete?.logged_time ?? [];
    default:
      return [];
  }
};
