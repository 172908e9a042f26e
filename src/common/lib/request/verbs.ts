import { config } from '@/libs/config/config';
import { encode, serialize } from './encode';
import type { RequestOptions, Send } from './types';
import { ajaxForm } from './upload';

const ACCEPT = 'application/json, text/javascript, */*; q=0.01';
const FORM = 'application/x-www-form-urlencoded';
const JSON_TYPE = 'application/json';

const withQuery = (url: string, data?: object | null) =>
  data ? `${url}${url.includes('?') ? '&' : '?'}${serialize(data)}` : url;

const encodeBody = (args: unknown, { contentType, json, ignoreEncoding }: RequestOptions) => {
  if (contentType === JSON_TYPE || json) return JSON.stringify(args);
  return ignoreEncoding ? (args as BodyInit) : encode(args as object | null);
};

/** A request with a body; settles the content type in the caller's own options. */
const writing = (method: string, args: unknown, opts: RequestOptions) => {
  if (!opts.contentType && opts.version === 'f3') opts.contentType = JSON_TYPE;
  return {
    method,
    headers: { Accept: ACCEPT, 'Content-Type': opts.contentType || FORM, ...opts.headers },
    body: encodeBody(args, opts),
  };
};

/** The kinds of call, over a sender. */
export const createVerbs = (send: Send) => ({
  get<Reply = unknown>(
    url: string,
    data?: object | null,
    opts: RequestOptions = {},
    prepend?: boolean,
  ) {
    const isStatic = (opts.type || config.api.type) === 'static';
    const path = withQuery(isStatic ? `${url}.json` : url, data);
    return send<Reply>(path, { headers: { ...opts.headers } }, opts, prepend);
  },

  post<Reply = unknown>(
    url: string,
    args?: unknown,
    opts: RequestOptions = {},
    prepend?: boolean,
    attempt?: number,
  ) {
    return send<Reply>(url, writing('POST', args, opts), opts, prepend, attempt);
  },

  put<Reply = unknown>(url: string, args?: unknown, opts: RequestOptions = {}) {
    return send<Reply>(url, writing(opts.method || 'PUT', args, opts), opts);
  },

  del<Reply = unknown>(url: string, args?: object | null, opts: RequestOptions = {}) {
    const headers = { ...opts.headers, ...(args && { Accept: ACCEPT }) };
    return send<Reply>(withQuery(url, args), { method: 'DELETE', headers }, opts);
  },

  /** Sends a multipart form; with `onProgress` only to the web-app host and without token. */
  form<Reply = unknown>(url: string, formData: FormData, opts: RequestOptions = {}) {
    if (opts.onProgress) return ajaxForm<Reply>(url, { body: formData }, opts);
    return send<Reply>(url, { method: opts.method || 'POST', body: formData }, opts);
  },
});
