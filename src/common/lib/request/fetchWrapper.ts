import { cachedFetch } from './cachedFetch';
import type { RequestParams } from './types';
import { withTimeLimit } from './withTimeLimit';

type WrappedFetch = {
  url: string;
  options?: RequestParams;
  /** Milliseconds. */
  timeout?: number;
  cache?: boolean;
};

export const fetchWrapper = ({ url, options, timeout, cache }: WrappedFetch): Promise<Response> =>
  withTimeLimit(
    (signal) => (cache ? cachedFetch : fetch)(url, { ...options, signal }),
    timeout,
    options?.signal,
  );
