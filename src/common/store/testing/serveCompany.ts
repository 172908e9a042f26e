import { setImmediate } from 'node:timers/promises';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import { type Service, startService } from '../../../../dev/service/startService';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { initializeTestConfigFor } from '../../lib/request/testing/initializeTestConfig';

/** Runs the stand-in of the service for a file; each test finds it well, with its first records. */
export const serveCompany = (options?: Parameters<typeof startService>[0]): (() => Service) => {
  let service: Service;
  let records: Service['companies'];
  beforeAll(async () => {
    service = await startService(options);
    records = structuredClone(service.companies);
    initializeTestConfigFor(service.origin);
  });
  beforeEach(async () => {
    // What the test before still tries would use up the failures that this one prepares.
    emptySessionCaches();
    // Until it has told of its end, which this one would take for its own.
    await setImmediate();
    service.recover();
    service.repeatPushes({ times: 1 });
    service.releasePushes();
    service.setPageSize({});
    service.forgetCalls();
    for (const [index, company] of service.companies.entries()) {
      Object.assign(company, structuredClone(records[index]));
    }
  });
  afterAll(() => {
    // A page that goes on trying to load would keep its window, and so the test run, from ending.
    emptySessionCaches();
    return service.close();
  });
  return () => service;
};
