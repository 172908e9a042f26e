import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { makeCompany } from '../dev/service/company/makeCompany';
import { chooseInMenu, getCard, pressOnCard, setTimerService } from './daySteps';
import { shareDesk } from './shareDesk';
import {
  OLIVIA,
  openSignIn,
  press,
  readIntroduction,
  SAM,
  seeDay,
  signInToDay,
  switchTo,
} from './signInSteps';
import { startProgram } from './startProgram';

const HOUR = 3600;
/** The file that keeps somebody signed in. */
const SIGN_IN = 'accountsInfo';

const getDesk = shareDesk();

/** Nobody has worked there, or signed in on the machine, before. */
const signInAnew = async (email: string) => {
  const { service } = getDesk();
  Object.assign(service.companies[0] ?? {}, makeCompany(formatToTavroDate(new Date())));
  const page = await openSignIn(getDesk());
  await signInToDay(page, email);
  return page;
};

const startAgain = async () => {
  await getDesk().restart();
  const { icon, windowPage } = getDesk();
  await icon.click();
  return windowPage;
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
  await getDesk().restart();
  const { user, trayWindow } = getDesk();
  expect(await trayWindow.isVisible()).toBe(false);
  const second = await startProgram(user.userData);
  expect(second.address).toBeUndefined();
  expect(await second.ended).toBe(0);

  await trayWindow.waitFor({ state: 'visible' });
});

test('a time that couldn’t be saved before a quit can be saved after it', async () => {
  const { service, page: desktop } = getDesk();
  let page = await signInAnew(SAM);
  await pressOnCard(page, 'Checkout', 'Edit');
  setTimerService(service, 'unreachable');
  await press(page, 'Add time');
  await desktop.keyboard.press('Enter');
  await quit();

  setTimerService(service, 'well');
  page = await startAgain();
  const question = page.getByRole('dialog', { name: "Time entry wasn't saved" });
  await question.getByText('Checkout').waitFor();
  await question.getByRole('button', { name: 'Save', exact: true }).click();
  await page.getByText('01:00h logged').waitFor();
});

test('a start and notes that found no network are asked about by name after a quit, and saved', async () => {
  const { service, page: desktop } = getDesk();
  let page = await signInAnew(SAM);
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page, 'Checkout', 'Edit');
  await page.getByRole('textbox', { name: 'Task notes' }).click();
  await desktop.keyboard.type('Ask for the prices');
  service.fail({ path: '', lost: 'before', times: Number.POSITIVE_INFINITY });
  await press(page, 'Save notes');
  await press(page, 'Hide details');
  await pressOnCard(page, 'Design review', 'Start timer');
  await quit();

  service.recover();
  const { timers = [], loggedTimes = [] } = service.companies[0] ?? {};
  const timer = timers.find(({ active }) => active);
  const hour = 60 * 60_000;
  const started = Number(timer?.start_timestamp);
  Object.assign(timer ?? {}, { active: false, end_timestamp: started + hour, long_running: true });
  page = await startAgain();
  for (const [title, ...texts] of [
    ["Notes weren't saved", 'Checkout'],
    [
      "Time entry wasn't saved",
      'Design review',
      /saving doesn’t start it. If you save, Checkout ends at .+, else at /,
    ],
  ]) {
    const question = page.getByRole('dialog', { name: title });
    for (const text of texts) await question.getByText(text).waitFor();
    await question.getByRole('button', { name: 'Save', exact: true }).click();
  }
  await expect.poll(() => loggedTimes.map(({ notes }) => notes)).toContain('Ask for the prices');
  await expect
    .poll(() => Number(timers.find(({ _id }) => _id === timer?._id)?.end_timestamp) - started)
    .toBeLessThan(hour / 10);
  await expect.poll(() => page.evaluate(() => localStorage.getItem('unsavedTimes'))).toBe('[]');
});

test('who signed in stays so, through a quit, a night and a crash, until they sign out', async () => {
  const { service, page: desktop } = getDesk();
  onTestFinished(() => desktop.clock.setSystemTime(Date.now()));
  let page = await signInAnew(OLIVIA);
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
