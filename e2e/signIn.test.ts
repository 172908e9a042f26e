import type { Frame } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { PASSWORD } from '../dev/service/company/signIns';
import { chooseInMenu } from './daySteps';
import { shareDesk } from './shareDesk';
import {
  OLIVIA,
  openSignIn,
  press,
  readIntroduction,
  SAM,
  seeDay,
  signIn,
  signInToDay,
} from './signInSteps';

const NOOR = 'noor@harbourlane.example';

const getDesk = shareDesk();
let page: Frame;

beforeEach(async () => {
  page = await openSignIn(getDesk());
});

test('the keyboard alone leads from the opened window to the day', async () => {
  const { keyboard } = getDesk().page;
  await page.locator('[name=email]:focus').waitFor();
  await keyboard.type(SAM);
  await keyboard.press('Tab');
  await keyboard.type(PASSWORD);
  await keyboard.press('Enter');
  await page.getByText('Task list').waitFor();
  await keyboard.press('Tab');
  for (let slide = 1; slide <= 3; slide += 1) await keyboard.press('Enter');
  await seeDay(page, 'Harbour Lane');
});

test('who is refused reads why and can try again at once', async () => {
  const { service } = getDesk();
  await signIn(page, SAM, 'wrong');
  await page.getByText('Incorrect email or password').waitFor();
  await signIn(page, 'rosa@harbourlane.example');
  await page.getByText('Your account has been disabled').waitFor();
  await signIn(page, 'kai@harbourlane.example');
  await page.getByText('North Quay needs single sign-on').waitFor();

  service.fail({ path: '/token', lost: 'before' });
  await signIn(page, SAM);
  await page.getByText('The service can’t be reached').waitFor();
  await page.getByLabel('Password').press('Enter');
  await readIntroduction(page);
  await seeDay(page, 'Harbour Lane');
});

test('a team that demands Google opens after a sign-in in the browser', async () => {
  await signIn(page, NOOR);
  await page.getByText('Saltworks needs you to sign in with Google').waitFor();
  const opened = getDesk().page.waitForEvent('popup');
  await press(page, 'Sign in with Google');
  const google = await opened;
  const closed = google.waitForEvent('close');
  await google.getByRole('button', { name: NOOR }).click();
  await closed;
  await readIntroduction(page);
  await seeDay(page, 'Saltworks');
});

test('everybody reads the introduction once', async () => {
  for (const [email, isNew] of [
    [SAM, true],
    ['priya@harbourlane.example', true],
    [SAM, false],
  ] as const) {
    await signIn(page, email);
    if (isNew) await readIntroduction(page);
    await chooseInMenu(page, 'Sign out');
  }
});

test('from the day no way leads back to the sign-in or the choice of a team', async () => {
  await signInToDay(page, OLIVIA);
  for (const path of ['/login', '/company-select', '/reset-password']) {
    await page.evaluate((to) => location.replace(`#${to}`), path);
    await page.waitForFunction(() => location.hash === '#/');
  }
  await seeDay(page, 'Harbour Lane');
});

test('of many teams the last can be reached, and says what it demands', async () => {
  for (const { accounts } of getDesk().service.companies.slice(2)) {
    const [own] = accounts;
    if (own) accounts.push({ ...own, account_id: own.account_id + 1, email: OLIVIA });
  }
  await signIn(page, OLIVIA);
  await readIntroduction(page);
  await page.getByRole('button', { name: 'Saltworks' }).click();
  await page.getByText('Saltworks needs you to sign in with Google').waitFor();
  await page.getByText('Sign out').click();
  await page.getByLabel('Email address').waitFor();
});

test('a forgotten password is reset by e-mail', async () => {
  const { service } = getDesk();
  await page.getByText('Reset', { exact: true }).click();
  // Both screens ask for an e-mail address.
  await page.getByRole('heading', { name: 'Password reset' }).waitFor();
  service.fail({ path: '/reset', status: 503 });
  await page.getByLabel('Email address').fill(SAM);
  await press(page, 'Send me reset instructions');
  await page.getByText('Unable to reset password.').waitFor();
  await press(page, 'Send me reset instructions');
  await page.getByText('Sent to your email!').waitFor();
  expect(service.calls({ path: '/reset' }).at(-1)?.body).toEqual({ 'Account[email]': SAM });
  await press(page, 'Back to sign in');
  await page.getByLabel('Password').waitFor();
});
