import { vi } from 'vitest';
import type { RequestParams } from '../types';

export type RecordedCall = {
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: RequestParams['body'];
  credentials?: RequestCredentials;
};

export type FakeReply = {
  status?: number;
  /** Sent as JSON, unless there is `text`. */
  json?: unknown;
  text?: string;
  headers?: Record<string, string>;
  /** The final address, when the service redirected. */
  redirectedTo?: string;
};

const toResponse = (
  url: string,
  { status = 200, json, text, headers, redirectedTo }: FakeReply,
) => {
  const body = text ?? (json === undefined ? null : JSON.stringify(json));
  const response = new Response(body, {
    status,
    headers: { 'Content-Type': text === undefined ? 'application/json' : 'text/html', ...headers },
  });
  return Object.defineProperties(response, {
    url: { value: redirectedTo ?? url },
    redirected: { value: redirectedTo !== undefined },
  });
};

const abortOf = (signal?: AbortSignal) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });

/** Answers `fetch` until the test ends; the returned list grows with each call. */
export const fakeFetch = (
  answer: (call: RecordedCall) => FakeReply | Promise<FakeReply>,
): RecordedCall[] => {
  const calls: RecordedCall[] = [];
  vi.stubGlobal('fetch', async (url: string, params: RequestParams = {}) => {
    const { method = 'GET', headers = {}, body, credentials, signal } = params;
    const call = { url, method, headers: { ...headers }, body, credentials };
    calls.push(call);
    return toResponse(url, await Promise.race([answer(call), abortOf(signal)]));
  });
  return calls;
};
