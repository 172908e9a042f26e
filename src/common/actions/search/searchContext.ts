import { fetchContext } from '../../api3/searchContext';
import { logFailure } from '../../lib/logFailure';
import { isSearchBeyondLimitsOn } from '../../search/isSearchBeyondLimitsOn';
import { sendDerive } from '../../search/service/deriveContextMiddleware';
import type { AppThunk } from '../../state/appThunk';
import { ensureAccountsLoaded } from '../accounts/accounts';
import { ensureClientsLoaded } from '../clients/clients';
import { ensurePeopleLoaded } from '../people/ensurePeopleLoaded';
import { ensurePhasesLoaded } from '../phases/loadPhases';
import { ensureProjectsLoaded } from '../projects/loadProjects';
import { ensureRolesLoaded } from '../roles/roles';
import type { SearchAction } from './actionRecords';
import {
  SEARCH_CONTEXT_LOAD_FAILED,
  SEARCH_CONTEXT_LOAD_FINISH,
  SEARCH_CONTEXT_LOAD_START,
} from './actionTypes';
import { fetchSavedSearches } from './savedSearches';

export { fetchContext };

/** Loads all that a search looks through; `rebuild` lets the records start afresh. */
export const ensureContextLoaded =
  ({ forceLoad = false, rebuild = false, skipRoles = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { search, currentUser } = getState();
    const isRemote = isSearchBeyondLimitsOn();
    const loads: Promise<unknown>[] = [
      dispatch(ensureProjectsLoaded({ includeArchived: true, forceLoad })),
      dispatch(ensurePeopleLoaded(true)),
      dispatch(ensureAccountsLoaded(true)),
      dispatch(ensurePhasesLoaded({ includeArchived: true, forceLoad })),
      dispatch(ensureClientsLoaded(true)),
    ];
    if (!skipRoles) loads.push(dispatch(ensureRolesLoaded()));
    if (isRemote) loads.push(dispatch(fetchSavedSearches()));

    const isLoaded = search.contextState === 'LOADED' && !forceLoad;
    if (isLoaded || search.contextState === 'LOADING' || isRemote) {
      await Promise.all(loads);
      return;
    }

    dispatch<SearchAction>({ type: SEARCH_CONTEXT_LOAD_START });
    try {
      const { cid: companyId, admin_id: accountId } = currentUser;
      const [context] = await Promise.all([fetchContext({ companyId, accountId }), ...loads]);
      if (!context?.tasks || !context.timeoffs) throw new Error('The answer is no search context');
      // The store may tell only later that it can't take the context.
      await Promise.all([
        dispatch<SearchAction>({ type: SEARCH_CONTEXT_LOAD_FINISH, context, rebuild }),
        sendDerive({ dispatch, getState }),
      ]);
    } catch (error) {
      logFailure(error);
      dispatch<SearchAction>({ type: SEARCH_CONTEXT_LOAD_FAILED });
    }
  };
