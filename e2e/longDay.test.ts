import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { findNetwork, getCard, loseNetwork, pressOnCard } from './daySteps';
import { openFreshDay } from './shareDay';
import { shareDesk } from './shareDesk';
import { OLIVIA, openSignIn, press, SAM, signInToDay } from './signInSteps';

const TASK = 'Checkout';
const TASK_ID = '1003';

// Service, program and Chromium read it as they start.
vi.stubEnv('TZ', 'Europe/London');
const getDesk = shareDesk();

/** Playwright notes the real time of each change of a page's clock, and so needs the real one. */
const setClocks = async (time: string, setPage: (now: number) => Promise<void>) => {
  vi.useRealTimers();
  const now = Date.parse(time);
  await setPage(now);
  vi.useFakeTimers({ toFake: ['Date'], now });
};

const startAt = async (time: string) => {
  const { page: desk, windowPage: page } = getDesk();
  await setClocks(time, (now) => desk.clock.setSystemTime(now));
  await openFreshDay(getDesk());
  await pressOnCard(page, TASK, 'Start timer');
  await getCard(page, TASK).getByText('Timer is running...').waitFor();
};

/** What would have happened in the page meanwhile happens once, at the end. */
const passTimeUntil = (time: string) => {
  const { page: desk, windowPage: page } = getDesk();
  return setClocks(time, async (now) =>
    desk.clock.fastForward(now - (await page.evaluate(() => Date.now()))),
  );
};

/** Meanwhile the page hears nothing. */
const sleepUntil = async (time: string) => {
  getDesk().service.dropLiveConnections();
  await passTimeUntil(time);
};

/** What stands on the card, and that the service has booked the same. */
const seeLogged = async (text: string, hours: number) => {
  const { windowPage: page, service } = getDesk();
  await getCard(page, TASK).getByText(text).waitFor();
  const entries = service.companies[0]?.loggedTimes.filter(
    ({ people_id, task_id }) => people_id === 4 && `${task_id}` === TASK_ID,
  );
  expect(entries?.map((entry) => entry.hours)).toEqual([hours]);
};

beforeAll(async () => {
  await setClocks('2026-10-19T09:00', (time) => getDesk().page.clock.install({ time }));
  await signInToDay(await openSignIn(getDesk()), SAM);
});
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

test('a timer runs on while the machine sleeps, and who wakes it sees what has changed', async () => {
  const { windowPage: page, service } = getDesk();
  await startAt('2026-10-21T09:00:05');
  const waking = sleepUntil('2026-10-21T12:30:10');
  const path = `tasks/${TASK_ID}`;
  await service.changeAs({ email: OLIVIA, method: 'PUT', path, body: { hours: 7 } });
  await waking;
  await pressOnCard(page, TASK, 'Stop timer');
  await seeLogged('03:30 / 07:00', 3.5);
});

test.each([
  ['back', '2026-10-25T00:50:05', '2026-10-25T01:10:10Z', '01:20 / 02:00', 1.34],
  ['forward', '2027-03-28T00:50:05', '2027-03-28T01:10:10Z', '00:20 / 02:00', 0.34],
])('a clock that is set %s changes no timer', async (_, start, stop, text, hours) => {
  const { windowPage: page } = getDesk();
  await startAt(start);
  await sleepUntil(stop);
  await pressOnCard(page, TASK, 'Stop timer');
  await seeLogged(text, hours);
});

const seeStopped = async () => {
  const { windowPage: page } = getDesk();
  const notice = page.getByRole('dialog', { name: 'Timer stopped' });
  await notice.getByRole('button').click();
  await notice.waitFor({ state: 'detached' });
};

const openDay = async (name: RegExp) => {
  const { windowPage: page } = getDesk();
  await press(page, 'Today');
  await page.getByRole('button', { name }).and(page.locator(':not([inert] *)')).click();
};

const seeYesterday = async (name: RegExp, text: string, hours: number) => {
  const { windowPage: page } = getDesk();
  await openDay(name);
  await seeLogged(text, hours);
  expect(await page.getByRole('dialog').and(page.locator(':not([inert])')).count()).toBe(0);
};

test('midnight ends a timer, and the minutes until then are logged on its day', async () => {
  const { service } = getDesk();
  await startAt('2027-04-14T23:50:05');
  await passTimeUntil('2027-04-15T00:00:20');
  // The page tells first, and not again when the service does.
  await seeStopped();
  service.endLongRunningTimers();
  await seeYesterday(/^We ?14/, '00:10 / 02:00', 0.17);
});

test('after a night without a network the timer of the day before has ended at midnight', async () => {
  const { windowPage: page, page: desk, service } = getDesk();
  const lostConnection = page.getByText('No connection. Trying again…');
  await startAt('2027-04-14T17:00:05');
  await loseNetwork(desk);
  await sleepUntil('2027-04-15T08:30:10');
  service.endLongRunningTimers();
  await seeStopped();
  await lostConnection.waitFor();

  await findNetwork(desk);
  await lostConnection.waitFor({ state: 'detached' });
  await seeYesterday(/^We ?14/, '07:00 / 02:00', 7);
});

test.each([
  ['east', 'Asia/Tokyo', '2027-04-14T09:00:05', ['2027-04-14T17:00:10'], '08:00 / 02:00', 8],
  [
    'west',
    'Pacific/Honolulu',
    '2027-04-14T00:30:05',
    ['2027-04-14T10:30:10', '2027-04-14T11:30:10'],
    '11:00 / 02:00',
    11,
  ],
])(
  'a journey %s past midnight ends no timer',
  async (_, timezoneId, start, stages, text, hours) => {
    const { page: desk, windowPage: page } = getDesk();
    await startAt(start);
    const machine = await desk.context().newCDPSession(desk);
    onTestFinished(() => machine.detach());
    await machine.send('Emulation.setTimezoneOverride', { timezoneId });
    for (const stage of stages) await passTimeUntil(stage);
    await openDay(/^We ?14/);
    await pressOnCard(page, TASK, 'Stop timer');
    await seeLogged(text, hours);
  },
);
