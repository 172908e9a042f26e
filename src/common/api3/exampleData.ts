import { makeRequest } from './makeRequest/makeRequest';
import type { PagedResult } from './makeRequest/types';

export const exampleData = {
  /** The service makes the records; the call only asks for them. */
  createExampleData: () => makeRequest<PagedResult>({ resource: 'example-data', method: 'GET' }),
};
