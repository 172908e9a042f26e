import { beforeAll, beforeEach, expect, test } from 'vitest';
import { fetchReport } from './fetchReport';
import { request } from './request';
import { fakeFetch, type RecordedCall } from './testing/fakeFetch';
import { fakePublishedStore } from './testing/fakePublishedStore';
import { APP_HOST, initializeTestConfig } from './testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from './testing/tokens';

beforeAll(initializeTestConfig);

let calls: RecordedCall[];
beforeEach(() => {
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(900) });
  calls = fakeFetch(() => ({ json: {} }));
});

const ACCEPT = 'application/json, text/javascript, */*; q=0.01';
const FORM = 'application/x-www-form-urlencoded';
const JSON_TYPE = 'application/json';

test.each([
  [{ version: 'f3' }, JSON_TYPE, '{"a":{"b":1}}'],
  [{ version: 'f3', contentType: FORM }, FORM, 'a=%7B%22b%22%3A1%7D'],
  [{ version: '' }, FORM, 'a=%7B%22b%22%3A1%7D'],
  [{ version: '', json: true }, FORM, '{"a":{"b":1}}'],
  [{ version: '', headers: { 'Content-Type': 'text/x' } }, 'text/x', 'a=%7B%22b%22%3A1%7D'],
])('the body of a post and a put with %o', async (options, contentType, body) => {
  await request.post('x', { a: { b: 1 } }, { ...options });
  await request.put('x', { a: { b: 1 } }, { ...options });
  const headers = { Accept: ACCEPT, 'Content-Type': contentType };
  expect(calls).toMatchObject([
    { method: 'POST', headers, body },
    { method: 'PUT', headers, body },
  ]);
});

test('queries follow the path, an empty one as a bare question mark', async () => {
  await request.get('x');
  await request.get('x', {});
  await request.get('x?a=1', { b: 2 });
  await request.get('x', null, { type: 'static' });
  await request.del('x');
  await request.del('x', { b: 2 });
  expect(calls.map(({ method, url }) => `${method} ${url}`)).toEqual([
    `GET ${APP_HOST}/f1/x`,
    `GET ${APP_HOST}/f1/x?`,
    `GET ${APP_HOST}/f1/x?a=1&b=2`,
    `GET ${APP_HOST}/x.json`,
    `DELETE ${APP_HOST}/f1/x`,
    `DELETE ${APP_HOST}/f1/x?b=2`,
  ]);
  expect(calls.slice(-2).map(({ headers }) => headers.Accept)).toEqual([undefined, ACCEPT]);
});

test("a caller's shared headers never take in the token", async () => {
  const headers = { 'X-Own': '1' };
  await request.get('x', null, { version: 'f3', headers });
  expect(headers).toEqual({ 'X-Own': '1' });
});

test('a report whose address grows too long posts its query', async () => {
  const start = 'https://reports.example/budget?all=1&query=';
  const fitting = 'q'.repeat(2000 - start.length);
  await fetchReport(new URL(`${start}${fitting}`));
  await fetchReport(new URL(`${start}${fitting}q`));
  expect(calls).toMatchObject([
    { method: 'GET', url: `${start}${fitting}` },
    {
      method: 'POST',
      url: 'https://reports.example/budget?all=1',
      body: `${fitting}q`,
      headers: { 'Content-Type': JSON_TYPE, 'X-Token-Type': 'JWT' },
    },
  ]);
});
