import { cachedFetch } from './cachedFetch';
import { fetchInTime } from './fetchInTime';
import type { RequestParams } from './types';
import { withTimeLimit } from './withTimeLimit';

type WrappedFetch = {
  url: string;
  options?: RequestParams;
  /** Milliseconds. */
  timeout?: number;
  cache?: boolean;
};

/** The browser keeps no answer: on the disk it would outlast a sign-out. */
export const fetchWrapper = ({ url, options, timeout, cache }: WrappedFetch): Promise<Response> =>
  withTimeLimit(
    (signal) => (cache ? cachedFetch : fetchInTime)(url, { ...options, signal, cache: 'no-store' }),
    timeout,
    options?.signal,
  );
