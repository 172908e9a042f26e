/*
 * Measures the request layer with a `fetch` that answers from memory, so no network time is in the
 * figures. Each round signs in anew, which sets up a fresh token and a fresh list of called
 * addresses; two of the speeds count from that list instead of taking the time.
 */
import { api3 } from '@/common/api3/api3';
import { makeRequest } from '@/common/api3/makeRequest/makeRequest';
import { secondsFromNow } from '@/common/lib/request/testing/tokens';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { company } from './largeStore';
import type { Speed } from './speed';

const SECONDS_PER_HOUR = 3600;

/** Signs in anew, with a token that has an hour left or none, and answers all calls itself. */
const signIn = (hoursLeft: number, list = '[]') => {
  const expiry = secondsFromNow(hoursLeft * SECONDS_PER_HOUR);
  createTestStore({
    jwt: { accessToken: 'old', refreshToken: 'refresh', currentCompanyId: 3, expiry },
  });
  // The new token ends an hour after the old one, so after `signIn(0)` it is good for an hour.
  const token = { access_token: 'fresh', exp: expiry + SECONDS_PER_HOUR };
  const renewal = JSON.stringify({ accounts: [{ company: { company_id: 3 }, token }] });
  const calls: string[] = [];
  // Replaces `fetch` for the whole page until the next sign-in, which brings its own list of
  // calls.
  globalThis.fetch = async (address) => {
    calls.push(String(address));
    return new Response(String(address).endsWith('/token') ? renewal : list);
  };
  return calls;
};

const longList = JSON.stringify(Object.values(company.loggedTimes).slice(0, 25_000));

export const requests: Speed[] = [
  {
    what: 'renewals that twenty calls with an expired token ask for',
    atMost: 1,
    isFigure: true,
    act: async () => {
      const calls = signIn(0);
      const calling = Array.from({ length: 20 }, () =>
        makeRequest({ resource: 'roles', method: 'GET' }),
      );
      // All twenty calls are under way before the first is awaited, so they meet the expired token
      // together.
      await Promise.all(calling);
      return calls.filter((address) => address.endsWith('/token')).length;
    },
  },
  {
    what: 'turns of the event loop until a call with a good token goes out',
    atMost: 1,
    isFigure: true,
    act: async () => {
      const calls = signIn(1);
      const call = makeRequest({ resource: 'roles', method: 'GET' });
      let turns = 0;
      // Stays at 0 if the call reaches `fetch` before `makeRequest` returns.
      for (; calls.length === 0; turns += 1) await new Promise((next) => setTimeout(next));
      // Lets the call finish, so that none of its work runs into the next round.
      await call;
      return turns;
    },
  },
  {
    what: 'reading a list of 25,000 records',
    atMost: { what: 'parsing it', act: () => new Response(longList).json() },
    act: () => {
      signIn(1, longList);
      return api3.getAllClients();
    },
  },
];
