import './checkNode.mjs';

import { installChromium } from './installChromium.mjs';
import { installPackages } from './installPackages.mjs';
import { run } from './run.mjs';

process.chdir(`${import.meta.dirname}/..`);

const npmScript = (name) => () => run('npm', 'run', '--silent', name);

const steps = {
  packages: installPackages,
  Chromium: installChromium,
  types: npmScript('types'),
  lint: npmScript('lint'),
  'unit tests': npmScript('unit'),
  build: npmScript('build'),
  'end-to-end tests': npmScript('e2e'),
};

for (const [name, step] of Object.entries(steps)) {
  const start = performance.now();
  const exitCode = step();
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${exitCode === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (exitCode !== 0) process.exit(exitCode);
}
