/*
 * Checks the loading of accounts against a fake service: how many requests are made, and what the
 * store holds after a success and after a failure.
 */
import { expect, test, vi } from 'vitest';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { ensureAccountsLoaded } from './accounts';

test('accounts are fetched once, unless the load is forced', async () => {
  const { dispatch, getState } = createSignedInStore();
  const calls = fakeFetch(() => ({ json: [{ account_id: 5, name: 'Ada' }] }));
  await Promise.all([dispatch(ensureAccountsLoaded()), dispatch(ensureAccountsLoaded(true))]);
  // The forced load has joined the one already under way, and this call finds the accounts loaded,
  // so one request serves all three.
  await dispatch(ensureAccountsLoaded());
  expect(calls).toHaveLength(1);
  expect(getState().accounts).toEqual({
    accounts: { 5: { account_id: 5, name: 'Ada' } },
    loadState: 'LOADED',
  });
  await dispatch(ensureAccountsLoaded(true));
  expect(calls).toHaveLength(2);
});

test('a failed load resolves and leaves no accounts', async () => {
  const { dispatch, getState } = createSignedInStore();
  vi.spyOn(console, 'error').mockReturnValue();
  fakeFetch(() => ({ status: 500, json: { message: 'No' } }));
  // The promise resolves all the same; the failure shows in `loadState`.
  await dispatch(ensureAccountsLoaded());
  expect(getState().accounts).toEqual({ accounts: {}, loadState: 'LOAD_FAILED' });
});
