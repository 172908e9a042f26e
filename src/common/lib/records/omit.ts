/** A map keyed by any text keeps its type; a record loses the fields. */
type Without<Entries, Key extends PropertyKey> = string extends Key
  ? Entries
  : number extends Key
    ? Entries
    : Omit<Entries, Key>;

const copyOf = <Entries extends object>(entries: Entries): Entries =>
  Object.assign(Object.create(Object.getPrototypeOf(entries)), entries);

/** A copy without the given keys. */
export const omit = <Entries extends object, const Key extends PropertyKey>(
  entries: Entries,
  keys: Key | readonly Key[],
): Without<Entries, Key> => {
  const copy = copyOf(entries);
  for (const key of [keys].flat()) Reflect.deleteProperty(copy, key as Key);
  return copy as Without<Entries, Key>;
};

/** A copy without the given key. */
export const omitOne = <Entries extends object, const Key extends PropertyKey>(
  entries: Entries,
  key: Key,
): Without<Entries, Key> => omit(entries, key);

/** A copy without the entries for which the predicate holds. */
export const omitBy = <Value>(
  entries: Record<string, Value>,
  predicate: (value: Value, key: string) => boolean,
): Record<string, Value> => {
  const copy: Record<string, Value> = Object.create(Object.getPrototypeOf(entries));
  for (const [key, value] of Object.entries(entries)) {
    if (!predicate(value, key)) copy[key] = value;
  }
  return copy;
};
