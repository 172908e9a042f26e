import { fastDictionary } from './fast-object-spread';

// Listing a big map's keys costs as much as copying it, so both share one list.
const keysOfMaps = new WeakMap<object, readonly string[]>();

const getKeys = (map: object): readonly string[] => {
  const known = keysOfMaps.get(map);
  if (known) return known;
  const keys = Object.keys(map);
  keysOfMaps.set(map, keys);
  return keys;
};

/** Whether a new key stands last in the map: whole numbers stand first, in ascending order. */
const standsLast = (key: string, keys: readonly string[]) =>
  Number.isNaN(Number(key)) || keys.length === 0 || Number(keys.at(-1)) < Number(key);

/** The records in the map's order. The map may not gain or lose keys afterwards. */
export const getRecords = <Value>(map: Readonly<Record<string, Value>>): Value[] =>
  getKeys(map).map((key) => map[key] as Value);

const without = (keys: readonly string[], removed: readonly string[]) => {
  if (removed.length === 0) return keys;
  const gone = new Set(removed);
  return keys.filter((key) => !gone.has(key));
};

/**
 * A new map in which the changed records take their places and the removed keys are gone; much
 * faster than spreading a map of many thousand records. Neither map may gain or lose keys afterwards.
 */
export const withRecords = <Value>(
  map: Readonly<Record<string, Value>>,
  changed: Readonly<Record<string, Value>>,
  removed: readonly string[] = [],
): Record<string, Value> => {
  const keys = without(getKeys(map), removed);
  const next = fastDictionary<Value>();
  for (const key of keys) next[key] = map[key] as Value;

  const added: string[] = [];
  for (const [key, value] of Object.entries(changed)) {
    if (!(key in next)) added.push(key);
    next[key] = value;
  }
  if (added.length === 0) keysOfMaps.set(next, keys);
  else if (added.every((key) => standsLast(key, keys))) keysOfMaps.set(next, [...keys, ...added]);
  return next;
};
