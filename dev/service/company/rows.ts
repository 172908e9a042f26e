import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import { notFound } from '../http/call';

type Row<K extends string> = { [field in K]?: unknown };

/** Ids compare as text: a path always carries text. */
export const findRow = <K extends string, R extends Row<K>>(rows: R[], field: K, id: unknown) =>
  rows.find((row) => String(row[field]) === String(id));

export const getRow = <K extends string, R extends Row<K>>(rows: R[], field: K, id: unknown): R => {
  const row = findRow(rows, field, id);
  if (!row) throw notFound();
  return row;
};

/** Takes the place of the row with the same id, or stands last. */
export const putRow = <K extends string, R extends Row<K>>(rows: R[], field: K, row: R): R => {
  const index = rows.findIndex((each) => String(each[field]) === String(row[field]));
  if (index < 0) rows.push(row);
  else rows[index] = row;
  return row;
};

export const removeRow = <K extends string, R extends Row<K>>(
  rows: R[],
  field: K,
  id: unknown,
): R => {
  const row = getRow(rows, field, id);
  rows.splice(rows.indexOf(row), 1);
  return row;
};

/** Whether the query asks for this id, or names none. */
export const isAsked = (query: URLSearchParams, field: string, id: unknown) => {
  const asked = query.get(field);
  return !asked || asked === String(id);
};

/** The days that the query asks for; without them, all days. */
export const askedDays = (query: URLSearchParams) => ({
  first: query.get('start_date') ?? '',
  last: query.get('end_date') ?? '9999',
});

type Span = { start_date: string; end_date: string; repeat_state?: number | null | undefined };

/** The last repetition may begin on the last day. */
const getLastDay = ({ start_date, end_date, repeat_state }: Span, repeatEnd?: string | null) => {
  if (!repeat_state) return end_date;
  if (!repeatEnd) return '9999';
  return toDateText(toEpochDay(repeatEnd) + toEpochDay(end_date) - toEpochDay(start_date));
};

/** Whether a record, with its repetitions, falls into the days that the query asks for. */
export const isWithin = (query: URLSearchParams) => {
  const { first, last } = askedDays(query);
  return (row: Span, repeatEnd?: string | null) =>
    row.start_date <= last && getLastDay(row, repeatEnd) >= first;
};

/** Now, as the service writes it. */
export const timestamp = () => new Date().toISOString().slice(0, 19).replace('T', ' ');
