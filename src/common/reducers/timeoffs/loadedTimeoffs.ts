/*
 * Brings loaded records and search rows into the time off map. Both ways protect what is already
 * held: a load passes over full records that have a start date unless it rebuilds, and search rows
 * fill only the gaps.
 */
import type { TimeoffSearchGroup } from '@/libs/types/searchContext';
import type { RawTimeoff, TimeoffSearchRow } from '@/libs/types/timeoff';
import type { TimeoffsLoadedAction } from '../../actions/timeoffs/actionRecords';
import { formatTimeoff } from '../../lib/formatters';
import { withOnlyRecords, withRecords } from '../../lib/records/recordMap';
import type { TimeoffsMap } from '../../state/timeoffs';
import { isFullTimeoff, putTimeoffs } from './timeoffRecords';

export const mergeLoaded = (stored: TimeoffsMap, action: TimeoffsLoadedAction): TimeoffsMap => {
  // The items are already in the store's form here, so they skip both `formatTimeoff` and the
  // `isWanted` check.
  if (action.skipFormatting) {
    return (action.shouldRefresh ? withOnlyRecords : withRecords)(stored, action.items);
  }
  // A refresh compares with an empty map, so no item counts as known and every one is formatted.
  const map = action.shouldRefresh ? {} : stored;
  const isWanted = (raw: RawTimeoff) => {
    const known = map[raw.timeoff_id];
    if (raw === known) return false;
    // A search row, or a full record without a start date, is replaced by the loaded one.
    return action.rebuild || !isFullTimeoff(known) || !known.start_date;
  };
  return putTimeoffs(
    map,
    action.items.filter(isWanted).map((raw) => formatTimeoff(raw)),
  );
};

export const addSearchRows = (
  map: TimeoffsMap,
  groups: readonly TimeoffSearchGroup[],
): TimeoffsMap => {
  const rows = groups.flatMap(({ val, ids }) =>
    Object.entries(ids)
      .filter(([id]) => !map[id])
      .map(
        ([id, { peopleIds }]): TimeoffSearchRow => ({
          data_type: 'search',
          timeoff_id: Number(id),
          timeoff_type_name: val,
          people_ids: peopleIds ?? [],
        }),
      ),
  );
  return putTimeoffs(map, rows);
};
