import type { Action, Middleware } from 'redux';
import { config } from '@/libs/config/config';
import { LOGGED_TIME_LOAD_FINISH } from '../../actions/loggedTimes/actionTypes';
import { PHASES_LOAD_FINISH } from '../../actions/phases/actionTypes';
import { PROJECTS_LOAD_FINISH } from '../../actions/projects/actionTypes';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../../actions/search/actionTypes';
import { FETCH_TASKS_SUCCESS } from '../../actions/tasks/actionTypes';
import { isUnsaved } from '../../lib/answers/followEdit';
import { getChanges } from '../../lib/records/getChanges';
import type { RecordMap } from '../../lib/records/recordMap';
import type { AppDispatch } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import { ensureBudgetsLoaded } from './budgets.actions';

/** Milliseconds in which changes are gathered. */
const DELAY = 1000;
/** More ids would make the address of the request too long. */
const MOST_IDS = 100;

type Budgeted = object & { project_id?: number | null };

/** What counts towards a budget, or is one. */
const RECORDS: readonly ((state: ReduxState) => RecordMap<Budgeted>)[] = [
  ({ tasks }) => tasks.tasks,
  ({ loggedTimes }) => loggedTimes.loggedTimes,
  ({ phases }) => phases.phases,
  ({ projects }) => projects.projects,
];

/** These bring records into sight, and change none. */
const LOADS: ReadonlySet<unknown> = new Set([
  FETCH_TASKS_SUCCESS,
  LOGGED_TIME_LOAD_FINISH,
  PHASES_LOAD_FINISH,
  SEARCH_CONTEXT_LOAD_FINISH,
]);

const getChanged = (before: ReduxState, after: ReduxState): Budgeted[] =>
  RECORDS.flatMap((read) => {
    const [earlier, later] = [read(before), read(after)];
    if (earlier === later) return [];
    const changes = [...getChanges(earlier, later)].flatMap(([id, record]) => [
      earlier[id],
      record,
    ]);
    return changes.filter((record) => record !== undefined);
  });

/**
 * Only the service can work out how much of a budget is used: it is asked again for the projects of
 * which something has changed, once that is saved.
 */
export const budgetsMiddleware: Middleware<unknown, ReduxState> = (store) => {
  const dispatch: AppDispatch = store.dispatch;
  const outdatedIds = new Set<number>();
  let changed: Budgeted[] = [];
  let isDue = false;

  const refresh = async () => {
    isDue = false;
    const { budgets, projects } = store.getState();
    changed = changed.filter((record) => isUnsaved(record));
    if (budgets.loadState === 'LOADING' || changed.length > 0) return refreshSoon();

    // After a sign-out there are none.
    const ids = [...outdatedIds].filter((id) => projects.projects[id]?.budget_type);
    outdatedIds.clear();
    if (ids.length === 0) return;
    const options = { forceLoad: true, notifyIfExceeded: true };
    await dispatch(ensureBudgetsLoaded(ids.length > MOST_IDS ? null : ids, options));
    // The next change tries again.
    const isFailed = store.getState().budgets.loadState === 'LOAD_FAILED';
    if (isFailed) for (const id of ids) outdatedIds.add(id);
  };
  const refreshSoon = () => {
    if (!isDue) setTimeout(refresh, DELAY);
    isDue = true;
  };

  return (next) => (action) => {
    const before = store.getState();
    const result = next(action);
    const after = store.getState();
    const { type } = action as Action;
    if (after.budgets.loadState === 'UNLOADED' || !config.reports.domain || LOADS.has(type)) {
      return result;
    }
    // All projects are loaded again when something may have been missed.
    const isLoad = type === PROJECTS_LOAD_FINISH;
    const news = isLoad ? Object.values(after.projects.projects) : getChanged(before, after);
    for (const { project_id } of news) if (project_id) outdatedIds.add(project_id);
    if (news.length > 0) refreshSoon();
    changed.push(...news);
    return result;
  };
};
