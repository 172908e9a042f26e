import { normalize } from '@/common/lib/normalize';

export const readField = (item: object, field: string): string => {
  const value: unknown = Reflect.get(item, field);
  return typeof value === 'string' ? value : '';
};

/** The items whose value, or a word of it, starts with the query; case and accents don't count. */
export const filter = <Item extends object>(
  items: readonly Item[],
  field: string,
  query: string,
): readonly Item[] => {
  const start = normalize(query);
  if (!start) return items;
  return items.filter((item) => {
    const value = normalize(readField(item, field));
    return value.startsWith(start) || value.split(' ').some((part) => part.startsWith(start));
  });
};
