import { beforeAll, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { ViravAzePlatform } from '@/libs/types/environment';
import { noop } from '@/libs/utils/noop';
import { MODAL_MANAGER_SHOW } from './failureNotice';
import { liveUpdateSession } from './liveUpdateSession';
import { onSessionEnd } from './noSession';
import { service, tellOfAnswer } from './outages';
import { getProhibition } from './refusalStatus';
import { request } from './request';
import { type FakeReply, fakeFetch } from './testing/fakeFetch';
import { fakePublishedStore } from './testing/fakePublishedStore';
import { API_HOST, APP_HOST, initializeTestConfig } from './testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from './testing/tokens';
import type { RequestOptions } from './types';

beforeAll(initializeTestConfig);

const V3 = `${APP_HOST}/svc/api3/v3`;
const TOKEN = tokenFor(7);
const SIGNED_IN = {
  accessToken: TOKEN,
  refreshToken: 'r1',
  currentCompanyId: 7,
  expiry: secondsFromNow(900),
};

let store: ReturnType<typeof fakePublishedStore>;
beforeEach(() => {
  store = fakePublishedStore(SIGNED_IN);
});

const failureOf = (call: Promise<unknown>) =>
  call.then(
    (value) => expect.unreachable(`resolved with ${JSON.stringify(value)}`),
    (failure) => failure,
  );

describe('what goes out', () => {
  test('a bearer call names the live-update session and omits cookies', async () => {
    liveUpdateSession.uuid = '7-1-abc';
    const calls = fakeFetch(() => ({ json: [] }));
    await request.get('tasks/all', { start_date: '2026-01-05' }, { version: 'f3' });
    expect(calls).toEqual([
      {
        url: `${V3}/tasks/all?start_date=2026-01-05`,
        method: 'GET',
        body: undefined,
        credentials: 'omit',
        headers: {
          'notify-uuid': '7-1-abc',
          Authorization: `Bearer ${TOKEN}`,
          'X-Token-Type': 'JWT',
        },
      },
    ]);
  });

  const form = { version: 'f3', contentType: 'application/x-www-form-urlencoded' };
  test.each([
    ['a sign-in', 'token', { username: 'a@b.c', password: 'x' }, form, 'cookies'],
    [
      'a password that holds the word',
      'token',
      { password: 'my refresh_token=1' },
      form,
      'cookies',
    ],
    ['a magic link', 'magic', { email: 'a@b.c' }, { ...form, hostname: API_HOST }, 'cookies'],
    ['a token refresh', 'token', { refresh_token: 'r1' }, form, 'old token'],
    ['a refresh in JSON', 'token', { refresh_token: 'r1' }, { version: 'f3' }, 'old token'],
    ['an entry whose notes hold the word', 'tasks', { notes: 'refresh_token' }, form, 'new token'],
    ['an entry with such a field', 'tasks', { refresh_token: 'r1' }, form, 'new token'],
    ['a call without version', 'prompts', { a: 1 }, { version: '', hostname: '' }, 'cookies'],
  ])('%s', async (_case, path, body, options: RequestOptions, proof) => {
    fakePublishedStore({ ...SIGNED_IN, expiry: 1 });
    const fresh = tokenFor(7, 'fresh');
    const accounts = [{ company: { company_id: 7 }, token: { access_token: fresh, exp: 9e9 } }];
    const calls = fakeFetch(() => ({ json: { accounts } }));
    await request.post(path, body, { ...options });
    const authorization = { cookies: undefined, 'old token': TOKEN, 'new token': fresh }[proof];
    expect(calls.at(-1)?.headers.Authorization).toBe(authorization && `Bearer ${authorization}`);
    expect(calls.at(-1)?.credentials).toBe(authorization ? 'omit' : 'include');
    expect(calls).toHaveLength(proof === 'new token' ? 2 : 1);
  });

  test('nothing without a token', async () => {
    fakePublishedStore();
    const calls = fakeFetch(() => ({ status: 401, json: {} }));
    const refresh = request.post('token', { refresh_token: 'r1' }, { version: 'f3' });
    expect(await failureOf(refresh)).toMatchObject({
      url: `${V3}/token`,
      statusCode: 401,
      error: 'Unauthorized',
      message: 'Invalid token format',
      attributes: { error: 'Invalid token format' },
    });
    expect(calls).toEqual([]);
  });

  test('a shared link reads the read-only twin, with the token only', async () => {
    vi.stubGlobal('window', { location: { pathname: '/share/abc' } });
    const calls = fakeFetch(() => ({ json: [] }));
    await request.get('people/all', null, { version: 'f3' });
    await request.get('v3/people/all', null, { version: '' });
    expect(calls.map(({ url }) => url)).toEqual([
      `${V3}/read-only/people`,
      `${APP_HOST}/v3/people/all`,
    ]);
  });
});

describe('what a reply becomes', () => {
  test.each<[string, FakeReply, unknown, RequestOptions?]>([
    ['no content', { status: 204 }, {}],
    ['a page', { text: '<p>hello</p>' }, '<p>hello</p>'],
    ['the bare root of the site', { json: 1, redirectedTo: `${APP_HOST}/` }, {}],
    ['JSON', { json: { a: 1 } }, { a: 1 }],
    [
      'JSON with headers',
      { json: 1 },
      { headers: expect.any(Headers), data: 1 },
      { includeHeaders: true },
    ],
    ['binary data', { status: 201, text: 'x' }, expect.any(Blob), { isBlob: true }],
    [
      'a sign-in page that the caller expects',
      { text: 'page', redirectedTo: `${APP_HOST}/login` },
      'page',
      { noRedirect: true },
    ],
  ])('%s', async (_case, reply, expected, options = {}) => {
    fakeFetch(() => reply);
    expect(await request.get('anything', null, { version: 'f3', ...options })).toEqual(expected);
  });

  test.each<[string, FakeReply, object]>([
    [
      'a message',
      { status: 404, json: { message: 'Gone home', code: 7 } },
      { message: 'Gone home', code: 7 },
    ],
    ['an error page', { status: 500, text: '<h1>Oops</h1>' }, { message: '<h1>Oops</h1>' }],
    ['unreadable JSON', { headers: {}, status: 200 }, { name: 'SyntaxError' }],
    [
      'a redirect to the sign-in',
      { text: 'page', redirectedTo: `${APP_HOST}/login` },
      { statusCode: 401 },
    ],
    [
      'a redirect to the expiry page',
      { text: 'page', redirectedTo: `${APP_HOST}/expired` },
      { statusCode: 401 },
    ],
  ])('a failure with %s', async (_case, reply, expected) => {
    fakeFetch(() => reply);
    const failure = await failureOf(request.get('anything', null, { version: 'f3' }));
    expect(failure).toBeInstanceOf(Error);
    expect(failure).toMatchObject(expected);
    expect(store.actions).toEqual([]);
  });

  test('other JSON of a refusal and a resource that is gone reject as they are', async () => {
    fakeFetch(() => ({ status: 422, json: { errors: ['x'] } }));
    expect(await failureOf(request.get('a'))).toEqual({ errors: ['x'] });
    fakeFetch(() => ({ status: 410, json: {} }));
    expect(await failureOf(request.get('a'))).toBeInstanceOf(Response);
  });

  test('signing in at the sign-in page itself succeeds', async () => {
    fakeFetch(() => ({ json: { ok: true } }));
    const options = { version: '', hostname: '' };
    expect(await request.form('login', new FormData(), options)).toEqual({ ok: true });
  });

  test('only a web page leaves for the sign-in', async () => {
    const replace = vi.fn();
    vi.stubGlobal('window', { location: { pathname: '/', replace } });
    fakeFetch(() => ({ text: 'page', redirectedTo: `${APP_HOST}/login` }));
    await failureOf(request.get('a'));
    expect(replace).not.toHaveBeenCalled();
    vi.spyOn(config, 'platform', 'get').mockReturnValue(ViravAzePlatform.Web);
    await failureOf(request.get('a'));
    expect(replace).toHaveBeenCalledWith('/login');
  });
});

test.each<[string, FakeReply, number, boolean]>([
  ['a refused refresh token', { status: 401, json: { error: 'Invalid refresh token' } }, 1, false],
  ['a gateway', { status: 503, json: {} }, 0, true],
  ['a network with a sign-in of its own', { status: 403, text: '<html></html>' }, 0, true],
  ['an error page of the service', { status: 500, text: '<html></html>' }, 0, false],
  ['a busy service', { status: 429, text: '<html></html>' }, 0, false],
])('a renewal that met %s', async (_what, reply, ends, isLost) => {
  const listener = vi.fn();
  onTestFinished(onSessionEnd(listener));
  tellOfAnswer();
  fakeFetch(() => reply);
  await failureOf(request.post('token', { refresh_token: 'r1' }, { version: 'f3' }));
  expect(listener.mock.calls).toEqual(Array(ends).fill([{ refreshToken: 'r1' }]));
  expect(service.isLost).toBe(isLost);
});

test.each<[FakeReply, reason: string]>([
  [{ json: { message: 'You may not log time here' } }, 'You may not log time here'],
  [{ text: '<html></html>' }, ''],
  [{}, ''],
])('a refusal with %j gives the reason "%s"', async (reply, reason) => {
  fakeFetch(() => ({ status: 403, ...reply }));
  expect(getProhibition(await failureOf(request.get('a')))).toBe(reason);
});

test('an outage lasts until the service is no longer too busy', async () => {
  const replies: [FakeReply, isLost: boolean][] = [
    [{ status: 503, json: {} }, true],
    [{ status: 429, json: {} }, true],
    [{ json: [] }, false],
  ];
  for (const [reply, isLost] of replies) {
    fakeFetch(() => reply);
    await request.get('a').catch(noop);
    expect(service.isLost).toBe(isLost);
  }
});

test('an answer that breaks off is a lost connection, but no silence', async () => {
  const pull = (controller: ReadableStreamDefaultController) => controller.error(new Error('Cut'));
  vi.stubGlobal('fetch', async () => new Response(new ReadableStream({ pull })));
  tellOfAnswer();
  await failureOf(request.get('a', null, { version: 'f3' }));
  expect(service).toMatchObject({ isLost: true, wasSilent: false });
});

test.each<[string, string, object, boolean]>([
  ['the service', `${APP_HOST}/login`, { statusCode: 401 }, false],
  ['a network', 'https://hotel.example/login', new TypeError('Failed to fetch'), true],
])('a sign-in page of %s ends no session', async (_whose, redirectedTo, expected, isLost) => {
  const noSession = new Event('noSession');
  vi.spyOn(config, 'events', 'get').mockReturnValue({ noSession });
  const dispatchEvent = vi.fn();
  vi.stubGlobal('window', { dispatchEvent, location: { pathname: '/' } });
  const onEnd = vi.fn();
  onTestFinished(onSessionEnd(onEnd));
  tellOfAnswer();
  fakeFetch(() => ({ text: '<html></html>', redirectedTo }));
  expect(await failureOf(request.post('a', {}, { version: 'f3' }))).toMatchObject(expected);
  expect(dispatchEvent).toHaveBeenCalledExactlyOnceWith(noSession);
  expect(onEnd).not.toHaveBeenCalled();
  expect(service.isLost).toBe(isLost);
});

describe('a lost connection', () => {
  test.each<[string, RequestOptions, number]>([
    ['timers', {}, 1],
    ['timers', { type: 'prefetch' }, 0],
    ['svc/nf/ping', { version: '', hostname: '' }, 0],
    ['status', { version: '' }, 0],
  ])('%s %o', async (path, options, notices) => {
    const lost = new TypeError('Failed to fetch');
    fakeFetch(() => Promise.reject(lost));
    expect(await failureOf(request.get(path, null, options))).toBe(lost);
    expect(store.actions).toHaveLength(notices);
    if (notices) {
      expect(store.actions[0]).toMatchObject({
        type: MODAL_MANAGER_SHOW,
        modalSettings: { error: { title: 'Notice' }, props: { submitLabel: 'Reload' } },
      });
    }
  });
});

describe('the time limit', () => {
  const silent = () => new Promise<never>(() => undefined);

  test.each([
    ['with the token', { version: 'f3' }],
    ['with the cookie', { version: '' }],
  ])('ends a call %s', async (_case, options) => {
    fakeFetch(silent);
    const failure = await failureOf(request.get('a', null, { ...options, timeout: 10 }));
    expect(failure).toMatchObject({ timeout: true });
    expect(store.actions).toEqual([]);
  });

  test('is not taken for the caller giving up', async () => {
    fakeFetch(silent);
    const controller = new AbortController();
    const options = { version: 'f3', timeout: 5_000, signal: controller.signal };
    const call = failureOf(request.get('a', null, options));
    setTimeout(() => controller.abort(), 5);
    expect(await call).toMatchObject({ name: 'AbortError' });
  });
});
