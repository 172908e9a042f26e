import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Desk, launchBrowser, makeUserFolder, openDesk } from './openDesk';
import { startProgram } from './startProgram';

const ACCOUNTS_INFO = '{"refreshToken":"a-very-secret-token"}';

let browser: Browser;
let user: Awaited<ReturnType<typeof makeUserFolder>>;

beforeAll(async () => {
  browser = await launchBrowser();
  user = await makeUserFolder();
});

afterAll(async () => {
  await browser?.close();
  await user?.remove();
});

const readStoredSignIn = ({ windowPage }: Desk) =>
  windowPage.evaluate(
    () =>
      new Promise((resolve) => {
        window.api.receive('response:stored-sign-in', resolve);
        window.api.send('request:stored-sign-in');
      }),
  );

test('the sign-in survives a quit and a crash, and no file holds it in the clear', async () => {
  const first = await openDesk(browser, user.userData);
  expect(await readStoredSignIn(first)).toBeNull();
  await first.windowPage.evaluate((text) => {
    window.api.send('replace:stored-sign-in', text);
  }, ACCOUNTS_INFO);
  expect(await readStoredSignIn(first)).toBe(ACCOUNTS_INFO);
  await first.icon.click({ button: 'right' });
  await first.page.getByRole('button', { name: 'Quit' }).click();
  expect(await first.program.ended).toBe(0);

  const files = (await readdir(user.folder, { recursive: true, withFileTypes: true })).filter(
    (entry) => entry.isFile(),
  );
  expect(files.map(({ name }) => name)).toContain('accountsInfo');
  for (const { parentPath, name } of files) {
    expect(await readFile(join(parentPath, name), 'latin1')).not.toContain('secret');
  }

  const second = await openDesk(browser, user.userData);
  expect(await readStoredSignIn(second)).toBe(ACCOUNTS_INFO);
  await second.close();

  const afterCrash = await openDesk(browser, user.userData);
  expect(await readStoredSignIn(afterCrash)).toBe(ACCOUNTS_INFO);
  await afterCrash.close();
});

test('a second launch ends itself and leaves the first as it was', async () => {
  const first = await openDesk(browser, user.userData);
  const second = await startProgram(user.userData);
  expect(second.address).toBeUndefined();
  expect(await second.ended).toBe(0);

  expect(await first.trayWindow.isVisible()).toBe(false);
  await first.icon.click();
  await first.trayWindow.waitFor({ state: 'visible' });
  await first.close();
});
