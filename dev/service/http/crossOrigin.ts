/*
 * Decides which origins may call the service and builds the CORS headers that let their pages read
 * the answers. The HTTP listener and the websocket upgrade share this check.
 */
import type { IncomingHttpHeaders, OutgoingHttpHeaders } from 'node:http';

const LOOPBACK = /^https?:\/\/(127\.0\.0\.1|localhost|\[::1\])(:\d+)?$/;

/** Pages of this machine: loaded from a file (origin "null") or from a loopback port. */
export const isOwnOrigin = (origin: string | undefined) =>
  origin === undefined || origin === 'null' || origin === 'file://' || LOOPBACK.test(origin);

export const crossOriginHeaders = (headers: IncomingHttpHeaders): OutgoingHttpHeaders => {
  const { origin } = headers;
  // The origin is echoed because browsers refuse '*' together with credentials; a call without an
  // origin needs no such headers.
  if (origin === undefined || !isOwnOrigin(origin)) return {};
  return {
    'Access-Control-Allow-Origin': origin,
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '',
    'Access-Control-Expose-Headers':
      'x-pagination-page-count, x-pagination-total-count, x-pagination-current-page',
    'Access-Control-Max-Age': '600',
    Vary: 'Origin',
  };
};
