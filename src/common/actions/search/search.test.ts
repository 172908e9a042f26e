/*
 * Tests the loading of the search context and the reading and deleting of saved searches, with
 * faked replies. `serve` picks a reply by a part of the url and records the calls, so a test can
 * check what the service was asked as well as what the store holds. A mocked switch decides
 * whether the context is loaded or only the saved searches.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { SavedSearches } from '@/libs/types/savedSearches';
import type { SearchContext } from '@/libs/types/searchContext';
import { type FakeReply, fakeFetch } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getSearchDerivedContext } from '../../search/selectors/derivedContext';
import { deriveContextMiddleware } from '../../search/service/deriveContextMiddleware';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../../store/createReduxStore';
import { sharedReducers } from '../../store/sharedReducers';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { deleteSearch, fetchSavedSearches } from './savedSearches';
import { ensureContextLoaded } from './searchContext';

/**
 * Vitest moves `vi.mock` above the imports, so the mock it uses must be hoisted too; a plain
 * constant wouldn't be set yet when the factory runs.
 */
const remote = vi.hoisted(() => ({ isSearchBeyondLimitsOn: vi.fn(() => false) }));
vi.mock('../../search/isSearchBeyondLimitsOn', () => remote);

const LAUNCH: SavedSearches = { Launch: [{ type: 'project', val: 'Alpha' }] };
const CONTEXT: SearchContext = {
  tasks: [
    {
      val: 'Copy',
      ids: { 12: { personIds: [4], projectId: 1, phaseId: 0, billable: 1, status: 2 } },
    },
  ],
  timeoffs: [],
  savedSearches: LAUNCH,
};

beforeAll(initializeTestConfig);
// Undoes the `true` that one test sets. `void` matters: `mockReturnValue` returns the mock, and
// Vitest would call a function returned from the hook as its cleanup.
beforeEach(() => void remote.isSearchBeyondLimitsOn.mockReturnValue(false));

/**
 * Company 3 and account 70 return in the url of the context request and choose the row of saved
 * searches.
 */
const createStore = (savedSearches: SavedSearches = {}) =>
  createSignedInStore({ currentUser: { cid: 3, admin_id: 70, savedSearches } });

/** Answers every list of records with nothing, and the rest as given. */
const serve = (replies: Record<string, FakeReply>) => {
  const calls = fakeFetch(({ url }) => {
    // The first key found in the url wins. `replies` is read at each request, so a test can change
    // an answer after calling `serve`.
    const known = Object.keys(replies).find((path) => url.includes(path));
    return (known && replies[known]) || { json: [] };
  });
  // Filters the recorded calls anew each time, so a later count includes the requests made since.
  const pathsOf = (part: string) => calls.filter(({ url }) => url.includes(part));
  return { calls, pathsOf };
};

const SEARCH = 'svc/search/search';

test('the context is complete once it is loaded, and asked for once', async () => {
  const { pathsOf } = serve({ [SEARCH]: { json: CONTEXT } });
  const store = createStore();
  // Both loads start before either has an answer, so the second must share the first's request for
  // the count of one to hold.
  await Promise.all([store.dispatch(ensureContextLoaded()), store.dispatch(ensureContextLoaded())]);

  expect(pathsOf(SEARCH)).toHaveLength(1);
  expect(pathsOf(SEARCH)[0]?.url).toMatch(
    /\/svc\/search\/search\?noProjects=true&companyId=3&accountId=70$/,
  );
  expect(store.getState().search.contextState).toBe('LOADED');
  // The service sent only 'Copy'; the entry 'No task used' is added when the context is derived.
  expect(getSearchDerivedContext(store.getState())).toMatchObject({
    tasks: [{ val: 'Copy' }, { val: 'No task used' }],
    savedSearches: [{ val: 'Launch' }],
  });

  // Taken before the repeated load, so the check is that no further request for roles is made,
  // however many there were.
  const roles = pathsOf('roles').length;
  await store.dispatch(ensureContextLoaded({ skipRoles: true }));
  expect(pathsOf(SEARCH)).toHaveLength(1);
  expect(pathsOf('roles')).toHaveLength(roles);
  // Goes to the service again although the context counts as loaded.
  await store.dispatch(ensureContextLoaded({ forceLoad: true }));
  expect(pathsOf(SEARCH)).toHaveLength(2);
});

test('a context that could not be loaded is asked for again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const replies = { [SEARCH]: { status: 500, json: {} } as FakeReply };
  serve(replies);
  const store = createStore();
  // The load resolves even though the service fails; the failure shows only in `contextState`.
  await store.dispatch(ensureContextLoaded());
  expect(store.getState().search.contextState).toBe('LOAD_FAILED');
  // Changes the object that `serve` still reads, so the next request succeeds without a new fake.
  replies[SEARCH] = { json: CONTEXT };
  await store.dispatch(ensureContextLoaded());
  expect(store.getState().search.contextState).toBe('LOADED');
});

// Neither reply has an error status. The first isn't JSON; the second is, but holds null where a
// task belongs.
test.each<[what: string, reply: FakeReply]>([
  ['a web page', { text: '<html></html>' }],
  ['a list with a gap', { json: { ...CONTEXT, tasks: [null] } }],
])('%s in place of the context counts as not loaded', async (_what, reply) => {
  vi.spyOn(console, 'error').mockReturnValue();
  serve({ [SEARCH]: reply });
  // Carries the signed-in state over into a store that runs the deriving middleware, so the bad
  // context is tried with that in place too.
  const store = createReduxStore<ReduxState>(sharedReducers, createStore(LAUNCH).getState(), [
    deriveContextMiddleware(300),
  ]);
  await store.dispatch(ensureContextLoaded());
  const { currentUser, search } = store.getState();
  expect(search.contextState).toBe('LOAD_FAILED');
  expect(currentUser.savedSearches).toEqual(LAUNCH);
});

test('where the service searches, only the saved searches are loaded', async () => {
  remote.isSearchBeyondLimitsOn.mockReturnValue(true);
  const row = { company_id: 3, account_id: 70, search_text: JSON.stringify(LAUNCH) };
  const { pathsOf } = serve({ searches: { json: [{ ...row, account_id: 71 }, row] } });
  const store = createStore();
  await store.dispatch(ensureContextLoaded());
  expect(pathsOf(SEARCH)).toHaveLength(0);
  // The context is never asked for here, so its state doesn't even move to loading.
  expect(store.getState().search.contextState).toBe('UNLOADED');
  expect(store.getState().currentUser.savedSearches).toEqual(LAUNCH);
});

test('saved searches that can’t be read leave the known ones', async () => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  // '{' isn't complete JSON, so `JSON.parse` throws; the thunk logs that error and still resolves.
  serve({ searches: { json: [{ company_id: 3, account_id: 70, search_text: '{' }] } });
  const store = createStore(LAUNCH);
  await store.dispatch(fetchSavedSearches());
  expect(store.getState().currentUser.savedSearches).toEqual(LAUNCH);
  expect(log).toHaveBeenCalledWith(
    'Error parsing saved searches for user 70',
    expect.any(SyntaxError),
  );
});

test('a search is deleted at once and the service keeps the others', async () => {
  const { calls } = serve({});
  const store = createStore({ ...LAUNCH, Mine: [] });
  const deleted = store.dispatch(deleteSearch('Launch'));
  // Checked before the await: the thunk updates the store synchronously, ahead of its request.
  expect(store.getState().currentUser.savedSearches).toEqual({ Mine: [] });
  await deleted;
  // Deletes the last search. The map had one entry before, so the empty result '{}' is sent; the
  // guard against sending looks at the map before the removal, not after it.
  await store.dispatch(deleteSearch('Mine'));
  expect(calls.map(({ method, body }) => [method, JSON.parse(`${body}`)])).toEqual([
    ['POST', { search_text: '{"Mine":[]}' }],
    ['POST', { search_text: '{}' }],
  ]);
});

test('searches that were never read are not wiped on the service', async () => {
  const { calls } = serve({});
  // This store starts with an empty map, which is taken as never read, so deleting from it makes
  // no request.
  await createStore().dispatch(deleteSearch('Launch'));
  expect(calls).toEqual([]);
});
