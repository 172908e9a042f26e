/*
 * Turns creates, edits and new priorities into changes of the time off map. Each function collects
 * its changes first and applies them in one call, so the map given is not altered in place.
 * Priorities reach full records only; ids that are unknown or known just from search are passed
 * over.
 */
import type { StoredTimeoff } from '@/libs/types/timeoff';
import type {
  PriorityUpdate,
  TimeoffCreatedAction,
  TimeoffUpdateAction,
} from '../../actions/timeoffs/actionRecords';
import { patchRecord } from '../../lib/answers/followEdit';
import { formatTimeoff, formatTimeoffId } from '../../lib/formatters';
import { logFailure } from '../../lib/logFailure';
import { changeRecords } from '../../lib/records/recordMap';
import type { TimeoffsMap } from '../../state/timeoffs';
import { formatTimeoffFieldsFromOptimisticUpdate } from './formatOptimisticUpdate';
import { isFullTimeoff, putTimeoffs } from './timeoffRecords';

/**
 * Moves a created time off from its temporary key to its real one. With `createdTs` '170' and
 * `timeoff_id` 42, key '170' is emptied and key '42' gets the record with `replacesTempId` '170'.
 * If the live update comes later without `createdTs`, the '170' is taken over from the stored
 * record.
 */
export const confirmCreated = (map: TimeoffsMap, { item }: TimeoffCreatedAction): TimeoffsMap => {
  const stored = map[item.timeoff_id];
  // The live update of a create doesn't know which unsaved time off it was.
  const replacesTempId =
    item.createdTs ?? (isFullTimeoff(stored) ? stored.replacesTempId : undefined);
  const created = { ...formatTimeoff(item), replacesTempId };
  const changes = new Map<string, StoredTimeoff | undefined>();
  if (item.createdTs) changes.set(item.createdTs, undefined);
  return changeRecords(map, changes.set(String(item.timeoff_id), created));
};

export const applyUpdate = (
  map: TimeoffsMap,
  { item, isLiveUpdate }: TimeoffUpdateAction,
): TimeoffsMap => {
  if (!item) {
    logFailure('Trying to update timeoff without item');
    return map;
  }
  const id = formatTimeoffId(item);
  const updated = isLiveUpdate
    ? formatTimeoff(item, id)
    : formatTimeoffFieldsFromOptimisticUpdate(item);
  const changes = new Map([[id, updated]]);
  for (const [otherId, priority] of Object.entries(item.priority_update?.timeoffs ?? {})) {
    // Looks in `changes` first: if the priorities name the edited time off itself, the patch must
    // build on the new version, not on the stored one.
    const other = changes.get(otherId) ?? map[otherId];
    if (isFullTimeoff(other)) changes.set(otherId, patchRecord(other, { priority }));
  }
  return changeRecords(map, changes);
};

/** A task's new place moves the other items of its person. */
export const applyPriorities = (
  map: TimeoffsMap,
  personId: number | null | undefined,
  update: PriorityUpdate | null | undefined,
): TimeoffsMap => {
  if (!personId) return map;
  const changed = Object.entries(update?.timeoffs ?? {}).flatMap(([id, priority]) => {
    const timeoff = map[id];
    if (!isFullTimeoff(timeoff)) return [];
    // Priorities are kept per person: for person 7 and priority 2, { 7: 1, 9: 4 } becomes { 7: 2,
    // 9: 4 }.
    const priority_info = { ...timeoff.priority_info, [personId]: priority };
    return [patchRecord(timeoff, { priority_info })];
  });
  return putTimeoffs(map, changed);
};
