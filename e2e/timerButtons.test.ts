import { expect, test } from 'vitest';
import { getCard, pressOnCard, setTimerService } from './daySteps';
import { shareDay } from './shareDay';

const TEMPLATES = 'Page templates';
const CHECKOUT = 'Checkout';
const MINUTE = 60_000;

const getDesk = shareDay();

const getRunning = () =>
  getDesk().service.companies[0]?.timers.filter(({ active }) => active) ?? [];
const isRunning = (task: string) =>
  getCard(getDesk().windowPage, task).getByText('Timer is running...').isVisible();
const seeRunning = (...tasks: string[]) =>
  expect
    .poll(async () => [await isRunning(TEMPLATES), await isRunning(CHECKOUT)], { timeout: 15_000 })
    .toEqual([TEMPLATES, CHECKOUT].map((task) => tasks.includes(task)));

test('a timer starts and stops, the tray moves with it, and its time is logged', async () => {
  const { windowPage: page, icon } = getDesk();
  const getImage = () => icon.locator('img').getAttribute('src');
  const resting = await getImage();
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await seeRunning(TEMPLATES);
  await expect.poll(getImage).not.toBe(resting);

  for (const timer of getRunning()) timer.start_timestamp -= 42 * MINUTE;
  await pressOnCard(page, TEMPLATES, 'Stop timer');
  await getCard(page, TEMPLATES).locator('..').getByText('00:42 logged').waitFor();
  await getCard(page, TEMPLATES).getByText('00:42 / 04:00').waitFor();
  await expect.poll(getImage, { timeout: 10_000 }).toBe(resting);
  expect(getRunning()).toEqual([]);
});

test('a task whose timer has logged nothing stays on the day', async () => {
  const { windowPage: page } = getDesk();
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await seeRunning(TEMPLATES);
  await pressOnCard(page, TEMPLATES, 'Stop timer');
  await seeRunning();
  await getCard(page, TEMPLATES).getByText('00:00 / 04:00').waitFor();
});

test('with a late service a double press starts once, and the last start goes on alone', async () => {
  const { windowPage: page, service } = getDesk();
  setTimerService(service, 'late');
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await pressOnCard(page, TEMPLATES, 'Start timer');
  await pressOnCard(page, CHECKOUT, 'Start timer');
  expect(await isRunning(TEMPLATES)).toBe(false);
  await seeRunning(CHECKOUT);
  expect(getRunning()).toHaveLength(1);
  expect(service.calls({ path: 'timer/start' })).toHaveLength(2);
});

test('a start that is never answered shows once a live update tells of it', async () => {
  const { windowPage: page, service } = getDesk();
  setTimerService(service, 'silent');
  await pressOnCard(page, CHECKOUT, 'Start timer');
  await expect.poll(() => getRunning().length).toBe(1);
  expect(await isRunning(CHECKOUT)).toBe(false);
  setTimerService(service, 'well');
  await seeRunning(CHECKOUT);
});

test('after a start and a stop that failed, the same buttons work again', async () => {
  const { windowPage: page, service } = getDesk();
  for (const [button, runningBefore, runningAfter] of [
    ['Start timer', [], [CHECKOUT]],
    ['Stop timer', [CHECKOUT], []],
  ] as const) {
    setTimerService(service, 'failing');
    await pressOnCard(page, CHECKOUT, button);
    await seeRunning(...runningBefore);
    setTimerService(service, 'well');
    await expect
      .poll(async () => {
        await pressOnCard(page, CHECKOUT, button);
        return getRunning().length;
      })
      .toBe(runningAfter.length);
    await seeRunning(...runningAfter);
  }
});

test('the keyboard alone starts and stops a timer', async () => {
  const { windowPage: page, page: desktop } = getDesk();
  await page.getByRole('button', { name: 'Today' }).focus();
  const tabTo = async (name: string) => {
    const button = getCard(page, TEMPLATES).getByRole('button', { name });
    await expect
      .poll(async () => {
        await desktop.keyboard.press('Tab');
        return button.evaluate((element) => element === document.activeElement);
      })
      .toBe(true);
    expect(await button.isVisible()).toBe(true);
  };
  await tabTo('Start timer');
  await desktop.keyboard.press('Enter');
  await seeRunning(TEMPLATES);
  await tabTo('Stop timer');
  await desktop.keyboard.press('Enter');
  await seeRunning();
});
