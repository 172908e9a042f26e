import { readFile } from 'node:fs/promises';
import { transform } from 'rolldown/utils';
import type { PageFiles } from '../../pageFiles';

const PAGE = 'page/index.html';

/** Gives the built window page what answers it in place of the shell. */
export const addStandInForShell = async (files: PageFiles): Promise<PageFiles> => {
  const source = await readFile(`${import.meta.dirname}/standInForShell.ts`, 'utf8');
  const { code } = await transform('standInForShell.ts', source);
  const html = String(files.get(PAGE));
  const script = '<script type="module" src="/shell.js"></script>';
  return files.set('shell.js', code).set(PAGE, html.replace('<head>', `<head>${script}`));
};
