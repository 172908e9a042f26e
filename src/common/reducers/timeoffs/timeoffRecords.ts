import type { StoredTimeoff, Timeoff } from '@/libs/types/timeoff';
import { keyBy } from '../../lib/keyBy';
import { omit } from '../../lib/omit';
import { getRecords, withRecords } from '../../lib/recordMap';

/** Time off and search rows by id; unsaved time off by its temporary id. */
export type TimeoffsMap = Readonly<Record<string, StoredTimeoff>>;

export const isFullTimeoff = (timeoff: StoredTimeoff | undefined): timeoff is Timeoff =>
  timeoff?.data_type === 'full';

/** Records to store, and ids of those to remove. */
export type TimeoffChanges = ReadonlyMap<string, StoredTimeoff | undefined>;

export const changeTimeoffs = (map: TimeoffsMap, changes: TimeoffChanges): TimeoffsMap => {
  const removed = [...changes.keys()].filter((id) => !changes.get(id) && map[id]);
  const kept = removed.length > 0 ? omit(map, removed) : map;
  const stored = [...changes].flatMap(([id, timeoff]) => (timeoff ? [[id, timeoff] as const] : []));
  return stored.length > 0 ? withRecords(kept, Object.fromEntries(stored)) : kept;
};

export const putTimeoffs = (map: TimeoffsMap, timeoffs: readonly StoredTimeoff[]): TimeoffsMap =>
  changeTimeoffs(map, new Map(timeoffs.map((each) => [String(each.timeoff_id), each])));

export const keepTimeoffs = (
  map: TimeoffsMap,
  isKept: (timeoff: StoredTimeoff) => boolean,
): TimeoffsMap => {
  const all = getRecords(map);
  const kept = all.filter(isKept);
  return kept.length < all.length ? keyBy(kept, 'timeoff_id') : map;
};
