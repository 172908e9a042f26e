import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Frame, type Page } from 'playwright-core';
import type { PageBridge } from '@/messenger/messages';
import { socketPath } from '../dev/desktop/instanceLock';
import { PAGE_PATIENCE } from '../dev/patience';
import { findChromium } from '../scripts/findChromium.mjs';
import { startProgram } from './startProgram';

declare global {
  interface Window {
    api: PageBridge;
  }
}

/** No page of a test lives long enough to win back what optimising its code costs. */
const SHORT_LIVED = ['--js-flags=--no-opt,--no-maglev'];

/**
 * With a service of the test's own, pages find that one where they look for "local". Whoever
 * measures speed gives flags of its own, or none.
 */
export const launchBrowser = (service?: { origin: string }, flags = SHORT_LIVED) =>
  chromium.launch({
    executablePath: findChromium(),
    args: service
      ? [`--host-resolver-rules=MAP 127.0.0.1:4173 ${new URL(service.origin).host}`, ...flags]
      : flags,
  });

/** A folder that stands for one user's machine; `key` files of the desk stand beside `userData`. */
export const makeUserFolder = async () => {
  const folder = await mkdtemp(join(tmpdir(), 'desk-'));
  const userData = join(folder, 'data');
  return {
    folder,
    userData,
    remove: async () => {
      // A program that was killed leaves it behind.
      await rm(socketPath(userData), { force: true });
      await rm(folder, { recursive: true, force: true });
    },
  };
};

/**
 * Waits for the first screen of a page that `leavePage` hasn't left. Until then a page asks the
 * shell who is signed in, and moves to addresses of its own.
 */
const seeScreen = (page: Frame) =>
  page
    .locator('html:not([data-left]) #root :is(button, input)')
    .first()
    .waitFor({ state: 'attached' });

/** Does what brings the window a new page, and waits until that one shows a screen. */
export const leavePage = async (page: Frame, leave: () => Promise<unknown>) => {
  await page.evaluate(() => document.documentElement.setAttribute('data-left', ''));
  await leave();
  await seeScreen(page);
};

const findWindowPage = async (page: Page) => {
  const element = await page.waitForSelector('iframe[src*="/page/"]', { state: 'attached' });
  const frame = await element.contentFrame();
  if (!frame) throw new Error('The window has no page');
  await seeScreen(frame);
  return frame;
};

type Program = Awaited<ReturnType<typeof startProgram>>;

const showDesk = async (page: Page, program: Program) => {
  const { address } = program;
  if (!address) throw new Error('The program ended before it had a desk');
  page.setDefaultTimeout(PAGE_PATIENCE);
  await page.goto(address);
  return {
    address,
    program,
    page,
    icon: page.locator('#tray'),
    trayWindow: page.locator('section:has(iframe[src*="/page/"])'),
    aboutWindows: page.locator('section:has(iframe[src*="/About/"])'),
    windowPage: await findWindowPage(page),
    async close() {
      await program.kill();
      await page.close();
    },
  };
};

const start = async (page: Page, userData: string, port?: string) => {
  const program = await startProgram(userData, port);
  return showDesk(page, program).catch(async (error) => {
    // Nobody else could end it.
    await program.kill();
    throw error;
  });
};

/** The program, running, with its desk open in the browser. */
export const openDesk = async (browser: { newPage: () => Promise<Page> }, userData: string) =>
  start(await browser.newPage(), userData);

/** Ends the program if it still runs. The next one finds all that was stored, and the same desk. */
export const restartDesk = async ({ program, page, address }: Desk, userData: string) => {
  await program.kill();
  return start(page, userData, new URL(address).port);
};

export type Desk = Awaited<ReturnType<typeof start>>;
