/*
 * Sorts lists of records into new arrays and leaves the given ones as they are. The exported
 * functions differ in the key they hand to sortBy, which computes key and lower-cased name once
 * per item and turns to the name on a tie.
 */
import { stringCompare } from '@/libs/utils/stringCompare';
import { collate } from './sort';

type List<Item> = readonly Item[] | null | undefined;

const toText = (value: unknown) => String(value ?? '');

/** A sorted copy, first by the given order, then by the lower-cased name. */
const sortBy = <Item extends object, Key>(
  list: List<Item>,
  nameKey: keyof Item,
  getKey: (item: Item) => Key,
  compareKeys: (a: Key, b: Key) => number,
): Item[] =>
  (list ?? [])
    .map((item) => ({ item, key: getKey(item), name: toText(item[nameKey]).toLowerCase() }))
    .sort((a, b) => compareKeys(a.key, b.key) || stringCompare(a.name, b.name))
    .map(({ item }) => item);

/**
 * The constant key ties all items, which leaves the order to the name.
 */
export const sortByName = <Item extends object>(list: List<Item>, nameKey: keyof Item): Item[] =>
  sortBy(
    list,
    nameKey,
    () => 0,
    () => 0,
  );

export const sortByDateAndName = <Item extends object>(
  list: List<Item>,
  dateKey: keyof Item,
  nameKey: keyof Item,
): Item[] => sortBy(list, nameKey, (item) => toText(item[dateKey]), collate);

/**
 * Offsets are compared as numbers, so '9' comes before '10'. Without a name key the result is
 * empty, not unsorted.
 */
export const sortByOffsetAndName = <Item extends { parent_offset?: number | string | null }>(
  list: List<Item>,
  nameKey: keyof Item | undefined,
): Item[] =>
  nameKey
    ? sortBy(
        list,
        nameKey,
        (item) => Number(item.parent_offset),
        (a, b) => a - b,
      )
    : [];
