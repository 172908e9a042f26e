import { request } from './request';
import type { RequestOptions } from './types';

/** Longer addresses are cut off on the way. */
const MAX_ADDRESS_LENGTH = 2000;

/** Reads a report; a query too long for an address travels as the body. */
export const fetchReport = <Reply = unknown>(
  url: URL,
  options: RequestOptions = {},
): Promise<Reply> => {
  const shared: RequestOptions = { version: '', hostname: url.origin, jwt: true, timeout: 15_000 };
  const rest = new URL(url);
  const query = url.searchParams.get('query');
  const isLong = query !== null && url.href.length > MAX_ADDRESS_LENGTH;
  if (isLong) rest.searchParams.delete('query');
  const path = `${rest.pathname}${rest.search}`.slice(1);

  if (isLong) {
    const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
    return request.post<Reply>(path, query, {
      ...shared,
      headers,
      ignoreEncoding: true,
      ...options,
    });
  }
  return request.get<Reply>(path, undefined, {
    ...shared,
    headers: { Accept: 'application/json' },
    ...options,
  });
};
