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
  /** Changes nothing, whatever its method. */
  isRead?: boolean | undefined;
};

/** The browser keeps no answer: on the disk it would outlast a sign-out. */
export const fetchWrapper = ({
  url,
  options,
  timeout,
  cache,
  isRead,
}: WrappedFetch): Promise<Response> =>
  withTimeLimit(
    (signal) => {
      const params = { ...options, signal, cache: 'no-store' } as const;
      return cache ? cachedFetch(url, params) : fetchInTime(url, params, isRead);
    },
    timeout,
    options?.signal,
  );
