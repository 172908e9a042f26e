import { type RecordMap, withRecords } from '../../lib/records/recordMap';
import { replaceRecords, storeRecords } from '../../lib/records/storeRecords';

type Lists<Value> = {
  active: RecordMap<Value> | undefined;
  archived: RecordMap<Value> | undefined;
  /** Whether the lists that came hold all there are. */
  isWhole: boolean | undefined;
};

/**
 * Stores loaded records. What was active and isn't in a whole list so any more is archived or gone;
 * without the other list, it counts as archived.
 */
export const storeLists = <Value extends { active: boolean | number }>(
  map: RecordMap<Value>,
  { active, archived, isWhole }: Lists<Value>,
): RecordMap<Value> => {
  const loaded = { ...active, ...archived };
  if (isWhole && active && archived) return replaceRecords(map, loaded);
  const stored = storeRecords(map, loaded);
  if (!isWhole || !active) return stored;
  const unlisted = Object.entries(map).filter(([id, record]) => record.active && !active[id]);
  return withRecords(
    stored,
    Object.fromEntries(unlisted.map(([id, record]) => [id, { ...record, active: false }])),
  );
};
