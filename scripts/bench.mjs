import './checkNode.mjs';

import { installChromium } from './installChromium.mjs';
import { installPackages } from './installPackages.mjs';
import { run } from './run.mjs';

process.chdir(`${import.meta.dirname}/..`);

const words = process.argv.slice(2);
process.exit(
  installPackages() || installChromium() || run('npx', 'tsx', 'dev/bench/run.ts', ...words),
);
