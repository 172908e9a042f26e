/*
 * Opens the web app's page for one person of a company. It empties the session's caches, makes a
 * store, puts the in-page service in place of fetch and then signs in. The service must come
 * before enterCompany, whose loads need it to answer them. Live updates run the other way, from
 * the service into the store as socket messages.
 */
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { emptySessionCaches } from '@/common/lib/request/sessionCaches';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import { onSocketMessageReceive } from '@/page/store/liveUpdates/onSocketMessageReceive';
import type { Company } from '../../service/company/company';
import { answerInPage } from './answerInPage';
import { enterCompany } from './enterCompany';

const SESSION = 'kit';
/**
 * In seconds, like the token's expiry, which is why Date.now() is divided by 1000 below.
 */
const YEAR_SECONDS = 365 * 86_400;

/** A text that reads as the access token of a company. */
const makeToken = (companyId: number) =>
  ['{"alg":"none"}', JSON.stringify({ company: { id: companyId } }), '{}'].map(btoa).join('.');

/** Somebody's page of the web app: a store that has signed in, and the service that answers it. */
export const openTeam = async (company: Company, firstName: string) => {
  // The space after the first name keeps "Ann" from finding "Anna Smith". Of several who share a
  // first name, the first in the list is taken.
  const account = company.accounts.find(({ name }) => name.startsWith(`${firstName} `));
  if (!account) throw new Error(`${firstName} has no account`);
  // A page that opens remembers no answers.
  emptySessionCaches();
  const store = createTimerAppStore();
  liveUpdateSession.uuid = SESSION;
  const service = answerInPage({
    company,
    account,
    onUpdate: (data) => store.dispatch(onSocketMessageReceive({ event: 'update', data })),
  });

  const { company_id, company_name, uuid, preferences } = company;
  const { account_id, account_type, department_filter, access = 0 } = account;
  await enterCompany(store, {
    account: {
      ...account,
      id: account_id,
      account_type_id: account_type,
      department_filter: department_filter ?? null,
      login_method: 1,
      access,
    },
    company: {
      ...{ company_id, company_name, uuid, company_prefs: preferences },
      ...{ sso_required: null, domains: [] },
    },
    token: { access_token: makeToken(company_id), exp: Date.now() / 1000 + YEAR_SECONDS },
  });
  return { store, service };
};

export type OpenTeam = Awaited<ReturnType<typeof openTeam>>;
