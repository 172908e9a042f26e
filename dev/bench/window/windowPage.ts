import type { Browser } from 'playwright-core';
import { buildPageFiles, type PageFiles } from '../../pageFiles';
import { servePageFiles } from '../../servePageFiles';
import { addStandInForShell } from './addStandInForShell';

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
  return addStandInForShell(files);
};

/** A page of the window's size, and what opens these files in it as the shell does. */
export const makeWindowPage = async (browser: Browser, files: PageFiles) => {
  const context = await browser.newContext({ viewport: { width: 320, height: 540 } });
  const page = await context.newPage();
  // The program reads its pages from files, of which the browser keeps nothing either.
  const origin = await servePageFiles(files, { maxAge: 0 });
  const address = `${origin}/page/index.html?DEPLOYMENT_ENV=local`;
  return { page, open: () => page.goto(address) };
};
