/** A keyed map where only what was stored is found; it stays fast with many thousand keys. */
export const fastDictionary = <Value>(): Record<string, Value> => Object.create(null);

/** A new map without inherited keys that holds the entries of all records, the last one winning. */
export const fastObjectSpread = <Entries extends object>(
  first?: Entries,
  ...later: (Partial<Entries> | undefined)[]
): Entries => Object.assign(Object.create(null), first, ...later);
