import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { AccountType } from '@/libs/constants/accounts';
import type { AccountEntry } from '@/libs/types/accountEntry';

/** The same for all entries of a test, however long it takes. */
const NOW = secondsFromNow(0);

type Differences = {
  account?: Partial<AccountEntry['account']>;
  prefs?: AccountEntry['company']['company_prefs'];
  /** Tells two tokens for one company apart. */
  token?: string;
  /** Seconds until the token expires. */
  expiresIn?: number;
};

/** One company of a signed-in user; the account's id is ten times the company's. */
export const entryOf = (
  companyId: number,
  { account, prefs, token, expiresIn = 900 }: Differences = {},
): AccountEntry => ({
  account: {
    id: companyId * 10,
    name: 'Ida',
    email: 'ida@company.test',
    account_type_id: AccountType.Member,
    department_filter: null,
    people_id: companyId * 100,
    login_method: 1,
    access: 0,
    ...account,
  },
  company: {
    company_id: companyId,
    company_name: `Company ${companyId}`,
    company_prefs: { time_format_24h: 0, start_work_week: 1, ...prefs },
    sso_required: null,
    uuid: `uuid-${companyId}`,
    domains: null,
    project_count: 1,
    people_count: 1,
    accounts: { list: [] },
  },
  token: { access_token: tokenFor(companyId, token), exp: NOW + expiresIn },
});
