import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';

const SOURCES = [
  'src',
  'assets',
  'build',
  'vite.config.ts',
  'vite.shell.config.ts',
  'package.json',
  'package-lock.json',
];
const MARK = 'dist/.built-from';

const filesUnder = (path) =>
  statSync(path).isDirectory()
    ? readdirSync(path, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile() && !entry.name.includes('.test.'))
        .map((entry) => `${entry.parentPath}/${entry.name}`)
    : [path];

/** Changes with every source file and with every build setting in the environment. */
export const readSourceState = () => {
  const hash = createHash('sha256');
  for (const file of SOURCES.flatMap(filesUnder).sort()) {
    const { mtimeMs, size } = statSync(file);
    hash.update(`${file} ${mtimeMs} ${size}\n`);
  }
  for (const name of Object.keys(process.env).sort()) {
    if (name.startsWith('TAVRO_')) hash.update(`${name}=${process.env[name]}\n`);
  }
  return hash.digest('hex');
};

export const isBuildCurrent = () =>
  existsSync(MARK) && readFileSync(MARK, 'utf8') === readSourceState();

export const rememberBuild = (sourceState) => writeFileSync(MARK, sourceState);
