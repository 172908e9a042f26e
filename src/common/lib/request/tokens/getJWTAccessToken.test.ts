import { beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { clearJWT } from '../../../actions/jwt/actionCreators';
import { MODAL_MANAGER_SHOW } from '../failureNotice';
import { onSessionEnd } from '../noSession';
import { emptySessionCaches } from '../sessionCaches';
import { type FakeReply, fakeFetch } from '../testing/fakeFetch';
import { fakePublishedStore } from '../testing/fakePublishedStore';
import { APP_HOST, initializeTestConfig } from '../testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../testing/tokens';
import { getJWTAccessToken } from './getJWTAccessToken';
import { setJWTAccessToken } from './setJWTAccessToken';

beforeAll(initializeTestConfig);

const OLD = tokenFor(7, 'old');
const FRESH = tokenFor(7, 'fresh');
const expiry = secondsFromNow(900);
const EXPIRED = { accessToken: OLD, refreshToken: 'r1', currentCompanyId: 7, expiry: 1 };

const entry = (companyId: number | string, token: string) => ({
  company: { company_id: companyId },
  token: { access_token: token, exp: expiry },
});
const renewed = { json: { accounts: [entry(3, tokenFor(3)), entry('7', FRESH)] } };

const typesOf = (actions: { type: string }[]) => actions.map(({ type }) => type);

describe('a renewal', () => {
  test('is shared by twenty calls and goes out with the expired token', async () => {
    const { actions, dispatch, getState } = fakePublishedStore(EXPIRED);
    const calls = fakeFetch(() => renewed);

    const tokens = await Promise.all(
      Array.from({ length: 20 }, () => dispatch(getJWTAccessToken())),
    );

    expect(new Set(tokens)).toEqual(new Set([FRESH]));
    expect(calls).toHaveLength(1);
    expect(calls[0]).toMatchObject({
      url: `${APP_HOST}/svc/api3/v3/token`,
      method: 'POST',
      body: 'refresh_token=r1&client_id=timer-desktop',
      headers: { Authorization: `Bearer ${OLD}` },
    });
    expect(getState().jwt).toEqual({
      accessToken: FRESH,
      refreshToken: 'r1',
      currentCompanyId: 7,
      expiry,
      loadState: 'LOAD_SUCCESS',
    });
    expect(actions.filter((action) => 'accessToken' in action)).toHaveLength(1);
    expect(typesOf(actions)).toEqual(['jwt/GET_JWT', ...Array(20).fill('jwt/GET_JWT_SUCCESS')]);
  });

  test.each([
    ['with a minute and more left', 62, {}, 0],
    ['with less than a minute left', 59, {}, 1],
    ['forced', 900, { force: true }, 1],
    ['for the renewal itself', -5, { force: true, isRefreshing: true }, 0],
  ])('%s', async (_case, secondsLeft, { force, isRefreshing }: Record<string, boolean>, sent) => {
    const { dispatch } = fakePublishedStore({ ...EXPIRED, expiry: secondsFromNow(secondsLeft) });
    const calls = fakeFetch(() => renewed);
    expect(await dispatch(getJWTAccessToken(force, isRefreshing))).toBe(sent ? FRESH : OLD);
    expect(calls).toHaveLength(sent);
  });

  test.each<[string, FakeReply | Promise<never>]>([
    ['never answered', new Promise<never>(() => undefined)],
    ['refused', { status: 401, json: { message: 'Refresh token revoked' } }],
    ['answered without the company', { json: { accounts: [entry(3, tokenFor(3))] } }],
  ])('that is %s keeps the tokens, and the next call tries again', async (_case, reply) => {
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    onTestFinished(() => void vi.useRealTimers());
    const { dispatch, getState } = fakePublishedStore(EXPIRED);
    const calls = fakeFetch(() => reply);
    const both = Promise.all([dispatch(getJWTAccessToken()), dispatch(getJWTAccessToken())]);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await both).toEqual([null, null]);
    expect(getState().jwt).toEqual({ ...EXPIRED, loadState: 'LOAD_FAILED' });
    void dispatch(getJWTAccessToken());
    await vi.advanceTimersByTimeAsync(0);
    expect(calls).toHaveLength(2);
  });

  test.each([
    ['without the company ends the session', { accounts: [] }, 1],
    ['without any list says nothing of the session', {}, 0],
  ])('that is answered %s', async (_case, json, times) => {
    const { dispatch } = fakePublishedStore(EXPIRED);
    fakeFetch(() => ({ json }));
    const listener = vi.fn();
    onTestFinished(onSessionEnd(listener));
    await dispatch(getJWTAccessToken());
    expect(listener).toHaveBeenCalledTimes(times);
  });
});

describe('a renewal that outlives', () => {
  const startRenewal = (outcome: 'renewed' | 'refused') => {
    const store = fakePublishedStore(EXPIRED, { cid: 7 });
    const { promise, resolve } = promiseWithResolvers<void>();
    const calls = fakeFetch(async ({ body }) => {
      if (String(body).includes('r1')) await promise;
      return outcome === 'renewed' ? renewed : { status: 401, json: { message: 'no' } };
    });
    return { ...store, calls, token: store.dispatch(getJWTAccessToken()), answer: resolve };
  };

  test('the sign-out serves its callers and leaves the store empty', async () => {
    const { dispatch, getState, token, answer } = startRenewal('renewed');
    dispatch(clearJWT());
    const signedOut = getState().jwt;
    answer();
    expect(await token).toBe(FRESH);
    expect(getState().jwt).toBe(signedOut);
  });

  test('its user shows the next one no notice', async () => {
    const { actions, dispatch, getState, token, answer } = startRenewal('renewed');
    dispatch(clearJWT());
    emptySessionCaches();
    getState().currentUser.cid = 3;
    answer();
    await token;
    expect(typesOf(actions)).not.toContain(MODAL_MANAGER_SHOW);
  });

  test('a change of company leaves the new company its token', async () => {
    const { dispatch, getState, token, answer } = startRenewal('renewed');
    const next = { accessToken: tokenFor(3), refreshToken: 'r1', currentCompanyId: 3, expiry };
    await dispatch(setJWTAccessToken(next));
    answer();
    expect(await token).toBe(FRESH);
    expect(getState().jwt).toEqual({ ...next, loadState: 'LOAD_SUCCESS' });
  });

  test('its user does not end the renewal of the next one', async () => {
    const { dispatch, getState, token, answer, calls } = startRenewal('refused');
    dispatch(clearJWT());
    await dispatch(setJWTAccessToken({ ...EXPIRED, refreshToken: 'r2' }));
    fakeFetch(() => new Promise(() => undefined));
    dispatch(getJWTAccessToken());
    answer();
    expect(await token).toBeNull();
    expect(calls).toHaveLength(1);
    expect(getState().jwt.loadState).toBe('LOADING');
  });
});

describe('a token of another company', () => {
  const held = { accessToken: tokenFor(12), expiry };

  test('is handed out with a notice', async () => {
    const { actions, dispatch } = fakePublishedStore(held, { cid: 15 });
    expect(await dispatch(getJWTAccessToken())).toBe(held.accessToken);
    expect(typesOf(actions)).toEqual([MODAL_MANAGER_SHOW]);
  });

  test('is no surprise while the user changes companies', async () => {
    const { actions, dispatch } = fakePublishedStore(
      { ...held, currentCompanyId: 12 },
      { cid: 15 },
    );
    expect(await dispatch(getJWTAccessToken())).toBe(held.accessToken);
    expect(actions).toEqual([]);
  });
});

test('a client without refresh token asks by its cookie, a shared link by its own token', async () => {
  vi.spyOn(config, 'shouldUseRefreshToken', 'get').mockReturnValue(false);
  const calls = fakeFetch(() => ({ json: { token: { access_token: FRESH, expiry } } }));
  expect(await fakePublishedStore().dispatch(getJWTAccessToken())).toBe(FRESH);
  expect(calls).toMatchObject([{ url: `${APP_HOST}/getJWToken?`, credentials: 'include' }]);

  const info = vi.spyOn(logger, 'info').mockReturnValue();
  const visitor = fakePublishedStore({}, { shared_link_view: true });
  expect(await visitor.dispatch(getJWTAccessToken())).toBeNull();
  expect(info).toHaveBeenCalledWith('Token not found in window location');

  vi.stubGlobal('window', { location: { pathname: '/share/link-token' } });
  expect(await visitor.dispatch(getJWTAccessToken())).toBe(FRESH);
  expect(calls[1]).toMatchObject({
    url: `${APP_HOST}/share-api/exchange-token`,
    body: 'token=link-token',
  });
});
