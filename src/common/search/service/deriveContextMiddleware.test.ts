/*
 * Runs the middleware in a real store under fake timers and reads the derived context to see when
 * it is rebuilt. Actions go through the store's dispatch, the clock is moved by hand, and the
 * selector shows whether the rebuild has happened yet. The last test calls the middleware's
 * handler directly, with a next step that rejects.
 */
import type { MiddlewareAPI } from 'redux';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Person } from '@/libs/types/person';
import { ACCOUNTS_LOAD_FINISH } from '../../actions/accounts/actionTypes';
import { clearJWT } from '../../actions/jwt/actionCreators';
import { PEOPLE_LOAD_FINISH } from '../../actions/people/actionTypes';
import { setNavProject } from '../../actions/search/filters';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../../store/createReduxStore';
import { sharedReducers } from '../../store/sharedReducers';
import { getSearchDerivedContext } from '../selectors/derivedContext';
import { deriveContextMiddleware } from './deriveContextMiddleware';

/**
 * Ids follow the position in the list: 'Ann', 'Bob' become 0 and 1.
 */
const loadPeople = (...names: string[]) => ({
  type: PEOPLE_LOAD_FINISH,
  people: names.map((name, people_id) => ({ people_id, name, tags: [] }) as unknown as Person),
});

const createStore = () => {
  // The tests' times of 299, 300 and 200 ms are measured against this delay of 300.
  const store = createReduxStore<ReduxState>(sharedReducers, {}, [deriveContextMiddleware(300)]);
  const read = () => getSearchDerivedContext(store.getState());
  return { ...store, read, readNames: () => read().people.map(({ val }) => val) };
};

beforeAll(initializeTestConfig);
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('the context is rebuilt once the store is quiet, from what it holds by then', async () => {
  const { dispatch, read, readNames } = createStore();
  const action = loadPeople('Ann');
  // The middleware is async, so dispatch gives a promise, which must still resolve to the very
  // action that was sent.
  expect(await dispatch(action)).toBe(action);
  // Each action comes 200 ms after the last, before the 300 are over, and starts the wait again.
  // The last load is sent at 600 ms, so the rebuild is due at 900 and not at 899.
  for (const id of [1, 2, 3]) {
    await vi.advanceTimersByTimeAsync(200);
    await dispatch(setNavProject(id));
  }
  await dispatch(loadPeople('Ann', 'Bob'));
  await vi.advanceTimersByTimeAsync(299);
  expect(readNames()).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(readNames()).toEqual(['Ann', 'Bob']);

  const context = read();
  // This action changes none of the monitored values, so no timer is set and the context stays the
  // same object.
  await dispatch({ type: ACCOUNTS_LOAD_FINISH, accounts: {} });
  expect(vi.getTimerCount()).toBe(0);
  expect(read()).toBe(context);
});

test('signing out leaves nobody in the context', async () => {
  const { dispatch, read, readNames } = createStore();
  dispatch(loadPeople('Ann'));
  await vi.advanceTimersByTimeAsync(300);
  expect(readNames()).toEqual(['Ann']);
  dispatch(clearJWT());
  // The context must be empty right after the dispatch, without waiting for the delay. The
  // department 'None' further down shows that the later rebuild has run as well.
  expect(read()).toMatchObject({ people: [], departments: [] });
  await vi.advanceTimersByTimeAsync(300);
  expect(read()).toMatchObject({ people: [], departments: [{ val: 'None' }] });
});

test('a long rebuild lets others in and begins anew when they change something', async () => {
  const { dispatch, readNames } = createStore();
  let now = 0;
  // Each reading is 5 ms after the last, more than the 4 ms a turn may take, so the rebuild pauses
  // after every step that isn't its last.
  vi.spyOn(performance, 'now').mockImplementation(() => {
    now += 5;
    return now;
  });
  await dispatch(loadPeople('Ann'));
  // The first timer is the end of the 300 ms delay, the second the first continued turn. One more
  // turn is then waiting, and the next action has to cancel it.
  vi.advanceTimersToNextTimer().advanceTimersToNextTimer();
  expect(vi.getTimerCount()).toBe(1);
  await dispatch(loadPeople('Bob'));
  await vi.advanceTimersByTimeAsync(299);
  expect(readNames()).toEqual([]);
  await vi.runAllTimersAsync();
  expect(readNames()).toEqual(['Bob']);
});

test('the caller learns of a failure further down the chain', async () => {
  const store: MiddlewareAPI = { getState: () => ({}), dispatch: vi.fn() };
  const handle = deriveContextMiddleware(300)(store)(() => Promise.reject(new Error('broken')));
  await expect(handle({ type: 'any' })).rejects.toThrow('broken');
  // The rejection leaves the handler before it compares states, so no rebuild is scheduled.
  expect(vi.getTimerCount()).toBe(0);
});
