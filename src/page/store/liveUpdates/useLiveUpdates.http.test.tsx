import { act, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CLEAR_JWT } from '@/common/actions/jwt/actionTypes';
import { getLoggedTimesRawMap } from '@/common/selectors/loggedTimes';
import { getTimers } from '@/common/selectors/timer';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { logger } from '@/libs/logger/logger';
import { createTimerAppStore } from '../createTimerAppStore';
import { signInToPage } from '../testing/signInToPage';
import { useLiveUpdates } from '.';

const TODAY = '2024-03-13';
const getService = serveCompany({ today: TODAY });
const waitForListeners = (count: number) =>
  waitFor(() => expect(getService().listenerCount()).toBe(count));
const wereListsAsked = () => getService().calls({ path: 'holidays' }).length > 0;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${TODAY}T12:00`) });
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});

afterEach(() => {
  vi.useRealTimers();
});

const openDayView = async () => {
  const state = (await signInToPage('Sam')).getState();
  const store = createTimerAppStore({ ...state, currentUser: { ...state.currentUser, cid: 1 } });
  const { unmount } = renderHookForTest(
    useLiveUpdates,
    undefined,
    ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  );
  // The window may be opened before there is a connection.
  window.dispatchEvent(new Event('focus'));
  await waitForListeners(1);
  return { store, unmount };
};

const startElsewhere = async () => {
  const path = '/svc/timer-api/timer/start';
  const email = 'sam@harbourlane.example';
  const body = { people_id: 4, project_id: 2, task_id: 1003, task_meta_id: 201, date: TODAY };
  return Object(await act(() => getService().changeAs({ email, method: 'POST', path, body })));
};

test('nothing comes after a sign-out, though the day view is still shown', async () => {
  const { store, unmount } = await openDayView();
  await act(() => store.dispatch({ type: CLEAR_JWT }));
  await waitForListeners(0);
  unmount();
});

test('what was missed while the connection was down comes back with it', async () => {
  const { store, unmount } = await openDayView();
  await waitFor(() => expect(store.getState().timer.loadState).toBe('LOADED'));
  const service = getService();
  // The company's lists come with the start.
  expect(wereListsAsked()).toBe(false);

  service.dropLiveConnections();
  await waitForListeners(0);
  const { timer, logged_time_id } = await startElsewhere();
  expect(getTimers(store.getState())).not.toContainEqual(timer);

  await waitForListeners(1);
  await waitFor(() =>
    expect(getLoggedTimesRawMap(store.getState())).toHaveProperty(logged_time_id),
  );
  await waitFor(() => expect(getTimers(store.getState())).toContainEqual(timer));
  await waitFor(() => expect(wereListsAsked()).toBe(true));

  unmount();
  await waitForListeners(0);
});

test('in a network without live connections, whoever opens the window sees what others did', async () => {
  const { store, unmount } = await openDayView();
  const service = getService();
  service.fail({ path: '_sockjs', status: 403, times: Number.POSITIVE_INFINITY });
  service.dropLiveConnections();
  await waitForListeners(0);
  const { logged_time_id } = await startElsewhere();

  window.dispatchEvent(new Event('focus'));
  await waitFor(() => {
    // The connection is waited for in vain.
    vi.setSystemTime(Date.now() + 1000);
    expect(getLoggedTimesRawMap(store.getState())).toHaveProperty(logged_time_id);
    expect(wereListsAsked()).toBe(true);
  });
  unmount();
});
