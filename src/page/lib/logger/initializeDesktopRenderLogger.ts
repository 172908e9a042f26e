import { initializeDesktopLogger } from '@/libs/logger/initializeDesktopLogger';
import { errorReportingClient } from './errorReportingClient';

export const initializer = errorReportingClient.start;

void initializeDesktopLogger(errorReportingClient);
