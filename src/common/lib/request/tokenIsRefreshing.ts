import type { RequestParams } from './types';

const FIELD = 'refresh_token';

const parseRecord = (text: string): object => {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
};

/** Whether the body has a field with a refresh token, be it a form, JSON text or a record. */
export const tokenIsRefreshing = (params?: { body?: RequestParams['body'] | object }): boolean => {
  const body = params?.body;
  if (typeof body === 'string') {
    return body.startsWith('{') ? FIELD in parseRecord(body) : new URLSearchParams(body).has(FIELD);
  }
  return Boolean(body && FIELD in body && body[FIELD]);
};
