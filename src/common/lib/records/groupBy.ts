import { fastDictionary } from '../fast-object-spread';

/** The values by the text of their key, each group in the list's order. */
export const groupBy = <Value>(
  values: readonly Value[],
  getKey: (value: Value) => string | number,
): Record<string, Value[]> => {
  const groups = fastDictionary<Value[]>();
  for (const value of values) {
    const key = getKey(value);
    groups[key] ??= [];
    groups[key].push(value);
  }
  return groups;
};
