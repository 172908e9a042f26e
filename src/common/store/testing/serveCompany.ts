import { afterAll, beforeAll } from 'vitest';
import { type Service, startService } from '../../../../dev/service/startService';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { initializeTestConfigFor } from '../../lib/request/testing/initializeTestConfig';

/** Runs the stand-in of the service for all tests of the file; gives it once they run. */
export const serveCompany = (options?: Parameters<typeof startService>[0]): (() => Service) => {
  let service: Service;
  beforeAll(async () => {
    service = await startService(options);
    initializeTestConfigFor(service.origin);
  });
  afterAll(() => {
    // A page that goes on trying to load would keep its window, and so the test run, from ending.
    emptySessionCaches();
    return service.close();
  });
  return () => service;
};
