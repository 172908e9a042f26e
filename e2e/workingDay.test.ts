import { expect, test, vi } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { makeCompany } from '../dev/service/company/makeCompany';
import { PASSWORD } from '../dev/service/company/signIns';
import { getCard, setTimersBack } from './daySteps';
import { HANDS } from './hands';
import { shareDesk } from './shareDesk';
import { openSignIn, SAM } from './signInSteps';

const getDesk = shareDesk();
// Hundreds of key strokes take their time on a busy machine.
vi.setConfig({ testTimeout: 180_000 });

test.each(['mouse', 'keyboard'] as const)('a working day with the %s', async (device) => {
  await getDesk().restart();
  const { windowPage: page, page: desk, icon, program, service } = getDesk();
  Object.assign(service.companies[0] ?? {}, makeCompany(formatToTavroDate(new Date())));
  await openSignIn(getDesk());

  const { press, choose } = HANDS[device](desk);
  const { keyboard } = desk;
  const pressButton = (name: string, within = page.locator('body')) =>
    press(within.getByRole('button', { name, exact: true }));
  const pressOnCard = (task: string, name: string) => pressButton(name, getCard(page, task));
  const chooseInMenu = async (name: string) => {
    await pressButton('Menu');
    await choose(page.getByRole('menuitem', { name }));
  };
  const seeRunning = async (task: string) => {
    await getCard(page, task).getByText('Timer is running...').waitFor();
    await expect.poll(() => page.getByText('Timer is running...').count()).toBe(1);
  };
  const seeTrayTime = (text: RegExp) =>
    expect.poll(() => icon.locator('span').textContent()).toMatch(text);

  const details = page.getByLabel('Task details');
  /** Into the time entry that is being edited. */
  const typeTime = async (field: string, text: string) => {
    await press(details.getByRole('textbox', { name: field, disabled: false }));
    await keyboard.press('ControlOrMeta+A');
    await keyboard.type(text);
    await pressButton('Save', details);
  };

  await press(page.getByLabel('Email address'));
  await keyboard.type(SAM);
  await press(page.getByLabel('Password'));
  await keyboard.type(PASSWORD);
  await pressButton('Sign in');
  for (const name of ['Next', 'Next', 'Get started']) await pressButton(name);

  // The timer, and its time beside the tray icon.
  await pressOnCard('Page templates', 'Start timer');
  await seeRunning('Page templates');
  await chooseInMenu('Preferences');
  await press(page.getByRole('switch', { name: 'Display time in menu bar' }));
  await pressButton('Close', page.getByRole('dialog', { name: 'Preferences' }));
  await seeTrayTime(/^ 00.0\d$/);
  await pressOnCard('Checkout', 'Start timer');
  await seeRunning('Checkout');
  setTimersBack(service, 0);
  await pressOnCard('Checkout', 'Stop timer');
  await seeTrayTime(/^$/);

  // Its notes and times.
  await pressOnCard('Checkout', 'Edit');
  await press(details.getByRole('textbox', { name: 'Task notes' }));
  await keyboard.type('Ask for the prices');
  await pressButton('Save notes', details);
  // From midnight, so that it is the earliest entry at any time of the day.
  await pressButton('Add time', details);
  await typeTime('Start', '1200a');
  await details.getByText('01:00 logged').waitFor();
  await press(details.getByRole('button', { name: 'Edit' }).last());
  await typeTime('Duration', '0130');
  await details.getByText('01:30 logged').waitFor();
  await press(details.getByRole('button', { name: 'Delete' }).last());
  await pressButton('Delete', page.getByRole('dialog', { name: 'Delete time entry?' }));
  await details.getByText('00:00 logged').waitFor();
  await pressButton('Hide details');

  // Work that nobody planned.
  const sheet = page.getByRole('dialog', { name: 'Add a task' });
  await pressButton('Add a task');
  await press(sheet.getByRole('combobox', { name: 'Project' }));
  await keyboard.type('ordering');
  await keyboard.press('Enter');
  await press(sheet.getByRole('combobox', { name: 'Task' }));
  await keyboard.type('release plan');
  await keyboard.press('Enter');
  await press(sheet.getByRole('textbox', { name: 'Notes' }));
  await keyboard.type('Two people.');
  await pressButton('Start timer', sheet);
  await seeRunning('Release plan');

  // Another day, and home.
  await pressButton('Today');
  await pressButton('Previous week');
  await press(page.locator(':not([inert]) > div > button[aria-pressed]').first());
  await page.getByRole('button', { name: /^Mon / }).waitFor();
  await pressButton('Close', page.locator('header'));
  await seeRunning('Release plan');
  await chooseInMenu('Quit');
  expect(await program.ended).toBe(0);
});
