type Entries<Key, Value> = {
  get(key: Key): Value | undefined;
  set(key: Key, value: Value): unknown;
};

/** What the map holds under the key, which is made when it is first asked for. */
export const getOrCreate = <Key, Value>(
  map: Entries<Key, Value>,
  key: Key,
  create: () => NoInfer<Value>,
): Value => {
  const known = map.get(key);
  if (known !== undefined) return known;
  const value = create();
  map.set(key, value);
  return value;
};
