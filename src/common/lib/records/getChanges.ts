/*
 * Tells what differs between two versions of a map: a new or changed key comes with its record, a
 * key that is gone with undefined. Changes noted when the later map was made straight from the
 * earlier one are reused; otherwise the two listings are compared.
 */
import { getLastChanges, getListing, type RecordChanges, type RecordMap } from './recordMap';

const findChanges = <Value>(
  earlier: RecordMap<Value>,
  later: RecordMap<Value>,
): RecordChanges<Value> => {
  const changes = new Map<string, Value | undefined>();
  if (earlier === later) return changes;
  const before = getListing(earlier);
  const after = getListing(later);
  const isGone = (key: string | undefined): key is string =>
    key !== undefined && later[key] === undefined;

  // Versions that share one key list differ in records alone, so equal places can be compared
  // without a lookup.
  if (before.keys === after.keys) {
    for (let place = 0; place < after.keys.length; place += 1) {
      const record = after.records[place];
      if (record !== before.records[place]) changes.set(after.keys[place] as string, record);
    }
    return changes;
  }

  // Most keys stand in the same order in both, so that few have to be looked up.
  let place = 0;
  for (let index = 0; index < after.keys.length; index += 1) {
    const key = after.keys[index] as string;
    const record = after.records[index];
    let expected = before.keys[place];
    // With keys a, b, c before and a, c after, b is noted as gone when c comes up, and c is then
    // compared in its place.
    while (expected !== key && isGone(expected)) {
      changes.set(expected, undefined);
      place += 1;
      expected = before.keys[place];
    }
    // A key out of step is new or has moved, so its earlier record is looked up by key.
    if (record !== (expected === key ? before.records[place] : earlier[key])) {
      changes.set(key, record);
    }
    if (expected === key) place += 1;
  }
  for (const key of before.keys.slice(place)) if (isGone(key)) changes.set(key, undefined);
  return changes;
};

/** What makes the later map of the earlier one, whatever lies between them. */
export const getChanges = <Value>(
  earlier: RecordMap<Value>,
  later: RecordMap<Value>,
): RecordChanges<Value> => getLastChanges(earlier, later) ?? findChanges(earlier, later);
