import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { CLIENT_LOAD_FINISH } from '@/common/actions/clients';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { getUse24HourFormat } from '@/common/lib/time/timeFormatPreference';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { noop } from '@/libs/utils/noop';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { entryOf } from './testing/entryOf';
import { fakeShell } from './testing/fakeShell';
import { fakeSignInService, type SignInCall } from './testing/fakeSignInService';
import { startPage } from './testing/startPage';

const events = vi.hoisted(() => [] as string[]);
vi.mock('@/libs/web/analytics/analytics', () => ({
  initAnalytics: (user: number, company: number) => events.push(`start ${user}-${company}`),
  logAlreadySignedInEvent: () => events.push('ALREADY_SIGNED_IN'),
  logSignedInEvent: (type: string) => events.push(`SIGNED_IN ${type}`),
  logEvent: (name: string) => events.push(name),
  resetAnalytics: () => events.push('reset'),
}));

let shell: ReturnType<typeof fakeShell>;

beforeAll(initializeTestConfig);
beforeEach(() => {
  events.length = 0;
  shell = fakeShell();
  vi.spyOn(featureFlags, 'identify').mockImplementation(async ({ cid }) => {
    events.push(`flags ${cid}`);
  });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
});
// What a sign-out leaves for a second later is not the next test's.
afterEach(() => {
  vi.useRealTimers();
});

const SYNC: SignInCall[] = ['refresh', 'account', 'preferences'];
const [ONE, TWO, THREE] = [entryOf(1), entryOf(2), entryOf(3)];
const fresh = (companyId: number) => entryOf(companyId, { token: 'fresh', expiresIn: 1800 });

const jwtOf = (page: ReturnType<typeof startPage>) => {
  const { accessToken, refreshToken, currentCompanyId, expiry } = page.store.getState().jwt;
  return { accessToken, refreshToken, currentCompanyId, expiry };
};

/** Long enough for an answer to be read. */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve, 5));

/** Signed in, with the first of three companies open. */
const openFirstOfThree = async () => {
  const service = fakeSignInService([ONE, TWO, THREE]);
  const page = startPage();
  await page.signInWithPassword('ida@company.test', 'pass');
  await page.selectCompany(1);
  service.calls.length = 0;
  events.length = 0;
  return { service, page };
};

describe('signing in', () => {
  test('the only company is synced and stored before the auth state knows of it', async () => {
    const service = fakeSignInService([ONE]);
    service.freshAccounts = [fresh(1)];
    service.detail = { name: 'Ida B.', management_group: { people: [1], departments: [] } };
    const preferences = service.hold('preferences');
    const page = startPage();
    const signedIn = page.signInWithPassword('ida@company.test', 'pass');

    await preferences.reached;
    expect(page.auth.getState().accounts).toEqual([]);
    expect(shell.text).toBeNull();
    preferences.letGo();

    expect(await signedIn).toEqual([ONE]);
    expect(service.calls).toEqual(['sign-in', ...SYNC]);
    expect(page.auth.getState()).toEqual({
      accounts: [ONE],
      account: ONE,
      refreshToken: 'refresh',
      signedInType: 'password',
    });
    expect(shell.read()).toMatchObject({
      accounts: [{ account: { name: 'Ida B.' }, token: fresh(1).token }],
      refreshToken: 'refresh',
      currentCompanyId: 1,
      signedInType: 'password',
    });
    expect(jwtOf(page)).toMatchObject({ accessToken: fresh(1).token.access_token });
    expect(page.store.getState().currentUser).toMatchObject({ cid: 1, name: 'Ida B.' });
  });

  test.each([
    ['a password, for several companies', [ONE, TWO], 'password'],
    ['Google, even for one', [ONE], 'google'],
    [
      'a password, where the company demands Google',
      [entryOf(1, { prefs: { sso_required: 'google' } })],
      'password',
    ],
    [
      'a password, where the company demands its own sign-in',
      [entryOf(1, { prefs: { sso_required: 'saml' } })],
      'password',
    ],
  ])('with %s selects and stores nothing', async (_case, accounts, signedInType) => {
    const service = fakeSignInService(accounts);
    const page = startPage();
    await (signedInType === 'google'
      ? page.signInWithGoogle('google token')
      : page.signInWithPassword('ida@company.test', 'pass'));

    expect(service.calls).toEqual(['sign-in']);
    expect(shell.text).toBeNull();
    expect(page.auth.getState()).toEqual({
      accounts,
      account: null,
      refreshToken: 'refresh',
      signedInType,
    });

    await page.selectCompany(1);
    expect(page.auth.getState()).toMatchObject({ account: accounts[0], signedInType: null });
  });

  test('a refusal changes nothing and reaches the caller as the service gave it', async () => {
    const service = fakeSignInService([ONE]);
    service.refuse('sign-in', { status: 401, json: { error: 'Your account has been disabled' } });
    const page = startPage();
    await expect(page.signInWithPassword('ida@company.test', 'pass')).rejects.toMatchObject({
      error: 'Your account has been disabled',
    });
    expect(page.auth.getState().refreshToken).toBeNull();
    expect(page.isNobodySignedIn()).toBe(true);
  });
});

describe('selecting a company', () => {
  test('counts as a sign-in only right after one; a text names the company too', async () => {
    fakeSignInService([ONE, TWO]);
    const page = startPage();
    await page.signInWithPassword('ida@company.test', 'pass');
    await page.selectCompany('1');
    await page.selectCompany(2);
    expect(events).toEqual([
      'flags 1',
      'start 10-1',
      'SIGNED_IN password',
      'reset',
      'flags 2',
      'start 20-2',
    ]);
    expect(page.auth.getState().account).toEqual(TWO);
  });

  test('an unknown company is not asked for', async () => {
    const { service, page } = await openFirstOfThree();
    await page.selectCompany(4);
    expect(service.calls).toEqual([]);
  });

  test('for a switch of teams stores the new one and leaves the old one its store', async () => {
    const { page } = await openFirstOfThree();
    const changed = vi.fn();
    page.store.subscribe(changed);
    await page.selectCompany(2, true);
    expect(page.auth.getState().account).toEqual(ONE);
    expect(shell.read().currentCompanyId).toBe(2);
    expect(changed).not.toHaveBeenCalled();
    expect(events).toEqual(['start 20-2']);
  });

  describe.each<[string, (page: ReturnType<typeof startPage>) => Promise<unknown>]>([
    ['a switch', (page) => page.selectCompany(2, true)],
    ['a selection', (page) => page.selectCompany(2)],
    ['a sign-in', (page) => page.signInWithPassword('ida@company.test', 'pass')],
  ])('%s', (_kind, open) => {
    test.each<[string, (service: ReturnType<typeof fakeSignInService>) => void]>([
      ['is refused', (service) => service.refuse('refresh')],
      ['finds the company gone', (service) => Object.assign(service, { freshAccounts: [ONE] })],
    ])('that %s leaves the company in view as it was', async (_case, spoil) => {
      const { service, page } = await openFirstOfThree();
      const [stored, auth, store] = [shell.text, page.auth.getState(), page.store.getState()];
      service.accounts = [TWO];
      spoil(service);
      await expect(open(page)).rejects.toBeDefined();
      expect(page.store.getState()).toBe(store);
      expect(shell.text).toBe(stored);
      expect(page.auth.getState()).toBe(auth);
      expect(events).toEqual([]);
    });
  });

  test('a switch that a refused sign-in has overtaken does so too', async () => {
    const { service, page } = await openFirstOfThree();
    const before = jwtOf(page);
    const held = service.hold('refresh');
    const selection = expect(page.selectCompany(2, true)).rejects.toThrow('came in between');
    await held.reached;
    service.refuse('sign-in');
    await expect(page.signInWithGoogle('token')).rejects.toBeDefined();
    held.letGo();
    await selection;
    expect(jwtOf(page)).toEqual(before);
  });

  test('works without the detail and the preferences of the account', async () => {
    const logged = vi.spyOn(console, 'error').mockImplementation(noop);
    const { service, page } = await openFirstOfThree();
    service.refuse('account');
    service.refuse('preferences');
    await page.selectCompany(2);
    expect(logged).toHaveBeenCalledTimes(2);
    expect(page.store.getState().currentUser).toMatchObject({ cid: 2, name: 'Ida' });
    expect(shell.read().currentCompanyId).toBe(2);
  });

  test('of two selections at once the later one holds, whichever is answered first', async () => {
    const { service, page } = await openFirstOfThree();
    const held = service.hold('refresh');
    const first = page.selectCompany(2);
    const outcome = expect(first).rejects.toThrow('came in between');
    await held.reached;
    await page.selectCompany(3);
    held.letGo();
    await outcome;
    expect(jwtOf(page).currentCompanyId).toBe(3);
    expect(shell.read().currentCompanyId).toBe(3);
    expect(page.auth.getState().account).toEqual(THREE);
  });

  test.each(['first', 'last'])(
    'when two fail and the earlier one fails %s, the company in view has its token back',
    async (place) => {
      const { service, page } = await openFirstOfThree();
      const before = jwtOf(page);
      service.refuse('refresh');
      const earlier = service.hold('refresh');
      const selections = [page.selectCompany(2, true)];
      await earlier.reached;
      const later = service.hold('refresh');
      selections.push(page.selectCompany(3, true));
      await later.reached;

      const inOrder = place === 'first' ? [earlier, later] : [later, earlier];
      const outcomes = Promise.allSettled(selections);
      for (const { letGo } of inOrder) {
        letGo();
        await nextTurn();
      }
      expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
      expect(jwtOf(page)).toEqual(before);
    },
  );
});

test.each<[string, (page: ReturnType<typeof startPage>) => Promise<unknown>]>([
  ['picks another company', (page) => page.selectCompany(2)],
  ['signs in with a password', (page) => page.signInWithPassword('ole@company.test', 'pass')],
  [
    'signs in with Google',
    async (page) => {
      await page.signInWithGoogle('token');
      expect(page.auth.getState().account).toEqual(ONE);
      await page.selectCompany(2);
    },
  ],
])('who %s over a day in view finds nothing of it', async (_case, comeNext) => {
  const { service, page } = await openFirstOfThree();
  service.preferences = { time_format_24h: { label: '24 hour', value: 2 } };
  await page.selectCompany(1);
  service.preferences = {};
  const clients = [{ client_id: 3, name: 'Of the first company' }];
  const answer = promiseWithResolvers();
  page.store.dispatch({ type: CLIENT_LOAD_FINISH, clients });
  const late = page.store.dispatch(async (dispatch: typeof page.store.dispatch) => {
    await answer.promise;
    await dispatch({ type: CLIENT_LOAD_FINISH, clients });
  });

  await comeNext(page);
  answer.resolve();
  await late;
  expect(page.store.getState().clients.clients).toEqual({});
  expect(page.store.getState().currentUser.cid).not.toBe(1);
  expect(getUse24HourFormat()).toBe(false);
});

describe('signing out', () => {
  test.each(SYNC)('stops a selection that waits for the %s', async (kind) => {
    const { service, page } = await openFirstOfThree();
    const held = service.hold(kind);
    const selection = expect(page.selectCompany(2)).rejects.toThrow('came in between');
    await held.reached;
    const user = page.store.getState().currentUser;
    await page.signOut();
    held.letGo();
    await selection;

    expect(shell.text).toBeNull();
    expect(page.auth.getState()).toMatchObject({ account: null, refreshToken: null });
    expect(page.store.getState().currentUser).toBe(user);
    // The store is left with the first answer.
    expect(events).toEqual(kind === 'refresh' ? ['SIGN_OUT'] : ['reset', 'SIGN_OUT']);
  });

  test('leaves nothing behind, however close to the end of a selection it comes', async () => {
    for (let steps = 0; steps < 12; steps += 1) {
      const { page } = await openFirstOfThree();
      let signedOut: Promise<void> | undefined;
      const signOutSoon = async () => {
        for (let step = 0; step < steps; step += 1) await undefined;
        await page.signOut();
      };
      page.store.subscribe(() => {
        if (page.store.getState().currentUser.cid === 2) signedOut ??= signOutSoon();
      });
      await page.selectCompany(2).catch(noop);
      await signedOut;
      expect(shell.text).toBeNull();
      expect(page.auth.getState().account).toBeNull();
    }
  });

  test('a failure after the sign-out gives the next user no token of the former one', async () => {
    const { service, page } = await openFirstOfThree();
    const held = service.hold('refresh');
    const selection = expect(page.selectCompany(2)).rejects.toBeDefined();
    await held.reached;
    await page.signOut();

    const other = entryOf(8);
    service.accounts = [other];
    service.refuse('refresh');
    await expect(page.signInWithPassword('ole@company.test', 'pass')).rejects.toBeDefined();
    held.letGo();
    await selection;
    expect(jwtOf(page)).toMatchObject({ accessToken: other.token.access_token });
  });

  test('keeps a sign-in from ending that was under way', async () => {
    const service = fakeSignInService([ONE]);
    const held = service.hold('sign-in');
    const page = startPage();
    const signIn = expect(page.signInWithGoogle('token')).rejects.toThrow('came in between');
    await held.reached;
    await page.signOut();
    held.letGo();
    await signIn;
    expect(page.auth.getState().refreshToken).toBeNull();
  });

  test('empties the store a second later, and sets the clock back at once', async () => {
    const { service, page } = await openFirstOfThree();
    service.preferences = { time_format_24h: { label: '24 hour', value: 2 } };
    await page.selectCompany(1);
    expect(getUse24HourFormat()).toBe(true);
    vi.useFakeTimers();
    await page.signOut();
    expect(getUse24HourFormat()).toBe(false);
    vi.advanceTimersByTime(999);
    expect(page.store.getState().currentUser.cid).toBe(1);
    vi.advanceTimersByTime(1);
    expect(page.store.getState().currentUser.cid).toBeUndefined();
    expect(events.at(-1)).toBe('reset');
    vi.useRealTimers();
  });

  test('the next sign-in within that second begins with an empty store and keeps its own', async () => {
    const { service, page } = await openFirstOfThree();
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    await page.signOut();
    service.accounts = [entryOf(8)];
    const signIn = page.signInWithPassword('ole@company.test', 'pass');
    expect(page.store.getState().currentUser.cid).toBeUndefined();
    expect(events).toEqual(['SIGN_OUT', 'reset']);
    await signIn;
    vi.advanceTimersByTime(5000);
    vi.useRealTimers();
    expect(page.store.getState().currentUser.cid).toBe(8);
    expect(shell.read().currentCompanyId).toBe(8);
  });
});

describe('the next start', () => {
  const record = { accounts: [ONE, TWO], refreshToken: 'refresh', currentCompanyId: 2 };

  test('opens the stored company with fresh tokens', async () => {
    shell.text = JSON.stringify({ ...record, currentCompanyId: '2', signedInType: 'google' });
    const service = fakeSignInService([fresh(1), fresh(2)]);
    const page = startPage();
    const restored = await page.restoreAccounts();
    expect(restored).toMatchObject({ account: { token: fresh(2).token }, refreshToken: 'refresh' });
    expect(service.calls).toEqual(SYNC);
    expect(page.auth.getState()).toEqual({ ...restored, signedInType: null });
    expect(shell.read()).toMatchObject({ currentCompanyId: 2, signedInType: null });
    expect(events).toEqual(['start 20-2', 'ALREADY_SIGNED_IN']);
  });

  test.each([
    ['nothing', null],
    ['no refresh token', JSON.stringify({ ...record, refreshToken: '' })],
    ['a company without an entry', JSON.stringify({ ...record, currentCompanyId: 3 })],
    ['no entries', JSON.stringify({ ...record, accounts: [] })],
    ['a text that is no JSON', '{"accounts":'],
  ])('finds %s and asks the service for nothing', async (_case, text) => {
    shell.text = text;
    const service = fakeSignInService([ONE, TWO]);
    expect(await startPage().restoreAccounts()).toBeNull();
    expect(service.calls).toEqual([]);
  });

  test('a refused restore keeps the record for another try', async () => {
    shell.text = JSON.stringify(record);
    const service = fakeSignInService([ONE, TWO]);
    service.refuse('refresh');
    const page = startPage();
    await expect(page.restoreAccounts()).rejects.toBeDefined();
    expect(shell.read()).toEqual(record);
    expect(jwtOf(page).accessToken).toBe(TWO.token.access_token);
    service.accept('refresh');
    expect(await page.restoreAccounts()).toMatchObject({ account: TWO });
  });

  test('a sign-in that begins while the record is read goes before it', async () => {
    shell.text = JSON.stringify(record);
    fakeSignInService([THREE]);
    const page = startPage();
    const restored = expect(page.restoreAccounts()).rejects.toThrow('came in between');
    await page.signInWithPassword('ida@company.test', 'pass');
    await restored;
    expect(page.auth.getState().account).toEqual(THREE);
  });
});

describe('a session that the service has ended', () => {
  test.each([
    ['the same person', TWO, true],
    ['somebody else in the same company', entryOf(2, { account: { id: 21 } }), false],
  ])('%s finds their own day alone', async (_who, entry, isTheirs) => {
    const { service, page } = await openFirstOfThree();
    await page.selectCompany(2);
    page.store.dispatch({ type: CLIENT_LOAD_FINISH, clients: [] });
    const { clients } = page.store.getState();
    page.endSession({ refreshToken: 'refresh' });
    expect(page.auth.getState()).toMatchObject({
      account: null,
      interrupted: { account: { id: 20 } },
    });
    expect(page.store.getState().clients).toBe(clients);
    expect(page.isNobodySignedIn()).toBe(false);

    service.accounts = [ONE, entry, THREE];
    const offered = await page.signInWithPassword('ida@company.test', 'pass');
    expect(offered).toEqual(isTheirs ? [TWO] : service.accounts);
    expect(page.store.getState().clients === clients).toBe(isTheirs);
    await page.selectCompany(2);
    expect(page.store.getState().clients === clients).toBe(isTheirs);
    expect(page.auth.getState().interrupted).toBeUndefined();
  });
});
