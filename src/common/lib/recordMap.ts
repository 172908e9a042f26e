import { fastDictionary } from './fast-object-spread';

/** A map's keys and records in the map's order, and where each key stands. */
type Listing<Value> = {
  keys: readonly string[];
  records: readonly Value[];
  /** Shared with later versions of the map, so it may hold further keys behind its own. */
  places: Map<string, number>;
};

// Listing a big map costs several times as much as copying it, so each version hands its on.
const listings = new WeakMap<object, Listing<unknown>>();

const getPlaces = (keys: readonly string[]) => new Map(keys.map((key, place) => [key, place]));

const getListing = <Value>(map: Readonly<Record<string, Value>>): Listing<Value> => {
  const known = listings.get(map);
  if (known) return known as Listing<Value>;
  const keys = Object.keys(map);
  const records = keys.map((key) => map[key] as Value);
  const listing = { keys, records, places: getPlaces(keys) };
  listings.set(map, listing);
  return listing;
};

/** Whether a new key stands last in the map: whole numbers stand first, in ascending order. */
const standsLast = (key: string, keys: readonly string[]) =>
  Number.isNaN(Number(key)) || keys.length === 0 || Number(keys.at(-1)) < Number(key);

/** The records in the map's order. The map may not be changed in place afterwards. */
export const getRecords = <Value>(map: Readonly<Record<string, Value>>): readonly Value[] =>
  getListing(map).records;

/**
 * A new map in which the changed records take their places: many times as fast as spreading a map
 * of thousands of records. Neither map may be changed in place afterwards.
 */
export const withRecords = <Value>(
  map: Readonly<Record<string, Value>>,
  changed: Readonly<Record<string, Value>>,
): Record<string, Value> => {
  const { keys, records, places } = getListing(map);
  const next = fastDictionary<Value>();
  for (let place = 0; place < keys.length; place += 1) {
    next[keys[place] as string] = records[place] as Value;
  }

  const nextRecords = [...records];
  const added: string[] = [];
  for (const [key, value] of Object.entries(changed)) {
    next[key] = value;
    const place = places.get(key) ?? keys.length;
    if (place < keys.length) nextRecords[place] = value;
    else added.push(key);
  }
  if (added.length === 0) {
    listings.set(next, { keys, records: nextRecords, places });
  } else if (added.every((key) => standsLast(key, keys))) {
    // Another version has grown from the same map already.
    const nextPlaces = places.size > keys.length ? getPlaces(keys) : places;
    for (const key of added) {
      nextPlaces.set(key, nextRecords.length);
      nextRecords.push(next[key] as Value);
    }
    listings.set(next, { keys: [...keys, ...added], records: nextRecords, places: nextPlaces });
  }
  return next;
};

/** The map without the records that aren't kept; the same map when all are. */
export const keepRecords = <Value>(
  map: Readonly<Record<string, Value>>,
  isKept: (record: Value, key: string) => boolean,
): Readonly<Record<string, Value>> => {
  const { keys, records } = getListing(map);
  const kept = fastDictionary<Value>();
  let count = 0;
  for (const [place, key] of keys.entries()) {
    const record = records[place] as Value;
    if (!isKept(record, key)) continue;
    kept[key] = record;
    count += 1;
  }
  return count < keys.length ? kept : map;
};

/** Records to store, and keys of those to remove. */
export type RecordChanges<Value> = ReadonlyMap<string, Value | undefined>;

/** Copies the map only for a change. */
export const changeRecords = <Value>(
  map: Readonly<Record<string, Value>>,
  changes: RecordChanges<Value>,
): Readonly<Record<string, Value>> => {
  const stored = fastDictionary<Value>();
  const removed = new Set<string>();
  for (const [key, record] of changes) {
    if (record === map[key]) continue;
    if (record !== undefined) stored[key] = record;
    else removed.add(key);
  }
  if (removed.size > 0) {
    return Object.assign(
      keepRecords(map, (_record, key) => !removed.has(key)),
      stored,
    );
  }
  return Object.keys(stored).length > 0 ? withRecords(map, stored) : map;
};
