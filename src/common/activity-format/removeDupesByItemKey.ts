import { getField } from '@/libs/utils/records';

/** One record for each value of the field: the last one, in the place of the first. */
export const removeDupesByItemKey = <Item extends object>(
  items: readonly Item[],
  key: string,
): Item[] => [...new Map(items.map((item) => [String(getField(item, key)), item])).values()];
