/*
 * Loads budget usage in a thunk that reports the start and then the finish or failure as actions.
 * State is checked before any request, so a call may end without one.
 */
import { budgetUsage } from '../../api3/budgetUsage';
import { logFailure } from '../../lib/logFailure';
import type { AppThunk } from '../../state/appThunk';
import {
  BUDGETS_LOAD_FAILED,
  BUDGETS_LOAD_FINISH,
  BUDGETS_LOAD_START,
} from './budgets.actionTypes';
import type { BudgetsAction } from './budgets.reducer';

type Options = {
  forceLoad?: boolean;
  /** After a change elsewhere: a remembered answer would be out of date. */
  notifyIfExceeded?: boolean;
  includeArchived?: boolean;
};

/** Loads the budget usage of the given projects, else of all; never rejects. */
export const ensureBudgetsLoaded =
  (
    projectIds?: number | number[] | null,
    { forceLoad = false, notifyIfExceeded = false, includeArchived = false }: Options = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { budgets, currentUser } = getState();
    // forceLoad doesn't get past this check: a forced call during a running load ends without
    // asking.
    if (currentUser.shared_link_view || budgets.loadState === 'LOADING') return;
    if (budgets.loadState === 'LOADED' && !forceLoad) return;

    const report = (action: BudgetsAction) => dispatch(action);
    try {
      // No ids, null and 0 all count as fetching everything; an empty array is truthy and doesn't.
      report({ type: BUDGETS_LOAD_START, isFetchAll: !projectIds });
      const usage = await budgetUsage.fetchBudgetUsage(projectIds, {
        cache: !notifyIfExceeded,
        includeArchived,
      });
      report({ type: BUDGETS_LOAD_FINISH, budgets: usage, notifyIfExceeded, includeArchived });
    } catch (error) {
      // An error thrown while the finish is dispatched lands here too. Callers learn of a failure
      // from the state, as their promise resolves either way.
      report({ type: BUDGETS_LOAD_FAILED });
      logFailure('Failed to load budgets', error);
    }
  };
