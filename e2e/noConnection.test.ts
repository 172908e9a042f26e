import { expect, test } from 'vitest';
import { delay } from '@/common/lib/promise';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import type { Service } from '../dev/service/startService';
import { findNetwork, getCard, loseNetwork, pressOnCard, setTimerService } from './daySteps';
import { shareDay } from './shareDay';
import { press, reload, SAM } from './signInSteps';

const HOUR = 3_600_000;

const getDesk = shareDay();

test('a service out of reach is told of without a dialog, and the day comes once it is back', async () => {
  const { windowPage: page, service } = getDesk();
  service.fail({ path: '', lost: 'before', times: Number.POSITIVE_INFINITY });
  await reload(page);
  await page.getByRole('heading', { name: 'No connection' }).waitFor();
  await press(page, 'Try again');
  expect(await page.getByRole('dialog', { name: 'Notice' }).count()).toBe(0);

  service.recover();
  await getCard(page, 'Checkout').waitFor();
  await page.getByText('No connection').waitFor({ state: 'detached' });
});

test.each(['network', 'service'])(
  'a %s that goes leaves the day on show and says so; back again, it brings what was missed at once',
  async (what) => {
    const { windowPage: page, page: desk, service } = getDesk();
    if (what === 'network') {
      await loseNetwork(desk);
    } else {
      service.fail({ path: '', lost: 'before', times: Number.POSITIVE_INFINITY });
    }
    service.dropLiveConnections();
    await page.getByRole('status').getByText('No connection. Trying again…').waitFor();
    expect(await getCard(page, 'Checkout').isVisible()).toBe(true);
    expect(await page.getByRole('dialog', { name: 'Notice' }).count()).toBe(0);

    // Sam, on another device.
    const { loggedTimes = [] } = service.companies[0] ?? {};
    const entry = loggedTimes.find(({ people_id, hours }) => people_id === 4 && hours === 1.5);
    if (entry) loggedTimes.push({ ...entry, logged_time_id: 'new', date: getTodaysDate() });
    // By then the live connection would be tried again only after some more 13 s.
    await delay(16_500);
    service.recover();
    await findNetwork(desk);
    await page.getByText('01:30h logged').waitFor({ timeout: 10_000 });
    await page.getByText('No connection').waitFor({ state: 'detached' });
  },
);

test('a stop that found no connection is told of where it was made, and counts from then once it is back', async () => {
  const { windowPage: page, service } = getDesk();
  const running = getCard(page, 'Checkout').getByText('Timer is running...');
  const notice = page.getByRole('dialog', { name: 'Notice' });
  await pressOnCard(page, 'Checkout', 'Start timer');
  await running.waitFor();
  setTimerService(service, 'unreachable');
  await pressOnCard(page, 'Checkout', 'Stop timer');
  await page.getByText('Timer didn’t stop. Try again.').waitFor();
  expect(await notice.count()).toBe(0);
  expect(await running.isVisible()).toBe(true);
  const toldAt = Date.now();
  // Meanwhile, on another device.
  const getTimer = () => service.companies[0]?.timers.at(-1);
  const corrected = toldAt - 3_600_000;
  Object.assign(getTimer() ?? {}, { start_timestamp: corrected });

  setTimerService(service, 'well');
  const question = page.getByRole('dialog', { name: "Time entry wasn't saved" });
  await question.getByText('The timer still runs.').waitFor();
  await question.getByRole('button', { name: 'Save', exact: true }).click();
  await running.waitFor({ state: 'detached' });
  await expect.poll(() => getTimer()?.end_timestamp).toBeLessThan(toldAt);
  expect(getTimer()?.start_timestamp).toBe(corrected);
  expect(await question.count()).toBe(0);

  await pressOnCard(page, 'Checkout', 'Start timer');
  await running.waitFor();
  // The service does it, and only its answer is lost.
  service.fail({ path: 'timer/stop', lost: 'after' });
  await pressOnCard(page, 'Checkout', 'Stop timer');
  await running.waitFor({ state: 'detached' });
  expect(await notice.count()).toBe(0);
  await page.getByText('Timer didn’t stop').waitFor({ state: 'detached' });
});

test('a stop lost in a moment without a connection is asked about after its notice, until another device has stopped the timer', async () => {
  const { windowPage: page, service } = getDesk();
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  service.fail({ path: 'timer/stop', lost: 'before' });
  await pressOnCard(page, 'Checkout', 'Stop timer');
  const question = page.getByRole('dialog', { name: "Time entry wasn't saved" });
  await question.getByText('The timer still runs.').waitFor();

  const { _id } = service.companies[0]?.timers.at(-1) ?? {};
  await service.changeAs({
    email: SAM,
    method: 'POST',
    path: `/svc/timer-api/timer/stop/${_id}`,
    body: {},
  });
  await question.waitFor({ state: 'detached' });
});

/** Gives what reads the lengths of all timers that the service holds from then on. */
const watchTimers = ({ companies }: Service) => {
  const getTimers = () => companies[0]?.timers ?? [];
  const { length } = getTimers();
  return () =>
    getTimers()
      .slice(length)
      .map(
        ({ start_timestamp, end_timestamp }) => (Number(end_timestamp) - start_timestamp) / HOUR,
      );
};

test('a time that can’t be saved is asked about once, when the service is back', async () => {
  const { windowPage: page, page: desktop, service } = getDesk();
  const getAddedHours = watchTimers(service);
  const question = page.getByRole('dialog', { name: "Time entry wasn't saved" });
  await pressOnCard(page, 'Checkout', 'Edit');
  setTimerService(service, 'unreachable');
  await press(page, 'Add time');
  await desktop.keyboard.press('Enter');
  await page.getByText("This time wasn't saved. Try again.").waitFor();
  await press(page, 'Hide details');
  await delay(3000);
  expect(await question.count()).toBe(0);

  setTimerService(service, 'well');
  await question.getByText('Checkout').waitFor();
  await question.getByRole('button', { name: "Don't save" }).click();
  await question.waitFor({ state: 'detached' });
  await delay(3000);
  expect(await question.count()).toBe(0);
  expect(getAddedHours()).toEqual([]);
});

test.each([
  ['08:00am', undefined, 1],
  ['07:00am', '10:00am', 3],
])(
  'a time from %s whose answer was lost counts once, with an end typed since: %s',
  async (start, end, hours) => {
    const { windowPage: page, page: desktop, service } = getDesk();
    const getAddedHours = watchTimers(service);
    const details = page.getByLabel('Task details');
    const refusal = details.getByText("This time wasn't saved. Try again.");
    await pressOnCard(page, 'Checkout', 'Edit');
    service.holdPushes();
    service.fail({ path: 'timer-api', lost: 'after', times: Number.POSITIVE_INFINITY });
    await press(page, 'Add time');
    await details.getByRole('textbox', { name: 'Start' }).fill(start);
    await desktop.keyboard.press('Enter');
    await refusal.waitFor();
    if (end) await details.getByRole('textbox', { name: 'End' }).fill(end);

    service.recover();
    service.releasePushes();
    await details.getByText('1 time entry').waitFor();
    if (end) await press(page, 'Save');
    await refusal.waitFor({ state: 'detached' });
    await details.getByRole('button', { name: 'Edit', exact: true }).waitFor();
    expect(getAddedHours()).toEqual([hours]);
    await expect.poll(() => details.getByLabel('Duration').count()).toBe(1);
  },
);

// From here on the page's clock is ahead.
const startInSilence = async (path: string, silent: 'before' | 'midway') => {
  const { windowPage: page, page: desk, service } = getDesk();
  await desk.clock.install();
  const address = page.url();
  // What the old page still asks for would meet the silence in place of the new one.
  await page.goto('about:blank');
  service.forgetCalls();
  service.fail({ path: 'log-time-lock', silent: 'before' });
  service.fail({ path, silent });
  await page.goto(address);
  await expect.poll(() => service.calls({ path: 'log-time-lock' }).length).toBe(1);
  await desk.clock.runFor(4000);
  await expect.poll(() => service.calls({ path }).length).toBe(1);
  return { page, clock: desk.clock };
};

test.each([
  ['tasks/all', 'before'],
  ['projects/all', 'midway'],
] as const)(
  'a network that goes silent keeps nobody from the menu, and the day follows: %s, %s',
  async (path, silent) => {
    const { page, clock } = await startInSilence(path, silent);
    await clock.runFor(8000);
    await page.getByRole('button', { name: 'Menu' }).waitFor();
    const notice = page.getByText('Some of your day is missing');
    await notice.waitFor();
    await clock.runFor(30_000);
    await getCard(page, 'Checkout').waitFor();
    await notice.waitFor({ state: 'detached' });
  },
);

test('a day that opens before its people have come claims no hours', async () => {
  const { page, clock } = await startInSilence('people/all', 'before');
  await clock.runFor(2000);
  await getCard(page, 'Checkout').waitFor();
  expect(await page.getByText(/\d+h logged/).count()).toBe(0);
});
