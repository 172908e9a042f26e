/*
 * Runs the project's checks group by group, timing each check and printing a line with its
 * outcome. Checks in one group start together, and the next group waits for all of them. A failure
 * ends the script after its group is done.
 */
import './checkNode.mjs';

import { installChromium } from './installChromium.mjs';
import { installPackages } from './installPackages.mjs';
import { runBeside } from './run.mjs';

process.chdir(`${import.meta.dirname}/..`);

const npmScript = (name) => () => runBeside('npm', 'run', '--silent', name);

/** One after the other; what stands together runs at once. */
const steps = [
  { packages: installPackages },
  { Chromium: installChromium },
  { types: npmScript('types'), lint: npmScript('lint'), build: npmScript('build') },
  { 'unit tests': npmScript('unit') },
  { 'end-to-end tests': npmScript('e2e') },
];

const carryOut = async ([name, step]) => {
  const start = performance.now();
  const exitCode = await step();
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${exitCode === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
  return exitCode;
};

for (const step of steps) {
  const exitCodes = await Promise.all(Object.entries(step).map(carryOut));
  // If types exit with 2 and lint with 1, the script exits with 2, as types stand first.
  const failure = exitCodes.find((exitCode) => exitCode !== 0);
  if (failure) process.exit(failure);
}
