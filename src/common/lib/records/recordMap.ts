import { fastDictionary } from '../fast-object-spread';

export type RecordMap<Value> = Readonly<Record<string, Value>>;

/** A map's keys and records in the map's order, and where each key stands. */
type Listing<Value> = {
  keys: readonly string[];
  records: readonly Value[];
  /** Shared with later versions of the map, so it may hold further keys behind its own. */
  places?: Map<string, number> | undefined;
};

// Listing a big map costs several times as much as copying it, so each version hands its on.
const listings = new WeakMap<object, Listing<unknown>>();

/** The map may not be changed in place afterwards. */
export const getListing = <Value>(map: RecordMap<Value>): Listing<Value> => {
  const known = listings.get(map);
  if (known) return known as Listing<Value>;
  const keys = Object.keys(map);
  const listing = { keys, records: keys.map((key) => map[key] as Value) };
  listings.set(map, listing);
  return listing;
};

/** The records in the map's order. The map may not be changed in place afterwards. */
export const getRecords = <Value>(map: RecordMap<Value>): readonly Value[] =>
  getListing(map).records;

const getPlaces = (listing: Listing<unknown>): Map<string, number> => {
  listing.places ??= new Map(listing.keys.map((key, place) => [key, place]));
  return listing.places;
};

type Copy<Value> = { map: Record<string, Value>; numCopied: number };

const startCopy = <Value>(): Copy<Value> => ({ map: fastDictionary<Value>(), numCopied: 0 });

/** Adds so many of the records that the copy still lacks. */
const continueCopy = <Value>(
  copy: Copy<Value>,
  { keys, records }: Listing<Value>,
  most: number,
) => {
  const end = Math.min(keys.length, copy.numCopied + most);
  for (let place = copy.numCopied; place < end; place += 1) {
    copy.map[keys[place] as string] = records[place] as Value;
  }
  copy.numCopied = end;
};

const toMap = <Value>(
  listing: Listing<Value>,
  copy = startCopy<Value>(),
): Record<string, Value> => {
  continueCopy(copy, listing, listing.keys.length);
  return copy.map;
};

type SpareCopy = Copy<unknown> & { job: number };

// Copying a big map takes longer than a change may, so idle moments make the next one's copy.
const spareCopies = new WeakMap<object, SpareCopy>();
const BIG = 2000;

const prepareCopy = (map: RecordMap<unknown>) => {
  const goOn = (idle: IdleDeadline) => {
    const listing = getListing(map);
    getPlaces(listing);
    do continueCopy(spare, listing, BIG);
    while (spare.numCopied < listing.keys.length && idle.timeRemaining() > 0);
    if (spare.numCopied < listing.keys.length) spare.job = requestIdleCallback(goOn);
  };
  const spare: SpareCopy = { ...startCopy(), job: requestIdleCallback(goOn) };
  spareCopies.set(map, spare);
};

const takeCopy = <Value>(map: RecordMap<Value>): Record<string, Value> => {
  const spare = spareCopies.get(map);
  if (!spare) return toMap(getListing(map));
  spareCopies.delete(map);
  cancelIdleCallback(spare.job);
  return toMap(getListing(map), spare as Copy<Value>);
};

// Objects list such keys first, in ascending order, and all others as they came.
const isIndex = (key: string) => String(Number(key) >>> 0) === key;

const standsBehind = (last: string | undefined, key: string) =>
  last === undefined || !isIndex(key) || (isIndex(last) && Number(last) < Number(key));

/** Records to store, and keys of those to remove. */
export type RecordChanges<Value> = ReadonlyMap<string, Value | undefined>;

/** The next version's listing; none when a new key has its place between others. */
const changeListing = <Value>(
  listing: Listing<Value>,
  changes: RecordChanges<Value>,
): Listing<Value> | undefined => {
  let places: Map<string, number> | undefined = getPlaces(listing);
  let keys = listing.keys;
  let records = [...listing.records];
  const removed = new Set<number>();
  const added: string[] = [];
  for (const [key, record] of changes) {
    const place = places.get(key) ?? keys.length;
    if (place >= keys.length) added.push(key);
    else if (record === undefined) removed.add(place);
    else records[place] = record;
  }
  if (removed.size > 0) {
    const isLeft = (_each: unknown, place: number) => !removed.has(place);
    keys = keys.filter(isLeft);
    records = records.filter(isLeft);
    places = undefined;
  }
  if (added.length === 0) return { keys, records, places };

  // Another version has grown from the same map already.
  if (places && places.size > keys.length) places = undefined;
  const nextKeys = [...keys];
  for (const key of added) {
    if (!standsBehind(nextKeys.at(-1), key)) return undefined;
    places?.set(key, nextKeys.length);
    nextKeys.push(key);
    records.push(changes.get(key) as Value);
  }
  return { keys: nextKeys, records, places };
};

type Origin = { earlier: WeakRef<object>; changes: RecordChanges<unknown> };

const origins = new WeakMap<object, Origin>();

/** What made the later map of the earlier one, if that was one change. */
export const getLastChanges = <Value>(
  earlier: RecordMap<Value>,
  later: RecordMap<Value>,
): RecordChanges<Value> | undefined => {
  const origin = origins.get(later);
  return origin?.earlier.deref() === earlier ? (origin.changes as RecordChanges<Value>) : undefined;
};

/** A map's first records need no place between others: its listing waits for the next change. */
const fillMap = <Value>(changes: RecordChanges<Value>): RecordMap<Value> | undefined => {
  const map = fastDictionary<Value>();
  let isEmpty = true;
  for (const [key, record] of changes) {
    if (record === undefined) continue;
    map[key] = record;
    isEmpty = false;
  }
  return isEmpty ? undefined : map;
};

/**
 * The next version of a map; the same map when nothing changes. Neither may be changed in place
 * afterwards. Many times as fast as spreading a map of thousands of records.
 */
export const changeRecords = <Value>(
  map: RecordMap<Value>,
  changes: RecordChanges<Value>,
): RecordMap<Value> => {
  if (changes.size === 0) return map;
  if (getListing(map).keys.length === 0) return fillMap(changes) ?? map;
  const news = new Map([...changes].filter(([key, record]) => map[key] !== record));
  if (news.size === 0) return map;

  const listing = changeListing(getListing(map), news);
  const next = takeCopy(map);
  for (const [key, record] of news) {
    if (record === undefined) delete next[key];
    else next[key] = record;
  }
  if (listing) listings.set(next, listing);
  origins.set(next, { earlier: new WeakRef(map), changes: news });
  // Neither tests nor workers have idle moments.
  if (getListing(map).keys.length > BIG && typeof requestIdleCallback === 'function') {
    prepareCopy(next);
  }
  return next;
};

/** The map with the changed records in their places. */
export const withRecords = <Value>(
  map: RecordMap<Value>,
  changed: RecordMap<Value>,
): Record<string, Value> => changeRecords(map, new Map(Object.entries(changed)));

/** A new map of the records that pass; the map itself when all do. */
export const pickRecords = <Value>(
  map: RecordMap<Value>,
  isPicked: (record: Value) => boolean,
): RecordMap<Value> => {
  const { keys, records } = getListing(map);
  const picked = { keys: [] as string[], records: [] as Value[] };
  for (let place = 0; place < keys.length; place += 1) {
    const record = records[place] as Value;
    if (!isPicked(record)) continue;
    picked.keys.push(keys[place] as string);
    picked.records.push(record);
  }
  if (picked.keys.length === keys.length) return map;
  const pickedMap = toMap(picked);
  listings.set(pickedMap, picked);
  return pickedMap;
};

/** The map without the records that aren't kept; the same map when all are. */
export const keepRecords = <Value>(
  map: RecordMap<Value>,
  isKept: (record: Value, key: string) => boolean,
): RecordMap<Value> => {
  const { keys, records } = getListing(map);
  const removed = keys.filter((key, place) => !isKept(records[place] as Value, key));
  return changeRecords(map, new Map(removed.map((key) => [key, undefined])));
};

/** The map with these records alone; the same map when it has no others. */
export const withOnlyRecords = <Value>(
  map: RecordMap<Value>,
  records: RecordMap<Value>,
): RecordMap<Value> =>
  withRecords(
    keepRecords(map, (_record, key) => key in records),
    records,
  );
