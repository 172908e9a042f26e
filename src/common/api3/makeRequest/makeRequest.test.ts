import { beforeAll, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { request } from '../../lib/request/request';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { type FakeReply, fakeFetch } from '../../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../../lib/request/testing/fakePublishedStore';
import {
  API_HOST,
  APP_HOST,
  initializeTestConfig,
} from '../../lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../../lib/request/testing/tokens';
import { exampleData } from '../exampleData';
import { fetchAllPages } from '../fetchAllPages';
import { makeRequest } from './makeRequest';
import type { MakeRequestParams } from './types';

beforeAll(initializeTestConfig);

const V3 = `${APP_HOST}/svc/api3/v3`;
const TOKEN = tokenFor(7);
const FRESH = tokenFor(7, 'fresh');

beforeEach(() => {
  fakePublishedStore({
    accessToken: TOKEN,
    refreshToken: 'r1',
    currentCompanyId: 7,
    expiry: secondsFromNow(900),
  });
  vi.spyOn(logger, 'log').mockReturnValue();
});

const renewal = {
  json: { accounts: [{ company: { company_id: 7 }, token: { access_token: FRESH, exp: 9e9 } }] },
};

/** Answers one reply after the other, and any renewal of the token between them. */
const answerWith = (...replies: FakeReply[]) => {
  const calls = fakeFetch(({ url }) =>
    url === `${V3}/token` ? renewal : (replies.shift() ?? expect.unreachable('one call too many')),
  );
  return { calls, getOwnCalls: () => calls.filter(({ url }) => url !== `${V3}/token`) };
};

describe('the address and what goes along', () => {
  test.each<[Partial<MakeRequestParams>, string, 'omit' | 'same-origin']>([
    [{ resource: 'phases', id: 7 }, `${V3}/phases/7`, 'omit'],
    [{ resource: 'roles', id: 0, query: { a: '1', b: 'x y' } }, `${V3}/roles?a=1&b=x%20y`, 'omit'],
    [{ resource: 'roles', query: {} }, `${V3}/roles`, 'omit'],
    [{ resource: 'timezones' }, `${API_HOST}/admin-api/timezones`, 'same-origin'],
    [{ resource: 'auto-log-time' }, `${APP_HOST}/auto-log-time`, 'same-origin'],
    [{ resource: 'svc/search-api/query' }, `${APP_HOST}/svc/search-api/query`, 'omit'],
  ])('%o', async (params, url, credentials) => {
    const { calls } = answerWith({ json: [] });
    await makeRequest({ resource: '', method: 'GET', ...params });
    expect(calls).toMatchObject([{ url, credentials }]);
    const authorization = credentials === 'omit' ? `Bearer ${TOKEN}` : undefined;
    expect(calls[0]?.headers.Authorization).toBe(authorization);
    expect(calls[0]?.headers['Content-Type']).toBe('application/json');
  });

  test('data goes as JSON text, a ready body unlabelled', async () => {
    const body = new FormData();
    const { calls } = answerWith({ json: 1 }, { json: 1 });
    await makeRequest({ resource: 'a', method: 'POST', data: null, version: '1.0.0' });
    await makeRequest({ resource: 'a', method: 'POST', body });
    expect(calls).toMatchObject([
      { body: 'null', headers: { 'Accept-Version': '1.0.0' } },
      { body },
    ]);
    expect(calls[1]?.headers).not.toHaveProperty('Content-Type');
  });
});

test('a call with a good token goes out within one turn of the event loop', async () => {
  const { calls } = answerWith({ json: [] }, { json: [] });
  const read = makeRequest({ resource: 'a', method: 'GET' });
  const readByFacade = request.get('a', null, { version: 'f3' });
  await new Promise(setImmediate);
  expect(calls).toHaveLength(2);
  await Promise.all([read, readByFacade]);
});

describe('the answer', () => {
  const counts = { 'x-pagination-page-count': '3', 'x-pagination-total-count': '55' };

  test.each<[string, FakeReply, Partial<MakeRequestParams>, unknown]>([
    ['a list', { json: [1], headers: counts }, {}, [[1], 3, 55]],
    ['a list without counts', { json: [1] }, {}, [[1], Number.NaN, Number.NaN]],
    ['a list, unpaged', { json: [1], headers: counts }, { pagination: 0 }, [1]],
    ['one record', { json: { a: 1 }, headers: counts }, { id: 7 }, { a: 1 }],
    ['no content', { status: 204 }, {}, undefined],
  ])('%s', async (_case, reply, params, expected) => {
    answerWith(reply);
    expect(await makeRequest({ resource: 'a', method: 'GET', ...params })).toEqual(expected);
  });

  test.each<[string, FakeReply, object]>([
    [
      'field errors',
      { status: 422, json: [{ field: 'name', message: 'Too long' }] },
      { field: 'name', message: 'Too long', status: 422 },
    ],
    ['null', { status: 404, json: null }, { message: 'Response status: 404', status: 404 }],
    ['a page', { status: 500, text: '<h1>Oops</h1>' }, { name: 'SyntaxError' }],
    ['nothing to read', { status: 200 }, { name: 'SyntaxError' }],
  ])('a failure with %s', async (_case, reply, expected) => {
    answerWith(reply);
    await expect(makeRequest({ resource: 'a', method: 'GET' })).rejects.toMatchObject(expected);
    expect(logger.log).toHaveBeenCalledExactlyOnceWith(
      'Encountered an error while making a request to: a',
      expect.objectContaining({ level: 'error', capture: true }),
    );
  });
});

describe('the second attempt', () => {
  const signInPage = { text: 'page', redirectedTo: `${APP_HOST}/login` };

  test.each<[string, FakeReply]>([
    ['a refused token', { status: 401, json: { message: 'Expired' } }],
    ['a redirect to the sign-in', signInPage],
  ])('after %s carries a fresh one', async (_case, refusal) => {
    const { getOwnCalls } = answerWith(refusal, { json: { a: 1 } });
    const params = { resource: 'phases', method: 'POST', data: {} };
    expect(await makeRequest(params)).toEqual({ a: 1 });
    expect(getOwnCalls().map(({ headers }) => headers.Authorization)).toEqual([
      `Bearer ${TOKEN}`,
      `Bearer ${FRESH}`,
    ]);
  });

  test('never goes out in the name of whoever has signed in since', async () => {
    const { calls } = answerWith({ status: 401, json: {} });
    const call = makeRequest({ resource: 'phases', method: 'POST', data: {} });
    emptySessionCaches();
    await expect(call).rejects.toEqual({ status: 401 });
    expect(calls).toHaveLength(1);
  });

  test('is the last one', async () => {
    answerWith({ status: 403, json: { n: 1 } }, { status: 403, json: { n: 2 } });
    const call = makeRequest({ resource: 'a', method: 'GET' });
    await expect(call).rejects.toEqual({ n: 2, status: 403 });
    expect(logger.log).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['GET', 'phases', 2],
    ['PATCH', 'phases', 2],
    ['POST', 'phases', 1],
    ['POST', 'svc/search-api/query', 2],
    ['POST', 'auto-log-time', 2],
  ])('after a time-out never creates twice: %s %s', async (method, resource, sent) => {
    const timeout = { status: 504, json: { timeout: true } };
    const { getOwnCalls } = answerWith(timeout, timeout);
    await expect(makeRequest({ resource, method })).rejects.toEqual(new Error('timeout'));
    expect(getOwnCalls()).toHaveLength(sent);
  });

  test.each([
    ['a read', () => makeRequest({ resource: 'phases', method: 'GET' }), 2],
    ['a change', () => makeRequest({ resource: 'phases', method: 'PATCH', id: 7 }), 1],
    ['what the service makes when it is read', exampleData.createExampleData, 1],
  ])('after silence: %s', async (_what, send, sent) => {
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    onTestFinished(() => void vi.useRealTimers());
    const silence = new Promise<never>(() => undefined);
    const calls = fakeFetch(({ url }) => (url === `${V3}/token` ? renewal : silence));
    const failure = send().catch((error) => error);
    await vi.advanceTimersByTimeAsync(10 * 60_000);
    expect(calls.filter(({ url }) => url !== `${V3}/token`)).toHaveLength(sent);
    expect(await failure).toEqual(new Error('timeout'));
    expect(isAnswerLost(await failure)).toBe(true);
  });
});

describe('a list of several pages', () => {
  const page = (...items: number[]) => ({
    json: items.map((id) => ({ id })),
    headers: { 'x-pagination-page-count': '3' },
  });

  test('comes page after page, and the query stays the caller’s', async () => {
    const { calls } = answerWith(page(1, 2), page(3), page(4));
    const query = { lean: '1' };
    expect(await fetchAllPages('phases/all', query)).toEqual([1, 2, 3, 4].map((id) => ({ id })));
    expect(query).toEqual({ lean: '1' });
    expect(calls.map(({ url }) => url)).toEqual([
      `${V3}/phases/all?lean=1&internal_pagination=1`,
      `${V3}/phases/all?lean=1&internal_pagination=1&page=2`,
      `${V3}/phases/all?lean=1&internal_pagination=1&page=3`,
    ]);
  });

  test('fails with any of its pages', async () => {
    answerWith(page(1), { status: 500, json: { message: 'Oops' } });
    await expect(fetchAllPages('phases/all', {})).rejects.toMatchObject({ message: 'Oops' });
  });
});
