import { isObject, isRecord } from '@/libs/utils/records';
import { logWarning } from '../../lib/logFailure';

const isText = (value: unknown) => typeof value === 'string';
const isPlain = (value: unknown) => !isObject(value);
const isList = Array.isArray;

/** What screens and sums take as it came. Kinds of record share these names, and may lack any. */
const FORMS = new Map<string, (value: unknown) => boolean>([
  ['notes', isPlain],
  ['hours', isPlain],
  ['color', isText],
  ['date', isText],
  ['start_date', isText],
  ['end_date', isText],
  ['start_time', isText],
  ['timeoff_notes', isText],
  ['people_ids', isList],
  ['tags', isList],
]);
const FIELDS = ['name', 'task_name', 'project_name', ...FORMS.keys()];

const isTextIfAny = (value: unknown) => value == null || isText(value);
const isListIfAny = (value: unknown) => value == null || isList(value);

/** The same forms by fixed names: a start reads thousands of rows, and has no time for a table. */
export const isReadable = (row: unknown): boolean =>
  isRecord(row) &&
  isTextIfAny(row.name) &&
  isTextIfAny(row.task_name) &&
  isTextIfAny(row.project_name) &&
  isPlain(row.notes) &&
  isPlain(row.hours) &&
  isTextIfAny(row.color) &&
  isTextIfAny(row.date) &&
  isTextIfAny(row.start_date) &&
  isTextIfAny(row.end_date) &&
  isTextIfAny(row.start_time) &&
  isTextIfAny(row.timeoff_notes) &&
  isListIfAny(row.people_ids) &&
  isListIfAny(row.tags);

/** Thousands of records may share one fault. */
const told = new Set<string>();
const tellOnce = (message: string) => {
  if (!told.has(message)) logWarning(message);
  told.add(message);
};

/** The field's value; null, as where there is none, for one that can't be read. */
export const readField = (field: string, value: unknown, source: string): unknown => {
  if (value == null) return value;
  const isName = field.endsWith('name');
  // One of digits alone may come as a number.
  if (isName && isPlain(value)) return String(value);
  if (!isName && (FORMS.get(field)?.(value) ?? true)) return value;
  tellOnce(`A record of "${source}" has a "${field}" that can't be read`);
  return null;
};

/** The record as it can be read; itself where nothing has to change. */
export const readFields = <Row>(row: Row, source: string): Row => {
  if (!isRecord(row) || isReadable(row)) return row;
  const fields = FIELDS.filter((field) => row[field] != null);
  const read = fields.map((field) => [field, readField(field, row[field], source)]);
  return { ...row, ...Object.fromEntries(read) };
};
