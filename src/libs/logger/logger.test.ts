import { beforeEach, expect, test, vi } from 'vitest';
import { MissingSettingError } from '../config/MissingSettingError';
import { ErrorReportingLoggerAdapter } from './ErrorReportingLoggerAdapter';
import { Logger } from './logger';

const client = { captureException: vi.fn(), captureMessage: vi.fn(), setUser: vi.fn() };

const createAdapter = (start: () => void = () => {}) =>
  new ErrorReportingLoggerAdapter(start, {
    initOptions: { dsn: 'https://key@reports.example/1', environment: 'prod', debug: false },
    methodOverrides: client,
  });

const startLogger = async (isDevMode: boolean) => {
  const logger = new Logger();
  await logger.initialize(createAdapter(), { isDevMode });
  return logger;
};

const printed = vi.fn();

beforeEach(() => {
  for (const operation of [...Object.values(client), printed]) operation.mockReset();
  for (const method of ['debug', 'error', 'info', 'log', 'warn'] as const) {
    vi.spyOn(console, method).mockImplementation((...args) => printed(method, ...args));
  }
});

test('reports carry their level, the context and, for failures, the message', async () => {
  const logger = await startLogger(false);
  const failure = new Error('broken');
  const context = { message: 'overwritten', id: 7 };

  logger.debug('details', failure, { context });
  logger.error('failed', failure, { context });
  logger.error('no cause');
  logger.error('never used', new MissingSettingError('domain'));
  logger.info('told');
  logger.warn('careful', { context });
  logger.log('dropped');
  logger.log('kept', { capture: true, level: 'warn', context });

  expect(client.captureException.mock.calls).toEqual([
    [failure, { level: 'debug', contexts: { additionalInfo: { id: 7, message: 'details' } } }],
    [failure, { level: 'error', contexts: { additionalInfo: { id: 7, message: 'failed' } } }],
    [
      new Error('no cause'),
      { level: 'error', contexts: { additionalInfo: { message: 'no cause' } } },
    ],
  ]);
  expect(client.captureMessage.mock.calls).toEqual([
    ['told', { level: 'info', contexts: { additionalInfo: undefined } }],
    ['careful', { level: 'warning', contexts: { additionalInfo: context } }],
    ['kept', { level: 'log', contexts: { additionalInfo: context } }],
  ]);
  expect(printed).not.toHaveBeenCalled();
});

test('in development mode only the identity leaves the console', async () => {
  const logger = await startLogger(true);
  logger.error('failed');
  logger.log('plain');
  logger.log('loud', { level: 'error', capture: true });
  logger.identify({});

  expect(printed.mock.calls.map(([method, message]) => [method, message])).toEqual([
    ['error', 'failed'],
    ['log', 'plain'],
    ['error', 'loud'],
  ]);
  expect(client.captureException).not.toHaveBeenCalled();
  expect(client.captureMessage).not.toHaveBeenCalled();
  expect(client.setUser).toHaveBeenCalledExactlyOnceWith({
    id: 'unidentified',
    companyId: 'Company not selected',
    companyName: 'Company not selected',
  });
});

test('entries before the end of the start are refused, a second start changes nothing', async () => {
  const logger = new Logger();
  expect(() => logger.warn('early')).toThrow('has not started initializing');

  const starting = logger.initialize(createAdapter());
  expect(logger.isReady).toBe(false);
  expect(() => logger.warn('early')).toThrow('still initializing');

  await starting;
  expect(await logger.initialize(createAdapter(), { isDevMode: true })).toBeUndefined();
  logger.warn('late');
  expect(client.captureMessage).toHaveBeenCalledOnce();
});

test('a client that fails to start leaves the console', async () => {
  const logger = new Logger();
  await logger.initialize(
    createAdapter(() => {
      throw new Error('no client');
    }),
  );
  logger.identify({ id: 1 });
  logger.warn('still told');

  expect(logger.isReady).toBe(true);
  expect(printed).toHaveBeenLastCalledWith('warn', 'still told', undefined);
});
