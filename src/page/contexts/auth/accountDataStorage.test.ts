// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { accountDataStorage } from './accountDataStorage';
import { entryOf } from './testing/entryOf';
import { fakeShell } from './testing/fakeShell';
import type { AccountsInfo } from './types';

const RECORD: AccountsInfo = {
  accounts: [entryOf(1)],
  refreshToken: 'refresh',
  currentCompanyId: 1,
  signedInType: null,
};
const EMPTY = { accounts: null, refreshToken: null, currentCompanyId: null, signedInType: null };

beforeEach(() => localStorage.clear());

test('what was saved is restored, until it is cleared', async () => {
  const shell = fakeShell();
  await accountDataStorage.save(RECORD);
  expect(shell.text).toBe(JSON.stringify(RECORD));
  expect(await accountDataStorage.restore()).toEqual(RECORD);
  await accountDataStorage.clear();
  expect(await accountDataStorage.restore()).toEqual(EMPTY);
});

test('a plain record of an earlier version moves to the shell', async () => {
  const shell = fakeShell();
  localStorage.setItem('accountsInfo', JSON.stringify(RECORD));
  expect(await accountDataStorage.restore()).toEqual(RECORD);
  expect(shell.text).toBe(JSON.stringify(RECORD));
  expect(localStorage.getItem('accountsInfo')).toBeNull();
});

test('a plain record stays while the shell has not taken it, and goes with a sign-out', async () => {
  vi.stubGlobal('api', { send: () => undefined, receive: () => undefined });
  vi.useFakeTimers();
  localStorage.setItem('accountsInfo', JSON.stringify(RECORD));
  const restored = accountDataStorage.restore();
  await vi.advanceTimersByTimeAsync(20_000);
  vi.useRealTimers();
  expect(await restored).toEqual(RECORD);
  expect(localStorage.getItem('accountsInfo')).not.toBeNull();
  await accountDataStorage.clear();
  expect(localStorage.getItem('accountsInfo')).toBeNull();
});

test.each(['', 'no JSON', '[]', '"text"', 'null'])('%j counts as no record', async (text) => {
  fakeShell(text);
  expect(await accountDataStorage.restore()).toEqual(EMPTY);
});
