import type { GivenDate } from '@/libs/types/dateText';
import { asDateText } from './asDateText';
import { request } from './request/request';

const withoutPage = <Answer>(answer: Answer | string, resource: string): Answer => {
  if (typeof answer === 'string') throw new Error(`The service answered "${resource}" with a page`);
  return answer;
};

/**
 * The rows of an answer that lists records. Without anything to list the service may answer
 * without a body or with an empty record; a page or any other record in place of the list fails.
 */
export const readList = <Row>(
  answer: Row[] | string | object | null | undefined,
  resource: string,
): Row[] => {
  const rows = withoutPage(answer, resource) ?? [];
  if (Array.isArray(rows)) return rows;
  if (Object.keys(rows).length > 0)
    throw new Error(`The service answered "${resource}" without a list`);
  return [];
};

/** Reads one record of the newer API; a page in its place fails. */
export const requestRecord = async <Row extends object>(path: string): Promise<Row> =>
  withoutPage(await request.get<Row | string>(path, undefined, { version: 'f3' }), path);

/** Reads a list of the newer API. */
export const requestList = async <Row>(path: string, query?: object): Promise<Row[]> =>
  readList(await request.get<Row[] | string | object>(path, query, { version: 'f3' }), path);

/** Of records with dates, those that touch the days from start to end. */
export const requestListOfDays = <Row>(
  path: string,
  start: GivenDate,
  end: GivenDate,
  query?: object,
): Promise<Row[]> =>
  requestList(path, { start_date: asDateText(start), end_date: asDateText(end), ...query });
