import { initializeDesktopLogger } from '@/libs/logger/initializeDesktopLogger';
import { errorReportingClient } from './errorReportingClient';

void initializeDesktopLogger(errorReportingClient);
