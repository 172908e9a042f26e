/** Whether a request failed without an answer, so that the service may have carried it out. */
export const isAnswerLost = (failure: unknown): boolean =>
  failure instanceof TypeError ||
  (failure instanceof Object && Reflect.get(failure, 'timeout') === true);
