import { jwtDecode } from 'jwt-decode';
import { getAccountTypeToLabelMap } from '@/libs/constants/accounts';
import { logger } from '@/libs/logger/logger';
import type { Account } from '@/libs/types/account';
import type { AccountEntryAccount, AccountEntryCompany } from '@/libs/types/accountEntry';
import type { CurrentUser, UserAccount } from '@/libs/types/currentUser';
import type { RawUserPreferences, UserPreferences } from '@/libs/types/userPreferences';
import { api3 } from '../../api3/api3';
import { trackUserData } from '../../lib/intercom/supportChat';
import { getJWTAccessToken } from '../../lib/request/tokens/getJWTAccessToken';
import type { AppThunk } from '../../state/appThunk';
import type { UserFetchedAction } from './actionRecords';
import { FETCH_USER_SUCCESS } from './actionTypes';
import { applyTimeFormat } from './applyTimeFormat';
import { sanitizeUserPrefs } from './sanitizeUserPrefs';

const userFetched = (user: Partial<CurrentUser>): UserFetchedAction => ({
  type: FETCH_USER_SUCCESS,
  user,
});

/** None at all are the answer of a failed request: they must not empty what the store holds. */
const readPrefs = (prefs: RawUserPreferences): UserPreferences =>
  Object.keys(prefs).length > 0 ? sanitizeUserPrefs(prefs) : {};

type SignedInAccount = {
  /** The entry's account, with the account's own record laid over it where that could be had. */
  account: UserAccount &
    Pick<AccountEntryAccount, 'id' | 'account_type_id' | 'login_method' | 'access'>;
  company: Pick<
    AccountEntryCompany,
    'company_id' | 'company_name' | 'company_prefs' | 'sso_required' | 'uuid' | 'domains'
  >;
  prefs: RawUserPreferences;
};

/** Makes the account of a company that the user signed in to the current user. */
export const setUserFromAccountData =
  ({ account, company, prefs }: SignedInAccount): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const storedPrefs = readPrefs(prefs);
    dispatch(
      userFetched({
        account,
        accountLoaded: true,
        accepted: 1,
        account_id: account.id,
        admin_id: account.id,
        account_type_id: account.account_type_id,
        account_tid: account.account_type_id,
        account_type_name: getAccountTypeToLabelMap()[account.account_type_id],
        department_filter: account.department_filter,
        email: account.email,
        name: account.name,
        people_id: Number(account.people_id) || null,
        sso_email: account.sso_email,
        sso_type: account.sso_type,
        avatar_file: account.avatar,
        login_method: account.login_method,
        access: account.access,
        cid: company.company_id,
        company_name: company.company_name,
        timeoff_approvals: Boolean(Number(company.company_prefs.timeoff_approvals ?? 0)),
        sso_required: company.sso_required,
        ical: null,
        uuid: company.uuid,
        domains: company.domains ?? [],
        prefs: storedPrefs,
      }),
    );
    applyTimeFormat(storedPrefs);
  };

const getLoginMethod = (accessToken: string | null): number | null => {
  try {
    const claims = jwtDecode<{ account?: { login_method?: number } }>(accessToken ?? '');
    return claims.account?.login_method ?? null;
  } catch {
    return null;
  }
};

const requestUserParts = (adminId: number | undefined) => {
  const fetchAccount = (id = 0) =>
    api3.getAccountV3({ id, query: { expand: 'sso_email,sso_type,accepted,people_id' } });
  const userRequest = api3.fetchCurrentUser();
  return Promise.all([
    userRequest,
    adminId ? fetchAccount(adminId) : userRequest.then(({ admin_id }) => fetchAccount(admin_id)),
    api3.getUserPrefs(),
  ]);
};

/** Loads the user of a page that is signed in already. */
export const fetchUser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const [user, account, rawPrefs] = await requestUserParts(getState().currentUser.admin_id);
  const accessToken = await dispatch(getJWTAccessToken());
  const { account_id, timezone } = account;
  const { cid, company_name } = user;
  const accountType = Number(account.account_type);
  const people_id = Number(account.people_id) || null;
  const prefs = readPrefs(rawPrefs);

  logger.identify({ id: account_id, companyId: cid, companyName: company_name });
  dispatch(
    userFetched({
      accountLoaded: true,
      accepted: account.accepted,
      account_id,
      account_type_id: accountType,
      account_type_name: getAccountTypeToLabelMap()[accountType],
      created: account.created,
      modified: account.modified,
      department_filter: account.department_filter,
      email: account.email,
      name: account.name,
      people_id,
      sso_email: account.sso_email,
      sso_type: account.sso_type,
      avatar_file: account.avatar,
      login_method: getLoginMethod(accessToken),
      access: user.access,
      account_tid: Number(user.account_tid),
      admin_id: user.admin_id,
      cid,
      company_name,
      ical: user.ical,
      uuid: user.uuid,
      ...(timezone && { timezone }),
      prefs,
    }),
  );
  applyTimeFormat(prefs);
  if (!people_id) trackUserData('isGuest', true);
};

/** Tells the user's record to another store that is fed this one's actions. */
export const initCurrentUser = (): AppThunk => (dispatch, getState) => {
  dispatch(userFetched(getState().currentUser));
};

export const updateCurrentUserInfo =
  (
    id: number,
    data: Pick<Account, 'name' | 'email'> & Partial<Account>,
  ): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const reply = await api3.updateAccount({ id, data });
    dispatch(userFetched({ name: data.name, email: data.email }));
    return reply;
  };

export const updateUserTimezone =
  (timezone: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { admin_id = 0 } = getState().currentUser;
    await api3.updateAccountV3({ id: admin_id, data: { timezone } });
    dispatch(userFetched({ timezone }));
  };
