import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Checks } from '../dev/kit/Checks';
import { findFocusFaults } from '../dev/kit/faults/findFocusFaults';
import { findOverflows } from '../dev/kit/faults/findOverflows';
import { buildKit, listenForComplaints, openKit } from '../dev/kit/openKit';
import type { PageFiles } from '../dev/pageFiles';
import { launchBrowser } from './openDesk';

const toName = (path: string) => path.replace(/^.*\/|\..*$/g, '');

// `KIT_ENTRY=button npm run e2e kit` builds and tests that entry alone.
const only = process.env.KIT_ENTRY;
const isAsked = (name: string) => !only || name === only;

const entries = Object.keys(import.meta.glob('../dev/kit/entries/*.tsx'))
  .map(toName)
  .filter(isAsked);
const checks = Object.entries(
  import.meta.glob<Checks>('../dev/kit/entries/*.checks.ts', { eager: true, import: 'default' }),
)
  .flatMap(([path, each]) =>
    Object.entries(each).map(([what, check]) => [toName(path), what, check] as const),
  )
  .filter(([name]) => isAsked(name));

let browser: Browser;
let files: PageFiles;
let sharedPage: Page;
let sharedComplaints: string[];

const openPage = async (address: string, options?: BrowserContextOptions) => {
  const page = await browser.newPage(options);
  const complaints: string[] = [];
  listenForComplaints(page, (complaint) => complaints.push(complaint));
  await openKit(page, files, address);
  return { page, complaints };
};

beforeAll(async () => {
  [browser, files] = await Promise.all([launchBrowser(), buildKit(only)]);
  const opened = await openPage('#none-yet', { reducedMotion: 'reduce' });
  sharedPage = opened.page;
  sharedComplaints = opened.complaints;
  // What turns or grows is measured as it is in the end.
  await sharedPage.addStyleTag({
    content: '*, ::before, ::after { animation: none !important; transition: none !important }',
  });
});
afterAll(() => browser?.close());

test('every file of the workbench loads', () => expect(sharedComplaints).toEqual([]));

test.each(entries)('%s: draws quietly and in its boxes, Tab reaches all of it', async (entry) => {
  sharedComplaints.length = 0;
  await sharedPage.evaluate((name) => {
    location.hash = name;
  }, entry);
  await sharedPage.locator(`#${entry}`).waitFor();

  const overflows = await sharedPage.evaluate(findOverflows);
  const focusFaults = await findFocusFaults(sharedPage);
  expect([...overflows, ...focusFaults, ...sharedComplaints]).toEqual([]);
});

test.each(checks)('%s: %s', async (entry, _, check) => {
  const { page, complaints } = await openPage(`?only=${entry}#${entry}`);
  await check(page);
  await page.close();
  expect(complaints).toEqual([]);
});
