/** Remembers one result for each record, for as long as the record is in use. */
export const memoizePerRecord = <Item extends object, Result>(
  getResult: (item: Item) => Result,
): ((item: Item) => Result) => {
  const results = new WeakMap<Item, { result: Result }>();
  return (item) => {
    let known = results.get(item);
    if (!known) {
      known = { result: getResult(item) };
      results.set(item, known);
    }
    return known.result;
  };
};
