import { build, createBuilder } from 'vite';
import { readSourceState, rememberBuild } from './buildState.mjs';

const sourceState = readSourceState();
await build({ configFile: 'vite.config.ts', logLevel: 'warn' });
const shell = await createBuilder({ configFile: 'vite.shell.config.ts', logLevel: 'warn' });
await shell.buildApp();
rememberBuild(sourceState);
