/*
 * Keeps the statuses by id with the state of their load, and reports changes to a change log. The
 * exported reducer first computes the next state with reduce, then passes the old state, the new
 * one and the statuses that the action names to statusChanges.follow, whose result becomes the
 * state. Updates and deletions share one path: a map from id to record in which undefined stands
 * for removal.
 */
import type { RawStatus, Status } from '@/libs/types/status';
import type { StatusesAction, StatusUpdatedAction } from '../actions/statuses/actionRecords';
import {
  STATUS_DELETED,
  STATUS_UPDATED,
  STATUSES_LOAD_FAILED,
  STATUSES_LOAD_FINISH,
  STATUSES_LOAD_START,
} from '../actions/statuses/actionTypes';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { formatStatus } from '../lib/formatters';
import { keyBy } from '../lib/keyBy';
import { changeRecords, withRecords } from '../lib/records/recordMap';
import type { StatusesState } from '../state/statuses';

const DEFAULT_STATE: StatusesState = { statuses: {}, loadState: 'UNLOADED' };

/**
 * Relies on changeRecords returning the very map it was given when nothing changes, as when an id
 * that is not held is deleted.
 */
const withChanges = (
  state: StatusesState,
  changes: ReadonlyMap<string, Status | undefined>,
): StatusesState => {
  const statuses = changeRecords(state.statuses, changes);
  return statuses === state.statuses ? state : { ...state, statuses };
};

/** A status that is deleted and saved in one change stays. */
const applyChange = (state: StatusesState, { response, item }: StatusUpdatedAction) => {
  const deleted = response?.delete?.status ?? [];
  // An entry without an id is dropped, since it would otherwise be stored under the key
  // 'undefined'.
  const saved = (response?.status ?? [])
    .filter(({ status_id }) => status_id)
    .map(formatStatus)
    .map((status) =>
      item?.temporaryId ? { ...status, replacesTempId: item.temporaryId } : status,
    );
  const changes = new Map<string, Status | undefined>();
  // Deletions go in first so that a save of the same id overwrites them: with 1 and 2 deleted and
  // 2 saved, the map ends with undefined for 1 and the record for 2.
  for (const { status_id } of deleted) changes.set(String(status_id), undefined);
  for (const status of saved) changes.set(String(status.status_id), status);
  return withChanges(state, changes);
};

type BroughtStatus = { status_id?: number | string };

const reduce = (state: StatusesState, action: StatusesAction): StatusesState => {
  switch (action.type) {
    case STATUSES_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case STATUSES_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case STATUSES_LOAD_FINISH: {
      const { statuses: loaded, rebuild, shouldRefresh } = action;
      if (!Array.isArray(loaded) || (loaded.length === 0 && !rebuild)) return state;
      // Starting from an empty map drops the held statuses that the list lacks; otherwise the
      // loaded ones are laid over them.
      const kept = rebuild || shouldRefresh ? {} : state.statuses;
      const formatted = keyBy(loaded.map(formatStatus), 'status_id');
      return { statuses: withRecords(kept, formatted), loadState: 'LOADED' };
    }
    case STATUS_UPDATED:
      return applyChange(state, action);
    case STATUS_DELETED:
      return withChanges(state, new Map([[String(action.id), undefined]]));
    default:
      return state;
  }
};

/**
 * Loads yield an empty list here, so only updates and deletions name statuses to the change log.
 */
const getBrought = (action: StatusesAction): BroughtStatus[] => {
  if (action.type === STATUS_DELETED) return [{ status_id: action.id }];
  if (action.type !== STATUS_UPDATED) return [];
  const { status = [], delete: deleted } = action.response ?? {};
  return [...status, ...(deleted?.status ?? [])];
};

export const statusChanges = createChangeLog('statuses', {
  getId: ({ status_id }: BroughtStatus) => String(status_id),
  getStored: ({ statuses }, id): RawStatus | undefined => statuses[id],
});

const statuses = (state: StatusesState = DEFAULT_STATE, action: StatusesAction): StatusesState =>
  statusChanges.follow(state, reduce(state, action), action, getBrought(action));

export default statuses;
