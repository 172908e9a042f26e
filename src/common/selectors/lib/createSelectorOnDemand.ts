type Selectors = Record<string, (state: never) => unknown>;
type Fields<Each extends Selectors> = { readonly [Name in keyof Each]: ReturnType<Each[Name]> };
/** All that one of them needs. */
type StateOf<Each extends Selectors> = {
  [Name in keyof Each]: (state: Parameters<Each[Name]>[0]) => void;
}[keyof Each] extends (state: infer State) => void
  ? State
  : never;

/**
 * As `createStructuredSelector`, but a field is worked out only once somebody has read it. The record
 * stays the same until such a field has changed. For one store at a time.
 */
export const createSelectorOnDemand = <Each extends Selectors>(selectors: Each) => {
  const namesRead = new Set<keyof Each>();
  // One for all records: a former one, which may stay in use for days, would keep a former state.
  let latest: StateOf<Each>;
  let record: Fields<Each> | undefined;

  const select = (name: keyof Each, state: StateOf<Each>) => selectors[name]?.(state as never);

  const createRecord = () => {
    const created = {} as Fields<Each>;
    for (const name of Object.keys(selectors)) {
      const get = () => {
        const value = select(name, latest);
        namesRead.add(name);
        Object.defineProperty(created, name, { enumerable: true, value });
        return value;
      };
      Object.defineProperty(created, name, { configurable: true, enumerable: true, get });
      // Whoever has read it of a former record may still show it.
      if (namesRead.has(name)) get();
    }
    return created;
  };

  return (state: StateOf<Each>): Fields<Each> => {
    const isSame = (name: keyof Each) => record?.[name] === select(name, state);
    const known = [...namesRead].every(isSame) ? record : undefined;
    latest = state;
    record = known ?? createRecord();
    return record;
  };
};
