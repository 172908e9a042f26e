/*
 * Reduces actions on time off, people, tasks and search to the next time off state. `reduce` sets
 * the loading flags for the fetch actions itself and hands the others to `changeMap`, which works
 * only on the map of records. A map that comes back as the same object means that nothing changed,
 * and the state object then stays the same too. The exported reducer passes the state before and
 * after, with the rows from `getBrought`, to the change log. Unsaved time off is held under its
 * `createdTs` until the create succeeds or fails.
 */
import type { RawTimeoff } from '@/libs/types/timeoff';
import type {
  PeopleBulkDeletedAction,
  PersonDeletedAction,
  PersonUpdatedAction,
} from '../actions/people/actionRecords';
import { PEOPLE_BULK_DELETED, PEOPLE_DELETED, PEOPLE_UPDATED } from '../actions/people/actionTypes';
import type { SearchContextLoadFinishAction } from '../actions/search/actionRecords';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import type { TaskScheduleChangeAction } from '../actions/tasks/actionRecords';
import {
  INSERT_TASK_SUCCESS,
  REPLACE_TASK_SUCCESS,
  UPDATE_TASK,
} from '../actions/tasks/actionTypes';
import type { PriorityUpdate, TimeoffsAction } from '../actions/timeoffs/actionRecords';
import {
  CREATE_TIMEOFF,
  CREATE_TIMEOFF_FAILURE,
  CREATE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_TYPE_SUCCESS,
  FETCH_TIMEOFFS,
  FETCH_TIMEOFFS_FAILURE,
  FETCH_TIMEOFFS_SUCCESS,
  INSERT_TIMEOFF_SUCCESS,
  REPLACE_TIMEOFF_SUCCESS,
  UPDATE_TIMEOFF,
  UPDATE_TIMEOFF_FAILURE,
} from '../actions/timeoffs/actionTypes';
import { isSameId } from '../lib/acl/ids';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { formatTimeoff, formatTimeoffId } from '../lib/formatters';
import { changeRecords, keepRecords } from '../lib/records/recordMap';
import type { TimeoffsMap, TimeoffsState } from '../state/timeoffs';
import { applyScheduleChange } from './timeoffs/applyScheduleChange';
import { applyPriorities, applyUpdate, confirmCreated } from './timeoffs/editedTimeoffs';
import { addSearchRows, mergeLoaded } from './timeoffs/loadedTimeoffs';
import { joinRegionHolidays, removePeople } from './timeoffs/timeoffPeople';
import { findFullTimeoff, isFullTimeoff } from './timeoffs/timeoffRecords';

export { formatTimeoffFieldsFromOptimisticUpdate } from './timeoffs/formatOptimisticUpdate';

/** Actions of other kinds of record that concern time off. */
type ForeignAction =
  | SearchContextLoadFinishAction
  | {
      type: typeof UPDATE_TASK;
      item?: { people_id?: number | null; priority_update?: PriorityUpdate | null };
    }
  | TaskScheduleChangeAction
  | PersonUpdatedAction
  | PersonDeletedAction
  | PeopleBulkDeletedAction;

type HandledAction = TimeoffsAction | ForeignAction;

export const DEFAULT_STATE: TimeoffsState = {
  timeoffs: {},
  isLoading: false,
  fullyHydrated: false,
};

const changeMap = (map: TimeoffsMap, action: HandledAction): TimeoffsMap => {
  switch (action.type) {
    case SEARCH_CONTEXT_LOAD_FINISH:
      // A rebuild starts from an empty map, so full records give way to search rows as well;
      // otherwise rows are added only for ids not yet held.
      return addSearchRows(action.rebuild ? {} : map, action.context.timeoffs);
    case CREATE_TIMEOFF:
      // There is no service id yet, so `createdTs` is the key; success and failure must carry the
      // same value to find this entry again.
      return changeRecords(map, new Map([[action.item.createdTs, formatTimeoff(action.item)]]));
    case CREATE_TIMEOFF_SUCCESS:
      return confirmCreated(map, action);
    case CREATE_TIMEOFF_FAILURE:
      return changeRecords(map, new Map([[action.item.createdTs, undefined]]));
    case UPDATE_TIMEOFF:
      return applyUpdate(map, action);
    case UPDATE_TIMEOFF_FAILURE:
      // Puts `previous` back under the same formatted id that `applyUpdate` wrote to.
      return changeRecords(map, new Map([[formatTimeoffId(action.item), action.previous]]));
    case DELETE_TIMEOFF_SUCCESS: {
      const { timeoff_id } = action.item;
      if (!timeoff_id) return map;
      return changeRecords(map, new Map([[formatTimeoffId({ timeoff_id }), undefined]]));
    }
    // These four answers share one shape. Only a replace of time off that brings no time off turns
    // `redrawShared` off: taking person 3 from [3, 5] then leaves [5] without a new
    // `replacesTempId`.
    case INSERT_TIMEOFF_SUCCESS:
    case REPLACE_TIMEOFF_SUCCESS:
    case INSERT_TASK_SUCCESS:
    case REPLACE_TASK_SUCCESS:
      return applyScheduleChange(map, action.response, {
        redrawShared: action.type !== REPLACE_TIMEOFF_SUCCESS || !!action.response?.timeoff?.length,
        temporaryId: action.item?.temporaryId,
      });
    // With no item the person is undefined, and `applyPriorities` returns the map as it is.
    case UPDATE_TASK:
      return applyPriorities(map, action.item?.people_id, action.item?.priority_update);
    case PEOPLE_UPDATED:
      return joinRegionHolidays(map, action);
    case PEOPLE_DELETED:
      return action.person.people_id ? removePeople(map, [action.person.people_id]) : map;
    case PEOPLE_BULK_DELETED:
      return removePeople(map, action.ids ?? []);
    case DELETE_TIMEOFF_TYPE_SUCCESS: {
      const { id } = action;
      if (!id) return map;
      // Search rows are kept whatever the deleted type, because the type id is compared on full
      // records only.
      return keepRecords(
        map,
        (each) => !isFullTimeoff(each) || !isSameId(each.timeoff_type_id, id),
      );
    }
    default:
      return map;
  }
};

const reduce = (state: TimeoffsState, action: HandledAction): TimeoffsState => {
  switch (action.type) {
    case FETCH_TIMEOFFS:
      return { ...state, isLoading: true };
    // No case sets `fullyHydrated` back to false, so it stays true through later fetches and
    // failures.
    case FETCH_TIMEOFFS_SUCCESS:
      return {
        ...state,
        timeoffs: mergeLoaded(state.timeoffs, action),
        isLoading: false,
        fullyHydrated: true,
      };
    case FETCH_TIMEOFFS_FAILURE:
      return { ...state, timeoffError: action.error, isLoading: false };
    default: {
      const changed = changeMap(state.timeoffs, action);
      // Relies on the helpers returning the very map they were given when they change nothing; a
      // needless copy would give a new state for unrelated actions.
      return changed === state.timeoffs ? state : { ...state, timeoffs: changed };
    }
  }
};

/**
 * Lists the rows that an action carries, for the change log. A delete gives just the id, a
 * schedule answer gives both its changed and its deleted rows, and loads, failures and changes to
 * people give none.
 */
const getBrought = (action: HandledAction): { timeoff_id: number | string }[] => {
  switch (action.type) {
    case CREATE_TIMEOFF_SUCCESS:
    case UPDATE_TIMEOFF:
      return action.item ? [action.item] : [];
    case DELETE_TIMEOFF_SUCCESS: {
      const { timeoff_id } = action.item;
      return timeoff_id ? [{ timeoff_id }] : [];
    }
    case INSERT_TIMEOFF_SUCCESS:
    case REPLACE_TIMEOFF_SUCCESS:
    case INSERT_TASK_SUCCESS:
    case REPLACE_TASK_SUCCESS:
      return [...(action.response?.timeoff ?? []), ...(action.response?.delete?.timeoff ?? [])];
    default:
      return [];
  }
};

/**
 * Ids are formatted as in the map's keys, and a search row counts as not stored, since
 * `findFullTimeoff` passes over it.
 */
export const timeoffChanges = createChangeLog('timeoffs', {
  getId: formatTimeoffId,
  getStored: ({ timeoffs }, id): RawTimeoff | undefined => findFullTimeoff(timeoffs, id),
});

const timeoffs = (state: TimeoffsState = DEFAULT_STATE, action: HandledAction): TimeoffsState =>
  timeoffChanges.follow(state, reduce(state, action), action, getBrought(action));

export default timeoffs;
