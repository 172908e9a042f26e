import { getField } from '@/libs/utils/records';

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
  return message && getField(error, 'status') !== 500 ? String(message) : UNKNOWN_ERROR;
};
