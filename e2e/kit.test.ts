import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import type { Checks } from '../dev/kit/Checks';
import { findFocusFaults } from '../dev/kit/faults/findFocusFaults';
import { findOverflows } from '../dev/kit/faults/findOverflows';
import { listenForComplaints, openKit } from '../dev/kit/openKit';
import { launchBrowser } from './openDesk';

const toName = (path: string) => path.replace(/^.*\/|\..*$/g, '');

// `KIT_ENTRY=button npm run e2e kit` builds and tests that entry alone.
const only = process.env.KIT_ENTRY;
const isAsked = (name: string) => !only || name === only;

/** Which share of all checks is this process's, such as "2/4". */
const [share = 1, numShares = 1] = (process.env.KIT_SHARE ?? '1/1').split('/').map(Number);
const isInShare = (_: unknown, index: number) => index % numShares === share - 1;

const entries = Object.keys(import.meta.glob('../dev/kit/entries/*.tsx'))
  .map(toName)
  .filter(isAsked)
  .filter(isInShare);
const checks = Object.entries(
  import.meta.glob<Checks>('../dev/kit/entries/*.checks.ts', { eager: true, import: 'default' }),
)
  .flatMap(([path, each]) =>
    Object.entries(each).map(([what, check]) => [toName(path), what, check] as const),
  )
  .filter(([name]) => isAsked(name))
  .filter(isInShare);

const VIEWPORT = { width: 1280, height: 720 };

let browser: Browser;
let sharedPage: Page;
const sharedComplaints: string[] = [];
/** At rest between two checks. */
let restingPage: Page | undefined;

/** Whatever a check may have changed; a new page would cost a process each time. */
const putBack = async (page: Page) => {
  const context = page.context();
  const others = context.pages().filter((each) => each !== page);
  await Promise.all(others.map((each) => each.close()));
  await context.setOffline(false);
  await context.grantPermissions(['clipboard-write']);
  // Tab may have led out of the page, and then the clipboard takes nothing from it.
  await page.locator('main').click({ position: { x: 1, y: 1 }, force: true });
  await page.evaluate(async () => {
    localStorage.clear();
    sessionStorage.clear();
    await navigator.clipboard.writeText('');
  });
  page.removeAllListeners();
  await Promise.all([
    page.mouse.move(0, 0),
    page.unrouteAll(),
    context.unrouteAll(),
    context.clearPermissions(),
    context.clearCookies(),
    page.setViewportSize(VIEWPORT),
    page.emulateMedia({ colorScheme: null, forcedColors: null, media: null, reducedMotion: null }),
  ]);
  await page.goto('about:blank');
};

beforeAll(async () => {
  browser = await launchBrowser();
  sharedPage = await browser.newPage({ viewport: VIEWPORT, reducedMotion: 'reduce' });
  listenForComplaints(sharedPage, (complaint) => sharedComplaints.push(complaint));
  await openKit(sharedPage, inject('kitOrigin'), '#none-yet');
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
  const page = restingPage ?? (await browser.newPage({ viewport: VIEWPORT }));
  // After a failure the next check gets a new one.
  restingPage = undefined;
  const complaints: string[] = [];
  listenForComplaints(page, (complaint) => complaints.push(complaint));
  await openKit(page, inject('kitOrigin'), `?only=${entry}#${entry}`);
  await check(page);
  expect(complaints).toEqual([]);
  await putBack(page);
  restingPage = page;
});
