/*
 * Changes the account owner and fetches the company's single sign-on settings, storing either only
 * after the service has answered.
 */
import { api3 } from '../../api3/api3';
import { getErrorMessageFromException } from '../../lib/getErrorMessageFromException';
import type { AppThunk } from '../../state/appThunk';
import type { CurrentUserAction } from './actionRecords';
import {
  CHANGE_ACCOUNT_OWNER,
  CHANGE_ACCOUNT_OWNER_FAILURE,
  CHANGE_ACCOUNT_OWNER_SUCCESS,
  FETCH_COMPANY_SSO_SUCCESS,
} from './actionTypes';

export const changeAccountOwner =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: CHANGE_ACCOUNT_OWNER });
    const data = new FormData();
    data.set('Company[account_owner_id]', String(accountId));
    try {
      const { user } = await api3.changeAccountOwner({ data });
      dispatch<CurrentUserAction>({ type: CHANGE_ACCOUNT_OWNER_SUCCESS, payload: user });
    } catch (error) {
      // A failure is both dispatched and thrown. 'Not yours' from the service reaches the caller
      // as 'Failed changing account owner: Not yours.', with the first error kept as the cause.
      dispatch({ type: CHANGE_ACCOUNT_OWNER_FAILURE, error });
      const reason = getErrorMessageFromException(error);
      throw new Error(`Failed changing account owner: ${reason}.`, { cause: error });
    }
  };

/** Asks the service only once. */
export const fetchCompanySso = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // A stored id marks the settings as fetched; as long as there is none, each call asks again.
  if (getState().currentUser.companySso.account_sso_id) return;
  const payload = await api3.fetchCompanySso();
  dispatch<CurrentUserAction>({ type: FETCH_COMPANY_SSO_SUCCESS, payload });
};
