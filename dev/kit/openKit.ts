import type { Page } from 'playwright-core';
import { build, type Plugin } from 'vite';
import config from './vite.config';

const ORIGIN = 'http://kit.localhost/';
const TYPES: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  css: 'text/css',
  woff2: 'font/woff2',
  svg: 'image/svg+xml',
};

/** Leaves out all entries but one: quicker, and safe from what is half written elsewhere. */
const onlyEntry = (name: string): Plugin => ({
  name: 'only-entry',
  enforce: 'pre',
  transform: {
    filter: { id: /loadEntries\.ts$/ },
    handler: (code) => code.replace('entries/*.tsx', `entries/${name}.tsx`),
  },
});

/** The workbench's files by their paths; they are written nowhere. */
export const buildKit = async (entry?: string) => {
  const result = await build({
    ...config,
    configFile: false,
    logLevel: 'error',
    plugins: [config.plugins, entry ? onlyEntry(entry) : []],
    build: { ...config.build, write: false },
  });
  const files = [result].flat().flatMap((each) => ('output' in each ? each.output : []));
  return new Map(
    files.map((file) => [file.fileName, file.type === 'chunk' ? file.code : file.source]),
  );
};

export type KitFiles = Awaited<ReturnType<typeof buildKit>>;

/** Whatever goes wrong in `page` or warns there; call it before the page opens. */
export const listenForComplaints = (page: Page, onComplaint: (complaint: string) => void) => {
  page.on('pageerror', (error) => onComplaint(String(error)));
  page.on('console', (message) => {
    if (/error|warning/.test(message.type())) onComplaint(message.text());
  });
};

/** Shows the workbench in `page` at an address such as "?only=button#button". */
export const openKit = async (page: Page, files: KitFiles, address: string) => {
  await page.route(`${ORIGIN}**`, (route) => {
    const path = new URL(route.request().url()).pathname.slice(1) || 'index.html';
    const body = files.get(path);
    if (body === undefined) return route.fulfill({ status: 404 });
    const contentType = TYPES[path.split('.').at(-1) ?? ''] ?? 'application/octet-stream';
    return route.fulfill({ body: Buffer.from(body), contentType });
  });
  await page.goto(`${ORIGIN}${address}`);
  await page.locator('main').waitFor();
  await page.locator('main:not(:has([aria-busy="true"]))').waitFor();
  await page.evaluate(() => document.fonts.ready.then(() => undefined));
};
