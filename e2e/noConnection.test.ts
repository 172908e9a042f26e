import { expect, test } from 'vitest';
import { getCard } from './daySteps';
import { shareDay } from './shareDay';
import { press, reload } from './signInSteps';

const getDesk = shareDay();

test('a service out of reach is told of without a dialog, and the day comes once it is back', async () => {
  const { windowPage: page, service } = getDesk();
  for (const path of ['people', 'projects', 'clients', 'tasks', 'timeoffs', 'logged-time']) {
    service.fail({ path, lost: 'before', times: Number.POSITIVE_INFINITY });
  }
  await reload(page);
  await page.getByRole('heading', { name: 'No connection' }).waitFor();
  await press(page, 'Try again');
  expect(await page.getByRole('dialog', { name: 'Notice' }).count()).toBe(0);

  service.recover();
  await press(page, 'Try again');
  await getCard(page, 'Checkout').waitFor();
  await page.getByText('No connection').waitFor({ state: 'detached' });
});

test('a network that goes leaves the day on show, and says so for as long as it is gone', async () => {
  const { windowPage: page, page: desk } = getDesk();
  await desk.context().setOffline(true);
  await page.getByRole('status').getByText('No connection. Trying again…').waitFor();
  expect(await getCard(page, 'Checkout').isVisible()).toBe(true);
  await desk.context().setOffline(false);
  await page.getByText('No connection').waitFor({ state: 'detached' });
});
