/*
 * Drives the listeners through a store built on the shared reducers, while a served company
 * answers the requests. Each test opens a store of its own, and a recording middleware collects
 * the actions that the checks look at. The first test follows one search from signing in to
 * signing out, and the second shows that an empty filter list is ready without an answer from the
 * service.
 */
import type { Action, Middleware } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { clearJWT, fetchedJWT } from '../../../actions/jwt/actionCreators';
import { addFilters, removeAllFilters } from '../../../actions/search/filters';
import { CREATE_TASK_SUCCESS } from '../../../actions/tasks/actionTypes';
import type { ReduxState } from '../../../state/reduxState';
import { createReduxStore } from '../../../store/createReduxStore';
import { searchResultsUpdateAction } from '../../../store/searchResults/searchResults.actions';
import { sharedReducers } from '../../../store/sharedReducers';
import { serveCompany } from '../../../store/testing/serveCompany';
import { signInToService } from '../../../store/testing/signInToService';
import { searchRemoteResolveListener } from './searchRemoteResolveListener';
import { startListeningSearchRemoteResolve } from './startListeningSearchRemoteResolve';

const SAM = 'sam@harbourlane.example';
const service = serveCompany({ today: '2024-03-13' });
/**
 * Does nothing until open has put the real stop function here, so the cleanup can call it even
 * when a test fails early.
 */
let stop = () => {};

beforeEach(() =>
  featureFlags.setOverrides({
    [FeatureFlag.SearchBeyondLimitsNewAlg]: true,
    [FeatureFlag.SearchBeyondLimitsDisableRevalidation]: false,
  }),
);
afterEach(() => stop());

const open = async () => {
  const { jwt } = (await signInToService(SAM)).getState();
  const actions: Action[] = [];
  const record: Middleware = () => (next) => (action) => {
    actions.push(action as Action);
    return next(action);
  };
  // The listener middleware is one shared instance, so listeners left over from an earlier test
  // would react to this store's actions too.
  stop = startListeningSearchRemoteResolve();
  const store = createReduxStore<ReduxState>(sharedReducers, {}, [
    searchRemoteResolveListener.middleware as Middleware,
    record,
  ]);
  const results = () =>
    actions.filter(searchResultsUpdateAction.match).map(({ payload }) => payload);
  return {
    ...{ actions, results, store },
    signIn: () => store.dispatch(fetchedJWT(jwt as Parameters<typeof fetchedJWT>[0])),
    resolveCalls: () => service().calls({ path: 'search-api/resolve' }).length,
  };
};

test('the service resolves the filters and tells what changes', async () => {
  const { actions, resolveCalls, results, signIn, store } = await open();
  signIn();
  store.dispatch(addFilters([{ type: 'person', val: 'Sam Okafor' }]));
  await vi.waitFor(() => expect(results()).toHaveLength(1));
  expect(results()[0]?.people).toEqual(new Set([4]));
  expect(results()[0]?.tasks).toContain('1015');
  expect(store.getState().search.contextState).toBe('LOADED');

  // An update may come too early, before the page follows the search.
  const giveTaskTo = (personId: number) =>
    service().changeAs({
      email: 'olivia@harbourlane.example',
      method: 'PUT',
      path: 'tasks/1015',
      body: { people_ids: [personId] },
    });
  // Each try hands the task to 4 and then to 3, so a repeated try makes a real change again
  // instead of sending 3 over 3.
  await vi.waitFor(async () => {
    await giveTaskTo(4);
    await giveTaskTo(3);
    expect(results().at(-1)?.tasks).not.toContain('1015');
  });

  const before = resolveCalls();
  await service().expireSearchContexts();
  await vi.waitFor(() => expect(resolveCalls()).toBe(before + 1));

  store.dispatch(clearJWT());
  // Emptied after signing out, so that the last check sees only what comes later.
  actions.length = 0;
  await service().expireSearchContexts();
  store.dispatch({ type: CREATE_TASK_SUCCESS, item: {} });
  // That nothing happens can't be waited for, so a late request gets 50 ms to show itself before
  // the calls are counted.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(resolveCalls()).toBe(before + 1);
  expect(actions.map(({ type }) => type)).toEqual([CREATE_TASK_SUCCESS]);
  expect(store.getState().search.contextState).toBe('UNLOADED');
});

test('without a filter the page is ready at once, on its own records', async () => {
  const { results, store } = await open();
  store.dispatch(removeAllFilters());
  // Read straight after the dispatch with no waiting, so the listener's effect has to mark the
  // search ready within that dispatch.
  expect(store.getState().search.contextState).toBe('LOADED');
  expect(results()).toEqual([]);
});
