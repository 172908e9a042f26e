import { setTimeout } from 'node:timers/promises';
import type { Frame } from 'playwright-core';
import { expect, test } from 'vitest';
import { getCard, pressOnCard, setTimerService } from './daySteps';
import { openFreshDay, shareDay } from './shareDay';
import {
  OLIVIA,
  openSignIn,
  press,
  readIntroduction,
  reload,
  SAM,
  signIn,
  signInToDay,
} from './signInSteps';

const getDesk = shareDay();
const EVER = Number.POSITIVE_INFINITY;

const seeSessionEnd = (page: Frame) => page.getByText('Your session has ended').waitFor();

const comeBack = async (page: Frame) => {
  await signIn(page, SAM);
  await page.getByText('Your session has ended').waitFor({ state: 'detached' });
};

test('who presses Stop after the session has ended signs in, and finds the times being typed', async () => {
  const { windowPage: page, service } = getDesk();
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page, 'Checkout', 'Edit');
  const details = page.getByLabel('Task details');
  await press(page, 'Add time');
  const start = details.getByLabel('Start', { exact: true });
  await start.fill('08:15am');

  service.signOutEverybody();
  service.dropLiveConnections();
  await seeSessionEnd(page);
  await comeBack(page);
  expect(await start.inputValue()).toBe('08:15am');
  await details.getByRole('button', { name: 'Stop timer' }).click();
  await details.getByRole('button', { name: 'Start timer' }).waitFor();
});

test('after the session has ended nothing is asked for; who comes back gets each list, and none over and over', async () => {
  const { windowPage: page, service } = getDesk();
  await expect.poll(service.listenerCount).toBe(1);
  service.signOutEverybody();
  service.dropLiveConnections();
  await seeSessionEnd(page);
  const watchCalls = async () => {
    service.forgetCalls();
    // Longer than the first pauses of all that tries again.
    await setTimeout(7000);
    return service.calls();
  };
  // The first time some may come that were under way.
  await expect.poll(watchCalls).toEqual([]);

  await comeBack(page);
  await expect.poll(service.listenerCount).toBe(1);
  const lists = ['holidays', 'people/all', 'projects/all', 'tasks/all', 'logged-time'];
  const countCalls = () => lists.map((path) => service.calls({ path }).length);
  await expect.poll(countCalls).not.toContain(0);
  await setTimeout(1000);
  // The return and the new live connection each want them, and share one turn if they meet.
  expect(Math.max(...countCalls())).toBeLessThanOrEqual(2);
});

test('what one person has typed isn’t there for the next one', async () => {
  const { windowPage: page, service, page: desk } = getDesk();
  const sheet = page.getByRole('dialog', { name: 'Add a task' });
  const notes = sheet.getByRole('textbox', { name: 'Notes' });
  const writeAndLose = async () => {
    await press(page, 'Add a task');
    await notes.click();
    await desk.keyboard.type('Ask for the prices');
    service.signOutEverybody();
    service.dropLiveConnections();
    await seeSessionEnd(page);
  };
  await writeAndLose();
  await comeBack(page);
  expect(await notes.textContent()).toBe('Ask for the prices');

  await openFreshDay(getDesk());
  await writeAndLose();
  await signIn(page, OLIVIA);
  await page.getByRole('button', { name: 'Next' }).waitFor();
  expect(await page.getByText('Ask for the prices').count()).toBe(0);
  await signInToDay(await openSignIn(getDesk()), SAM);
});

test('a start or stop that fails for good is told of', async () => {
  const { windowPage: page, service } = getDesk();
  setTimerService(service, 'failing');
  await pressOnCard(page, 'Checkout', 'Start timer');
  await page.getByText('Timer didn’t start. Try again.').waitFor();
  setTimerService(service, 'well');
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  setTimerService(service, 'failing');
  await pressOnCard(page, 'Checkout', 'Stop timer');
  await page.getByText('Timer didn’t stop. Try again.').waitFor();
});

test('a start that isn’t allowed names the reason, over the day alone', async () => {
  const { windowPage: page, service } = getDesk();
  const message = 'You may not log time on this project';
  service.fail({ path: 'timer/start', status: 403, body: { message } });
  await pressOnCard(page, 'Checkout', 'Start timer');
  const notice = page.getByText(`Timer didn’t start. ${message}`);
  await notice.waitFor();
  service.signOutEverybody();
  service.dropLiveConnections();
  await seeSessionEnd(page);
  expect(await notice.count()).toBe(0);
  await comeBack(page);
});

test('who has no project is told so after the introduction', async () => {
  const { windowPage: page, service } = getDesk();
  Object.assign(service.companies[0] ?? {}, { projects: [], tasks: [], loggedTimes: [] });
  await page.evaluate(() => localStorage.clear());
  await reload(page);
  const prompt = page.getByText('No active projects');
  await page.getByRole('button', { name: 'Next' }).waitFor();
  await page.waitForFunction(
    () => window.reduxStore?.getState().loggedTimes.loadState === 'LOADED',
  );
  expect(await prompt.count()).toBe(0);
  await readIntroduction(page);
  await prompt.waitFor();
});

test('a service behind a gateway that answers 503 counts as lost until it is back', async () => {
  const { windowPage: page, service } = getDesk();
  service.fail({ path: '', status: 503, times: EVER });
  await pressOnCard(page, 'Checkout', 'Start timer');
  const notice = page.getByText('No connection. Trying again…');
  await notice.waitFor();
  service.recover();
  await notice.waitFor({ state: 'detached' });
});

test.each(['tasks', 'people', 'projects', 'logged-time'])(
  'a day without its %s claims nothing, and can be asked for again',
  async (path) => {
    const { windowPage: page, service } = getDesk();
    service.fail({ path, status: 500, times: EVER });
    await reload(page);
    const again = page.getByRole('button', { name: 'Try again' });
    await again.waitFor();
    expect(await page.getByText("You don't have any tasks").count()).toBe(0);
    expect(await page.getByText('00:00h').count()).toBe(0);
    service.recover();
    await again.click();
    await getCard(page, 'Checkout').waitFor();
    await again.waitFor({ state: 'detached' });
  },
);
