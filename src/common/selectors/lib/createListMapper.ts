/**
 * Maps lists that hardly differ from one to the next: an item that stands where it stood in the
 * list before keeps its result without being looked at.
 */
export const createListMapper = <Item, Result>(
  getResult: (item: Item) => Result,
): ((items: readonly Item[]) => Result[]) => {
  let lastItems: readonly Item[] = [];
  let lastResults: Result[] = [];
  return (items) => {
    lastResults = items.map((item, index) =>
      index < lastItems.length && item === lastItems[index]
        ? (lastResults[index] as Result)
        : getResult(item),
    );
    lastItems = items;
    return lastResults;
  };
};
