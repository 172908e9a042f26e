import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { logSafely } from '@/libs/logger/logSafely';
import { ViravAzePlatform } from '@/libs/types/environment';
import { isObject } from '@/libs/utils/records';
import { getIsCurrentPageASharedLink } from '@/libs/web/sharedLink';
import { getPublishedDispatch } from '../../lib/pageStore/publishedStore';
import { convertToReadOnlyPath } from '../../lib/request/convertToReadOnlyPath';
import { serialize } from '../../lib/request/encode';
import { fetchInTime } from '../../lib/request/fetchInTime';
import { liveUpdateSession } from '../../lib/request/liveUpdateSession';
import { rememberSession } from '../../lib/request/sessionCaches';
import { getJWTAccessToken } from '../../lib/request/tokens/getJWTAccessToken';
import { failureOfSignInPage } from '../../lib/request/unauthorized';
import { RequestTimeoutError } from '../../lib/request/withTimeLimit';
import { LOGIN_PATH, MAX_ATTEMPTS, REPEATABLE_POSTS } from './constants';
import { HttpError } from './HttpError';
import { getEndpointConfig, normalizeServerError } from './helpers';
import { MakeRequestPagination, type MakeRequestParams, type PagedResult } from './types';

export { HttpError, MakeRequestPagination };

const readFailure = async (reply: Response): Promise<unknown> => {
  const { status } = reply;
  const body = normalizeServerError(await reply.json());
  if (body === null) return new HttpError(`Response status: ${status}`, status);
  return isObject(body) ? { ...body, status } : { message: String(body), status };
};

const readCount = (reply: Response, header: string) =>
  Number.parseInt(reply.headers.get(header) ?? '', 10);

const readReply = async (
  reply: Response,
  params: MakeRequestParams,
  url: string,
): Promise<unknown> => {
  if (!reply.ok) throw await readFailure(reply);
  if (reply.redirected && reply.url.endsWith(LOGIN_PATH)) {
    if (config.platform === ViravAzePlatform.Desktop) {
      throw failureOfSignInPage(reply.url, url);
    }
    window.location.replace(reply.url);
    return undefined;
  }
  if (reply.status === 204) return undefined;

  const { pagination = MakeRequestPagination.Auto, method, id } = params;
  const isPaged =
    pagination === MakeRequestPagination.On ||
    (pagination === MakeRequestPagination.Auto && method === 'GET' && !id);
  const data = await reply.json();
  if (!isPaged) return data;
  const paged: PagedResult = [
    data,
    readCount(reply, 'x-pagination-page-count'),
    readCount(reply, 'x-pagination-total-count'),
  ];
  return paged;
};

const getHeaders = async ({ body, version, attempt = 1 }: MakeRequestParams, isBearer: boolean) => {
  const headers: Record<string, string> = {
    Accept: 'application/json',
    'notify-uuid': liveUpdateSession.uuid ?? '',
  };
  if (!body) headers['Content-Type'] = 'application/json';
  if (version) headers['Accept-Version'] = version;
  if (isBearer) {
    // Without a token the service refuses, and the second attempt asks for a fresh one.
    const token = await getPublishedDispatch()(getJWTAccessToken(attempt > 1));
    headers['X-Token-Type'] = 'JWT';
    headers.Authorization = `Bearer ${token}`;
  }
  return headers;
};

/** After a time-out nobody knows whether the service did what it was asked. */
const isSafeToRepeat = ({ method, resource }: MakeRequestParams, failure: unknown) => {
  // A change without an answer is given up after minutes: now it would undo what was saved since.
  if (failure instanceof RequestTimeoutError) return method === 'GET';
  return method !== 'POST' || REPEATABLE_POSTS.includes(resource);
};

const handleError = <Result>(
  failure: unknown,
  params: MakeRequestParams,
  isSameSession: boolean,
): Promise<Result> => {
  const message = `Encountered an error while making a request to: ${params.resource}`;
  const extras = { level: 'error', capture: true, context: { error: failure } } as const;
  logSafely('error', () => logger.log(message, extras), [message, failure]);
  const {
    status,
    statusCode,
    timeout,
  }: { status?: number; statusCode?: number; timeout?: unknown } = Object(failure);
  const { attempt = 1 } = params;
  const isRefused = [401, 403].includes(status || statusCode || 0);

  // The second attempt would go out in the next person's name.
  const canRepeat = attempt < MAX_ATTEMPTS && isSameSession;
  if (canRepeat && (timeout ? isSafeToRepeat(params, failure) : isRefused)) {
    params.attempt = attempt + 1;
    return makeRequest<Result>(params);
  }
  throw timeout ? new Error('timeout') : failure;
};

/**
 * Calls a resource of the newer API or one that shares its manners. A refused token and a time-out
 * get one more attempt, but a time-out never creates a record twice.
 */
export const makeRequest = async <Result = unknown>(params: MakeRequestParams): Promise<Result> => {
  params.attempt ||= 1;
  const isSameSession = rememberSession();
  const { resource, method, id, query = {}, data, body } = params;
  const { preventRelativeHostname, hostname, apiHostname } = config.api;
  const { apiOrigin, shouldUseAccessToken } = getEndpointConfig(
    preventRelativeHostname,
    hostname,
    apiHostname,
    resource,
  );
  const queryString = serialize(query);
  const url = `${apiOrigin}${resource}${id ? `/${id}` : ''}${queryString && `?${queryString}`}`;
  const headers = await getHeaders(params, shouldUseAccessToken);

  try {
    const address = getIsCurrentPageASharedLink() ? convertToReadOnlyPath(url) : url;
    const reply = await fetchInTime(address, {
      method,
      headers,
      credentials: shouldUseAccessToken ? 'omit' : 'same-origin',
      cache: 'no-store',
      body: data === undefined ? body : JSON.stringify(data),
    });
    return (await readReply(reply, params, url)) as Result;
  } catch (failure) {
    return handleError<Result>(failure, params, isSameSession());
  }
};
