import { api3 } from '../../api3/api3';
import { keyBy } from '../../lib/keyBy';
import type { AppThunk } from '../../store/types';
import type { AccountsAction } from './actionRecords';
import { ACCOUNTS_LOAD_FAILED, ACCOUNTS_LOAD_FINISH, ACCOUNTS_LOAD_START } from './actionTypes';

/** Never rejects; a failure shows in the slice's load state. */
export const ensureAccountsLoaded =
  (forceLoad = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().accounts;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return;

    dispatch<AccountsAction>({ type: ACCOUNTS_LOAD_START });
    try {
      const accounts = keyBy(await api3.getAllAccounts(), 'account_id');
      dispatch<AccountsAction>({ type: ACCOUNTS_LOAD_FINISH, accounts });
    } catch (error) {
      console.error(error);
      dispatch<AccountsAction>({ type: ACCOUNTS_LOAD_FAILED });
    }
  };
