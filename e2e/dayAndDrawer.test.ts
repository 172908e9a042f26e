import { expect, test } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { getCard, pressOnCard } from './daySteps';
import { shareDay } from './shareDay';

const getDesk = shareDay();

/** Drags the day's first card sideways. */
const swipe = async (dx: number) => {
  const { page: desk, windowPage: page } = getDesk();
  const box = await getCard(page, 'Page templates').boundingBox();
  if (!box) throw new Error('The card is out of sight');
  const [x, y] = [box.x + box.width / 2, box.y + 10];
  await desk.mouse.move(x, y);
  await desk.mouse.down();
  await desk.mouse.move(x + dx, y, { steps: 5 });
  await desk.mouse.up();
};

test('a swipe leads to another day and presses nothing', async () => {
  const { windowPage: page } = getDesk();
  await swipe(40);
  await page.getByRole('button', { name: 'Today' }).waitFor();
  await page.getByText('Select a task to start').waitFor();

  await swipe(-41);
  await page.locator('h1', { hasNotText: 'Today' }).waitFor();
  expect(await page.getByText('Select a task to start').count()).toBe(1);
});

test('notes that the service refused come back, and are saved once it is well', async () => {
  const { windowPage: page, page: desk, service } = getDesk();
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page, 'Checkout', 'Edit');

  const notes = page.getByRole('textbox', { name: 'Task notes' });
  await notes.click();
  await desk.keyboard.type('Ask for the prices');
  service.fail({ path: '/logged-time', status: 500 });
  await page.getByRole('button', { name: 'Save notes' }).click();
  await page.getByText('Your notes weren’t saved').waitFor();
  expect(await notes.textContent()).toBe('Ask for the prices');

  await page.getByRole('button', { name: 'Save notes' }).click();
  const today = formatToTavroDate(new Date());
  const readStored = () =>
    service.companies[0]?.loggedTimes.find(
      ({ date, task_name }) => date === today && task_name === 'Checkout',
    )?.notes;
  await expect.poll(readStored).toBe('Ask for the prices');
});

test('a day that is tabbed into while it slides in ends up in its place', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const getLeft = async () => (await getCard(page, 'Page templates').boundingBox())?.x;
  const left = await getLeft();
  await swipe(41);
  await page.locator('h1', { hasNotText: 'Today' }).getByRole('button').click();
  await page.locator('header').getByRole('button', { name: 'Close' }).focus();
  for (const key of ['Enter', 'Tab', 'Tab', 'Tab']) await desk.keyboard.press(key);
  await page.getByRole('button', { name: 'Today' }).waitFor();
  await expect.poll(getLeft, { timeout: 5000 }).toBe(left);
});
