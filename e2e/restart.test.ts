import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { chooseInMenu, pressOnCard, setTimerService } from './daySteps';
import { shareDesk } from './shareDesk';
import { OLIVIA, press, readIntroduction, SAM, seeDay, signInToDay, switchTo } from './signInSteps';
import { startProgram } from './startProgram';

const HOUR = 3600;
/** The file that keeps somebody signed in. */
const SIGN_IN = 'accountsInfo';

const getDesk = shareDesk();

const openWindow = async () => {
  const { icon, windowPage } = getDesk();
  await icon.click();
  return windowPage;
};

const startAgain = async () => {
  await getDesk().restart();
  return openWindow();
};

const quit = async () => {
  const { page: desktop, icon, program } = getDesk();
  await icon.click({ button: 'right' });
  await desktop.getByRole('button', { name: 'Quit' }).click();
  expect(await program.ended).toBe(0);
};

const readFiles = async () => {
  const options = { recursive: true, withFileTypes: true } as const;
  const entries = await readdir(getDesk().user.folder, options);
  const files = entries.filter((entry) => entry.isFile());
  return Promise.all(
    files.map(async ({ parentPath, name }) => ({
      name,
      text: await readFile(join(parentPath, name), 'latin1'),
    })),
  );
};

test('a second launch ends itself and shows the window of the first', async () => {
  const { user, trayWindow, icon } = getDesk();
  expect(await trayWindow.isVisible()).toBe(false);
  const second = await startProgram(user.userData);
  expect(second.address).toBeUndefined();
  expect(await second.ended).toBe(0);

  await trayWindow.waitFor({ state: 'visible' });
  await icon.click();
});

test('a time that couldn’t be saved before a quit can be saved after it', async () => {
  const { service, page: desktop } = getDesk();
  let page = await openWindow();
  await signInToDay(page, SAM);
  await pressOnCard(page, 'Checkout', 'Edit');
  setTimerService(service, 'unreachable');
  await press(page, 'Add time');
  await desktop.keyboard.press('Enter');
  await quit();

  setTimerService(service, 'well');
  page = await startAgain();
  const question = page.getByRole('dialog', { name: "Time entry wasn't saved" });
  await question.getByText('Checkout').waitFor();
  await question.getByRole('button', { name: 'Save' }).click();
  await page.getByText('01:00h logged').waitFor();
  await chooseInMenu(page, 'Sign out');
  await getDesk().icon.click();
});

test('who signed in stays so, through a quit, a night and a crash, until they sign out', async () => {
  const { service, page: desktop } = getDesk();
  let page = await openWindow();
  await signInToDay(page, OLIVIA);
  await quit();

  const files = await readFiles();
  expect(files.map(({ name }) => name)).toContain(SIGN_IN);
  for (const { text } of files) expect(text).not.toMatch(/token|olivia/i);

  page = await startAgain();
  await seeDay(page, 'Harbour Lane');

  service.expireTokens();
  service.setTokenLifetime({ seconds: 24 * HOUR });
  await desktop.clock.setFixedTime(Date.now() + 12 * HOUR * 1000);
  await chooseInMenu(page, 'Switch teams');
  await switchTo(page, 'Pier Nine');
  await readIntroduction(page);
  await seeDay(page, 'Pier Nine');

  page = await startAgain();
  await chooseInMenu(page, 'Sign out');
  await page.getByLabel('Email address').waitFor();
  // The shell removes it a moment after the page has let go.
  await expect.poll(async () => (await readFiles()).map(({ name }) => name)).not.toContain(SIGN_IN);

  page = await startAgain();
  await page.getByLabel('Email address').waitFor();
});
