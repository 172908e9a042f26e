import { consoleLoggerAdapter } from './consoleLoggerAdapter';
import {
  type ErrorReportingAdapterOptions,
  ErrorReportingLoggerAdapter,
  type ErrorReportingOptions,
} from './ErrorReportingLoggerAdapter';
import { logger } from './logger';

type Options = {
  adapterOptions: ErrorReportingAdapterOptions;
  isDevMode: boolean;
};

/** A build without an address to report to writes its entries to the console. */
export const initializeErrorReportingLoggerClient = (
  clientInitializer: (options: ErrorReportingOptions) => void,
  { adapterOptions, isDevMode }: Options,
) => {
  const adapter = adapterOptions.initOptions.dsn
    ? new ErrorReportingLoggerAdapter(clientInitializer, adapterOptions)
    : consoleLoggerAdapter;
  return logger.initialize(adapter, { isDevMode });
};
