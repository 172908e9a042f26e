import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';

const IN_THE_OPEN = { stdio: 'inherit', shell: process.platform === 'win32' };

/** Ends this script with one sentence in place of a stack. */
export const giveUp = (sentence, exitCode = 1) => {
  console.error(sentence);
  process.exit(exitCode);
};

/** Runs a command in the open; what it returns is its exit code. */
export const run = (command, ...args) => {
  const { status, error } = spawnSync(command, args, IN_THE_OPEN);
  if (error) giveUp(`${command} can't be run: ${error.message}`);
  return status ?? 1;
};

/** As `run`, but others can run meanwhile. */
export const runBeside = async (command, ...args) => {
  const [exitCode] = await once(spawn(command, args, IN_THE_OPEN), 'close');
  return exitCode ?? 1;
};
