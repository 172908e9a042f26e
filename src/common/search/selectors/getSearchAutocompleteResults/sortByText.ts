import { stringCompare } from '@/libs/utils/stringCompare';

/** A sorted copy; the text of each item is made once. */
export const sortByText = <Item>(items: readonly Item[], getText: (item: Item) => string): Item[] =>
  items
    .map((item) => ({ item, text: getText(item) }))
    .sort((a, b) => stringCompare(a.text, b.text))
    .map(({ item }) => item);

export const sortByUpperCaseName = <Item extends { val: string }>(items: readonly Item[]): Item[] =>
  sortByText(items, ({ val }) => val.toUpperCase());
