import { fastDictionary } from './fast-object-spread';

type FilterAndKeyBy = {
  <Value extends object, Kept extends Value>(
    values: readonly Value[],
    key: keyof Value,
    predicate: (value: Value) => value is Kept,
  ): Record<string, Kept>;
  <Value extends object>(
    values: readonly Value[],
    key: keyof Value,
    predicate: (value: Value) => boolean,
  ): Record<string, Value>;
};

/** The values that pass, by the text of their key field; of two with one key, the later. */
export const filterAndKeyBy: FilterAndKeyBy = <Value extends object>(
  values: readonly Value[],
  key: keyof Value,
  predicate: (value: Value) => boolean,
) => {
  const map = fastDictionary<Value>();
  for (const value of values) {
    if (predicate(value)) map[String(value[key])] = value;
  }
  return map;
};

/** The values by the text of their key field; of two with one key, the later. */
export const keyBy = <Value extends object>(values: readonly Value[], key: keyof Value) =>
  filterAndKeyBy(values, key, () => true);
