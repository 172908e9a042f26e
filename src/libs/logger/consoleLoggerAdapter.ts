import { asyncNoop, noop } from '@/libs/utils/noop';
import type { LoggerClientAdapter } from './LoggerClientAdapter';

/** Stands in where no error-reporting client can be had, so that no entry is lost. */
export const consoleLoggerAdapter: LoggerClientAdapter = {
  isReady: true,
  initialize: asyncNoop,
  identify: noop,
  debug: (message, error, extras) => console.debug(message, error, extras),
  error: (message, error, extras) => console.error(message, error, extras),
  info: (message, extras) => console.info(message, extras),
  log: (message, extras) => console.log(message, extras),
  warn: (message, extras) => console.warn(message, extras),
};
