import { config } from '@/libs/config/config';
import { QUILLO_ERROR_REPORTING_DSN } from '@/libs/constants/errorReporting';
import { initializeErrorReportingLoggerClient } from '@/libs/logger/initializeErrorReportingLoggerClient';
import { errorReportingClient } from './errorReportingClient';

void initializeErrorReportingLoggerClient(errorReportingClient.start, {
  adapterOptions: {
    initOptions: {
      dsn: QUILLO_ERROR_REPORTING_DSN,
      environment: config.environment,
      debug: config.isStagingOrProduction,
    },
    methodOverrides: errorReportingClient.operations,
  },
  isDevMode: config.isDevBuildMode,
});
