import { open, readFile, rename, rm } from 'node:fs/promises';
import type { SafeStorage } from 'electron';
import { logger } from '@/libs/logger/logger';
import { getField } from '@/libs/utils/records';

/** A crash or a full disk leaves the old file as it was. */
const writeWhole = async (path: string, content: Uint8Array) => {
  const temporaryPath = `${path}.new`;
  const file = await open(temporaryPath, 'w', 0o600);
  try {
    await file.writeFile(content);
    await file.sync();
  } finally {
    await file.close();
  }
  await rename(temporaryPath, path);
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
  /** The text in force, null for none; undefined until it is first read or written. */
  let current: string | null | undefined;
  let savesUnderWay = 0;
  let lastSave = Promise.resolve();

  const save = async (text: string | null) => {
    if (text !== current) return;
    if (text !== null && (await isProtected(storage))) {
      await writeWhole(path, await storage.encryptStringAsync(text));
      return;
    }
    if (text !== null) {
      logger.warn('No protected storage here: the sign-in is kept until the program ends');
    }
    await rm(path, { force: true });
  };

  const set = (text: string | null) => {
    current = text;
    savesUnderWay += 1;
    lastSave = lastSave
      .then(() => save(text))
      .catch((error) => logger.error('The stored sign-in could not be saved', error))
      .finally(() => {
        savesUnderWay -= 1;
      });
  };

  const readStored = async () => {
    try {
      return await storage.decryptStringAsync(await readFile(path));
    } catch (error) {
      if (getField(error, 'code') !== 'ENOENT') {
        logger.warn('The stored sign-in could not be read and counts as none');
      }
      return undefined;
    }
  };

  return {
    async read(): Promise<string | null> {
      if (current !== undefined) return current;
      const stored = await readStored();
      // A write that came meanwhile holds.
      if (current !== undefined) return current;
      current = stored?.result ?? null;
      if (stored?.shouldReEncrypt) set(stored.result);
      return current;
    },
    replace: (text: string) => set(text),
    remove: () => set(null),
    isSaving: () => savesUnderWay > 0,
    /** Settles when all that was written so far is on the disk. */
    saved: () => lastSave,
  };
};
