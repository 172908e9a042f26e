import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { Account } from '@/libs/types/account';
import type { DateText } from '@/libs/types/dateText';
import { answerAs } from './answerAs';
import type { Company } from './company/company';
import { makeCompany } from './company/makeCompany';
import { findRow } from './company/rows';
import { makeSmallCompanies } from './company/smallCompanies';
import { type Answer, answerWith, refusalOf } from './http/answer';
import { type Call, Refusal } from './http/call';
import { createListener } from './http/listener';
import { findRoute } from './http/routeTable';
import { createLiveChannel } from './live/liveChannel';
import { sockjsInfo } from './live/sockjs';
import { V3 } from './routes/recordRoutes';
import { createSearchContexts } from './search/searchContexts';
import { answerToken } from './signIn/tokenReply';
import { createTokens } from './signIn/tokens';
import { createCallRecord } from './switches/callRecord';
import { createFailures } from './switches/failures';
import { createSwitches, useSwitch } from './switches/switches';
import { endLongRunningTimers } from './timers/endLongRunningTimers';

type ServiceOptions = {
  /** Any free port when not given. */
  port?: number;
  /** The day around which the records lie. */
  today?: DateText;
  /** How long an access token is good, in seconds. */
  tokenLifetime?: number;
};

// Above the ids of the made-up records.
const FIRST_NEW_ID = 100_001;
const MINUTE = 60_000;

const unauthorized = () => new Refusal(401, { message: 'Unauthorized', statusCode: 401 });

/** A service of its own, with its own companies, on a loopback port. */
export const startService = async (options: ServiceOptions = {}) => {
  const { port = 0, today = formatToTavroDate(new Date()), tokenLifetime = 3600 } = options;
  const companies = [makeCompany(today), ...makeSmallCompanies(today)];
  const tokens = createTokens(tokenLifetime);
  const failures = createFailures();
  const calls = createCallRecord();
  let smallPage: number | undefined;
  let nextId = FIRST_NEW_ID;
  const newId = () => nextId++;

  const openRoutes = [
    { method: 'POST', path: `${V3}/token`, answer: (c: Call) => answerToken(c, companies, tokens) },
    { method: 'POST', path: `${V3}/magic`, answer: () => ({ sent: true }) },
    { method: 'POST', path: '/reset/request', answer: () => ({ sent: true }) },
    { method: 'GET', path: '/_sockjs/info', answer: sockjsInfo },
  ];

  const callAs = async (company: Company, account: Account, call: Call): Promise<Answer> => {
    if (call.method === 'POST' && call.path === '/svc/search-api/resolve') {
      return answerWith(call, smallPage, () =>
        searchContexts.open(company, Object(call.body).query),
      );
    }
    const answer = await answerAs(call, company, account, { live, newId, smallPage });
    if (call.method !== 'GET') searchContexts.refresh(company);
    return answer;
  };

  const carryOut = async (call: Call): Promise<Answer> => {
    const open = findRoute(openRoutes, call.method, call.path);
    if (open) return answerWith(call, smallPage, () => open.route.answer(call));

    const claims = tokens.readAccess((call.headers.authorization ?? '').replace(/^Bearer /, ''));
    const company = findRow(companies, 'company_id', claims?.company.id);
    const account = findRow(company?.accounts ?? [], 'account_id', claims?.account.id);
    if (!company || !account) return refusalOf(unauthorized());
    return callAs(company, account, call);
  };

  const server = createServer();
  const live = createLiveChannel(server, tokens);
  const searchContexts = createSearchContexts(server, tokens);
  const endTimers = () => {
    for (const company of companies) endLongRunningTimers(company, live);
  };
  const switches = createSwitches({
    failures,
    calls,
    live,
    searchContexts,
    tokens,
    endLongRunningTimers: endTimers,
    setSmallPage: (rows) => {
      smallPage = rows;
    },
    callAs: async (email, call) => {
      for (const company of companies) {
        const account = findRow(company.accounts, 'email', email);
        if (account) return callAs(company, account, call);
      }
      throw new Error(`Nobody has the address ${email}`);
    },
  });
  server.on(
    'request',
    createListener({
      failures,
      calls,
      carryOut,
      useSwitch: (name, call) => useSwitch(switches, name, call),
    }),
  );

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  const midnightCheck = setInterval(endTimers, MINUTE);
  const address = server.address() as AddressInfo;

  return {
    ...switches,
    origin: `http://127.0.0.1:${address.port}`,
    /** The records themselves, to read and to prepare. */
    companies,
    /** How many pages listen for live updates. */
    listenerCount: live.clientCount,
    close: async () => {
      clearInterval(midnightCheck);
      live.dropConnections();
      searchContexts.dropConnections();
      const closed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      await closed;
    },
  };
};

export type Service = Awaited<ReturnType<typeof startService>>;
