import { type FakeReply, fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';

export type SignInCall = 'sign-in' | 'refresh' | 'account' | 'preferences';

const getKind = (url: string, body: unknown): SignInCall => {
  if (url.includes('/accounts/')) return 'account';
  if (url.includes('/user-prefs')) return 'preferences';
  return String(body).includes('refresh_token=') ? 'refresh' : 'sign-in';
};

/** The service as far as a sign-in calls it; a call can be refused, or held until it is let go. */
export const fakeSignInService = (accounts: AccountEntry[]) => {
  const refused = new Map<SignInCall, FakeReply>();
  const held = new Map<SignInCall, { reached: () => void; gate: Promise<void> }>();
  const service = {
    accounts,
    /** What a sign-in gives. */
    refreshToken: 'refresh',
    /** What a refresh gives, if that is something else than the sign-in gave. */
    freshAccounts: undefined as AccountEntry[] | undefined,
    detail: {} as Record<string, unknown>,
    preferences: {} as Record<string, unknown>,
    calls: [] as SignInCall[],
    refuse: (kind: SignInCall, reply: FakeReply = { status: 401, json: { error: 'No' } }) => {
      refused.set(kind, reply);
    },
    accept: (kind: SignInCall) => refused.delete(kind),
    /** Holds the next call of the kind; `reached` is fulfilled when it has come. */
    hold: (kind: SignInCall) => {
      const arrival = promiseWithResolvers();
      const gate = promiseWithResolvers();
      held.set(kind, { reached: arrival.resolve, gate: gate.promise });
      return { reached: arrival.promise, letGo: () => gate.resolve() };
    },
  };
  const answer = (kind: SignInCall): FakeReply => {
    switch (kind) {
      case 'account':
        return { json: service.detail };
      case 'preferences':
        return { json: { prefs: service.preferences } };
      case 'refresh':
        return { json: { accounts: service.freshAccounts ?? service.accounts } };
      default:
        return { json: { accounts: service.accounts, refresh_token: service.refreshToken } };
    }
  };
  fakeFetch(async ({ url, body }) => {
    const kind = getKind(url, body);
    service.calls.push(kind);
    const hold = held.get(kind);
    held.delete(kind);
    const reply = refused.get(kind) ?? answer(kind);
    hold?.reached();
    await hold?.gate;
    return reply;
  });
  return service;
};
