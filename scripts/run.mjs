import { spawnSync } from 'node:child_process';

/** Ends this script with one sentence in place of a stack. */
export const giveUp = (sentence, exitCode = 1) => {
  console.error(sentence);
  process.exit(exitCode);
};

/** Runs a command in the open; what it returns is its exit code. */
export const run = (command, ...args) => {
  const isShellNeeded = process.platform === 'win32';
  const { status, error } = spawnSync(command, args, { stdio: 'inherit', shell: isShellNeeded });
  if (error) giveUp(`${command} can't be run: ${error.message}`);
  return status ?? 1;
};
