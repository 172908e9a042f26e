import type { AccountType } from '../constants/accounts';
import type { RawCompanyPreferences } from './companyPreferences';

/** The user's account in one company, as the token endpoint gives it. */
export type AccountEntryAccount = {
  id: number;
  /** Preferred over `id` where present. */
  account_id?: number;
  name: string;
  email: string;
  account_type_id: AccountType;
  department_filter: number[] | null;
  /** Absent or 0 for a guest. */
  people_id?: number | string | null;
  sso_email?: string | null;
  sso_type?: string | null;
  /** A file name. */
  avatar?: string | null;
  login_method: number;
  /** Access bits. */
  access: number;
};

export type AccountEntryCompany = {
  company_id: number;
  company_name: string;
  company_prefs: RawCompanyPreferences;
  sso_required: string | null;
  uuid: string;
  domains: string[] | null;
  project_count: number;
  people_count: number;
  accounts: { list: AccountEntryColleague[] };
};

/** A face on the company's card. */
export type AccountEntryColleague = {
  accountId?: number;
  personId?: number;
  name?: string;
  avatar?: string | null;
};

/** One company of a signed-in user, with the access token for it. */
export type AccountEntry = {
  account: AccountEntryAccount;
  company: AccountEntryCompany;
  token: {
    access_token: string;
    /** Unix seconds. */
    exp: number;
  };
};
