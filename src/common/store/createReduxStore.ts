import {
  type Action,
  applyMiddleware,
  combineReducers,
  compose,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
  type StoreEnhancer,
} from 'redux';
import { CLEAR_JWT } from '../actions/jwt/actionTypes';
import { batchedNotifications } from '../lib/pageStore/batch';
import { publishStore } from '../lib/pageStore/publishedStore';
import { emptySessionCaches, rememberSession } from '../lib/request/sessionCaches';
import type { AppDispatch, AppThunk } from '../state/appThunk';

type Reducers<State> = { [Key in keyof State]: Reducer<State[Key], never> };
export type AppStore<State> = Omit<Store<State, Action>, 'dispatch'> & {
  dispatch: AppDispatch<State>;
};

/** Signing out empties every slice. */
const resetOnSignOut =
  <State>(
    reducer: Reducer<State, Action, Partial<State>>,
  ): Reducer<State, Action, Partial<State>> =>
  (state, action) =>
    reducer(action.type === CLEAR_JWT ? undefined : state, action);

/**
 * Runs action functions. Records that one dispatches after the sign-out that it
 * outlived are dropped, so that a late answer never fills the next user's store.
 */
const actionFunctions =
  <State>(): Middleware<unknown, State> =>
  (store) => {
    const createSessionDispatch = () => {
      const isSameSession = rememberSession();
      const dispatch = (action: Action | AppThunk<unknown, State>): unknown => {
        if (typeof action === 'function') {
          return action(dispatch as AppDispatch<State>, store.getState);
        }
        return isSameSession() ? store.dispatch(action) : Promise.resolve(action);
      };
      return dispatch;
    };
    return (next) => (action) => {
      if (typeof action === 'function') {
        return createSessionDispatch()(action as AppThunk<unknown, State>);
      }
      if ((action as Action).type === CLEAR_JWT) emptySessionCaches();
      return next(action);
    };
  };

const promiseOfRecord: Middleware = () => (next) => (action) => Promise.resolve(next(action));

/** Builds a store over the slices and publishes it for the modules below the store. */
export const createReduxStore = <State extends object>(
  reducers: Reducers<State>,
  preloadedState?: Partial<State>,
  middleware: Middleware[] = [],
): AppStore<State> => {
  const enhancer: StoreEnhancer<{ dispatch: AppDispatch<State> }> = compose(
    batchedNotifications,
    applyMiddleware(actionFunctions<State>(), promiseOfRecord, ...middleware),
  );
  const reducer = combineReducers(reducers as Record<keyof State, Reducer>) as Reducer<
    State,
    Action,
    Partial<State>
  >;
  const store = createStore(resetOnSignOut(reducer), preloadedState, enhancer);
  publishStore(store);
  return store;
};
