import type { Browser } from 'playwright-core';
import { buildPageFiles, getContentType } from '../../pageFiles';

const SIZE = { width: 1440, height: 900 };

const buildGridPage = async () => {
  const files = await buildPageFiles({
    configFile: 'vite.config.ts',
    logLevel: 'warn',
    build: {
      cssCodeSplit: false,
      rolldownOptions: {
        input: 'dev/bench/grid/gridPage.tsx',
        output: { entryFileNames: 'grid.js' },
      },
    },
  });
  const styles = [...files.keys()].filter((name) => name.endsWith('.css'));
  const links = styles.map((name) => `<link rel="stylesheet" href="${name}">`).join('');
  return files.set(
    'index.html',
    `<!doctype html>${links}<body style="margin:0"><script type="module" src="grid.js"></script>`,
  );
};

const FOLDER = '/grid/';

/**
 * A page with a year of the service in its store. It seems to come from the service itself, for
 * there a page of the web app asks for more as it scrolls.
 */
export const openGrid = async (browser: Browser, service: string) => {
  const files = await buildGridPage();
  const page = await browser.newPage({ viewport: SIZE });
  page.on('pageerror', (error) => console.error(error));
  await page.route(`${service}${FOLDER}**`, (route) => {
    const name = new URL(route.request().url()).pathname.slice(FOLDER.length) || 'index.html';
    const file = files.get(name);
    return file === undefined
      ? route.fulfill({ status: 404 })
      : route.fulfill({ contentType: getContentType(name), body: Buffer.from(file) });
  });
  await page.goto(service + FOLDER);
  await page.waitForFunction(() => 'schedule' in globalThis);
  const numTasks = await page.evaluate(() => schedule.load());
  if (numTasks < 100_000) throw new Error(`Only ${numTasks} tasks were loaded`);
  return page;
};
