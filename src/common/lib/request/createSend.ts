import { config } from '@/libs/config/config';
import { getIsCurrentPageASharedLink } from '@/libs/web/sharedLink';
import { convertToReadOnlyPath } from './convertToReadOnlyPath';
import { fetchWrapper } from './fetchWrapper';
import { handleError } from './handleError';
import { isWebPage } from './isWebPage';
import { joinUrl } from './joinUrl';
import { liveUpdateSession } from './liveUpdateSession';
import { tellOfSessionEnd } from './noSession';
import { tellOfAnswer, tellOfOutage } from './outages';
import { blobStatus, isHtml, status } from './status';
import { getSentRefreshToken, isTokenAddress, tokenIsRefreshing } from './tokenIsRefreshing';
import type { RequestOptions, RequestParams, Send } from './types';
import { unauthorized } from './unauthorized';
import { withTimeLimit } from './withTimeLimit';

type TokenSource = (force: boolean, isRefreshing: boolean) => Promise<string | null>;

const getVersion = ({ version }: RequestOptions) => {
  if (version === '' || config.api.type === 'static') return '';
  return version ?? config.api.version;
};

const getAddress = (url: string, opts: RequestOptions, prepend: boolean) => {
  const { hostname, preventRelativeHostname } = config.api;
  const isRelative = opts.hostname === '' && !preventRelativeHostname;
  return joinUrl({
    url,
    hostname: isRelative ? '' : opts.hostname || hostname,
    version: getVersion(opts),
    prepend,
    preventRelativeHostname,
    type: opts.type,
  });
};

/** As against a renewal that got lost, or met a gateway or a network with a sign-in of its own. */
const isRenewalRefused = (failure: unknown) =>
  failure instanceof Response && [400, 401, 403].includes(failure.status) && !isHtml(failure);

const isSignIn = (address: string) => isTokenAddress(address) || address.includes('/v3/magic');

/** Completes the parameters in place with the bearer token. */
const authorize = (params: RequestParams, token: string, signal?: AbortSignal) => {
  Object.assign(params.headers ?? {}, {
    Authorization: `Bearer ${token}`,
    'X-Token-Type': 'JWT',
  });
  params.credentials = 'omit';
  if (signal) params.signal = signal;
};

/** Builds a sender over a source of access tokens. */
export const createSend =
  (getAccessToken: TokenSource): Send =>
  async <Reply>(
    url: string,
    params: RequestParams = {},
    opts: RequestOptions = {},
    prepend = true,
    attempt = 1,
  ) => {
    let address = getAddress(url, opts, prepend);
    params.headers ??= {};
    params.headers['notify-uuid'] = liveUpdateSession.uuid ?? '';
    params.credentials = opts.credentials ?? 'include';

    const isRefreshing = isTokenAddress(address) && tokenIsRefreshing(params);
    const isBearer = getVersion(opts) === 'f3' || opts.jwt;
    if (isBearer && (isRefreshing || !isSignIn(address))) {
      const token = await getAccessToken(attempt > 1, isRefreshing);
      if (!token) throw unauthorized(address, 'Invalid token format');
      if (getIsCurrentPageASharedLink()) address = convertToReadOnlyPath(address);
      authorize(params, token, opts.signal);
    }

    const isChange = isBearer && params.method !== undefined && params.method !== 'GET';
    const exchange = async (signal?: AbortSignal): Promise<Reply> => {
      try {
        const reply = await fetchWrapper({
          url: address,
          options: { ...params, signal },
          cache: opts.cache,
        });
        const answer = await (opts.isBlob ? blobStatus(reply) : status(reply, address, opts));
        const isPage = isWebPage(answer);
        if (!isPage) tellOfAnswer();
        else if (isBearer) tellOfOutage(false);
        // Then nothing says that the service has saved the change.
        if (isChange && isPage) throw new Error(answer);
        return answer as Reply;
      } catch (failure) {
        if (isRefreshing && isRenewalRefused(failure)) {
          tellOfSessionEnd({ refreshToken: getSentRefreshToken(params) });
        }
        throw await handleError(failure, address, opts);
      }
    };
    // The limit holds until the body is read, not only until the reply begins.
    return withTimeLimit(exchange, opts.timeout, params.signal);
  };
