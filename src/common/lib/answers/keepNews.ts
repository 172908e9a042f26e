import { circularDeepEqual } from 'fast-equals';
import { getField } from '@/libs/utils/records';
import { getChanges } from '../records/getChanges';
import { groupBy } from '../records/groupBy';
import { isKnown } from '../records/isKnown';
import { omit } from '../records/omit';
import { changeRecords, type RecordMap } from '../records/recordMap';
import { getUnedited, patchRecord } from './followEdit';

/** The slice's records, which stand under its own name. */
export const getSliceRecords = (state: object | undefined, slice: string) =>
  (getField(state, slice) ?? {}) as RecordMap<object>;

/** What tells only a part of a record is stored with 0, null and empty lists in place of the rest. */
const isNothing = (value: unknown): boolean =>
  !value || (typeof value === 'object' && Object.values(value).every(isNothing));

/** What came to a record after an answer had been asked for. */
export type News = {
  id: string;
  /** Those that it changed in the stored record. */
  fields: readonly string[];
  /** Whether the store didn't hold the record before. */
  isFirst: boolean;
};

export const describeNews = (
  id: string,
  held: object | undefined,
  next: object | undefined,
): News => {
  const earlier = getUnedited(held);
  const fields = Object.entries(next ?? {}).flatMap(([field, value]) => {
    const known = getField(earlier, field);
    // The schedule keeps a record's occurrences on it, and itself among them.
    const isSame = circularDeepEqual(value, known) || (isNothing(value) && isNothing(known));
    return value === undefined || isSame ? [] : field;
  });
  return { id, fields, isFirst: !held };
};

/**
 * The changed slice, but for the fields that have news: all others are as the answer has them. What is
 * deleted stays so.
 */
export const keepNews = <State extends object>(
  slice: string,
  before: State,
  changed: State,
  news: readonly News[],
): State => {
  if (news.length === 0 || changed === before) return changed;
  const newsById = groupBy(news, ({ id }) => id);
  const held = getSliceRecords(before, slice);
  const changes = [...getChanges(held, getSliceRecords(changed, slice))];
  if (!changes.some(([id, record]) => record && newsById[id])) return changed;

  const merge = (record: object, stored: object | undefined, newer: readonly News[]) => {
    const fields = newer.flatMap((each) => each.fields);
    const told = omit(record, fields);
    if (!stored || isKnown(told, stored)) return stored;
    const known = fields.map((field) => [field, getField(stored, field)]);
    const isNew = newer.some(({ isFirst }) => isFirst);
    return patchRecord(stored, told, isNew ? stored : Object.fromEntries(known));
  };
  const merged = changes.map(([id, record]) => {
    const newer = newsById[id];
    return [id, record && newer ? merge(record, held[id], newer) : record] as const;
  });
  return { ...changed, [slice]: changeRecords(held, new Map(merged)) };
};
