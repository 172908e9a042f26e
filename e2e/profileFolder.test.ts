import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { delay } from '@/common/lib/promise';
import { EMAIL_HOST } from '../dev/service/company/people';
import { startService } from '../dev/service/startService';
import { findChromium } from '../scripts/findChromium.mjs';
import { chooseInMenu, getCard, pressOnCard } from './daySteps';
import { makeUserFolder, openDesk } from './openDesk';
import { press, SAM, signInToDay } from './signInSteps';

const NOTES = 'Ask for the prices';
/** The test browser's own, which the program's runtime doesn't have. */
const BROWSERS = /^((Web|Login) Data|(Session|Tabs)_)/;

const findTexts = async (folder: string, texts: string[]) => {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile() && !BROWSERS.test(entry.name));
  const found = files.map(async ({ parentPath, name }) => {
    const content = await readFile(join(parentPath, name));
    const isIn = (text: string) =>
      content.includes(text, 0, 'utf8') || content.includes(text, 0, 'utf16le');
    return texts.filter(isIn).map((text) => `${join(parentPath, name)}: ${text}`);
  });
  return (await Promise.all(found)).flat();
};

test('after a sign-out the browser’s folder holds no notes and no addresses', async () => {
  const service = await startService();
  const user = await makeUserFolder();
  const profile = join(user.folder, 'profile');
  const browser = await chromium.launchPersistentContext(profile, {
    executablePath: findChromium(),
    args: [`--host-resolver-rules=MAP 127.0.0.1:4173 ${new URL(service.origin).host}`],
  });
  const desk = await openDesk(browser, user.userData);
  onTestFinished(async () => {
    await desk.close().catch(() => undefined);
    await browser.close();
    await service.close();
    await user.remove();
  });
  await desk.icon.click();
  const { windowPage: page } = desk;
  await signInToDay(page, SAM);
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  // Typed ones would stand in the program's own storage for as long as they wait to be saved.
  const entry = service.companies[0]?.loggedTimes.at(-1);
  const path = `logged-time/${entry?.logged_time_id}`;
  await service.changeAs({ email: SAM, method: 'PUT', path, body: { ...entry, notes: NOTES } });
  await pressOnCard(page, 'Checkout', 'Edit');
  await page.getByLabel('Task details').getByText(NOTES).waitFor();
  await press(page, 'Hide details');
  await chooseInMenu(page, 'Sign out');
  await page.getByLabel('Email address').waitFor();
  await delay(6000);
  await browser.close();
  expect(await findTexts(profile, [NOTES, EMAIL_HOST])).toEqual([]);
});
