import type { SearchToken } from '@/libs/types/searchTokens';
import { stringCompare } from '@/libs/utils/stringCompare';
import { normalize } from '../../lib/normalize';
import { inTurns, type Turns } from '../../selectors/lib/createSelectorInTurns';

export type NameGroup<Item> = {
  /** As the first of the items has it. */
  val: string;
  normalizedVal: string;
  items: Item[];
};

/** Puts together what searches can't tell apart. */
export const createNameGroups = <Item>() => {
  const groups = new Map<string, NameGroup<Item>>();
  // Most names occur many times in the same form, which is then folded once.
  const groupsByExactName = new Map<string, NameGroup<Item>>();
  const addGroup = (val: string) => {
    const normalizedVal = normalize(val);
    const group = groups.get(normalizedVal) ?? { val, normalizedVal, items: [] };
    groups.set(normalizedVal, group);
    groupsByExactName.set(val, group);
    return group;
  };
  return {
    add: (val: string, item: Item) => {
      const group = groupsByExactName.get(val) ?? addGroup(val);
      group.items.push(item);
    },
    getAll: () => [...groups.values()],
  };
};

/** Leaves out what has no name. */
export function* groupByName<Item>(
  items: readonly Item[],
  getName: (item: Item) => string | null | undefined,
): Turns<NameGroup<Item>[]> {
  const groups = createNameGroups<Item>();
  yield* inTurns(items, (item) => {
    const val = getName(item);
    if (val !== null && val !== undefined) groups.add(val, item);
  });
  return groups.getAll();
}

type Named = Pick<SearchToken, 'normalizedVal'>;

const compareNames = (a: Named, b: Named) => stringCompare(a.normalizedVal, b.normalizedVal);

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
