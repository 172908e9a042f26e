import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { api3 } from '@/common/api3/api3';
import { getAccountByCompanyId } from '@/common/lib/getAccountByCompanyId';
import type { PublishedStore } from '@/common/lib/pageStore/publishedStore';
import type { EndedSession } from '@/common/lib/request/noSession';
import {
  setUserTimeFormatPref,
  UNSET_TIME_FORMAT_PREF,
} from '@/common/lib/time/timeFormatPreference';
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { TokenReply } from '@/libs/types/tokenReply';
import {
  initAnalytics,
  logAlreadySignedInEvent,
  logEvent,
  logSignedInEvent,
} from '@/libs/web/analytics/analytics';
import { accountDataStorage } from './accountDataStorage';
import type { AuthStore } from './authStore';
import { deviceId } from './deviceId';
import { getRequiredSignIn } from './getRequiredSignIn';
import { identifyAccount } from './identifyAccount';
import { createStoreReset } from './storeReset';
import { fetchEntries, syncReduxStore } from './syncReduxStore';
import { syncStorage } from './syncStorage';
import { type AssertInForce, createTurns } from './turns';
import type { CompanyId, FreshSignIn, SignedInType } from './types';

const startAnalytics = ({ account, company }: AccountEntry) =>
  initAnalytics(account.id, company.company_id);

/** In another company, a person has another account. */
const isSameDay = (one: AccountEntry, other: AccountEntry) =>
  one.company.company_id === other.company.company_id && one.account.id === other.account.id;

export type AuthOperations = ReturnType<typeof createAuthOperations>;

/** The operations that change who is signed in; they keep auth state, store and record in line. */
export const createAuthOperations = (auth: AuthStore, store: PublishedStore) => {
  const turns = createTurns();
  const storeReset = createStoreReset(store.dispatch);

  const begin: typeof turns.run = (operation) => {
    // The former user's records would else be emptied under the next one, or shown to them.
    storeReset.finish();
    return turns.run(operation);
  };

  /** No store outlives its company: whoever comes next begins on an empty one. */
  const leaveCompany = () => {
    const { account, interrupted } = auth.getState();
    if (!account && !interrupted) return;
    setUserTimeFormatPref(UNSET_TIME_FORMAT_PREF);
    auth.dispatch({ type: 'SET_DATA', payload: { account: null, interrupted: undefined } });
    storeReset.start();
    storeReset.finish();
  };

  /** The entry with which somebody comes back to their interrupted day; nobody else finds it. */
  const findReturning = (accounts: AccountEntry[]): AccountEntry | undefined => {
    const { interrupted } = auth.getState();
    const entry = interrupted && accounts.find((each) => isSameDay(each, interrupted));
    if (interrupted && !entry) leaveCompany();
    return entry;
  };

  /** The day stays on the page as it is, with all that was typed, for the same person to return to. */
  const endSession = ({ refreshToken, companyId }: EndedSession): void => {
    const { account } = auth.getState();
    const { jwt } = store.getState();
    const { accessToken, currentCompanyId } = jwt;
    // A late refusal may mean whoever was here before, or the company that they were in.
    const isPresent =
      refreshToken === jwt.refreshToken && (companyId ?? currentCompanyId) === currentCompanyId;
    if (!account || !isPresent) return;
    turns.overtake();
    auth.dispatch({ type: 'RESET_DATA' });
    auth.dispatch({ type: 'SET_DATA', payload: { interrupted: account } });
    // Nothing more is asked of the service with the tokens that it refuses.
    store.dispatch(fetchedJWT({ accessToken, currentCompanyId, refreshToken: null, expiry: 0 }));
  };

  const syncCompany = (
    selectedAccount: AccountEntry,
    refreshToken: string,
    signedInType: SignedInType | null,
    assertInForce: AssertInForce,
    isSwitchingTeams = false,
  ): Promise<FreshSignIn> => {
    const { account: selected, interrupted } = auth.getState();
    const inView = selected ?? interrupted;
    const leaveDay = inView && !isSameDay(inView, selectedAccount) ? leaveCompany : undefined;
    return syncStorage({
      selectedAccount,
      refresh_token: refreshToken,
      signedInType,
      // Until the page is reloaded, the day in view keeps its store and saves with its own rights.
      syncReduxStore: (account, token) =>
        isSwitchingTeams
          ? fetchEntries(account.company.company_id, token, assertInForce)
          : syncReduxStore(store, account, token, assertInForce, leaveDay),
      assertInForce,
    });
  };

  const signInWithPassword = (email: string, password: string): Promise<AccountEntry[]> =>
    begin(async (assertInForce) => {
      const before = auth.getState();
      const { accounts, refresh_token: refreshToken } = await api3.mobileSignInWithPassword({
        username: email,
        password,
      });
      assertInForce();
      const returning = findReturning(accounts);
      const [first, ...others] = accounts;
      // A company that demands another sign-in must not open at the next start either.
      const isOnly = first && others.length === 0 && !getRequiredSignIn(first, before);
      if (isOnly) await syncCompany(first, refreshToken, 'password', assertInForce);
      else if (!returning) leaveCompany();
      assertInForce();
      auth.dispatch({
        type: 'SET_DATA',
        payload: {
          signedInType: 'password',
          accounts,
          refreshToken,
          account: isOnly ? first : null,
        },
      });
      return returning ? [returning] : accounts;
    });

  const signInWith = (signedInType: SignedInType, request: () => Promise<TokenReply>) =>
    begin(async (assertInForce) => {
      const { accounts, refresh_token: refreshToken } = await request();
      assertInForce();
      const returning = findReturning(accounts);
      auth.dispatch({ type: 'SET_DATA', payload: { signedInType, accounts, refreshToken } });
      return returning ? [returning] : accounts;
    });

  const selectCompany = async (companyId: CompanyId, isSwitchingTeams = false): Promise<void> => {
    const { signedInType, accounts, refreshToken } = auth.getState();
    const entry = getAccountByCompanyId(accounts, companyId);
    if (!refreshToken || !entry) return;
    await begin(async (assertInForce) => {
      const fresh = await syncCompany(
        entry,
        refreshToken,
        signedInType,
        assertInForce,
        isSwitchingTeams,
      );
      assertInForce();
      if (!isSwitchingTeams) {
        auth.dispatch({ type: 'SET_DATA', payload: { signedInType: null, ...fresh } });
        void identifyAccount(fresh.account);
      }
      startAnalytics(fresh.account);
      if (signedInType) logSignedInEvent(signedInType);
    });
  };

  /** Null when nothing is stored. An abort leaves the page signed out, and the record stored. */
  const restoreAccounts = (signal?: AbortSignal): Promise<FreshSignIn | null> =>
    turns.run(async (assertInForce) => {
      const { accounts, refreshToken, currentCompanyId } = await accountDataStorage.restore();
      assertInForce();
      const entry = currentCompanyId && getAccountByCompanyId(accounts, currentCompanyId);
      if (!refreshToken || !entry) return null;
      const { signedInType } = auth.getState();
      const fresh = await syncCompany(entry, refreshToken, signedInType, assertInForce);
      assertInForce();
      signal?.throwIfAborted();
      auth.dispatch({ type: 'SET_DATA', payload: fresh });
      startAnalytics(fresh.account);
      logAlreadySignedInEvent();
      return fresh;
    });

  const signOut = (): Promise<void> => {
    logEvent('SIGN_OUT');
    turns.overtake();
    setUserTimeFormatPref(UNSET_TIME_FORMAT_PREF);
    auth.dispatch({ type: 'RESET_DATA' });
    storeReset.start();
    return accountDataStorage.clear();
  };

  return {
    signInWithPassword,
    signInWithGoogle: (token: string) =>
      signInWith('google', () => api3.mobileSignInWithGoogle({ token })),
    signInWithApple: (code: string) =>
      signInWith('apple', () => api3.mobileSignInWithApple({ code })),
    signInWithMagicToken: (magicToken: string) =>
      signInWith('magic', () =>
        api3.mobileSignInWithMagicToken({ magic_token: magicToken, device_id: deviceId }),
      ),
    generateMagicLink: (email: string) => api3.generateMagicLink({ email, device_id: deviceId }),
    selectCompany,
    restoreAccounts,
    signOut,
    endSession,
    /** Whether nobody is signed in or about to be. */
    isNobodySignedIn: () => {
      const { refreshToken, interrupted } = auth.getState();
      return !refreshToken && !interrupted && !turns.isBusy();
    },
  };
};
