import { expect, test } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { getCard, holdTimerAnswers, pressOnCard, setTimerService, setTimersBack } from './daySteps';
import { shareDay } from './shareDay';
import { reload, SAM } from './signInSteps';

const TEMPLATES = 'Page templates';
const CHECKOUT = 'Checkout';

const getDesk = shareDay();

const getRunning = () =>
  getDesk().service.companies[0]?.timers.filter(({ active }) => active) ?? [];
const isRunning = (task: string) =>
  getCard(getDesk().windowPage, task).getByText('Timer is running...').isVisible();
const seeRunning = (...tasks: string[]) =>
  expect
    .poll(async () => [await isRunning(TEMPLATES), await isRunning(CHECKOUT)])
    .toEqual([TEMPLATES, CHECKOUT].map((task) => tasks.includes(task)));

/**
 * Shortly after the day has come up the page asks what it has missed, and so learns what else runs.
 * Each time it asks for the running timers and for the others.
 */
const waitUntilCaughtUp = () => {
  const countAnswers = () =>
    performance.getEntriesByType('resource').filter(({ name }) => name.includes('/timer?active='))
      .length;
  return expect.poll(() => getDesk().windowPage.evaluate(countAnswers)).toBeGreaterThan(3);
};

const openDetails = async (task: string) => {
  const { windowPage: page } = getDesk();
  await pressOnCard(page, task, 'Edit');
  return page.getByLabel('Task details');
};

/** Of the task whose details are open. */
const deleteOnlyTime = async () => {
  const { windowPage: page } = getDesk();
  const button = page.getByLabel('Task details').getByRole('button', { name: 'Delete' });
  await button.focus();
  await button.click();
  const question = page.getByRole('dialog', { name: 'Delete time entry?' });
  await question.getByRole('button', { name: 'Delete' }).click();
  await question.waitFor({ state: 'detached' });
};

test('a timer starts and stops, the tray moves with it, and its time is logged', async () => {
  const { windowPage: page, icon } = getDesk();
  const getImage = () => icon.locator('img').getAttribute('src');
  const resting = await getImage();
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await seeRunning(TEMPLATES);
  await expect.poll(getImage).not.toBe(resting);

  setTimersBack(getDesk().service, 42);
  await pressOnCard(page, TEMPLATES, 'Stop timer');
  await getCard(page, TEMPLATES).locator('..').getByText('00:42 logged').waitFor();
  await getCard(page, TEMPLATES).getByText('00:42 / 04:00').waitFor();
  await expect.poll(getImage).toBe(resting);
  expect(getRunning()).toEqual([]);
});

test('a task stays on the day when its timer was stopped at once, and when its time was deleted', async () => {
  const { windowPage: page } = getDesk();
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await seeRunning(TEMPLATES);
  setTimersBack(getDesk().service, 0);
  await pressOnCard(page, TEMPLATES, 'Stop timer');
  await seeRunning();
  await getCard(page, TEMPLATES).getByText('00:00 / 04:00').waitFor();

  await openDetails(TEMPLATES);
  await deleteOnlyTime();
  await getCard(page, TEMPLATES).getByText('00:00 / 04:00').waitFor();
});

test('new work whose timer was stopped at once keeps its card and notes until its time is deleted', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const sheet = page.getByRole('dialog', { name: 'Add a task' });
  await page.getByTitle('Add a task').click();
  await sheet.getByRole('combobox', { name: 'Project' }).click();
  await sheet.getByText('Ordering app').click();
  await sheet.getByRole('textbox', { name: 'Notes' }).click();
  await desk.keyboard.type('Two people.');
  await sheet.getByRole('button', { name: 'Start timer' }).click();
  const card = getCard(page, 'First release');
  await card.getByText('Timer is running...').waitFor();
  setTimersBack(getDesk().service, 0);
  await pressOnCard(page, 'First release', 'Stop timer');
  await card.getByText('00:00').waitFor();

  await reload(page);
  await card.getByText('00:00').waitFor();
  const details = await openDetails('First release');
  await details.getByText('Two people.').waitFor();
  await deleteOnlyTime();
  await card.waitFor({ state: 'detached' });
});

test('a double click and a held Enter start once and stop once, however quick the service is', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const card = getCard(page, CHECKOUT);
  const getButton = (name: string) => card.getByRole('button', { name });
  const presses = {
    doubleClick: async (from: string, to: string) => {
      await pressOnCard(page, CHECKOUT, from);
      await getButton(to).waitFor();
      await desk.mouse.down({ clickCount: 2 });
      await desk.mouse.up({ clickCount: 2 });
    },
    heldEnter: async (from: string, to: string) => {
      await getButton(from).focus();
      await desk.keyboard.down('Enter');
      await getButton(to).waitFor();
      await desk.keyboard.down('Enter');
      await desk.keyboard.up('Enter');
    },
  };
  for (const press of [presses.doubleClick, presses.heldEnter]) {
    await press('Start timer', 'Stop timer');
    await press('Stop timer', 'Start timer');
  }
  const { service } = getDesk();
  expect(service.calls({ path: 'timer/start' })).toHaveLength(2);
  expect(service.calls({ path: 'timer/stop' })).toHaveLength(2);
});

test('with a late service a double press starts once, and the last start goes on alone', async () => {
  const { windowPage: page, service } = getDesk();
  await waitUntilCaughtUp();
  const release = holdTimerAnswers(service);
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await pressOnCard(page, CHECKOUT, 'Start timer');
  expect(await isRunning(TEMPLATES)).toBe(false);
  release();
  await seeRunning(CHECKOUT);
  expect(getRunning()).toHaveLength(1);
  expect(service.calls({ path: 'timer/start' })).toHaveLength(2);
});

test('a start that is never answered shows once a live update tells of it', async () => {
  const { windowPage: page, service } = getDesk();
  await waitUntilCaughtUp();
  holdTimerAnswers(service);
  await pressOnCard(page, CHECKOUT, 'Start timer');
  await expect.poll(() => getRunning().length).toBe(1);
  expect(await isRunning(CHECKOUT)).toBe(false);
  setTimerService(service, 'well');
  await seeRunning(CHECKOUT);
});

test('after a start and a stop that failed, the same buttons work again', async () => {
  const { windowPage: page, service } = getDesk();
  for (const [button, failure, runningBefore, runningAfter] of [
    ['Start timer', 'Timer didn’t start. Try again.', [], [CHECKOUT]],
    ['Stop timer', 'Timer didn’t stop. Try again.', [CHECKOUT], []],
  ] as const) {
    setTimerService(service, 'failing');
    await pressOnCard(page, CHECKOUT, button);
    // Until then it is looked up what came of the press, and another counts for nothing.
    await page.getByText(failure).waitFor();
    await seeRunning(...runningBefore);
    setTimerService(service, 'well');
    await pressOnCard(page, CHECKOUT, button);
    await seeRunning(...runningAfter);
    expect(getRunning()).toHaveLength(runningAfter.length);
  }
});

test('a timer ends soon after another device has started one, and a lost connection shows no dialog', async () => {
  const { windowPage: page, service } = getDesk();
  await pressOnCard(page, CHECKOUT, 'Start timer');
  await seeRunning(CHECKOUT);
  service.forgetCalls();
  service.fail({ path: 'timer/stop', lost: 'before' });
  const task = service.companies[0]?.tasks.find(({ name }) => name === TEMPLATES);
  await service.changeAs({
    email: SAM,
    method: 'POST',
    path: '/svc/timer-api/timer/start',
    body: { ...task, people_id: 4, task_name: TEMPLATES, date: formatToTavroDate(new Date()) },
  });
  await expect.poll(() => service.calls({ path: 'timer/stop' }).length).toBeGreaterThan(1);
  await seeRunning(TEMPLATES);
  expect(getRunning()).toHaveLength(1);
  expect(await page.getByRole('dialog', { name: 'Notice' }).count()).toBe(0);
});
