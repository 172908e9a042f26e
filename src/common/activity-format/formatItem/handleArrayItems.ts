import type { ActivityData } from '@/libs/types/activityRecord';
import { getField, isRecord } from '@/libs/utils/records';
import { isBulkOp } from '../predicates';
import type { ActivityItem } from '../types';
import { getSides } from './sides';

type ListKey = 'tags' | 'skills';

const toList = (value: unknown): unknown[] => {
  if (Array.isArray(value)) return value;
  return isRecord(value) ? Object.values(value) : [value];
};

const getName = (element: unknown) => getField(element, 'name') || element;

/** Old records hold the JSON text of a list cut at its commas; but a tag may begin with "[" too. */
const joinCutTags = (tags: unknown): unknown => {
  if (!Array.isArray(tags) || typeof tags[0] !== 'string' || !tags[0].startsWith('[')) return tags;
  try {
    return JSON.parse(tags.join(','));
  } catch {
    return tags;
  }
};

const writeChange = (
  key: ListKey,
  [before, after]: [ActivityData, ActivityData],
  { added, removed }: { added: unknown[]; removed: unknown[] },
) => {
  const nameField = (verb: string, names: unknown[]) =>
    `${verb}_${names.length > 1 ? key : key.slice(0, -1)}`;
  if (added.length) {
    const field = nameField('added', added);
    before[field] = null;
    after[field] = added.join(', ');
  }
  if (removed.length) {
    const field = nameField('removed', removed);
    before[field] = removed.join(', ');
    after[field] = null;
  }
};

/** As `handleArrayItems`, from the added and the deleted elements that a bulk operation names. */
export const handleArrayItemsForBulkOp = (item: ActivityItem, key: ListKey): void => {
  const { before, after } = getSides(item);
  if (!before || !after) return;
  const readNames = (field: string) => toList(getField(after[key], field) ?? []).map(getName);
  writeChange(key, [before, after], { added: readNames('add'), removed: readNames('del') });
};

/** Adds fields that name only those elements of a list that came or went. */
export const handleArrayItems = (item: ActivityItem, key: ListKey): void => {
  if (isBulkOp(item)) {
    handleArrayItemsForBulkOp(item, key);
    return;
  }
  const { before, after } = getSides(item);
  if (!before || !after) return;
  const old = toList(key === 'tags' ? joinCutTags(before[key]) : before[key]);
  const current = toList(after[key]);
  before[key] = old;
  after[key] = current;

  const oldNames = old.map(getName);
  const currentNames = current.map(getName);
  writeChange(key, [before, after], {
    added: currentNames.filter((name) => !oldNames.includes(name)),
    removed: oldNames.filter((name) => !currentNames.includes(name)),
  });
};
