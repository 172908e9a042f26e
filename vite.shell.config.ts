import { builtinModules } from 'node:module';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { shellSettings } from './build/settings.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

const program = (entry: string, file: string, isFirst: boolean) => ({
  consumer: 'server' as const,
  resolve: { noExternal: true as const },
  build: {
    outDir: at('dist/shell'),
    emptyOutDir: isFirst,
    copyPublicDir: isFirst,
    target: 'node22',
    license: isFirst && { fileName: 'licenses.md' },
    rolldownOptions: {
      input: at(entry),
      external: ['electron', ...builtinModules, /^node:/],
      output: {
        format: 'cjs' as const,
        entryFileNames: file,
        chunkFileNames: '[name]-[hash].cjs',
        codeSplitting: isFirst,
      },
    },
  },
});

/**
 * The tray process, and the bridge that its windows load before their page. They are built apart:
 * a sandboxed bridge can load no file of its own, so it may share none with the shell.
 */
export default defineConfig({
  root: at('src'),
  publicDir: at('assets'),
  resolve: { alias: { '@': at('src') } },
  define: { __SHELL_SETTINGS__: JSON.stringify(shellSettings(process.env)) },
  environments: {
    shell: program('src/shell/main/main.ts', 'main.cjs', true),
    bridge: program('src/messenger/bridge.ts', 'bridge.cjs', false),
  },
  builder: {
    async buildApp({ build, environments: { shell, bridge } }) {
      if (shell) await build(shell);
      if (bridge) await build(bridge);
    },
  },
});
