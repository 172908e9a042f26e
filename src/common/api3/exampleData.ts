import { MAX_ATTEMPTS } from './makeRequest/constants';
import { makeRequest } from './makeRequest/makeRequest';
import type { PagedResult } from './makeRequest/types';

export const exampleData = {
  /** The service makes the records, anew with each attempt: so this is the last one. */
  createExampleData: () =>
    makeRequest<PagedResult>({ resource: 'example-data', method: 'GET', attempt: MAX_ATTEMPTS }),
};
