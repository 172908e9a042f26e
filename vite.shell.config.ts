import { builtinModules } from 'node:module';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { shellSettings } from './build/settings';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The tray process and the bridge that its windows load before their page. */
export default defineConfig({
  root: at('src'),
  resolve: { alias: { '@': at('src') } },
  define: { __SHELL_SETTINGS__: JSON.stringify(shellSettings(process.env)) },
  ssr: { noExternal: true },
  build: {
    ssr: true,
    outDir: at('dist/shell'),
    emptyOutDir: true,
    target: 'node22',
    rolldownOptions: {
      input: { main: at('src/shell/main/main.ts'), bridge: at('src/messenger/bridge.ts') },
      external: ['electron', ...builtinModules, /^node:/],
      output: { format: 'cjs', entryFileNames: '[name].cjs', chunkFileNames: '[name]-[hash].cjs' },
    },
  },
});
