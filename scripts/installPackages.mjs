import { existsSync, readFileSync } from 'node:fs';
import { run } from './run.mjs';

/** npm writes this list when an install is complete. */
const INSTALLED = 'node_modules/.package-lock.json';

const readPackages = (path) => JSON.parse(readFileSync(path, 'utf8')).packages;

const isInstalled = () => {
  if (!existsSync(INSTALLED)) return false;
  const installed = readPackages(INSTALLED);
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, { optional, version }]) =>
      path === '' || optional || installed[path]?.version === version,
  );
};

/** Returns the exit code of what had to be run. */
export const installPackages = () => {
  if (isInstalled()) return 0;
  console.log('Installing packages…');
  return run('npm', 'ci', '--include=dev');
};
