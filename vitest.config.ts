import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { setFlagsFromString } from 'node:v8';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import { defineConfig } from 'vitest/config';
import type { VitestPluginContext } from 'vitest/node';
import { pageSettings, shellSettings } from './build/settings.ts';

// Threads have the zone of their process.
process.env.TZ = 'UTC';

// Threads have the flags of their process, too; new memory for each costs more than tidying it.
setFlagsFromString('--max-semi-space-size=2');

/** Where files have their own globals, a single worker would give all of them the same. */
const keepFilesApart = {
  name: 'keep-files-apart',
  configureVitest({ project: { config }, vitest }: VitestPluginContext) {
    const isAlone = (config.maxWorkers || vitest.config.maxWorkers) === 1;
    if (isAlone && config.pool === 'vmThreads') config.isolate = true;
  },
};

/** Anew for each project: vitest takes the definitions out of what it is given. */
const makeShared = () => ({
  // Else it would look at every file first, only to stop at once.
  server: { watch: process.argv.includes('run') ? null : undefined },
  plugins: [vanillaExtractPlugin(), keepFilesApart],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  define: {
    __PAGE_SETTINGS__: JSON.stringify(pageSettings({})),
    __SHELL_SETTINGS__: JSON.stringify(shellSettings({})),
  },
});

/**
 * Where it is noon now: a test in which a day ends sets the clock itself, and the others have none
 * end while they run.
 */
const hoursPastNoon = new Date().getUTCHours() - 12;
const NOON_ZONE = `Etc/GMT${hoursPastNoon < 0 ? '' : '+'}${hoursPastNoon}`;

const E2E = {
  environment: 'node',
  testTimeout: 120_000,
  hookTimeout: 120_000,
  // A busy machine may not draw for longer than the usual second.
  expect: { poll: { timeout: 20_000 } },
  env: { TZ: NOON_ZONE },
} as const;

/** A single one would have to start anew for each file of the unit tests. */
const WORKERS = Math.max(2, availableParallelism() - 1);

/**
 * The workbench's checks run side by side, each share in a browser of its own. Projects start in
 * the order of their names, and these take longest.
 */
const KIT_SHARES = Math.ceil(WORKERS / 2);
const kitProjects = Array.from({ length: KIT_SHARES }, (_, index) => ({
  ...makeShared(),
  test: {
    ...E2E,
    name: `components ${index + 1}`,
    include: ['e2e/kit.test.ts'],
    globalSetup: ['e2e/serveKit.ts'],
    env: { ...E2E.env, KIT_SHARE: `${index + 1}/${KIT_SHARES}` },
  },
}));

/**
 * Only a process of its own can move to another time zone, and gives what HTTP brings the same
 * `Object` and `Error` as the test has.
 */
const IN_PROCESSES = 'src/**/*.{http,zones}.test.ts';

/** The storage that newer Nodes have of their own would keep out that of the test's window. */
const DROP_STORAGE =
  'data:text/javascript,delete globalThis.localStorage;delete globalThis.sessionStorage';

/** On a busy machine a test that loads a whole program needs more than the usual 5 s. */
const UNIT = {
  testTimeout: 120_000,
  clearMocks: true,
  restoreMocks: true,
  unstubGlobals: true,
  setupFiles: ['src/libs/testing/waitPatiently.ts'],
};

/** Each file has its own globals, but not a thread or a process to start. */
const IN_OWN_GLOBALS = {
  ...UNIT,
  pool: 'vmThreads' as const,
  // Its other form asks for a kind of module that these globals can't load.
  alias: { 'socketcluster-client': 'socketcluster-client/socketcluster-client.min.js' },
  server: { deps: { inline: ['socketcluster-client'] } },
};

export default defineConfig({
  test: {
    maxWorkers: WORKERS,
    projects: [
      ...kitProjects,
      {
        ...makeShared(),
        test: {
          ...IN_OWN_GLOBALS,
          name: 'screens',
          environment: 'happy-dom',
          include: ['{src,dev}/**/*.test.tsx'],
        },
      },
      {
        ...makeShared(),
        test: {
          ...IN_OWN_GLOBALS,
          name: 'unit',
          include: ['{src,dev,build,scripts}/**/*.test.ts'],
          exclude: [IN_PROCESSES],
        },
      },
      {
        ...makeShared(),
        test: {
          ...UNIT,
          name: 'unit in processes',
          include: [IN_PROCESSES],
          execArgv: ['--import', DROP_STORAGE],
        },
      },
      {
        ...makeShared(),
        test: {
          ...E2E,
          name: 'e2e',
          // What they load takes a while, and keeps nothing of one file for the next.
          isolate: false,
          include: ['e2e/**/*.test.ts'],
          exclude: ['e2e/kit.test.ts'],
        },
      },
    ],
  },
});
