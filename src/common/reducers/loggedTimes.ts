/*
 * Holds logged time entries by id, the hours summed per day, and the progress of loading both.
 * Actions go through reduce, which leaves the work on the entry map to helpers; most branches wrap
 * the result in withEntries, so an unchanged map keeps the old state. Besides its own actions it
 * follows projects, phases, tasks and search, as entries are linked to them or shown by them.
 * Finally the exported reducer passes the old and new state through loggedTimeChanges, whose
 * result it returns.
 */
import type { LoggedHours, RawLoggedTime } from '@/libs/types/loggedTime';
import type { TaskMeta } from '@/libs/types/taskMeta';
import type {
  LoggedTimeBulkCreatedAction,
  LoggedTimeCreatedAction,
  LoggedTimeUpdatedAction,
} from '../actions/loggedTimes/actionRecords';
import {
  LOGGED_TIME_BULK_CREATED,
  LOGGED_TIME_BULK_CREATED_UNDO,
  LOGGED_TIME_CREATED,
  LOGGED_TIME_DELETED,
  LOGGED_TIME_HOURS_LOAD_FAIL,
  LOGGED_TIME_HOURS_LOAD_FINISH,
  LOGGED_TIME_HOURS_LOAD_START,
  LOGGED_TIME_LOAD_FAILED,
  LOGGED_TIME_LOAD_FINISH,
  LOGGED_TIME_LOAD_START,
  LOGGED_TIME_UPDATED,
} from '../actions/loggedTimes/actionTypes';
import { PHASES_DELETED } from '../actions/phases/actionTypes';
import { PROJECTS_BULK_DELETED, PROJECTS_DELETED } from '../actions/projects/actionTypes';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import {
  DELETE_TASK_META_SUCCESS,
  DELETE_TASK_SUCCESS,
  MERGE_TASK_META_SUCCESS,
  REPLACE_TASK_SUCCESS,
  UPDATE_TASK_META_SUCCESS,
} from '../actions/tasks/actionTypes';
import { REPLACE_TIMEOFF_SUCCESS } from '../actions/timeoffs/actionTypes';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { formatTaskId, toNumberList } from '../lib/formatters';
import type { LoggedTimesMap, LoggedTimesState } from '../state/loggedTimes';
import { type BroughtEntry, getBroughtEntries } from './loggedTimes/broughtEntries';
import {
  addSearchRows,
  changeLinkedEntries,
  deleteEntries,
  deleteLinkedEntries,
  isFullLoggedTime,
  mergeEntries,
} from './loggedTimes/entries';
import type { HandledAction } from './loggedTimes/handledActions';
import { isSameEntry } from './loggedTimes/isSameEntry';

export { isFullLoggedTime };

type Id = string | number;

type SavedAction = LoggedTimeCreatedAction | LoggedTimeUpdatedAction | LoggedTimeBulkCreatedAction;

export const DEFAULT_STATE: LoggedTimesState = {
  loggedTimes: {},
  fetchedLoggedTime: {},
  loggedHours: {},
  loadingLoggedHours: {},
  loadState: 'UNLOADED',
};

/**
 * Relies on the helpers handing back the same map when nothing changed; a helper that copied
 * regardless would make every action look like a change.
 */
const withEntries = (state: LoggedTimesState, loggedTimes: LoggedTimesMap): LoggedTimesState =>
  loggedTimes === state.loggedTimes ? state : { ...state, loggedTimes };

const withSaved = (
  state: LoggedTimesState,
  { loggedTime, createdAt, ...action }: SavedAction,
): LoggedTimesState => {
  // Not every action in the union declares isLiveUpdate, hence the check with in. Whatever is not
  // a live update counts as the answer to a save, and mergeEntries then makes a new record even
  // for equal content.
  const isAnswer = !('isLiveUpdate' in action && action.isLiveUpdate);
  // Wrapping and flattening lets a single entry and a list take the same path.
  const loggedTimes = mergeEntries(state.loggedTimes, [loggedTime].flat(), isAnswer);
  // An action without createdAt resets lastCreatedAt to undefined, so this returns a new state
  // even if the map is unchanged.
  return { ...state, loggedTimes, lastCreatedAt: createdAt };
};

const withDeleted = (state: LoggedTimesState, ids: readonly string[]): LoggedTimesState =>
  withEntries(state, deleteEntries(state.loggedTimes, ids));

/**
 * Gives entries linked to one of the ids the name, billable flag and task_meta_id of the item. In
 * a merge the ids differ from the item's: entries of 7 move to 8 when 7 is merged into 8.
 */
const withTaskName = (
  state: LoggedTimesState,
  ids: readonly Id[],
  item: Pick<TaskMeta, 'task_meta_id' | 'task_name' | 'billable'> | undefined,
) => {
  if (!item) return state;
  const { task_meta_id, task_name, billable } = item;
  return withEntries(
    state,
    changeLinkedEntries(state.loggedTimes, 'task_meta_id', toNumberList(ids), {
      task_meta_id,
      task_name,
      billable,
    }),
  );
};

const withoutLinked = (
  state: LoggedTimesState,
  field: 'project_id' | 'phase_id' | 'task_meta_id',
  ids: readonly Id[] | undefined,
) => withEntries(state, deleteLinkedEntries(state.loggedTimes, field, toNumberList(ids)));

/** Entries outlive their task and lose only the link to it. */
const unlinkTasks = (state: LoggedTimesState, ids: readonly Id[]) =>
  withEntries(
    state,
    changeLinkedEntries(state.loggedTimes, 'task_id', toNumberList(ids), { task_id: null }),
  );

/**
 * Non-zero numeric text turns into a number, '1.50' into 1.5. Zero, null and empty text come back
 * as they came, since Number gives 0 for them; text that is no number does too.
 */
const toHours = (hours: LoggedHours['hours'] | null) => (Number(hours) ? Number(hours) : hours);

const withHoursState = (
  state: LoggedTimesState,
  fetchKey: string,
  loading: LoggedTimesState['loadingLoggedHours'][string],
): LoggedTimesState => ({
  ...state,
  loadingLoggedHours: { ...state.loadingLoggedHours, [fetchKey]: loading },
});

const reduce = (state: LoggedTimesState, action: HandledAction): LoggedTimesState => {
  switch (action.type) {
    case SEARCH_CONTEXT_LOAD_FINISH:
      // A rebuild starts from an empty map and so drops full entries and placeholders as well.
      // Otherwise the found rows are added to what is held.
      return withEntries(
        state,
        addSearchRows(action.rebuild ? {} : state.loggedTimes, action.context.loggedTimes ?? []),
      );

    case LOGGED_TIME_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case LOGGED_TIME_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case LOGGED_TIME_LOAD_FINISH: {
      const { fetchKey, shouldRefresh, deletedIds = [] } = action;
      // Deletions are applied before the loaded entries are merged, so the merge works on a map
      // that already reflects them. With shouldRefresh, everything held before is forgotten first.
      const kept = deleteEntries(shouldRefresh ? {} : state.loggedTimes, deletedIds);
      // The fetch time is noted only under a fetchKey; a load without one leaves the earlier
      // stamps alone.
      return {
        ...state,
        loggedTimes: mergeEntries(kept, action.loggedTimes),
        loadState: 'LOADED',
        fetchedLoggedTime: fetchKey
          ? { ...state.fetchedLoggedTime, [fetchKey]: Date.now() }
          : state.fetchedLoggedTime,
      };
    }

    case LOGGED_TIME_HOURS_LOAD_START:
      return withHoursState(state, action.fetchKey, 'FETCHING');
    case LOGGED_TIME_HOURS_LOAD_FAIL:
      return withHoursState(state, action.fetchKey, 'FAILED');
    case LOGGED_TIME_HOURS_LOAD_FINISH: {
      const loaded = action.loggedHours.map(({ date, hours }) => [date, toHours(hours)]);
      // Sums are laid over the held ones by date, so days outside this answer keep theirs.
      return {
        ...withHoursState(state, action.fetchKey, 'FETCHED'),
        loggedHours: { ...state.loggedHours, ...Object.fromEntries(loaded) },
      };
    }

    case LOGGED_TIME_CREATED:
    case LOGGED_TIME_UPDATED:
    case LOGGED_TIME_BULK_CREATED:
      return withSaved(state, action);
    case LOGGED_TIME_DELETED:
      return action.id ? withDeleted(state, [action.id]) : state;
    case LOGGED_TIME_BULK_CREATED_UNDO:
      return withDeleted(state, action.ids ?? []);

    case REPLACE_TASK_SUCCESS:
    case REPLACE_TIMEOFF_SUCCESS: {
      // Any level of the answer may be absent, and the empty lists then make both steps below do
      // nothing.
      const { logged_time = [], task = [] } = action.response?.delete ?? {};
      const deleted = withDeleted(
        state,
        logged_time.map(({ logged_time_id }) => logged_time_id),
      );
      // Works on the state that the deletion returned; starting from the original state would lose
      // that deletion.
      return unlinkTasks(
        deleted,
        task.map(({ task_id }) => task_id),
      );
    }
    case DELETE_TASK_SUCCESS:
      // The id is formatted first, so that deleting a repetition such as '42_3' unlinks the
      // entries of task 42.
      return unlinkTasks(state, [formatTaskId(action.item)]);

    case PROJECTS_DELETED:
      return withoutLinked(state, 'project_id', [action.projectId]);
    case PROJECTS_BULK_DELETED:
      return withoutLinked(state, 'project_id', action.ids);
    case PHASES_DELETED:
      return withoutLinked(state, 'phase_id', action.phaseIds);

    case DELETE_TASK_META_SUCCESS:
      return withoutLinked(state, 'task_meta_id', action.ids);
    case UPDATE_TASK_META_SUCCESS:
      // Without an item withTaskName returns at once, so the empty list is never used.
      return withTaskName(state, action.item ? [action.item.task_meta_id] : [], action.item);
    case MERGE_TASK_META_SUCCESS:
      // The ids can come as an object such as { 0: '7' }, so its values are taken.
      return withTaskName(state, Object.values(action.ids ?? {}), action.item);

    default:
      return state;
  }
};

export const loggedTimeChanges = createChangeLog('loggedTimes', {
  getId: ({ logged_time_id }: BroughtEntry) => logged_time_id,
  getStored: ({ loggedTimes }, id): RawLoggedTime | undefined => {
    const entry = loggedTimes[id];
    // Search rows and placeholders count as not stored, so only full entries are offered for
    // comparison.
    return isFullLoggedTime(entry) ? entry : undefined;
  },
  isSame: isSameEntry,
});

/**
 * Reduces first and then hands the states before and after, with the entries the action brought,
 * to the change log. The state that follow returns is the one the store gets.
 */
const loggedTimes = (
  state: LoggedTimesState = DEFAULT_STATE,
  action: HandledAction,
): LoggedTimesState =>
  loggedTimeChanges.follow(state, reduce(state, action), action, getBroughtEntries(action));

export default loggedTimes;
