// @vitest-environment happy-dom
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { logger } from '@/libs/logger/logger';
import { ensureAppPrefsLoaded, setAppPrefs } from '../actions';
import { loadLastUpdatedProject, updateLastUpdatedProject } from './actions';
import { ONBOARDING_SET_INITAL_STATE, setOnboardingCompleted } from './actions/onboarding';
import { createTimerAppStore } from './createTimerAppStore';

beforeAll(initializeTestConfig);
beforeEach(() => {
  localStorage.clear();
  vi.spyOn(logger, 'error').mockReturnValue();
});

const readStored = (key: string) => JSON.parse(localStorage.getItem(key) ?? 'null');

/** The program after a start, with this account of company 3 signed in. */
const startAs = (accountId: number) => {
  const { currentUser } = createTimerAppStore().getState();
  const account = { account_id: accountId, name: 'Sam', email: '', department_filter: null };
  const store = createTimerAppStore({ currentUser: { ...currentUser, cid: 3, account } });
  store.dispatch({ type: ONBOARDING_SET_INITAL_STATE, account: { id: accountId } });
  return store;
};

test('each account keeps its own settings on this machine, each company its last project', async () => {
  const first = startAs(7);
  await first.dispatch(setAppPrefs({ showTrayTime: 1 }));
  await first.dispatch(updateLastUpdatedProject(21));
  await first.dispatch(setOnboardingCompleted());
  await startAs(9).dispatch(setAppPrefs({ showTrayTime: 0 }));
  expect(readStored('appPrefs')).toEqual({ 7: { showTrayTime: 1 }, 9: { showTrayTime: 0 } });
  expect(readStored('lastProject')).toEqual({ 3: 21 });
  expect(readStored('onboardingState')).toEqual({ 7: { completed: true } });

  const load = async (accountId: number) => {
    const { dispatch, getState } = startAs(accountId);
    await Promise.all([dispatch(ensureAppPrefsLoaded()), dispatch(loadLastUpdatedProject())]);
    const { app, lastUpdated, onboarding } = getState();
    return [app.appPrefs.showTrayTime, lastUpdated.projectId, onboarding.completed];
  };
  expect(await load(7)).toEqual([1, 21, true]);
  expect(await load(9)).toEqual([0, 21, false]);
  expect(await load(8)).toEqual([false, 21, false]);
});

test('text in the storage that can’t be read stops neither the sign-in nor the work', async () => {
  for (const key of ['appPrefs', 'lastProject', 'onboardingState']) localStorage.setItem(key, '{');
  const { dispatch, getState } = startAs(7);
  expect(getState().onboarding).toEqual({ completed: false, accountId: 7 });
  await dispatch(ensureAppPrefsLoaded());
  await dispatch(setAppPrefs({ showTrayTime: 1 }));
  expect(getState().app.appPrefs).toEqual({ showTrayTime: false });

  await dispatch(loadLastUpdatedProject());
  expect(getState().lastUpdated.projectId).toBe(0);
  await dispatch(updateLastUpdatedProject(21));
  expect(readStored('lastProject')).toEqual({ 3: 21 });
});
