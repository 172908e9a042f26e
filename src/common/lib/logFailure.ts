import { logger } from '@/libs/logger/logger';
import { logSafely } from '@/libs/logger/logSafely';
import { getErrorMessage } from './request/handleFail';

type Entry = [message: string, error?: unknown] | [error: unknown];

const getMessage = (error: unknown) => getErrorMessage(error) || 'A failure without a message';

/** Logs an error, with a sentence before it or without. */
export const logFailure = (...entry: Entry): void => {
  const [first, ...rest] = entry;
  const log = () =>
    typeof first === 'string'
      ? logger.error(first, ...rest)
      : logger.error(getMessage(first), first);
  logSafely('error', log, entry);
};

/** Logs a text, or an error that harms nobody. */
export const logWarning = (warning: unknown): void => {
  const log = () =>
    typeof warning === 'string'
      ? logger.warn(warning)
      : logger.warn(getMessage(warning), { context: { error: warning } });
  logSafely('warn', log, [warning]);
};
