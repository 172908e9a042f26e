/** The members of all lists. */
export const uniteIds = <Item, Id>(
  items: Iterable<Item>,
  getIds: (item: Item) => Iterable<Id> | undefined,
): Set<Id> => {
  const ids = new Set<Id>();
  // An item for which getIds returns undefined adds nothing, and repeated ids collapse.
  for (const item of items) for (const id of getIds(item) ?? []) ids.add(id);
  return ids;
};
