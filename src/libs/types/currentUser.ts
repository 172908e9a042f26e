import type { AccountType } from '../constants/accounts';
import type { Account } from './account';
import type { AccountEntryAccount } from './accountEntry';
import type { CompanyPreferences } from './companyPreferences';
import type { SavedSearches } from './savedSearches';
import type { UserPreferences } from './userPreferences';
import type { WorkDaysHours } from './workDaysHours';

/** An account record, or an account entry's with as much of the record as could be fetched. */
export type UserAccount = Omit<Partial<Account>, 'people_id'> &
  Pick<Account, 'name' | 'email' | 'department_filter'> &
  Partial<Pick<AccountEntryAccount, 'id' | 'login_method' | 'people_id'>>;

/** The current-user record of the store; most of it comes with the sign-in. */
export type CurrentUser = {
  shared_link_view: boolean;
  prefs: UserPreferences;
  savedSearches: SavedSearches;
  companySso: { account_sso_id?: number | string; [field: string]: unknown };
  /** Whether a user has been stored. */
  accountLoaded: boolean;
  myCompanies: { companies: unknown[] };
  locale: string;
  account?: UserAccount;
  accepted?: number;
  account_id?: number;
  /** The same as `account_id`. */
  admin_id?: number;
  account_type_id?: AccountType;
  account_tid?: AccountType;
  /** In the language of the moment when the user was loaded. */
  account_type_name?: string;
  access?: number;
  department_filter?: number[] | null;
  email?: string;
  name?: string;
  /** Null for a guest. */
  people_id?: number | null;
  sso_email?: string | null;
  sso_type?: string | null;
  avatar_file?: string | null;
  login_method?: number | null;
  /** The company's id. */
  cid?: number;
  company_name?: string;
  uuid?: string;
  /** Key of the calendar feed. */
  ical?: string | null;
  timezone?: string;
  created?: string;
  modified?: string;
  timeoff_approvals?: boolean;
  sso_required?: string | null;
  domains?: string[];
  /** Of a shared link; a `project_id` makes it a link to that one project. */
  shared_link_filters?: { project_id?: number | string; [filter: string]: unknown };
};

/** What the company's preferences fill in or convert when the user is laid over them. */
type MergedField =
  | 'company_name'
  | 'domains'
  | 'hide_non_wk_days'
  | 'sso_required'
  | 'timeoff_approvals'
  | 'timezone'
  | 'work_days_hours';

/** The current user laid over the company's preferences. */
export type MergedUser = Omit<CompanyPreferences, MergedField> &
  Omit<CurrentUser, MergedField | 'account'> & {
    account?: MergedUserAccount;
    company_name: string;
    domains: CompanyPreferences['domains'];
    /** Not a number while the company's setting is missing. */
    hide_non_wk_days: number;
    sso_required?: string | null;
    timeoff_approvals: boolean;
    timezone?: string | null;
    work_days_hours?: WorkDaysHours;
    /** The company's id and the account's, joined by "-". */
    appcid: string;
    /** The departments that the user may see, each with its direct sub-departments. */
    department_filter_all?: number[];
  };

export type MergedUserAccount = UserAccount & {
  allManagedDepartments: number[];
  department_filter_all: number[];
};
