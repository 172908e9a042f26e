import { getOrCreate } from '@/libs/utils/getOrCreate';

type Id = number | string | null | undefined;

const sets = new WeakMap<readonly number[], ReadonlySet<number>>();

/** Ids that come from forms and paths are texts. */
export const isSameId = (one: Id, other: Id): boolean =>
  one === other ? Boolean(one) : Boolean(one) && Boolean(other) && Number(one) === Number(other);

export const includesId = (list: readonly (number | string)[] | undefined, id: Id): boolean =>
  Boolean(id) && Boolean(list?.some((item) => isSameId(item, id)));

/** For lists that belong to the user, which every record is held against. */
export function hasId(list: readonly number[], id: Id): boolean {
  if (!list.length || !id) return false;
  return getOrCreate(sets, list, () => new Set(list.map(Number))).has(Number(id));
}
