import { getField } from '@/libs/utils/records';
import type { RequestParams } from './types';

/** Where tokens are given, be it to whoever signs in or for a renewal. */
export const isTokenAddress = (address: string): boolean => address.includes('/v3/token');

type Sent = { body?: RequestParams['body'] | object } | null;

const parseFields = (text: string): object => {
  if (!text.startsWith('{')) return Object.fromEntries(new URLSearchParams(text));
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
};

/** The refresh token in the body, be it a form, JSON text or a record. */
export const getSentRefreshToken = (params?: Sent): unknown => {
  const body = params?.body;
  return getField(typeof body === 'string' ? parseFields(body) : body, 'refresh_token');
};

/** Whether the body has a field with a refresh token; in a text it may be empty. */
export const tokenIsRefreshing = (params?: Sent): boolean => {
  const token = getSentRefreshToken(params);
  return typeof params?.body === 'string' ? token !== undefined : Boolean(token);
};
