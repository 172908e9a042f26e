import { config } from '@/libs/config/config';
import { delay } from '../../lib/promise';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import type { AppThunk } from '../../state/appThunk';
import { ensureBudgetsLoaded } from './budgets.actions';

/** Milliseconds in which changes are gathered. */
const DELAY = 1000;
/** More ids would make the address of the request too long. */
const MOST_IDS = 100;

const outdatedIds = new Set<number>();
let isDue = false;
emptyOnSignOut(() => outdatedIds.clear());

/**
 * Asks for the usage of these projects again, of which something was saved: only the service can work
 * it out. Never rejects.
 */
export const refreshBudgets =
  (projectIds: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!config.reports.domain || getState().budgets.loadState === 'UNLOADED') return;
    for (const id of projectIds) outdatedIds.add(id);
    if (isDue) return;
    isDue = true;
    do await delay(DELAY);
    while (getState().budgets.loadState === 'LOADING');
    isDue = false;

    const { projects } = getState().projects;
    const ids = [...outdatedIds].filter((id) => projects[id]?.budget_type);
    outdatedIds.clear();
    if (ids.length === 0) return;
    const options = { forceLoad: true, notifyIfExceeded: true };
    await dispatch(ensureBudgetsLoaded(ids.length > MOST_IDS ? null : ids, options));
    // The next change tries again.
    const isFailed = getState().budgets.loadState === 'LOAD_FAILED';
    if (isFailed) for (const id of ids) outdatedIds.add(id);
  };
