import { expect, test, vi } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { createLazyErrorReportingClient } from './createLazyErrorReportingClient';
import type { ErrorReportingOperations } from './ErrorReportingLoggerAdapter';

const options = { dsn: 'https://key@reports.example/1', environment: 'prod', debug: false };
const report = { level: 'error', contexts: { additionalInfo: undefined } } as const;

test('reports made while the client loads follow in their order', async () => {
  const loading = promiseWithResolvers<ErrorReportingOperations>();
  const { start, operations } = createLazyErrorReportingClient(() => loading.promise);
  start(options);
  operations.setUser({ id: 1, companyId: 2, companyName: 'Company' });
  operations.captureMessage('early', report);

  const calls: string[] = [];
  loading.resolve({
    captureException: () => calls.push('exception'),
    captureMessage: (message) => calls.push(message),
    setUser: () => calls.push('user'),
  });
  await vi.waitFor(() => expect(calls).toEqual(['user', 'early']));
});

test('reports go to the console when the client cannot be loaded', async () => {
  const print = vi.spyOn(console, 'error').mockReturnValue();
  const failure = new Error('no such file');
  const { start, operations } = createLazyErrorReportingClient(() => Promise.reject(failure));
  start(options);
  operations.captureMessage('lost?', report);
  await vi.waitFor(() => expect(print).toHaveBeenLastCalledWith('lost?', report, failure));
});
