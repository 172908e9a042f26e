import { deepEqual } from 'fast-equals';
import { fastDictionary } from '../fast-object-spread';
import { omitBy } from './omit';
import { type RecordMap, withRecords } from './recordMap';

/** The map with the records in their places; the same map when it already holds equal ones. */
export const storeRecords = <Value>(
  map: RecordMap<Value>,
  records: RecordMap<Value>,
): RecordMap<Value> =>
  withRecords(
    map,
    omitBy(records, (record, key) => deepEqual(map[key], record)),
  );

/** The next map with each record that came equal still the one held; the same map when all are. */
export const replaceRecords = <Value>(
  map: RecordMap<Value>,
  next: RecordMap<Value>,
): RecordMap<Value> => {
  const records = fastDictionary<Value>();
  let isSame = Object.keys(map).length === Object.keys(next).length;
  for (const [key, record] of Object.entries(next)) {
    const held = map[key];
    const isEqual = held !== undefined && deepEqual(held, record);
    records[key] = isEqual ? held : record;
    isSame &&= isEqual;
  }
  return isSame ? map : records;
};
