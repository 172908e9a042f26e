import type { DateText } from '@/libs/types/dateText';
import { asDateText } from './asDateText';
import { request } from './request/request';

/**
 * Reads a list of the newer API. Without anything to list the service may answer without a body;
 * a page in place of data rejects.
 */
export const requestList = async <Row>(path: string, query?: object): Promise<Row[]> => {
  const rows = await request.get<Row[] | string | object>(path, query, { version: 'f3' });
  if (typeof rows === 'string') throw new Error(`The service answered "${path}" with a page`);
  return Array.isArray(rows) ? rows : [];
};

/** Of records with dates, those that touch the days from start to end. */
export const requestListOfDays = <Row>(
  path: string,
  start: Date | DateText,
  end: Date | DateText,
  query?: object,
): Promise<Row[]> =>
  requestList(path, { start_date: asDateText(start), end_date: asDateText(end), ...query });
