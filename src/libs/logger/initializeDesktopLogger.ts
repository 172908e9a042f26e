import { config } from '@/libs/config/config';
import { QUILLO_ERROR_REPORTING_DSN } from '@/libs/constants/errorReporting';
import type { createLazyErrorReportingClient } from './createLazyErrorReportingClient';
import { initializeErrorReportingLoggerClient } from './initializeErrorReportingLoggerClient';

type ErrorReportingClient = ReturnType<typeof createLazyErrorReportingClient>;

/** The start that the shell and its window page share, each with a client of its own kind. */
export const initializeDesktopLogger = ({ start, operations }: ErrorReportingClient) =>
  initializeErrorReportingLoggerClient(start, {
    adapterOptions: {
      initOptions: {
        dsn: QUILLO_ERROR_REPORTING_DSN,
        environment: config.environment,
        debug: config.isStagingOrProduction,
      },
      methodOverrides: operations,
    },
    isDevMode: config.isDevBuildMode,
  });
