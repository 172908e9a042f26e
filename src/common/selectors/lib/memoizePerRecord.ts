import { getOrCreate } from '@/libs/utils/getOrCreate';

/** Remembers one result for each record, for as long as the record is in use. */
export const memoizePerRecord = <Item extends object, Result>(
  getResult: (item: Item) => Result,
): ((item: Item) => Result) => {
  const results = new WeakMap<Item, { result: Result }>();
  return (item) => getOrCreate(results, item, () => ({ result: getResult(item) })).result;
};
