import type { Browser } from 'playwright-core';
import { buildPageFiles, getContentType, type PageFiles } from '../../pageFiles';

const SIZE = { width: 1440, height: 900 };

const buildGridPage = () =>
  buildPageFiles({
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

const FOLDER = '/grid/';

const writePage = (files: PageFiles) => {
  const styles = [...files.keys()].filter((name) => name.endsWith('.css'));
  const links = styles.map((name) => `<link rel="stylesheet" href="${name}">`).join('');
  return `<!doctype html>${links}<body style="margin:0"><script type="module" src="grid.js"></script>`;
};

/** A page that the service itself seems to serve, with a year in its store. */
export const openGrid = async (browser: Browser, origin: string) => {
  const files = await buildGridPage();
  const page = await browser.newPage({ viewport: SIZE });
  page.on('pageerror', (error) => console.error(error));
  await page.route(`${origin}${FOLDER}**`, (route) => {
    const name = new URL(route.request().url()).pathname.slice(FOLDER.length);
    const file = name ? files.get(name) : writePage(files);
    if (file === undefined) return route.fulfill({ status: 404 });
    const contentType = getContentType(name || 'index.html');
    return route.fulfill({ contentType, body: Buffer.from(file) });
  });
  await page.goto(origin + FOLDER);
  await page.waitForFunction(() => 'schedule' in globalThis);
  const numTasks = await page.evaluate(() => schedule.load());
  if (numTasks < 100_000) throw new Error(`Only ${numTasks} tasks were loaded`);
  return page;
};
