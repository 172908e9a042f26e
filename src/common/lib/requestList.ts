import type { GivenDate } from '@/libs/types/dateText';
import { asDateText } from './asDateText';
import { request } from './request/request';

/**
 * The rows of an answer that lists records. Without anything to list the service may answer
 * without a body; a page in place of data fails.
 */
export const readList = <Row>(
  answer: Row[] | string | object | null | undefined,
  resource: string,
): Row[] => {
  if (typeof answer === 'string') throw new Error(`The service answered "${resource}" with a page`);
  return Array.isArray(answer) ? answer : [];
};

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
