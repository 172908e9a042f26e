import { deepEqual } from 'fast-equals';
import { isRecord } from '@/libs/utils/records';

const NUMERIC_KEYS = new Set(['hours', 'full_day']);
const EMPTY_CHECK_KEYS = new Set(['taskIdsToUnlink']);
const DEEP_CHECK_KEYS = new Set(['people_ids', 'priority_info', 'taskIdsToUnlink']);

/** Fields for display and dragging, and those that the schedule engine keeps on its copies. */
export const IGNORABLE_KEYS: readonly string[] = [
  'dragging',
  'curr_start',
  'curr_end',
  'prevPeople',
  'project',
  'length',
  'total_hours',
  'hours_pd',
  'person_name',
  'peopleItems',
  'timeoffType',
  'type',
  'client_name',
  'project_name',
  'people',
  'client_id',
  'end_time',
  'originalStart',
  'originalEnd',
  'allInstances',
  'repeatInstances',
  'instanceCount',
  '_allInstancesMemoKey',
  'adjusted',
  'repeat_end_num',
  '_old_priority_info',
  '_old_priority',
];
const ignorableKeys = new Set(IGNORABLE_KEYS);

const isEmptyList = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

// A keyed map without inherited keys equals a plain record with the same entries.
const toComparable = (value: unknown) => (isRecord(value) ? { ...value } : value);

const isChanged = (key: string, value: unknown, previous: unknown): boolean => {
  // A missing or unreadable number counts as changed: NaN equals nothing.
  if (NUMERIC_KEYS.has(key)) return Number(value) !== Number(previous);
  if (EMPTY_CHECK_KEYS.has(key) && isEmptyList(value) && isEmptyList(previous)) return false;
  if (DEEP_CHECK_KEYS.has(key)) return !deepEqual(toComparable(value), toComparable(previous));
  if (ignorableKeys.has(key) || (!value && !previous)) return false;
  return value !== previous;
};

/** The fields of `next` that an edit has changed; fields that only `prev` has don't count. */
export const getAllChangedFields = (next: object, prev: object): string[] =>
  Object.entries(next)
    .filter(([key, value]) => isChanged(key, value, Reflect.get(prev, key)))
    .map(([key]) => key);

export const fieldsChanged = (next: object, prev: object): boolean =>
  getAllChangedFields(next, prev).length > 0;
