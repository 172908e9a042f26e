import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser, WebSocketRoute } from 'playwright-core';
import { addStandInForShell } from '../../dev/bench/window/addStandInForShell';
import type { PageFiles } from '../../dev/pageFiles';
import { PAGE_PATIENCE } from '../../dev/patience';
import { servePageFiles } from '../../dev/servePageFiles';
import { readIntroduction, SAM, seeDay, signIn } from '../signInSteps';

const PAGES = join(import.meta.dirname, '../../dist/pages');

/** The built window page, with what answers it in place of the shell. */
const readFiles = async (): Promise<PageFiles> => {
  const entries = await readdir(PAGES, { recursive: true, withFileTypes: true });
  const files: PageFiles = new Map();
  for (const entry of entries.filter((each) => each.isFile())) {
    const path = join(entry.parentPath, entry.name);
    files.set(path.slice(PAGES.length + 1), await readFile(path));
  }
  return addStandInForShell(files);
};

export const serveWindowPage = async () =>
  `${await servePageFiles(await readFiles())}/page/index.html?DEPLOYMENT_ENV=local`;

/** Sam's day on a machine of its own. */
export const openDay = async (browser: Browser, address: string, storageState?: SignedIn) => {
  const context = await browser.newContext({
    viewport: { width: 320, height: 540 },
    // What moves is drawn sixty times a second.
    reducedMotion: 'reduce',
    ...(storageState && { storageState }),
  });
  context.setDefaultTimeout(PAGE_PATIENCE);
  const page = await context.newPage();
  let connections: { page: WebSocketRoute; service: WebSocketRoute; isLost: boolean }[] = [];
  await page.routeWebSocket(/_sockjs/, (pageEnd) => {
    const connection = { page: pageEnd, service: pageEnd.connectToServer(), isLost: false };
    connections.push(connection);
    connection.service.onMessage((message) => {
      if (!connection.isLost) pageEnd.send(message);
    });
  });
  await page.goto(address, { waitUntil: 'commit' });
  return {
    page,
    /** Nothing that the service tells arrives any more, and nothing says so. */
    loseConnection: () => {
      for (const connection of connections) connection.isLost = true;
    },
    /** The page is told that the connection has broken, and may have another. */
    breakConnection: async () => {
      const broken = connections;
      connections = [];
      for (const connection of broken) {
        await connection.page.close({ code: 1001 });
        await connection.service.close();
      }
    },
  };
};

/** What a machine keeps on which Sam has signed in; any service knows its tokens. */
export const signInOnce = async (browser: Browser, address: string) => {
  const { page } = await openDay(browser, address);
  await signIn(page.mainFrame(), SAM);
  await readIntroduction(page.mainFrame());
  await seeDay(page.mainFrame(), 'Harbour Lane');
  return page.context().storageState();
};

export type SignedIn = Awaited<ReturnType<typeof signInOnce>>;
export type OpenDay = Awaited<ReturnType<typeof openDay>>;
