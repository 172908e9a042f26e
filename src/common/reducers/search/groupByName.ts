import { normalize } from '../../search/helpers/normalize';
import type { SearchToken } from '../../search/types';

export type NameGroup<Item> = {
  /** As the first of the items has it. */
  val: string;
  normalizedVal: string;
  items: Item[];
};

/** Puts together what searches can't tell apart; leaves out what has no name. */
export const groupByName = <Item>(
  items: Iterable<Item>,
  getName: (item: Item) => string | null | undefined,
): NameGroup<Item>[] => {
  const groups = new Map<string, NameGroup<Item>>();
  // Most names occur many times in the same form, which is then folded once.
  const groupsByExactName = new Map<string, NameGroup<Item>>();
  for (const item of items) {
    const val = getName(item);
    if (val === null || val === undefined) continue;
    let group = groupsByExactName.get(val);
    if (!group) {
      const normalizedVal = normalize(val);
      group = groups.get(normalizedVal) ?? { val, normalizedVal, items: [] };
      groups.set(normalizedVal, group);
      groupsByExactName.set(val, group);
    }
    group.items.push(item);
  }
  return [...groups.values()];
};

/** The order of the texts' character codes, which is the same in every language. */
export const sortTokens = <Token extends Pick<SearchToken, 'normalizedVal'>>(
  tokens: readonly Token[],
): Token[] =>
  tokens.toSorted(({ normalizedVal: a }, { normalizedVal: b }) => (a < b ? -1 : Number(a > b)));

export const unite = <Item, Id>(items: readonly Item[], getIds: (item: Item) => Iterable<Id>) => {
  const ids = new Set<Id>();
  for (const item of items) for (const id of getIds(item)) ids.add(id);
  return ids;
};
