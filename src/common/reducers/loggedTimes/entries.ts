import type {
  LoggedTime,
  LoggedTimeDeletePlaceholder,
  LoggedTimeSearchRow,
  RawLoggedTime,
  StoredLoggedTime,
} from '@/libs/types/loggedTime';
import type { SavedLoggedTime } from '../../actions/loggedTimes/actionRecords';
import { isSameRecord } from '../../lib/records/isKnown';
import { changeRecords, getRecords } from '../../lib/records/recordMap';
import type { LoggedTimesMap } from '../../state/loggedTimes';
import { followHours } from './earlierHours';
import { isSameEntry } from './isSameEntry';

export const isFullLoggedTime = (entry: StoredLoggedTime | null | undefined): entry is LoggedTime =>
  entry?.data_type === 'full';

const change = (map: LoggedTimesMap, changed: readonly StoredLoggedTime[]): LoggedTimesMap =>
  changeRecords(map, new Map(changed.map((entry) => [entry.logged_time_id, entry])));

/** A timer's live update may hold a timer alone. */
export const isEntry = (entry: SavedLoggedTime | null | undefined): boolean =>
  Boolean(entry?.logged_time_id);

const toFullEntry = (entry: SavedLoggedTime, held: StoredLoggedTime | undefined): LoggedTime => {
  if (!isFullLoggedTime(held)) return { ...entry, data_type: 'full' };
  const full: LoggedTime = { ...entry, data_type: 'full', created: held.created };
  // The echo of a create doesn't know what the entry took the place of.
  if (held.replacesTempId && !entry.replacesTempId && isSameEntry(held, entry)) {
    full.replacesTempId = held.replacesTempId;
  }
  return followHours(full, held);
};

/**
 * Stores the entries. Those that tell nothing new stay the same records, except in the answer to a
 * save: the schedule shows the edit already and waits for a new record to take its place.
 */
export const mergeEntries = (
  map: LoggedTimesMap,
  entries: readonly SavedLoggedTime[],
  isAnswer = false,
): LoggedTimesMap =>
  change(
    map,
    entries
      .filter(isEntry)
      .map((entry) => toFullEntry(entry, map[entry.logged_time_id]))
      .filter((entry) => isAnswer || !isSameRecord(entry, map[entry.logged_time_id] ?? {})),
  );

export const addSearchRows = (
  map: LoggedTimesMap,
  rows: readonly (Partial<RawLoggedTime> & { logged_time_id: string })[],
): LoggedTimesMap =>
  change(
    map,
    rows
      .filter(({ logged_time_id }) => !map[logged_time_id])
      .map((row): LoggedTimeSearchRow => ({ data_type: 'search', ...row })),
  );

/** The schedule learns from the placeholders that the entries are gone. */
export const deleteEntries = (map: LoggedTimesMap, ids: readonly string[]): LoggedTimesMap =>
  change(
    map,
    ids.map(
      (id): LoggedTimeDeletePlaceholder => ({
        logged_time_id: id,
        replacesTempId: id,
        data_type: 'delete_placeholder',
      }),
    ),
  );

type LinkField = 'project_id' | 'phase_id' | 'task_id' | 'task_meta_id';

const findLinked = (map: LoggedTimesMap, field: LinkField, ids: readonly number[]) => {
  const wanted = new Set(ids);
  wanted.delete(0);
  if (wanted.size === 0) return [];
  return getRecords(map)
    .filter(isFullLoggedTime)
    .filter((entry) => wanted.has(Number(entry[field])));
};

export const deleteLinkedEntries = (
  map: LoggedTimesMap,
  field: LinkField,
  ids: readonly number[],
): LoggedTimesMap =>
  deleteEntries(
    map,
    findLinked(map, field, ids).map(({ logged_time_id }) => logged_time_id),
  );

export const changeLinkedEntries = (
  map: LoggedTimesMap,
  field: LinkField,
  ids: readonly number[],
  fields: Partial<LoggedTime>,
): LoggedTimesMap =>
  change(
    map,
    findLinked(map, field, ids).map((entry) => followHours({ ...entry, ...fields }, entry)),
  );
