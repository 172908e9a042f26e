import { getField } from '@/libs/utils/records';

const isGatewayPage = (failure: unknown): boolean =>
  failure instanceof Error && failure.message.trimStart().startsWith('<');

/** Whether a request failed without the service's word, so that it may have been carried out. */
export const isAnswerLost = (failure: unknown): boolean =>
  failure instanceof TypeError || getField(failure, 'timeout') === true || isGatewayPage(failure);
