import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Browser } from 'playwright-core';
import { transform } from 'rolldown/utils';
import { buildPageFiles, getContentType, type PageFiles } from '../../pageFiles';

/** The window page as it ships; or, for comparison, with nothing where the day would be. */
export const buildWindowPage = async ({ isEmpty = false } = {}): Promise<PageFiles> => {
  const find = /^\.\.\/\.\.\/routes\/Timeline$/;
  const files = await buildPageFiles({
    configFile: 'vite.config.ts',
    logLevel: 'warn',
    resolve: {
      alias: isEmpty ? [{ find, replacement: `${import.meta.dirname}/EmptyTimeline.tsx` }] : [],
    },
  });
  const source = await readFile(`${import.meta.dirname}/standInForShell.ts`, 'utf8');
  const { code } = await transform('standInForShell.ts', source);
  return files.set('shell.js', code);
};

const withShell = (html: string) =>
  html.replace('<head>', '<head><script type="module" src="/shell.js"></script>');

/** On loopback, for a page that comes from elsewhere may not call a service that listens there. */
const serve = async (files: PageFiles) => {
  const server = createServer(({ url = '' }, response) => {
    const { pathname } = new URL(url, 'http://page');
    const file = files.get(pathname.slice(1));
    const body = pathname.endsWith('.html') ? withShell(String(file)) : file;
    const type = getContentType(pathname);
    response.writeHead(body === undefined ? 404 : 200, { 'content-type': type }).end(body);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  // Ends with the benchmark.
  server.unref();
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
};

/** A page of the window's size, and what opens these files in it as the shell does. */
export const makeWindowPage = async (browser: Browser, files: PageFiles) => {
  const context = await browser.newContext({ viewport: { width: 320, height: 540 } });
  const page = await context.newPage();
  const address = `${await serve(files)}/page/index.html?DEPLOYMENT_ENV=local`;
  return { page, open: () => page.goto(address) };
};
