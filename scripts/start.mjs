/*
 * Brings up the local service and the desktop program, and ties their lives together. It first
 * checks that both ports are free, then installs packages and builds where that is needed, and
 * only then spawns the two children. Both are kept in one set, so that the exit of either, or a
 * signal, stops the other and ends this script.
 */
import './checkNode.mjs';
import './endWithParent.mjs';

import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { resolve } from 'node:path';
import { isBuildCurrent } from './buildState.mjs';
import { installPackages } from './installPackages.mjs';
import { giveUp, run } from './run.mjs';

const DESK_PORT = 4174;
const servicePort = Number(new URL(process.env.TAVRO_LOCAL_ORIGIN || 'http://127.0.0.1:4173').port);

process.chdir(resolve(import.meta.dirname, '..'));

/**
 * Tries to listen on the port: an error of any kind counts as taken. The outcome is awaited from
 * before the call to `listen`, so neither event can be missed.
 */
const isTaken = async (port) => {
  const server = createServer();
  const isFree = once(server, 'listening').then(
    () => true,
    () => false,
  );
  server.listen(port, '127.0.0.1');
  const answer = !(await isFree);
  server.close();
  return answer;
};

/** The desktop runtime's own program, where it has been downloaded. */
const findDesktopRuntime = () => {
  const pathFile = 'node_modules/electron/path.txt';
  if (!existsSync(pathFile)) return undefined;
  const program = resolve('node_modules/electron/dist', readFileSync(pathFile, 'utf8'));
  return existsSync(program) ? program : undefined;
};

const children = new Set();
let isEnding = false;

/**
 * The first call decides the exit code. Killing a child makes its own exit handler call this
 * again, and the flag turns that call away. A child that is still there after 5 seconds is killed
 * outright.
 */
const end = async (exitCode) => {
  if (isEnding) return;
  isEnding = true;
  for (const child of children) {
    child.kill();
    setTimeout(() => child.kill('SIGKILL'), 5000).unref();
  }
  await Promise.all([...children].map((child) => once(child, 'exit')));
  process.exit(exitCode);
};

const start = (command, ...args) => {
  const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  children.add(child);
  child.on('exit', (exitCode) => {
    children.delete(child);
    end(exitCode ?? 1);
  });
  return child;
};

const startTypeScript = (file, ...args) =>
  start(process.execPath, '--import=tsx', '--import=./scripts/endWithParent.mjs', file, ...args);

for (const port of [servicePort, DESK_PORT]) {
  if (await isTaken(port)) {
    giveUp(`Port ${port} is taken, perhaps by another "npm start": end that program first.`);
  }
}
if (installPackages() !== 0) giveUp('The packages could not be installed.');
if (!isBuildCurrent()) {
  console.log('Building…');
  if (run(process.execPath, 'scripts/build.mjs') !== 0) giveUp('The program could not be built.');
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end(0));

const service = startTypeScript('dev/service/main.ts');
const runtime = findDesktopRuntime();
const program = runtime
  ? start(runtime, '.', `--user-data-dir=${resolve('.cache/desktop-runtime')}`)
  : startTypeScript('dev/desktop/launch.ts', `--port=${DESK_PORT}`);

// Where to look comes last, where it stays in sight.
service.stdout.pipe(process.stdout);
// Until the service has written something, the program's output waits in its pipe, which keeps it
// below the service's first lines.
await once(service.stdout, 'data');
if (runtime) console.log('Look for the clock in your menu bar or taskbar.');
program.stdout.pipe(process.stdout);
