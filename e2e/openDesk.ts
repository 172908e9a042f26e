import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import type { PageBridge } from '@/messenger/messages';
import { findChromium } from '../scripts/findChromium.mjs';
import { startProgram } from './startProgram';

declare global {
  interface Window {
    api: PageBridge;
  }
}

export const launchBrowser = () => chromium.launch({ executablePath: findChromium() });

/** A folder that stands for one user's machine; `key` files of the desk stand beside `userData`. */
export const makeUserFolder = async () => {
  const folder = await mkdtemp(join(tmpdir(), 'desk-'));
  return {
    folder,
    userData: join(folder, 'data'),
    remove: () => rm(folder, { recursive: true, force: true }),
  };
};

const findFrame = async (page: Page, path: string) => {
  const element = await page.waitForSelector(`iframe[src*="${path}"]`, { state: 'attached' });
  const frame = await element.contentFrame();
  if (!frame) throw new Error(`${path} has no frame`);
  await frame.waitForFunction(() => 'api' in window);
  return frame;
};

/** The program, running, with its desk open in the browser. */
export const openDesk = async (browser: Browser, userData: string) => {
  const program = await startProgram(userData);
  if (!program.address) throw new Error('The program ended before it had a desk');
  const page = await browser.newPage();
  await page.goto(program.address);
  return {
    address: program.address,
    program,
    page,
    icon: page.locator('#tray'),
    trayWindow: page.locator('section:has(iframe[src*="/page/"])'),
    aboutWindows: page.locator('section:has(iframe[src*="/About/"])'),
    windowPage: await findFrame(page, '/page/'),
    async close() {
      await program.kill();
      await page.close();
    },
  };
};

export type Desk = Awaited<ReturnType<typeof openDesk>>;
