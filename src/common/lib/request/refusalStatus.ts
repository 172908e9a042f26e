import { isObject } from '@/libs/utils/records';
import { getErrorMessage } from './handleFail';
import { isWebPage } from './isWebPage';

const FORBIDDEN = 403;
export const TOO_MANY_REQUESTS = 429;

const statuses = new WeakMap<object, number>();

export const noteRefusalStatus = (refusal: unknown, status: number): void => {
  if (isObject(refusal)) statuses.set(refusal, status);
};

/** The status with which the service refused; 0 for a failure of another kind. */
export const getRefusalStatus = (failure: unknown): number =>
  (isObject(failure) && statuses.get(failure)) || 0;

/** What the service says to somebody who may not do it; empty where another attempt may succeed. */
export const getProhibition = (failure: unknown): string => {
  const message = getRefusalStatus(failure) === FORBIDDEN ? getErrorMessage(failure) : '';
  return isWebPage(message) ? '' : message;
};
