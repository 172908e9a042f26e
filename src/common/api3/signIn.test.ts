import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { fakeFetch, type RecordedCall } from '../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../lib/request/testing/fakePublishedStore';
import {
  API_HOST,
  APP_HOST,
  initializeTestConfig,
} from '../lib/request/testing/initializeTestConfig';
import { tokenFor } from '../lib/request/testing/tokens';
import { api3 } from './api3';

const TOKEN_ENDPOINT = `${APP_HOST}/svc/api3/v3/token`;

let calls: RecordedCall[];
let answer: string | undefined;

beforeAll(initializeTestConfig);
beforeEach(() => {
  fakePublishedStore();
  answer = undefined;
  calls = fakeFetch(() => (answer === undefined ? { json: { accounts: [] } } : { text: answer }));
});

const magic = { magic_token: 'm', device_id: 'd' };

test.each([
  [
    'password',
    () => api3.mobileSignInWithPassword({ username: 'a@b.test', password: 'x&y=z' }),
    'client_id=timer-desktop&username=a%40b.test&password=x%26y%3Dz&external_source=true',
  ],
  [
    'Google token',
    () => api3.mobileSignInWithGoogle({ token: 'g' }),
    'client_id=timer-desktop&sso_type=google&sso_token=g&external_source=true',
  ],
  [
    'Apple code',
    () => api3.mobileSignInWithApple({ code: 'a' }),
    'client_id=timer-desktop&sso_type=apple&sso_code=a&external_source=true',
  ],
  [
    'mailed link',
    () => api3.mobileSignInWithMagicToken(magic),
    'client_id=timer-desktop&magic_token=m&device_id=d',
  ],
])('a sign-in with a %s', async (_kind, signIn, body) => {
  await signIn();
  expect(calls).toMatchObject([{ method: 'POST', url: TOKEN_ENDPOINT, body }]);
  expect(calls[0]?.headers).not.toHaveProperty('Authorization');
});

test('without a client id of its own, the program signs in as the mobile one', async () => {
  vi.spyOn(config, 'requestClientId', 'get').mockReturnValue('');
  await api3.mobileSignInWithMagicToken(magic);
  expect(calls[0]?.body).toBe('client_id=mobile&magic_token=m&device_id=d');
});

test('a refresh carries the stored token, though it has expired', async () => {
  await expect(api3.refreshToken({ refresh_token: 'r' })).rejects.toThrow('Invalid token format');
  fakePublishedStore({ accessToken: tokenFor(7), expiry: 1 });
  await api3.refreshToken({ refresh_token: 'r' });
  expect(calls).toMatchObject([
    {
      url: TOKEN_ENDPOINT,
      body: 'refresh_token=r&external_source=true&client_id=timer-desktop',
      headers: { Authorization: `Bearer ${tokenFor(7)}` },
    },
  ]);
});

test('a magic link is asked for at the API host, for one device', async () => {
  await api3.generateMagicLink({ email: 'a@b.test', device_id: 'd' });
  expect(calls).toMatchObject([
    {
      url: `${API_HOST}/v3/magic`,
      body: 'email=a%40b.test&device_id=d',
      headers: { 'X-Device-Id': 'd' },
    },
  ]);
});

test('a company is added whether the answer comes as text or as data', async () => {
  const credentials = { email: 'a@b.test', password: 'x' };
  answer = '{"exist":1}';
  expect(await api3.addToCompany(credentials)).toEqual({ exist: 1 });
  answer = 'not JSON';
  await expect(api3.addToCompany(credentials)).rejects.toThrow(SyntaxError);
  expect(calls[0]?.body).toBeInstanceOf(FormData);
});
