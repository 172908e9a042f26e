import { api3 } from '../../api3/api3';
import { loadUnchanged } from '../../lib/answers/createSliceLoader';
import { getAccountByCompanyId } from '../../lib/getAccountByCompanyId';
import { rememberSession } from '../../lib/request/sessionCaches';
import type { AppThunk } from '../../state/appThunk';
import { updateCompanyPrefsNoRequest } from '../companyPrefs/updatedCompanyPrefs';
import { setUserFromAccountData } from './user';

/** Brings the user and the company's settings, which come with a sign-in, up to date. */
export const reloadSignedInUser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { refreshToken, currentCompanyId } = getState().jwt;
  if (!refreshToken) return;
  const isSameSession = rememberSession();
  const load = async () => {
    const { accounts } = await api3.refreshToken({ refresh_token: refreshToken });
    const entry = getAccountByCompanyId(accounts, currentCompanyId);
    if (!entry) throw new Error('The company is none of the user’s');
    const [detail, prefs] = await Promise.all([
      api3.getAccount({ id: entry.account.id }),
      api3.getUserPrefs(),
    ]);
    return { ...entry, account: { ...entry.account, ...detail }, prefs };
  };
  const loadUser = () => loadUnchanged(load, () => getState().currentUser);
  const { company, ...user } = await loadUnchanged(loadUser, () => getState().companyPrefs);
  if (!isSameSession() || getState().jwt.currentCompanyId !== currentCompanyId) return;
  await dispatch(setUserFromAccountData({ ...user, company }));
  const { company_name, company_prefs } = company;
  dispatch(updateCompanyPrefsNoRequest({ ...company_prefs, company_name }));
};
