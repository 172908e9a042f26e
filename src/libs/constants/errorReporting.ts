import { sharedSettings } from '@/libs/environment/sharedSettings';

/** Address of the error-reporting project of both processes; empty in a build without one. */
export const QUILLO_ERROR_REPORTING_DSN = sharedSettings.errorReportingDsn;
