type Lists<Key, Value> = Map<Key, Value[]>;

const addTo = <Key, Value>(lists: Lists<Key, Value>, key: Key, value: Value) => {
  const list = lists.get(key);
  if (!list) lists.set(key, [value]);
  else if (!list.includes(value)) list.push(value);
};

const asList = <Value>(values: Value | Value[]) => (Array.isArray(values) ? values : [values]);

/** Keys whose links are made once somebody asks for them. */
export type WaitingLinks<Key, Value> = {
  linkKey(key: Key): void;
  /** Links all keys that may have the value. */
  linkValue(value: Value): void;
  linkAll(): void;
  /** `link` makes the links of the key; the owners are people. */
  add(key: Key, ownerIds: readonly number[], link: (key: Key) => void): void;
  /** The same for many keys at once, of which each has an owner. */
  addCrowd(
    keysByOwner: Map<number, Key[]>,
    isOfCrowd: (key: Key) => boolean,
    link: (key: Key) => void,
  ): void;
};

/** Links keys with values both ways. The lists it gives are its own: read them only. */
export class BiMap<Key, Value> {
  readonly #forward: Lists<Key, Value> = new Map();
  readonly #reverse: Lists<Value, Key> = new Map();
  #changedKeys = new Set<Key>();

  constructor(readonly waiting?: WaitingLinks<Key, Value>) {}

  /** Adds to what the key has. */
  assoc(key: Key, values: Value | Value[]): void {
    this.waiting?.linkKey(key);
    const added = asList(values);
    this.#changedKeys.add(key);
    if (this.#forward.has(key)) for (const value of added) addTo(this.#forward, key, value);
    else this.#forward.set(key, added);
    for (const value of added) addTo(this.#reverse, value, key);
  }

  /** What stays is never taken out: a large map that loses and regains entries doubles its room. */
  replace(key: Key, values: Value | Value[]): void {
    const placed = asList(values);
    this.#changedKeys.add(key);
    this.#unlink(key, new Set(placed));
    this.#forward.set(key, placed);
    for (const value of placed) addTo(this.#reverse, value, key);
  }

  getFwd(key: Key): readonly Value[] {
    this.waiting?.linkKey(key);
    return this.#forward.get(key) ?? [];
  }

  getRev(value: Value): readonly Key[] {
    this.waiting?.linkValue(value);
    return this.getLinked(value);
  }

  /** Without the keys that still wait. */
  getLinked(value: Value): readonly Key[] {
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
    this.waiting?.linkAll();
    this.#forward.forEach(visit);
  }

  forEachRev(visit: (keys: readonly Key[], value: Value) => void): void {
    this.waiting?.linkAll();
    this.#reverse.forEach(visit);
  }

  #unlink(key: Key, kept?: ReadonlySet<Value>) {
    for (const value of this.getFwd(key)) {
      if (kept?.has(value)) continue;
      const left = this.getLinked(value).filter((each) => each !== key);
      if (left.length > 0) this.#reverse.set(value, left);
      else this.#reverse.delete(value);
    }
  }
}
