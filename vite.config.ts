import { fileURLToPath } from 'node:url';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { pageSettings } from './build/settings';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The pages that the shell's windows load. */
export default defineConfig({
  root: at('src'),
  base: './',
  resolve: { alias: { '@': at('src') } },
  define: { __PAGE_SETTINGS__: JSON.stringify(pageSettings(process.env)) },
  plugins: [vanillaExtractPlugin(), react()],
  build: {
    outDir: at('dist/pages'),
    emptyOutDir: true,
    target: 'chrome140',
    rolldownOptions: {
      input: {
        page: at('src/page/index.html'),
        about: at('src/shell/windows/About/index.html'),
      },
    },
  },
});
