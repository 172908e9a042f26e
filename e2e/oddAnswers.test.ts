import { expect, onTestFinished, test } from 'vitest';
import { getCard, pressOnCard, setTimersBack } from './daySteps';
import { shareDay } from './shareDay';
import { press, reload } from './signInSteps';

const TASK = 'Checkout';

const getDesk = shareDay();

const getCompany = () => {
  const [company] = getDesk().service.companies;
  return company ?? expect.unreachable();
};

/** A timer on the task that has run for so many minutes. */
const runTimer = async (minutes: number) => {
  const { windowPage: page, service } = getDesk();
  await pressOnCard(page, TASK, 'Start timer');
  await getCard(page, TASK).getByText('Timer is running...').waitFor();
  setTimersBack(service, minutes);
};

test('a service that tells everything twice has each minute counted once', async () => {
  const { windowPage: page, service } = getDesk();
  service.repeatPushes({ times: 2 });
  onTestFinished(() => service.repeatPushes({ times: 1 }));
  await runTimer(42);
  await pressOnCard(page, TASK, 'Stop timer');
  await getCard(page, TASK).getByText('00:42 / 02:00').waitFor();
  await page.getByText('00:42h logged').waitFor();
  expect(await getCard(page, TASK).count()).toBe(1);
});

test('an entry that a colleague changes keeps what they did, and the notes being written', async () => {
  const { windowPage: page, page: desk, service } = getDesk();
  await runTimer(30);
  await pressOnCard(page, TASK, 'Stop timer');
  await getCard(page, TASK).getByText('00:30 / 02:00').waitFor();
  await pressOnCard(page, TASK, 'Edit');
  const notes = page.getByRole('textbox', { name: 'Task notes' });
  const save = page.getByRole('button', { name: 'Save notes' });
  const getEntry = () => getCompany().loggedTimes.at(-1);
  const change = (fields: object) =>
    service.changeAs({
      email: 'olivia@harbourlane.example',
      method: 'PUT',
      path: `logged-time/${getEntry()?.logged_time_id}`,
      body: { ...getEntry(), ...fields },
    });

  await notes.click();
  service.holdPushes();
  await change({ notes: 'See a.org. ' });
  service.forgetCalls();
  // On the shade.
  await page.getByRole('button', { name: 'Hide details' }).click({ force: true });
  await save.waitFor({ state: 'detached' });
  service.releasePushes();
  await page.evaluate(() => {
    window.open = () => null;
  });
  await notes.getByRole('link').click();
  expect(await save.count()).toBe(0);
  expect(service.calls({ path: '/logged-time' })).toEqual([]);

  await notes.focus();
  await change({ notes: 'Call Ann. ' });
  await notes.getByText('Call Ann.').waitFor();
  await desk.keyboard.type('Ask for');
  await change({ hours: 1.5 });
  await page.getByLabel('Task details').getByText('01:30 logged').waitFor();
  await desk.keyboard.type(' the prices');
  await save.click();
  await expect.poll(() => getEntry()?.notes).toBe('Call Ann. Ask for the prices');
  expect(getEntry()?.hours).toBe(1.5);
});

test('a network that answers with its own page takes nothing from the day, nor signs anybody out', async () => {
  const { windowPage: page, service } = getDesk();
  const running = getCard(page, TASK).getByText('Timer is running...');
  await runTimer(42);
  service.forgetCalls();
  for (const path of ['/v3', '/svc']) {
    service.fail({ path, html: '<html>Welcome aboard</html>', times: Number.POSITIVE_INFINITY });
  }
  service.dropLiveConnections();
  await expect.poll(() => service.calls({ path: '/timeoffs' })).not.toEqual([]);
  await pressOnCard(page, TASK, 'Stop timer');
  await expect.poll(() => service.calls({ path: '/timer/stop' })).not.toEqual([]);
  expect(await running.isVisible()).toBe(true);
  expect(await getCard(page, 'Design review').isVisible()).toBe(true);

  await reload(page);
  await page.getByRole('heading', { name: 'No connection' }).waitFor();
  service.recover();
  await press(page, 'Try again');
  await running.waitFor();
  // The stop that nobody has heard of.
  await page.getByText('The timer still runs.').waitFor();
  await press(page, "Don't save");
  setTimersBack(service, 42);
  await pressOnCard(page, TASK, 'Stop timer');
  await getCard(page, TASK).getByText('00:42 / 02:00').waitFor();
});

test('a slow start shows the logo until the day is there', async () => {
  const { windowPage: page, trayWindow, service } = getDesk();
  const isEmpty = async () => (await trayWindow.screenshot()).equals(empty);
  await page.addStyleTag({ content: '#root { visibility: hidden }' });
  const empty = await trayWindow.screenshot();
  service.delay({ milliseconds: 300 });

  let hasDay = false;
  const start = reload(page).then(() => {
    hasDay = true;
  });
  // Until the new page shows its logo.
  while (await isEmpty());
  let gaps = 0;
  while (!hasDay) gaps += Number(await isEmpty());
  await start;
  expect(gaps).toBe(0);
});
