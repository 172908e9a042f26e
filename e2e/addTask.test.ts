import { expect, test } from 'vitest';
import { getCard, setTimerService } from './daySteps';
import { shareDay } from './shareDay';

const getDesk = shareDay();

const getSheet = () => getDesk().windowPage.getByRole('dialog', { name: 'Add a task' });
const getField = (name: string) => getSheet().getByRole('combobox', { name });
const getRunning = () =>
  getDesk().service.companies[0]?.timers.filter(({ active }) => active) ?? [];

test('the keyboard alone starts a timer on new work', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const { keyboard } = desk;
  const opener = page.getByTitle('Add a task');
  const focused = page.locator(':focus');

  await opener.focus();
  await keyboard.press('Enter');
  await focused.and(getField('Project')).waitFor();
  await keyboard.type('ordering');
  await keyboard.press('Enter');
  // As fast as somebody who knows the way: nothing waits for the project's task names.
  for (const _ of ['phase', 'task']) await keyboard.press('Tab');
  await keyboard.type('release plan');
  await keyboard.press('Enter');
  await keyboard.press('Tab');
  await keyboard.type('Two people.');
  await keyboard.press('Tab');
  await keyboard.press('Enter');

  await getCard(page, 'Release plan').getByText('Timer is running...').waitFor();
  await focused.and(opener).waitFor();
  expect(getRunning()).toHaveLength(1);
});

test('work whose timer didn’t start comes back as it was typed, also when the program starts again', async () => {
  const { windowPage: page, page: desk, service } = getDesk();
  await page.getByTitle('Add a task').click();
  await getField('Project').click();
  await getSheet().getByText('Ordering app').click();
  await getSheet().getByRole('textbox', { name: 'Notes' }).click();
  await desk.keyboard.type('Two people.');

  setTimerService(service, 'failing');
  await getSheet().getByRole('button', { name: 'Start timer' }).click();
  await getSheet().getByText('The timer didn’t start').waitFor();
  expect(await getField('Project').inputValue()).toBe('Copper Kettle / Ordering app');
  await getSheet().getByText('Two people.').waitFor();

  setTimerService(service, 'well');
  await getDesk().restart();
  await getDesk().icon.click();
  await getSheet().getByText('The timer didn’t start').waitFor();
  await getSheet().getByText('Two people.').waitFor();
  await getSheet().getByRole('button', { name: 'Start timer' }).click();
  await getDesk().windowPage.getByText('Timer is running...').first().waitFor();
  expect(getRunning()).toHaveLength(1);
});
