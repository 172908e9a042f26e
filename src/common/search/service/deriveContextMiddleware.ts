import type { Middleware } from 'redux';
import type { SearchDeriveContextAction } from '../../actions/search/actionRecords';
import { SEARCH_DERIVE_CONTEXT } from '../../actions/search/actionTypes';
import { prepareContext } from '../../reducers/search/getDerivedContext';
import type { ReduxState } from '../../state/reduxState';

type DerivingStore<Result> = {
  dispatch: (action: SearchDeriveContextAction) => Result;
  getState: () => ReduxState;
};

/** A change of one of these makes the derived context stale; a store may lack a slice. */
const MONITORED_STORE_KEYS: readonly ((state: Partial<ReduxState>) => unknown)[] = [
  ({ currentUser }) => currentUser?.savedSearches,
  ({ currentUser }) => currentUser?.account_id,
  ({ currentUser }) => currentUser?.department_filter,
  ({ currentUser }) => currentUser?.account_type_id,
  ({ currentUser }) => currentUser?.people_id,
  ({ people }) => people?.people,
  ({ departments }) => departments?.departments,
  ({ timeoffs }) => timeoffs?.timeoffs,
  ({ projects }) => projects?.projects,
  ({ phases }) => phases?.phases,
  ({ clients }) => clients?.clients,
  ({ tasks }) => tasks?.tasks,
  ({ loggedTimes }) => loggedTimes?.loggedTimes,
];

/** Milliseconds of work after which key presses and ticks get their turn. */
const WORK_LIMIT = 4;

/** Rebuilds the derived context from the state of this moment. */
export const sendDerive = <Result>(store: DerivingStore<Result>): Result =>
  store.dispatch({ type: SEARCH_DERIVE_CONTEXT, fullState: store.getState() });

/** Rebuilds the derived context once the store has been quiet for the interval. */
export const deriveContextMiddleware =
  (debounceInterval: number): Middleware<unknown, ReduxState> =>
  (store) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let needsDerive = false;

    // Every action ends the turns, so the state is the same in all of them.
    const derive = (turns = prepareContext(store.getState())) => {
      const start = performance.now();
      while (!turns.next().done) {
        if (performance.now() - start < WORK_LIMIT) continue;
        timer = setTimeout(derive, 0, turns);
        return;
      }
      sendDerive(store);
      needsDerive = false;
    };

    return (next) => async (action) => {
      const before = store.getState();
      const result = await next(action);
      clearTimeout(timer);
      const after = store.getState();
      needsDerive ||= MONITORED_STORE_KEYS.some((read) => read(before) !== read(after));
      if (needsDerive) timer = setTimeout(derive, debounceInterval);
      return result;
    };
  };
