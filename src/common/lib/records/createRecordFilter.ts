import { getChanges } from './getChanges';
import { changeRecords, type RecordMap } from './recordMap';

/**
 * Picks the records that pass. When the map has changed, only what changed is tested again; while
 * all pass, the map itself is the result.
 */
export const createRecordFilter = <Value, Kept extends Value = Value>(
  isKept: ((record: Value) => record is Kept) | ((record: Value) => boolean),
): ((map: RecordMap<Value>) => RecordMap<Kept>) => {
  let last: RecordMap<Value> = {};
  let kept = last as RecordMap<Kept>;
  return (map) => {
    if (map === last) return kept;
    const keptChanges = new Map<string, Kept | undefined>();
    let isWhole = kept === last;
    for (const [key, record] of getChanges(last, map)) {
      const keptRecord = record !== undefined && isKept(record) ? (record as Kept) : undefined;
      keptChanges.set(key, keptRecord);
      isWhole &&= keptRecord === record;
    }
    kept = isWhole ? (map as RecordMap<Kept>) : changeRecords(kept, keptChanges);
    last = map;
    return kept;
  };
};
