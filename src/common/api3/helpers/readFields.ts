import { isObject, isRecord } from '@/libs/utils/records';
import { logWarning } from '../../lib/logFailure';

const isText = (value: unknown) => typeof value === 'string';
const isPlain = (value: unknown) => !isObject(value);

/** What screens and sums take as it came. Kinds of record share these names, and may lack any. */
const FORMS = new Map<string, (value: unknown) => boolean>([
  ['name', isPlain],
  ['task_name', isPlain],
  ['project_name', isPlain],
  ['notes', isPlain],
  ['hours', isPlain],
  ['color', isText],
  ['date', isText],
  ['start_date', isText],
  ['end_date', isText],
  ['start_time', isText],
  ['timeoff_notes', isText],
  ['people_ids', Array.isArray],
  ['tags', Array.isArray],
]);
const FIELDS = [...FORMS.keys()];

/** Thousands of records may share one fault. */
const told = new Set<string>();
const tellOnce = (message: string) => {
  if (!told.has(message)) logWarning(message);
  told.add(message);
};

/** The field's value; null, as where there is none, for one that can't be read. */
export const readField = (field: string, value: unknown, source: string): unknown => {
  if (value == null || (FORMS.get(field)?.(value) ?? true)) return value;
  tellOnce(`A record of "${source}" has a "${field}" that can't be read`);
  return null;
};

/** The record without what can't be read of it; itself where all can. */
export const readFields = <Row>(row: Row, source: string): Row => {
  if (!isRecord(row)) return row;
  const bad = FIELDS.filter((field) => readField(field, row[field], source) !== row[field]);
  return bad.length > 0
    ? { ...row, ...Object.fromEntries(bad.map((field) => [field, null])) }
    : row;
};
