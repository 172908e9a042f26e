import { mkdir, mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { createStoredSignIn } from './storedSignIn';

let folder: string;
beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'stored-sign-in-'));
  vi.spyOn(logger, 'warn').mockReturnValue();
  vi.spyOn(logger, 'error').mockReturnValue();
});
afterEach(() => rm(folder, { recursive: true }));

/** Turns each byte round; the first encryption takes longer than those after it. */
const keyStore = ({ isAvailable = true, shouldReEncrypt = false } = {}) => {
  let delay = 40;
  const turn = (bytes: Uint8Array) => Buffer.from(bytes.map((byte) => byte ^ 0xff));
  return {
    isAsyncEncryptionAvailable: async () => isAvailable,
    getSelectedStorageBackend: () => 'gnome_libsecret' as const,
    encryptStringAsync: vi.fn(async (text: string) => {
      await new Promise((resolve) => setTimeout(resolve, delay));
      delay = 0;
      return turn(Buffer.from(text));
    }),
    decryptStringAsync: vi.fn(async (bytes: Buffer) => {
      const result = turn(bytes).toString();
      if (!result.startsWith('{')) throw new Error('Wrong key');
      return { result, shouldReEncrypt };
    }),
  };
};

const open = (storage = keyStore()) => createStoredSignIn(join(folder, 'accountsInfo'), storage);

it('gives back the latest text, at once and after a restart, and stores none of it in the clear', async () => {
  const signIn = open();
  expect(await signIn.read()).toBeNull();
  signIn.replace('{"token":"first"}');
  signIn.replace('{"token":"second"}');
  expect(await signIn.read()).toBe('{"token":"second"}');
  expect(signIn.isSaving()).toBe(true);
  await signIn.saved();
  expect(signIn.isSaving()).toBe(false);

  expect(await readdir(folder)).toEqual(['accountsInfo']);
  expect(await readFile(join(folder, 'accountsInfo'), 'latin1')).not.toContain('token');
  expect(await open().read()).toBe('{"token":"second"}');
});

it('lets a write or removal win over what was under way before it', async () => {
  const signIn = open();
  const reading = signIn.read();
  signIn.replace('{"token":"first"}');
  expect(await reading).toBe('{"token":"first"}');
  signIn.remove();
  expect(await signIn.read()).toBeNull();
  await signIn.saved();
  expect(await readdir(folder)).toEqual([]);
});

it('counts a file that it cannot decrypt as none', async () => {
  await writeFile(join(folder, 'accountsInfo'), 'garbage');
  expect(await open().read()).toBeNull();
});

it('signs nobody in at the next start when the latest sign-in could not be saved', async () => {
  const storage = keyStore();
  const signIn = open(storage);
  signIn.replace('{"token":"former account"}');
  await signIn.saved();
  const isLocked = new Error('The key store is locked');
  storage.encryptStringAsync.mockRejectedValueOnce(isLocked).mockRejectedValueOnce(isLocked);
  signIn.replace('{"token":"new account"}');
  await signIn.saved();
  expect(await signIn.read()).toBe('{"token":"new account"}');
  expect(await open().read()).toBeNull();

  // The program ends, and the key store is open by now.
  expect(signIn.isSaving()).toBe(true);
  await signIn.saved();
  expect(await open().read()).toBe('{"token":"new account"}');
});

it('goes on removing a sign-in whose file is held, unless somebody signs in meanwhile', async () => {
  const file = join(folder, 'accountsInfo');
  const signIn = open();
  // A folder in its place refuses the removal, as a virus scanner does.
  await mkdir(file);
  signIn.remove();
  await vi.waitFor(() => expect(logger.error).toHaveBeenCalledOnce());
  expect(signIn.isSaving()).toBe(true);
  await rm(file, { recursive: true });
  await writeFile(file, 'former account');
  await signIn.saved();
  expect(await readdir(folder)).toEqual([]);

  await mkdir(file);
  signIn.remove();
  await vi.waitFor(() => expect(logger.error).toHaveBeenCalledTimes(2));
  await rm(file, { recursive: true });
  signIn.replace('{"token":"next account"}');
  await signIn.saved();
  expect(await open().read()).toBe('{"token":"next account"}');
});

it('keeps the former record of a sign-in while the disk is full, and then saves the new one', async () => {
  const signIn = open();
  const former = '{"refreshToken":"a","currentCompanyId":1}';
  const latest = '{"refreshToken":"a","currentCompanyId":2}';
  signIn.replace(former);
  await signIn.saved();
  // A folder in its place refuses the write, as a full disk does.
  await mkdir(join(folder, 'accountsInfo.new'));
  signIn.replace(latest);
  await signIn.saved();
  expect(await open().read()).toBe(former);

  await rm(join(folder, 'accountsInfo.new'), { recursive: true });
  expect(signIn.isSaving()).toBe(true);
  await signIn.saved();
  expect(await open().read()).toBe(latest);
});

it('finds the sign-in once a key store that was locked at the start is open', async () => {
  const before = open();
  before.replace('{"token":"kept"}');
  await before.saved();
  const storage = keyStore();
  storage.decryptStringAsync.mockRejectedValueOnce(new Error('The key store is locked'));
  const signIn = open(storage);
  expect(await signIn.read()).toBeNull();
  expect(await signIn.read()).toBe('{"token":"kept"}');
});

it('removes what a crash left half-written when the user signs out', async () => {
  await writeFile(join(folder, 'accountsInfo.new'), 'half');
  const signIn = open();
  signIn.remove();
  await signIn.saved();
  expect(await readdir(folder)).toEqual([]);
});

it('stores the text anew when the system has a new key', async () => {
  const signIn = open();
  signIn.replace('{}');
  await signIn.saved();
  const storage = keyStore({ shouldReEncrypt: true });
  storage.encryptStringAsync.mockRejectedValueOnce(new Error('The key store is locked'));
  const reopened = open(storage);
  expect(await reopened.read()).toBe('{}');
  await reopened.saved();
  expect(storage.encryptStringAsync.mock.calls).toEqual([['{}'], ['{}']]);
  expect(await open().read()).toBe('{}');
});

it('keeps the text in memory only where nothing protects it, and drops an older file', async () => {
  const before = open();
  before.replace('{"token":"old"}');
  await before.saved();
  const signIn = open(keyStore({ isAvailable: false }));
  signIn.replace('{"token":"new"}');
  await signIn.saved();
  expect(await signIn.read()).toBe('{"token":"new"}');
  expect(await readdir(folder)).toEqual([]);
  expect(JSON.stringify(vi.mocked(logger.warn).mock.calls)).toMatch(/^(?!.*token).*protected/);
});
