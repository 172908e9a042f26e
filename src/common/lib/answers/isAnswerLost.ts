import { getField } from '@/libs/utils/records';
import { getErrorMessage } from '../request/handleFail';
import { isGatewayStatus } from '../request/isGatewayStatus';
import { isWebPage } from '../request/isWebPage';
import { getRefusalStatus, TOO_MANY_REQUESTS } from '../request/refusalStatus';

/** Whether a request failed without the service's word, so that it may have been carried out. */
export const isAnswerLost = (failure: unknown): boolean =>
  failure instanceof TypeError ||
  // It was cut off, or came without content.
  failure instanceof SyntaxError ||
  getField(failure, 'timeout') === true ||
  getErrorMessage(failure) === 'timeout' ||
  isGatewayStatus(getField(failure, 'status')) ||
  (isWebPage(getField(failure, 'message')) && getRefusalStatus(failure) !== TOO_MANY_REQUESTS);
