import type {
  ErrorReportingOperations,
  ErrorReportingOptions,
} from './ErrorReportingLoggerAdapter';

/**
 * Loads the client in the background, since it would hold up the start of its process. Reports
 * made meanwhile follow once it runs; if it can't be started, they go to the console.
 */
export const createLazyErrorReportingClient = (
  load: (options: ErrorReportingOptions) => Promise<ErrorReportingOperations>,
) => {
  let client: Promise<ErrorReportingOperations> | undefined;

  const withClient = (
    use: (client: ErrorReportingOperations) => unknown,
    ...printedOtherwise: unknown[]
  ) => {
    client?.then(use).catch((failure) => console.error(...printedOtherwise, failure));
  };

  const operations: ErrorReportingOperations = {
    captureException: (error, report) =>
      withClient((loaded) => loaded.captureException(error, report), error, report),
    captureMessage: (message, report) =>
      withClient((loaded) => loaded.captureMessage(message, report), message, report),
    setUser: (user) => withClient((loaded) => loaded.setUser(user), 'Unable to set the user'),
  };

  return {
    start(options: ErrorReportingOptions) {
      client = load(options);
      withClient(() => undefined, 'The error-reporting client failed to start');
    },
    operations,
  };
};
