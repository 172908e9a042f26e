import { normalize } from '../../search/helpers/normalize';
import type { SearchToken } from '../../search/types';
import { inTurns, type Turns } from '../../selectors/lib/createSelectorInTurns';

export type NameGroup<Item> = {
  /** As the first of the items has it. */
  val: string;
  normalizedVal: string;
  items: Item[];
};

/** Puts together what searches can't tell apart; leaves out what has no name. */
export function* groupByName<Item>(
  items: readonly Item[],
  getName: (item: Item) => string | null | undefined,
): Turns<NameGroup<Item>[]> {
  const groups = new Map<string, NameGroup<Item>>();
  // Most names occur many times in the same form, which is then folded once.
  const groupsByExactName = new Map<string, NameGroup<Item>>();
  yield* inTurns(items, (item) => {
    const val = getName(item);
    if (val === null || val === undefined) return;
    let group = groupsByExactName.get(val);
    if (!group) {
      const normalizedVal = normalize(val);
      group = groups.get(normalizedVal) ?? { val, normalizedVal, items: [] };
      groups.set(normalizedVal, group);
      groupsByExactName.set(val, group);
    }
    group.items.push(item);
  });
  return [...groups.values()];
}

type Named = Pick<SearchToken, 'normalizedVal'>;

/** The order of the texts' character codes, which is the same in every language. */
const compareNames = ({ normalizedVal: a }: Named, { normalizedVal: b }: Named) =>
  a < b ? -1 : Number(a > b);

const TOKENS_SORTED_AT_ONCE = 1_000;

export function* sortTokens<Token extends Named>(tokens: readonly Token[]): Turns<Token[]> {
  if (tokens.length <= TOKENS_SORTED_AT_ONCE) return tokens.toSorted(compareNames);
  const middle = Math.ceil(tokens.length / 2);
  const first = yield* sortTokens(tokens.slice(0, middle));
  yield;
  const second = yield* sortTokens(tokens.slice(middle));
  yield;
  // Sorting two sorted halves takes hardly longer than going through them once.
  return [...first, ...second].sort(compareNames);
}

export const unite = <Item, Id>(items: readonly Item[], getIds: (item: Item) => Iterable<Id>) => {
  const ids = new Set<Id>();
  for (const item of items) for (const id of getIds(item)) ids.add(id);
  return ids;
};
