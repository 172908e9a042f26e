import { deepEqual } from 'fast-equals';
import { fastDictionary } from '../fast-object-spread';
import { changeRecords, getListing, type RecordMap } from './recordMap';

/** The map with the records in their places; the same map when it already holds equal ones. */
export const storeRecords = <Value>(
  map: RecordMap<Value>,
  records: RecordMap<Value>,
): RecordMap<Value> =>
  changeRecords(
    map,
    new Map(Object.entries(records).filter(([key, record]) => !deepEqual(map[key], record))),
  );

/**
 * The next map with each record that came equal still the one held; the same map when all are.
 * Records that the schedule draws need `isSameRecord`.
 */
export const replaceRecords = <Value>(
  map: RecordMap<Value>,
  next: RecordMap<Value>,
  isSame: (loaded: NoInfer<Value>, held: NoInfer<Value>) => boolean = deepEqual,
): RecordMap<Value> => {
  if (getListing(map).keys.length === 0) return storeRecords(map, next);
  const records = fastDictionary<Value>();
  let isSameMap = Object.keys(map).length === Object.keys(next).length;
  for (const [key, record] of Object.entries(next)) {
    const held = map[key];
    const isEqual = held !== undefined && isSame(record, held);
    records[key] = isEqual ? held : record;
    isSameMap &&= isEqual;
  }
  return isSameMap ? map : records;
};
