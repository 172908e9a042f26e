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
  let last: { state: StateOf<Each>; record: Fields<Each> } | undefined;

  const select = (name: keyof Each, state: StateOf<Each>) => selectors[name]?.(state as never);

  const createRecord = (state: StateOf<Each>) => {
    const shown = { state, record: {} as Fields<Each> };
    for (const name of Object.keys(selectors)) {
      const get = () => {
        const value = select(name, shown.state);
        namesRead.add(name);
        Object.defineProperty(shown.record, name, { enumerable: true, value });
        return value;
      };
      Object.defineProperty(shown.record, name, { configurable: true, enumerable: true, get });
      // Whoever has read it of a former record may still show it.
      if (namesRead.has(name)) get();
    }
    return shown;
  };

  return (state: StateOf<Each>): Fields<Each> => {
    const isSame = (name: keyof Each) => last?.record[name] === select(name, state);
    if (last && [...namesRead].every(isSame)) last.state = state;
    else last = createRecord(state);
    return last.record;
  };
};
