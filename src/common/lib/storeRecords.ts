import { deepEqual } from 'fast-equals';
import { omitBy } from './omit';
import { withRecords } from './recordMap';

type RecordMap<Value> = Record<string, Value>;

/** The map with the records in their places; the same map when it already holds equal ones. */
export const storeRecords = <Value>(
  map: RecordMap<Value>,
  records: RecordMap<Value>,
): RecordMap<Value> => {
  const changed = omitBy(records, (record, key) => deepEqual(map[key], record));
  return Object.keys(changed).length > 0 ? withRecords(map, changed) : map;
};

/** The next map, or the one before when both hold equal records. */
export const replaceRecords = <Value>(
  map: RecordMap<Value>,
  next: RecordMap<Value>,
): RecordMap<Value> => (deepEqual(map, next) ? map : next);
