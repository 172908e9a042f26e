import { open, readFile, rename, rm } from 'node:fs/promises';
import type { SafeStorage } from 'electron';
import { logger } from '@/libs/logger/logger';
import { getField } from '@/libs/utils/records';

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

/** The former record of the same sign-in opens the next start as well as the renewed one. */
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
  let savesUnderWay = 0;
  let lastSave = Promise.resolve();

  const removeFiles = async () => {
    stored = undefined;
    await rm(path, { force: true });
    await rm(halfWritten(path), { force: true });
  };

  const save = async (text: string | null) => {
    if (text !== current) return;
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

  const saveOrRemove = async (text: string | null) => {
    try {
      await save(text);
    } catch (error) {
      logger.error('The stored sign-in could not be saved', error);
      // Else the next start would sign in whoever was signed in before.
      if (!isSameSignIn(text, stored)) await removeFiles();
    }
  };

  const set = (text: string | null) => {
    current = text;
    savesUnderWay += 1;
    lastSave = lastSave
      .then(() => saveOrRemove(text))
      .catch((error) => logger.error('The former sign-in could not be removed', error))
      .finally(() => {
        savesUnderWay -= 1;
      });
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
    isSaving: () => savesUnderWay > 0,
    /** Settles when all that was written so far is on the disk. */
    saved: () => lastSave,
  };
};
