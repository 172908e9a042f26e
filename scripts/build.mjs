import './checkNode.mjs';

import { readSourceState, rememberBuild } from './buildState.mjs';
import { installPackages } from './installPackages.mjs';
import { giveUp } from './run.mjs';

if (installPackages() !== 0) giveUp('The packages could not be installed.');
const { build, createBuilder } = await import('vite');

const sourceState = readSourceState();
await build({ configFile: 'vite.config.ts', logLevel: 'warn' });
const shell = await createBuilder({ configFile: 'vite.shell.config.ts', logLevel: 'warn' });
await shell.buildApp();
rememberBuild(sourceState);
