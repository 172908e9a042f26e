import { fileURLToPath } from 'node:url';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import { defineConfig } from 'vitest/config';
import { pageSettings, shellSettings } from './build/settings.ts';

const shared = {
  plugins: [vanillaExtractPlugin()],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  define: {
    __PAGE_SETTINGS__: JSON.stringify(pageSettings({})),
    __SHELL_SETTINGS__: JSON.stringify(shellSettings({})),
  },
};

export default defineConfig({
  test: {
    projects: [
      {
        ...shared,
        test: {
          name: 'unit',
          environment: 'node',
          include: ['{src,dev,build,scripts}/**/*.test.{ts,tsx}'],
          // On a busy machine a test that loads a whole program needs more than the usual 5 s.
          testTimeout: 30_000,
          restoreMocks: true,
          unstubGlobals: true,
        },
      },
      {
        ...shared,
        test: {
          name: 'e2e',
          environment: 'node',
          include: ['e2e/**/*.test.ts'],
          testTimeout: 60_000,
          hookTimeout: 120_000,
          fileParallelism: false,
          // Real key strokes meet a busy machine; what is broken fails each time.
          retry: 2,
        },
      },
    ],
  },
});
