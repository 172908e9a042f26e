import type { Browser } from 'playwright-core';
import { buildPageFiles } from '../../pageFiles';
import { servePageFiles } from '../../servePageFiles';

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

/** A page with a year of the service in its store. */
export const openGrid = async (browser: Browser, service: string) => {
  const address = await servePageFiles(await buildGridPage());
  const page = await browser.newPage({ viewport: SIZE });
  page.on('pageerror', (error) => console.error(error));
  await page.goto(address);
  await page.waitForFunction(() => 'schedule' in globalThis);
  const numTasks = await page.evaluate((origin) => schedule.load(origin), service);
  if (numTasks < 100_000) throw new Error(`Only ${numTasks} tasks were loaded`);
  return page;
};
