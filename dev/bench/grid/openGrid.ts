import type { Browser } from 'playwright-core';
import { build } from 'vite';

const SIZE = { width: 1440, height: 900 };

const buildGridPage = async () => {
  const result = await build({
    configFile: 'vite.config.ts',
    logLevel: 'warn',
    build: {
      write: false,
      cssCodeSplit: false,
      rolldownOptions: {
        input: 'dev/bench/grid/gridPage.tsx',
        output: { entryFileNames: 'grid.js' },
      },
    },
  });
  const files = [result].flat().flatMap((each) => ('output' in each ? each.output : []));
  return new Map(
    files.map((file) => [file.fileName, file.type === 'chunk' ? file.code : file.source]),
  );
};

const FOLDER = '/grid/';
const TYPES: Record<string, string> = { js: 'text/javascript', css: 'text/css' };

const writePage = (files: Map<string, unknown>) => {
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
    const contentType = TYPES[name.split('.').at(-1) ?? ''] ?? 'text/html';
    return route.fulfill({ contentType, body: Buffer.from(file) });
  });
  await page.goto(origin + FOLDER);
  await page.waitForFunction(() => 'schedule' in globalThis);
  const numTasks = await page.evaluate(() => schedule.load());
  if (numTasks < 100_000) throw new Error(`Only ${numTasks} tasks were loaded`);
  return page;
};
