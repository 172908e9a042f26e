import { getChanges } from './getChanges';
import { changeRecords, pickRecords, type RecordMap } from './recordMap';

/**
 * Picks the records that pass. When the map has changed, only what changed is tested again; while
 * all pass, the map itself is the result.
 */
export const createRecordFilter = <Value, Kept extends Value = Value>(
  isKept: ((record: Value) => record is Kept) | ((record: Value) => boolean),
): ((map: RecordMap<Value>) => RecordMap<Kept>) => {
  let last: RecordMap<Value> | undefined;
  let kept: RecordMap<Value> = {};

  const keepChanged = (earlier: RecordMap<Value>, map: RecordMap<Value>) => {
    const keptChanges = new Map<string, Value | undefined>();
    let isWhole = kept === earlier;
    for (const [key, record] of getChanges(earlier, map)) {
      const keptRecord = record !== undefined && isKept(record) ? record : undefined;
      keptChanges.set(key, keptRecord);
      isWhole &&= keptRecord === record;
    }
    return isWhole ? map : changeRecords(kept, keptChanges);
  };

  return (map) => {
    if (map !== last) kept = last ? keepChanged(last, map) : pickRecords(map, isKept);
    last = map;
    return kept as RecordMap<Kept>;
  };
};
