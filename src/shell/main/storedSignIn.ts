import { open, readFile, rename, rm } from 'node:fs/promises';
import { setTimeout } from 'node:timers/promises';
import type { SafeStorage } from 'electron';
import { logger } from '@/libs/logger/logger';
import { getField } from '@/libs/utils/records';

/** Milliseconds between two tries to remove a file. */
const PAUSE = 1000;

const halfWritten = (path: string) => `${path}.new`;

/** A crash leaves the old file as it was. */
const writeWhole = async (path: string, content: Uint8Array) => {
  const file = await open(halfWritten(path), 'w', 0o600);
  try {
    await file.writeFile(content);
    await file.sync();
  } finally {
    await file.close();
  }
  await rename(halfWritten(path), path);
};

/** Of all that the record holds, this alone stays the same until the next sign-in. */
const getRefreshToken = (text: string): unknown => {
  try {
    return getField(JSON.parse(text), 'refreshToken');
  } catch {
    return undefined;
  }
};

/** Until the new record can be saved, the former one of the same sign-in is better than none. */
const isSameSignIn = (text: string | null, stored: string | undefined) => {
  if (text === null || stored === undefined) return false;
  const token = getRefreshToken(text);
  return text === stored || (Boolean(token) && token === getRefreshToken(stored));
};

type KeyStore = Pick<
  SafeStorage,
  | 'isAsyncEncryptionAvailable'
  | 'getSelectedStorageBackend'
  | 'encryptStringAsync'
  | 'decryptStringAsync'
>;

/** On Linux without a key store the platform "encrypts" with a key that everybody knows. */
const isProtected = async (storage: KeyStore) =>
  (await storage.isAsyncEncryptionAvailable()) &&
  (process.platform !== 'linux' || storage.getSelectedStorageBackend() !== 'basic_text');

/** Keeps the window page's sign-in as one text, encrypted by the operating system's key store. */
export const createStoredSignIn = (path: string, storage: KeyStore) => {
  /** The text in force, null for none; undefined until it could be read or is written. */
  let current: string | null | undefined;
  /** What the file holds, as far as that is known. */
  let stored: string | undefined;
  /** The text in force has yet to reach the disk: its save is under way, or has failed. */
  let isSaving = false;
  let lastSave = Promise.resolve();

  /** Goes on until it works or a newer text holds: a virus scanner lets go of a file in time. */
  const removeFiles = async () => {
    const text = current;
    stored = undefined;
    for (let tries = 1; text === current; tries += 1) {
      try {
        await rm(path, { force: true });
        await rm(halfWritten(path), { force: true });
        return;
      } catch (error) {
        if (tries === 1) logger.error('The former sign-in could not be removed', error);
        await setTimeout(PAUSE);
      }
    }
  };

  const write = async (text: string | null) => {
    if (text !== null && (await isProtected(storage))) {
      await writeWhole(path, await storage.encryptStringAsync(text));
      stored = text;
      return;
    }
    if (text !== null) {
      logger.warn('No protected storage here: the sign-in is kept until the program ends');
    }
    await removeFiles();
  };

  const save = async () => {
    if (!isSaving || current === undefined) return;
    const text = current;
    try {
      await write(text);
      if (text === current) isSaving = false;
    } catch (error) {
      logger.error('The stored sign-in could not be saved', error);
      // Else the next start would sign in whoever was signed in before.
      if (!isSameSignIn(text, stored)) await removeFiles();
    }
  };

  /** Settles when all that was written so far is on the disk; what had failed is tried once more. */
  const saved = () => {
    lastSave = lastSave.then(save);
    return lastSave;
  };

  const set = (text: string | null) => {
    current = text;
    isSaving = true;
    void saved();
  };

  /** Null when there is none, undefined when it can't be read: the key store may open later. */
  const decryptStored = async () => {
    try {
      return await storage.decryptStringAsync(await readFile(path));
    } catch (error) {
      if (getField(error, 'code') === 'ENOENT') return null;
      logger.warn('The stored sign-in could not be read and counts as none for now');
      return undefined;
    }
  };

  return {
    async read(): Promise<string | null> {
      if (current !== undefined) return current;
      const decrypted = await decryptStored();
      // A write that came meanwhile holds.
      if (current !== undefined) return current;
      if (decrypted === undefined) return null;
      current = decrypted?.result ?? null;
      stored = decrypted?.result;
      if (decrypted?.shouldReEncrypt) set(decrypted.result);
      return current;
    },
    replace: (text: string) => set(text),
    remove: () => set(null),
    isSaving: () => isSaving,
    saved,
  };
};
