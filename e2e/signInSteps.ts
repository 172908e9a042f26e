import type { Frame } from 'playwright-core';
import { PASSWORD } from '../dev/service/company/signIns';
import { type Desk, leavePage } from './openDesk';

export const SAM = 'sam@harbourlane.example';
/** Owns two companies, Harbour Lane and Pier Nine. */
export const OLIVIA = 'olivia@harbourlane.example';

export const press = (page: Frame, name: string) =>
  page.getByRole('button', { name, exact: true }).click();

export const reload = (page: Frame) =>
  leavePage(page, () => page.evaluate(() => window.api.send('window-reload')));

/** Opens the window as on a machine that nobody has signed in on yet. */
export const openSignIn = async ({ windowPage: page, trayWindow, icon }: Desk) => {
  await page.evaluate(() => {
    localStorage.clear();
    window.api.send('remove:stored-sign-in');
  });
  await reload(page);
  if (!(await trayWindow.isVisible())) await icon.click();
  await page.getByLabel('Email address').waitFor();
  return page;
};

export const signIn = async (page: Frame, email: string, password = PASSWORD) => {
  await page.getByLabel('Email address').fill(email);
  await page.getByLabel('Password').fill(password);
  await page.getByLabel('Password').press('Enter');
};

export const readIntroduction = async (page: Frame) => {
  for (const name of ['Next', 'Next', 'Get started']) await press(page, name);
};

export const pickTeam = (page: Frame, team: string) =>
  page.getByRole('button', { name: team }).click();

/** From the day of one team to the first screen of the other. */
export const switchTo = (page: Frame, team: string) => leavePage(page, () => pickTeam(page, team));

/** Waits until somebody in this team is at their day, which doesn't name it. */
export const seeTeam = async (page: Frame, team: string) => {
  const isTeam = (name: string) => window.reduxStore?.getState().currentUser.company_name === name;
  await page.waitForFunction(isTeam, team);
  await page.getByRole('button', { name: 'Menu', exact: true }).waitFor();
};

/** The cards of a day, or what stands in place of them. */
export const findContent = (page: Frame) =>
  page.locator('[role=group], :text("any tasks assigned")').first();

/** As `seeTeam`, and the day has its content. */
export const seeDay = async (page: Frame, team: string) => {
  await seeTeam(page, team);
  await findContent(page).waitFor({ state: 'attached' });
};

/** All that somebody new does until their day is there. */
export const signInToDay = async (page: Frame, email: string, team = 'Harbour Lane') => {
  await signIn(page, email);
  await readIntroduction(page);
  if (email === OLIVIA) await pickTeam(page, team);
  await seeDay(page, team);
};
