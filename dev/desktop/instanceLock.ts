import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** A short name of its own for each user-data folder: socket paths may have about 100 characters. */
export const socketPath = (userDataFolder: string) => {
  const name = `desktop-${createHash('sha256').update(userDataFolder).digest('hex').slice(0, 16)}`;
  return process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);
};

const listen = (path: string, onConnection: () => void) =>
  new Promise<boolean>((resolve, reject) => {
    const server = createServer((connection) => {
      connection.end();
      onConnection();
    });
    server.once('error', (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' ? resolve(false) : reject(error),
    );
    server.listen(path, () => resolve(true)).unref();
  });

const isAnswered = (path: string) =>
  new Promise<boolean>((resolve) => {
    const connection = connect(path, () => resolve(true));
    connection.once('error', () => resolve(false));
    connection.unref();
  });

/** True for the first process of a user-data folder, until it ends; that one hears of the others. */
export const takeInstanceLock = async (userDataFolder: string, onSecondLaunch: () => void) => {
  const path = socketPath(userDataFolder);
  if (await listen(path, onSecondLaunch)) return true;
  if (await isAnswered(path)) return false;
  rmSync(path, { force: true });
  return listen(path, onSecondLaunch);
};
