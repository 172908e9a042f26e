import { isAnswerLost } from '@/common/lib/answers/isAnswerLost';
import { getRefusalStatus, TOO_MANY_REQUESTS } from '@/common/lib/request/refusalStatus';

/** Whether the service has said nothing of the sign-in: it is busy, at fault or out of reach. */
export const isUnanswered = (failure: unknown): boolean => {
  const status = getRefusalStatus(failure);
  return status === TOO_MANY_REQUESTS || status >= 500 || isAnswerLost(failure);
};
