import type { StoredTimeoff, Timeoff } from '@/libs/types/timeoff';
import { fastDictionary } from '../../lib/fast-object-spread';
import { keyBy } from '../../lib/keyBy';
import { getRecords, withRecords } from '../../lib/recordMap';

/** Time off and search rows by id; unsaved time off by its temporary id. */
export type TimeoffsMap = Readonly<Record<string, StoredTimeoff>>;

export const isFullTimeoff = (timeoff: StoredTimeoff | undefined): timeoff is Timeoff =>
  timeoff?.data_type === 'full';

export const keepTimeoffs = (
  map: TimeoffsMap,
  isKept: (timeoff: StoredTimeoff) => boolean,
): TimeoffsMap => {
  const all = getRecords(map);
  const kept = all.filter(isKept);
  return kept.length < all.length ? keyBy(kept, 'timeoff_id') : map;
};

/** Records to store, and ids of those to remove. */
export type TimeoffChanges = ReadonlyMap<string, StoredTimeoff | undefined>;

export const changeTimeoffs = (map: TimeoffsMap, changes: TimeoffChanges): TimeoffsMap => {
  const stored = fastDictionary<StoredTimeoff>();
  const removed = new Set<StoredTimeoff>();
  for (const [id, timeoff] of changes) {
    const known = map[id];
    if (timeoff) stored[id] = timeoff;
    else if (known) removed.add(known);
  }
  const kept = removed.size > 0 ? keepTimeoffs(map, (each) => !removed.has(each)) : map;
  return Object.keys(stored).length > 0 ? withRecords(kept, stored) : kept;
};

export const putTimeoffs = (map: TimeoffsMap, timeoffs: readonly StoredTimeoff[]): TimeoffsMap =>
  changeTimeoffs(map, new Map(timeoffs.map((each) => [String(each.timeoff_id), each])));
