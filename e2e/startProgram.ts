import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';

/** A launch of the built program on `dev/desktop`; `address` stays undefined when it ends at once. */
export const startProgram = async (userDataFolder: string, port = '0') => {
  const child = spawn(
    process.execPath,
    [
      ...['--import', 'tsx', 'dev/desktop/launch.ts', `--port=${port}`],
      `--user-data-dir=${userDataFolder}`,
    ],
    { stdio: ['ignore', 'pipe', 'inherit'] },
  );
  const ended = once(child, 'exit').then(([code]) => code as number | null);

  const readAddress = async () => {
    for await (const line of createInterface(child.stdout)) {
      const [address] = /http:\S+/.exec(line) ?? [];
      if (address) return address;
    }
    return undefined;
  };
  const address = await readAddress();
  child.stdout.resume();

  return {
    address,
    /** The exit code, once the program has ended by itself. */
    ended,
    async kill() {
      child.kill('SIGKILL');
      await ended;
    },
  };
};
