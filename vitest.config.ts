import { fileURLToPath } from 'node:url';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import { defineConfig } from 'vitest/config';
import { pageSettings, shellSettings } from './build/settings.ts';

// Threads have the zone of their process.
process.env.TZ = 'UTC';

/** Anew for each project: vitest takes the definitions out of what it is given. */
const makeShared = () => ({
  plugins: [vanillaExtractPlugin()],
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
  testTimeout: 60_000,
  hookTimeout: 120_000,
  env: { TZ: NOON_ZONE },
} as const;

const KIT_SHARES = 4;
/** The workbench's checks run side by side, each share in a browser of its own. */
const kitProjects = Array.from({ length: KIT_SHARES }, (_, index) => ({
  ...makeShared(),
  test: {
    ...E2E,
    name: `kit ${index + 1}`,
    include: ['e2e/kit.test.ts'],
    globalSetup: ['e2e/serveKit.ts'],
    env: { ...E2E.env, KIT_SHARE: `${index + 1}/${KIT_SHARES}` },
  },
}));

/** On a busy machine a test that loads a whole program needs more than the usual 5 s. */
const UNIT = { testTimeout: 30_000, restoreMocks: true, unstubGlobals: true };

export default defineConfig({
  test: {
    projects: [
      ...kitProjects,
      {
        ...makeShared(),
        test: {
          ...UNIT,
          name: 'screens',
          environment: 'happy-dom',
          include: ['{src,dev}/**/*.test.tsx'],
          // Each file has its own globals, but not a process and a DOM to start.
          pool: 'vmThreads',
          // Its other form asks for a kind of module that these globals can't load.
          alias: { 'socketcluster-client': 'socketcluster-client/socketcluster-client.min.js' },
          server: { deps: { inline: ['socketcluster-client'] } },
        },
      },
      {
        ...makeShared(),
        test: {
          ...UNIT,
          name: 'unit',
          environment: 'node',
          include: ['{src,dev,build,scripts}/**/*.test.ts'],
        },
      },
      {
        ...makeShared(),
        test: {
          ...E2E,
          name: 'e2e',
          include: ['e2e/**/*.test.ts'],
          exclude: ['e2e/kit.test.ts'],
        },
      },
    ],
  },
});
