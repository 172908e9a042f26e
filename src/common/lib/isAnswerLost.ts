const isGatewayPage = (failure: object): boolean =>
  failure instanceof Error && failure.message.trimStart().startsWith('<');

/** Whether a request failed without the service's word, so that it may have been carried out. */
export const isAnswerLost = (failure: unknown): boolean =>
  failure instanceof TypeError ||
  (failure instanceof Object &&
    (Reflect.get(failure, 'timeout') === true || isGatewayPage(failure)));
