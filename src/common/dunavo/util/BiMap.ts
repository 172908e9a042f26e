type Lists<Key, Value> = Map<Key, Value[]>;

const addTo = <Key, Value>(lists: Lists<Key, Value>, key: Key, value: Value) => {
  const list = lists.get(key);
  if (!list) lists.set(key, [value]);
  else if (!list.includes(value)) list.push(value);
};

const asList = <Value>(values: Value | Value[]) => (Array.isArray(values) ? values : [values]);

/** Links keys with values both ways. The lists it gives are its own: read them only. */
export class BiMap<Key, Value> {
  readonly #forward: Lists<Key, Value> = new Map();
  readonly #reverse: Lists<Value, Key> = new Map();
  #changedKeys = new Set<Key>();

  /** Adds to what the key has. */
  assoc(key: Key, values: Value | Value[]): void {
    const added = asList(values);
    this.#changedKeys.add(key);
    if (this.#forward.has(key)) for (const value of added) addTo(this.#forward, key, value);
    else this.#forward.set(key, added);
    for (const value of added) addTo(this.#reverse, value, key);
  }

  replace(key: Key, values: Value | Value[]): void {
    this.#unlink(key);
    this.#forward.delete(key);
    this.assoc(key, values);
  }

  getFwd(key: Key): readonly Value[] {
    return this.#forward.get(key) ?? [];
  }

  getRev(value: Value): readonly Key[] {
    return this.#reverse.get(value) ?? [];
  }

  /** Gives what the key had. */
  delete(key: Key): readonly Value[] {
    const values = this.getFwd(key);
    this.#changedKeys.add(key);
    this.#unlink(key);
    this.#forward.delete(key);
    return values;
  }

  /** The keys that have been written to, or deleted, since this was last asked. */
  takeChangedKeys(): ReadonlySet<Key> {
    const keys = this.#changedKeys;
    this.#changedKeys = new Set();
    return keys;
  }

  forEachFwd(visit: (values: readonly Value[], key: Key) => void): void {
    this.#forward.forEach(visit);
  }

  forEachRev(visit: (keys: readonly Key[], value: Value) => void): void {
    this.#reverse.forEach(visit);
  }

  #unlink(key: Key) {
    for (const value of this.getFwd(key)) {
      const left = this.getRev(value).filter((each) => each !== key);
      if (left.length > 0) this.#reverse.set(value, left);
      else this.#reverse.delete(value);
    }
  }
}
