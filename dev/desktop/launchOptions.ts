import { dirname, resolve } from 'node:path';
import { parseArgs } from 'node:util';

const { values } = parseArgs({
  strict: false,
  options: { port: { type: 'string' }, 'user-data-dir': { type: 'string' } },
});

const root = resolve(import.meta.dirname, '../..');

export const mainFile = resolve(root, 'dist/shell/main.cjs');
export const bridgeFile = resolve(dirname(mainFile), 'bridge.cjs');
export const pagesFolder = resolve(root, 'dist/pages');
export const packageFile = resolve(root, 'package.json');
export const port = Number(values.port ?? 4174);
export const userDataFolder = resolve(String(values['user-data-dir'] ?? `${root}/.cache/desktop`));
