import { fetchInTime } from './fetchInTime';
import { getCachedResponse, setCachedResponse } from './responseCache';
import { rememberSession } from './sessionCaches';
import type { RequestParams } from './types';

type CachedParams = RequestParams & {
  /** How long the answer may be repeated. */
  seconds?: number;
};

/** A read goes by its bare address; none for a body that can't be compared. */
const getKey = (url: string, { method = 'GET', body }: RequestParams): string | undefined => {
  if (method.toUpperCase() === 'GET') return url;
  return typeof body === 'string' || !body ? `${method} ${url} ${body ?? ''}` : undefined;
};

const fromMemory = (text: string): Response => {
  const reply = new Response(text);
  reply.headers.delete('Content-Type');
  return reply;
};

const isCacheable = (reply: Response) =>
  reply.status === 200 &&
  // A redirect may have led to the sign-in page, whose text is no answer.
  !reply.redirected &&
  /application\/json|text\//i.test(reply.headers.get('Content-Type') ?? '');

/** Answers repeated requests from memory; a number in place of `params` is the lifetime. */
export const cachedFetch = async (
  url: string,
  params: CachedParams | number = {},
): Promise<Response> => {
  const options = typeof params === 'number' ? undefined : params;
  const seconds = typeof params === 'number' ? params : params.seconds;
  const key = getKey(url, options ?? {});
  const text = key && getCachedResponse(key);
  if (text) return fromMemory(text);

  const isSameSession = rememberSession();
  const reply = await fetchInTime(url, options);
  if (key && isCacheable(reply)) {
    const value = await reply.clone().text();
    if (isSameSession()) setCachedResponse({ key, value, expiry: seconds || undefined });
  }
  return reply;
};
