import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import { pageSettings } from './build/settings.ts';
import packageJson from './package.json' with { type: 'json' };

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

const settings = pageSettings(process.env);
const application = {
  platform: process.env.npm_config_platform || process.platform,
  version: packageJson.version,
};

const localService =
  settings.deploymentEnv === 'local'
    ? `${settings.localOrigin} ${settings.localOrigin.replace(/^http/, 'ws')}`
    : '';
const contentPolicy = [
  "default-src 'self'",
  "script-src 'self'",
  "style-src 'self' 'unsafe-inline'",
  "font-src 'self' data:",
  `img-src 'self' data: blob: https: ${localService}`,
  // Not 'self': to a page read from a file that is every file.
  `connect-src https: wss: ${localService}`,
  "object-src 'none'",
  "frame-src 'none'",
  "base-uri 'none'",
].join('; ');

/** The window page's cross-origin checks are off, so no script but its own may ever run there. */
const ownScriptsOnly: Plugin = {
  name: 'own-scripts-only',
  apply: 'build',
  transformIndexHtml: () => [
    {
      tag: 'meta',
      attrs: { 'http-equiv': 'Content-Security-Policy', content: contentPolicy },
      injectTo: 'head-prepend',
    },
  ],
};

/** The build lists the licences of scripts alone. */
const fontLicense: Plugin = {
  name: 'font-license',
  apply: 'build',
  generateBundle() {
    const source = readFileSync(at('node_modules/@fontsource-variable/inter/LICENSE'));
    this.emitFile({ type: 'asset', fileName: 'assets/inter-license.txt', source });
  },
};

/** The pages that the shell's windows load. */
export default defineConfig({
  root: at('src'),
  base: './',
  resolve: { alias: { '@': at('src') } },
  define: {
    __PAGE_SETTINGS__: JSON.stringify(settings),
    __APPLICATION__: JSON.stringify(application),
    // What the live-update client calls the page's global object.
    global: 'globalThis',
  },
  plugins: [vanillaExtractPlugin(), react(), ownScriptsOnly, fontLicense],
  build: {
    outDir: at('dist/pages'),
    emptyOutDir: true,
    target: 'chrome140',
    license: { fileName: 'licenses.md' },
    // In kB; the pages are read from the disk.
    chunkSizeWarningLimit: 2000,
    // Each image stays a file of its own.
    assetsInlineLimit: 0,
    rolldownOptions: {
      input: {
        page: at('src/page/index.html'),
        about: at('src/shell/windows/About/index.html'),
      },
    },
  },
});
