/*
 * Checks two things that concern the store as a whole: what is left after the sign-in is cleared,
 * and when the search derives its context. The second test runs on fake timers and steps to either
 * side of the delay.
 */
import { expect, test, vi } from 'vitest';
import { CLIENT_LOAD_FINISH } from '@/common/actions/clients';
import { clearJWT } from '@/common/actions/jwt';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createTimerAppStore, mockTimerAppState } from './createTimerAppStore';

initializeTestConfig();

test('signing out leaves nothing of the former user, in any slice', () => {
  const former = {
    app: { appPrefs: { showTrayTime: 1 }, loaded: true },
    lastUpdated: { projectId: 7 },
    onboarding: { completed: true, accountId: 12 },
  } as const;
  const store = createTimerAppStore(former);
  expect(store.getState()).toMatchObject(former);

  store.dispatch(clearJWT());
  const fresh = createTimerAppStore();
  // The fresh store gets the same action, so whatever signing out itself writes is equal on both
  // sides.
  fresh.dispatch(clearJWT());
  expect(store.getState()).toEqual(fresh.getState());
});

test('the search looks through what has changed once the store is quiet', async () => {
  vi.useFakeTimers();
  const { dispatch, getState } = createTimerAppStore();
  const getContext = () => getState().search._derivedContext;
  const before = getContext();

  const clients = [{ client_id: 3, name: 'Harbour Lane' }];
  await dispatch({ type: CLIENT_LOAD_FINISH, clients });
  // 250 ms is short of the delay of 300; the 100 that follow make 350 and pass it.
  await vi.advanceTimersByTimeAsync(250);
  expect(getContext()).toBe(before);
  await vi.advanceTimersByTimeAsync(100);
  expect(getContext()).not.toBe(before);
  vi.useRealTimers();

  // `mockTimerAppState` derives at once, without the delay, and must reach the same context from
  // the same state.
  expect(mockTimerAppState(getState()).search._derivedContext).toEqual(getContext());
});
