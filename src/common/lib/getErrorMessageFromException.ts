import { getField } from '@/libs/utils/records';
import { isWebPage } from './request/isWebPage';

const UNKNOWN_ERROR = 'An error occurred';

const getMessage = (error: unknown): unknown => {
  if (typeof error === 'string') return error;
  const message = getField(error, 'message');
  if (message || !Array.isArray(error)) return message;
  return error.map((entry) => getField(entry, 'message')).find(Boolean);
};

/** The message to show for a failure; what went wrong inside the service stays hidden. */
export const getErrorMessageFromException = (error: unknown): string => {
  const message = getMessage(error);
  const isHidden = getField(error, 'status') === 500 || isWebPage(message);
  return message && !isHidden ? String(message) : UNKNOWN_ERROR;
};
