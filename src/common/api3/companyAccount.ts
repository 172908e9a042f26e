/*
 * Operations on the company's account, drawn from three different request helpers.
 */
import { request } from '../lib/request/request';
import { makeRequest } from './makeRequest/makeRequest';
import { recordOperations } from './recordOperations';

/** Items and a page count, like a page of records. */
const getAccountTypes = async (): Promise<[types: unknown, pageCount: 1]> => [
  await request.get('accessrights?account_settings=2'),
  1,
];

export const companyAccount = {
  getAccountTypes,
  getApiKey: recordOperations('api-token').getAll,
  getTimezones: recordOperations('timezones').getAll,
  // `resource` and `method` follow the spread, so nothing in `params` can turn this into another
  // request.
  deleteCompany: (params?: { data?: unknown }) =>
    makeRequest({ ...params, resource: 'delete-account', method: 'DELETE' }),
};
