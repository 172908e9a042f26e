import { type RecordMap, withRecords } from '../../lib/records/recordMap';
import { replaceRecords, storeRecords } from '../../lib/records/storeRecords';

/**
 * Stores whole lists of active and of archived records, whichever came. What was active and isn't
 * listed so any more is archived or gone; without the other list, it counts as archived.
 */
export const storeLists = <Value extends { active: boolean | number }>(
  map: RecordMap<Value>,
  active: RecordMap<Value> | undefined,
  archived: RecordMap<Value> | undefined,
): RecordMap<Value> => {
  if (active && archived) return replaceRecords(map, { ...active, ...archived });
  const stored = storeRecords(map, active ?? archived ?? {});
  if (!active) return stored;
  const unlisted = Object.entries(map).filter(([id, record]) => record.active && !active[id]);
  return withRecords(
    stored,
    Object.fromEntries(unlisted.map(([id, record]) => [id, { ...record, active: false }])),
  );
};
