// @vitest-environment happy-dom
import type { Action, Middleware } from 'redux';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { logger } from '@/libs/logger/logger';
import { PEOPLE_LOAD_FINISH } from '../../actions/people/actionTypes';
import { SEARCH_DERIVE_CONTEXT } from '../../actions/search/actionTypes';
import { setPlaceholder } from '../../actions/search/filters';
import { search } from '../../api3/search';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../../store/createReduxStore';
import { searchResultsUpdateAction } from '../../store/searchResults/searchResults.actions';
import { sharedReducers } from '../../store/sharedReducers';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { sendDerive } from './deriveContextMiddleware';
import { SearchService } from './SearchService';
import { searchRemoteResolveListener } from './searchRemoteResolve/searchRemoteResolveListener';
import type { SearchWorkerApi } from './worker/searchWorkerApi';

/**
 * The second flag is pinned to false, so the outcome does not depend on its default.
 */
const setRemote = (isOn: boolean) =>
  featureFlags.setOverrides({
    [FeatureFlag.SearchBeyondLimits]: isOn,
    [FeatureFlag.SearchBeyondLimitsNewAlg]: false,
  });

/**
 * A worker API held in memory: taken lists the types of the actions sent to it, and tell plays the
 * part of the worker announcing people it found.
 */
const createWorker = () => {
  const taken: string[] = [];
  // Does nothing until the service subscribes, when its callback takes this place.
  let tell: Parameters<SearchWorkerApi['subscribeToSearchResults']>[0] = () => {};
  const api: SearchWorkerApi = {
    dispatch: vi.fn(async ({ type }: Action) => void taken.push(type)),
    subscribeToSearchResults: (callback) => {
      tell = callback;
    },
    subscribeToSelector: vi.fn(async () => () => {}),
    getSelectorValue: vi.fn(async () => 'from the worker' as never),
  };
  // The returned function looks up tell only when called. Returning the variable itself would hand
  // out the initial empty function, since the service subscribes later.
  return { api, taken, tell: (people: number[]) => tell({ people: new Set(people) }) };
};

/**
 * The recorder comes after the middleware under test, so reached lists only what that middleware
 * lets through or sends on itself.
 */
const createStore = (middleware: Middleware) => {
  const reached: string[] = [];
  const record: Middleware = () => (next) => (action) => {
    reached.push((action as Action).type);
    // Without this call the reducers would never see the action.
    return next(action);
  };
  return { store: createReduxStore<ReduxState>(sharedReducers, {}, [middleware, record]), reached };
};

beforeAll(initializeTestConfig);
beforeEach(() => setRemote(false));
// Timers are put back here as well, because the first test replaces them and the others await real
// promises.
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('the service goes before a worker, and the page itself comes last', async () => {
  // Has to come before the service and the store exist, so that any timer they set is a fake one.
  vi.useFakeTimers();
  const service = new SearchService();
  const { store, reached } = createStore(service.getReduxMiddleware());
  await store.dispatch({
    type: PEOPLE_LOAD_FINISH,
    people: [{ people_id: 1, name: 'Ann', tags: [] }],
  });
  // The derivation follows 300 ms after the people arrive: at 299 ms only the loading action has
  // gone through, and one more millisecond brings the second.
  await vi.advanceTimersByTimeAsync(299);
  expect(reached).toEqual([PEOPLE_LOAD_FINISH]);
  await vi.advanceTimersByTimeAsync(1);
  expect(reached).toEqual([PEOPLE_LOAD_FINISH, SEARCH_DERIVE_CONTEXT]);

  // The flag is turned on and a worker is set, so the next expectation shows which of the two
  // wins.
  setRemote(true);
  service.setWorkerApi(createWorker().api);
  expect(service.getReduxMiddleware()).toBe(searchRemoteResolveListener.middleware);
  // The listener middleware is a module-level object, so listeners left on it would outlive this
  // test.
  searchRemoteResolveListener.clearListeners();
});

test('a worker gets what the page does, and the page what the worker finds', async () => {
  const service = new SearchService();
  const worker = createWorker();
  service.setWorkerApi(worker.api);
  // The set names action types to be kept from the worker. Functions cannot be copied in a message
  // to a worker, so an action carrying them has to stay on the page.
  const { store, reached } = createStore(service.getReduxMiddleware(new Set(['WITH_FUNCTIONS'])));
  // The worker is sent the current filters as soon as the store is created, before anything is
  // dispatched. The later check skips this entry with slice(1).
  expect(worker.taken).toEqual(['search/SET_FILTERS']);

  // The request to derive shows up in neither list: with a worker in place it is not passed on to
  // the page's reducers.
  sendDerive(store);
  store.dispatch({ type: 'WITH_FUNCTIONS' });
  store.dispatch(setPlaceholder('Find'));
  store.dispatch({ type: 'search/CONTEXT_LOAD_FINISH' });
  worker.tell([4]);
  // WITH_FUNCTIONS is missing here but reaches the page, while CONTEXT_LOAD_FINISH is taken by the
  // worker and never reaches the page under that type.
  expect(worker.taken.slice(1)).toEqual(['search/SET_PLACEHOLDER', 'search/CONTEXT_LOAD_FINISH']);
  expect(reached).toEqual([
    'WITH_FUNCTIONS',
    'search/SET_PLACEHOLDER',
    'SEARCH_SERVICE_READY',
    searchResultsUpdateAction.type,
  ]);
  // The page counts the context as loaded even though it holds none of the loading action, so
  // readiness must come from SEARCH_SERVICE_READY.
  expect(store.getState().search).toMatchObject({ placeholder: 'Find', contextState: 'LOADED' });

  expect(await service.getSelectorValue(store.getState(), 'isProjectWithTasks', [1])).toBe(
    'from the worker',
  );
});

test('an action that the worker fails to take is logged and still reaches the page', async () => {
  const error = new Error('no copy');
  const log = vi.spyOn(logger, 'error').mockImplementation(() => {});
  const { api } = createWorker();
  // Throws at once instead of returning a rejected promise, as happens when a message cannot be
  // copied.
  vi.mocked(api.dispatch).mockImplementation(() => {
    throw error;
  });
  const service = new SearchService();
  service.setWorkerApi(api);
  const { store, reached } = createStore(service.getReduxMiddleware());
  store.dispatch({ type: 'ANY' });
  expect(reached).toEqual(['ANY']);
  // Only the last call is compared, since the worker also throws when it is sent the filters at
  // the store's creation.
  expect(log).toHaveBeenLastCalledWith('Failed to dispatch ANY to the Search worker', error);
});

test('suggestions come from the page, or from the service for what was typed', async () => {
  const service = new SearchService();
  const state = createCompanyStore('Olivia').getState();
  // Replaces the request itself, so no network is needed and the calls can be counted.
  const query = vi
    .spyOn(search, 'query')
    .mockResolvedValue([[{ id: 70, name: 'Sam Remote', type: 'people' }], 1, 1]);
  const suggest = async () => {
    // The leading minus is part of the input on purpose: the page's own search finds Sam Okafor in
    // spite of it, and the service is later expected to get it unchanged.
    const { result } = await service.getSearchAutocompleteResults(state, { rawInput: '-sam' });
    return result.map(({ val }) => val);
  };
  expect(await suggest()).toEqual(['Sam Okafor']);
  // With the flag off, the answer must come from the state alone.
  expect(query).not.toHaveBeenCalled();

  // The same service instance switches over at the next call, so the flag is read each time and
  // not once at construction.
  setRemote(true);
  expect(await suggest()).toEqual(['Sam Remote']);
  expect(query).toHaveBeenCalledWith({ query: '-sam' });
});
