import type { Answer } from '../http/answer';
import { type Call, Refusal } from '../http/call';
import type { LiveChannel } from '../live/liveChannel';
import { V3 } from '../routes/recordRoutes';
import type { SearchContexts } from '../search/searchContexts';
import type { Tokens } from '../signIn/tokens';
import type { CallRecord } from './callRecord';
import type { Failures } from './failures';

type Parts = {
  failures: Failures;
  calls: CallRecord;
  live: LiveChannel;
  searchContexts: SearchContexts;
  tokens: Tokens;
  setSmallPage: (rows: number | undefined) => void;
  endLongRunningTimers: () => void;
  /** Carries a call out for the person with this e-mail address. */
  callAs: (email: string, call: Call) => Promise<Answer>;
};

type ForeignCall = {
  email: string;
  method: string;
  /** From the root, or below the newer API's base when it doesn't begin with "/". */
  path: string;
  body?: unknown;
};

/** What a test, or a person with curl, can make the service do. */
export const createSwitches = (parts: Parts) => {
  const { failures, calls, live, tokens } = parts;
  return {
    fail: failures.fail,
    delay: failures.delay,
    /** Ends all failures and delays. */
    recover: failures.clear,

    holdPushes: live.hold,
    releasePushes: live.release,
    repeatPushes: ({ times }: { times: number }) => live.repeat(times),
    dropLiveConnections: live.dropConnections,
    beat: live.beat,
    /** Any live update, also of kinds that no call leads to. */
    push: ({ company = 1, update }: { company?: number; update: object }) =>
      live.pushText(company, JSON.stringify({ event: 'update', data: update })),
    /** What may be no live update at all. */
    pushText: ({ company = 1, text }: { company?: number; text: string }) =>
      live.pushText(company, text),

    /** Whoever follows a search has to ask anew. */
    expireSearchContexts: parts.searchContexts.expireAll,

    /** From now on access tokens must be renewed; signing in again isn't needed. */
    expireTokens: tokens.expireAccess,
    /** Nobody stays signed in. */
    signOutEverybody: () => {
      tokens.expireAccess();
      tokens.expireRefresh();
    },
    setTokenLifetime: ({ seconds }: { seconds: number }) => tokens.setLifetime(seconds),

    /** A change by somebody else, or by the same person on another machine. */
    changeAs: async ({ email, method, path, body }: ForeignCall): Promise<unknown> => {
      const url = new URL(path.startsWith('/') ? path : `${V3}/${path}`, 'http://service');
      const headers = { 'notify-uuid': 'another-page' };
      const answer = await parts.callAs(email, {
        method,
        path: url.pathname,
        query: url.searchParams,
        params: {},
        headers,
        body,
      });
      if (answer.status >= 300) throw new Error(`${method} ${path}: ${JSON.stringify(answer)}`);
      return answer.body;
    },
    endLongRunningTimers: parts.endLongRunningTimers,

    /** Splits the lists whose callers collect all pages; without a number they are whole again. */
    setPageSize: ({ rows }: { rows?: number }) => parts.setSmallPage(rows),

    calls: ({ path }: { path?: string } = {}) => calls.find(path),
    forgetCalls: calls.clear,
  };
};

export type Switches = ReturnType<typeof createSwitches>;

const readValue = (value: unknown) =>
  typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;

/** Can be copied into any system's command line. */
const makeExamples = (host = '') => ({
  examples: {
    'The next two starts of a timer are refused': `curl http://${host}/dev/fail -d path=timer/start -d status=503 -d times=2`,
    'The next call meets a network that has gone silent': `curl http://${host}/dev/fail -d path= -d silent=before`,
    'Every answer begins after 35 s, until /dev/recover': `curl http://${host}/dev/delay -d milliseconds=35000`,
  },
});

/** "/dev/<switch>", its argument as query, form or JSON. */
export const useSwitch = (switches: Switches, name: string, call: Call): unknown => {
  const { query, body, headers } = call;
  const found = Object.entries(switches).find(([each]) => each === name)?.[1];
  if (!found) {
    throw new Refusal(404, { switches: Object.keys(switches), ...makeExamples(headers.host) });
  }
  const given = { ...Object.fromEntries(query), ...Object(body) };
  const argument = Object.fromEntries(
    Object.entries(given).map(([field, value]) => [field, readValue(value)]),
  );
  return Reflect.apply(found, undefined, [argument]);
};
