export class RequestTimeoutError extends Error {
  readonly timeout = true;

  constructor() {
    super('timeout');
  }
}

/** Hands the work a signal that also ends it after `timeout` milliseconds, if there is a limit. */
export const withTimeLimit = async <Result>(
  work: (signal?: AbortSignal) => Promise<Result>,
  timeout?: number,
  signal?: AbortSignal,
): Promise<Result> => {
  if (!timeout) return work(signal);
  const limit = AbortSignal.timeout(timeout);
  try {
    return await work(signal ? AbortSignal.any([signal, limit]) : limit);
  } catch (error) {
    throw limit.aborted && !signal?.aborted ? new RequestTimeoutError() : error;
  }
};
