/*
 * Encrypts and decrypts strings with AES-256-GCM, under a key in a file that is made at first use.
 * Later runs read the same file, so they can decrypt what earlier ones stored; without it, that is
 * lost.
 */
import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { userDataFolder } from '../launchOptions';

/** Beside the user-data folder, where the system's key store would keep it from that folder too. */
const KEY_FILE = `${userDataFolder}.key`;

const readKey = () => {
  if (!existsSync(KEY_FILE)) {
    mkdirSync(dirname(KEY_FILE), { recursive: true });
    writeFileSync(KEY_FILE, randomBytes(32), { mode: 0o600 });
  }
  return readFileSync(KEY_FILE);
};

export const safeStorage = {
  isAsyncEncryptionAvailable: async () => true,

  getSelectedStorageBackend: () => 'key_file',

  async encryptStringAsync(text: string) {
    // Fresh for each text, because GCM must not use a nonce twice with one key.
    const nonce = randomBytes(12);
    const cipher = createCipheriv('aes-256-gcm', readKey(), nonce);
    const body = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
    // Nonce 12 bytes, tag 16, then the body: a text of 5 bytes becomes 33.
    return Buffer.concat([nonce, cipher.getAuthTag(), body]);
  },

  async decryptStringAsync(encrypted: Buffer) {
    const decipher = createDecipheriv('aes-256-gcm', readKey(), encrypted.subarray(0, 12));
    // Must precede `final()`, which throws if the data or the key does not match the tag.
    decipher.setAuthTag(encrypted.subarray(12, 28));
    const result =
      decipher.update(encrypted.subarray(28), undefined, 'utf8') + decipher.final('utf8');
    return { result, shouldReEncrypt: false };
  },
};
