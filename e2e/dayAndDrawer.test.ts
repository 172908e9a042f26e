import type { Locator } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { getCard, pressOnCard } from './daySteps';
import { HANDS } from './hands';
import { shareDay } from './shareDay';
import { reload } from './signInSteps';

const getDesk = shareDay();

/** Where it stands once it has stopped gliding. */
const findBox = async (control: Locator) => {
  const element = await control.elementHandle();
  await element?.waitForElementState('stable');
  return (await element?.boundingBox()) ?? expect.unreachable(`${control} is out of sight`);
};

const drag = async ([x, y]: [x: number, y: number], dx: number) => {
  const { mouse } = getDesk().page;
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(x + dx, y, { steps: 5 });
  await mouse.up();
};

const findMiddleOfFirstCard = async (): Promise<[x: number, y: number]> => {
  const { x, y, width } = await findBox(getCard(getDesk().windowPage, 'Page templates'));
  return [x + width / 2, y + 10];
};

/** Drags the day's first card sideways. */
const swipe = async (dx: number) => drag(await findMiddleOfFirstCard(), dx);

test('a day that still slides out can be swiped back', async () => {
  const { windowPage: page } = getDesk();
  const middle = await findMiddleOfFirstCard();
  await drag(middle, -41);
  await page.locator('h1', { hasNotText: 'Today' }).waitFor();
  await drag(middle, 41);
  await page.getByRole('button', { name: 'Today' }).waitFor();
});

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
  service.fail({ path: '/logged-time', status: 500, times: Number.POSITIVE_INFINITY });
  await page.getByRole('button', { name: 'Save notes' }).click();
  await page.getByText('Your notes weren’t saved').waitFor();
  service.recover();
  expect(await notes.textContent()).toBe('Ask for the prices');

  service.expireTokens();
  await page.getByRole('button', { name: 'Save notes' }).click();
  const today = formatToTavroDate(new Date());
  const readStored = () =>
    service.companies[0]?.loggedTimes.find(
      ({ date, task_name }) => date === today && task_name === 'Checkout',
    )?.notes;
  await expect.poll(readStored).toBe('Ask for the prices');
});

test('the lower bar’s button stays under the pointer while the bar rises', async () => {
  const { windowPage: page, page: desk } = getDesk();
  await getCard(page, 'Checkout').click();
  const bar = page.getByLabel('Task details');
  const button = bar.getByRole('button', { name: 'Start timer' });
  const { x, y, width, height } = await findBox(button);
  await desk.mouse.move(x + width / 2, y + height - 2);
  await expect.poll(async () => (await bar.boundingBox())?.height).toBe(80);
  await desk.mouse.down();
  await desk.mouse.up();
  await bar.getByRole('button', { name: 'Stop timer' }).waitFor();
});

test('a day that is tabbed into while it slides in ends up in its place', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const getLeft = async () => (await getCard(page, 'Page templates').boundingBox())?.x;
  const { x: left } = await findBox(getCard(page, 'Page templates'));
  await swipe(41);
  await page.locator('h1', { hasNotText: 'Today' }).getByRole('button').click();
  await page.locator('header').getByRole('button', { name: 'Close' }).focus();
  for (const key of ['Enter', 'Tab', 'Tab', 'Tab']) await desk.keyboard.press(key);
  await page.getByRole('button', { name: 'Today' }).waitFor();
  await expect.poll(getLeft).toBe(left);
});

test('logged time that comes after the tasks is there at once, and only what starts then glides', async () => {
  const { windowPage: page, service } = getDesk();
  const start = async (task: string) => {
    await pressOnCard(page, task, 'Start timer');
    await getCard(page, task).getByText('Timer is running...').waitFor();
  };
  await start('Design review');
  service.delay({ path: 'logged-time', milliseconds: 1000 });
  await reload(page);
  await getCard(page, 'Design review').waitFor();
  await page.evaluate(() => {
    document.addEventListener('transitionrun', ({ propertyName }) => {
      document.body.dataset.moved += ` ${propertyName}`;
    });
  });
  const hasGlided = () => page.locator('body[data-moved~=top]').count();
  await page.getByText(/^\d+ tasks$/).waitFor();
  expect(await hasGlided()).toBe(0);
  await start('Checkout');
  await expect.poll(hasGlided).toBe(1);
});

test('a week that is tabbed into while it slides in leaves its arrows in place', async () => {
  const { windowPage: page, page: desk } = getDesk();
  await page.locator('h1').getByRole('button').click();
  const arrow = page.getByRole('button', { name: 'Next week' });
  const place = await findBox(arrow);
  await arrow.focus();
  for (const key of ['Enter', 'Tab']) await desk.keyboard.press(key);
  await page.locator('button[aria-pressed]:focus').waitFor();
  expect(await findBox(arrow)).toEqual(place);
});

test('whatever closes or goes, who works by keyboard keeps the focus', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const { press } = HANDS.keyboard(desk);
  const getButton = (name: string, within = page.locator('body')) =>
    within.getByRole('button', { name, exact: true });
  const seeFocusOn = (control: Locator) => page.locator(':focus').and(control).waitFor();

  const sheet = page.getByRole('dialog', { name: 'Add a task' });
  for (const _ of ['new', 'put away']) {
    await press(getButton('Add a task'));
    await seeFocusOn(sheet.getByRole('combobox', { name: 'Project' }));
    await desk.keyboard.press('Escape');
    await seeFocusOn(getButton('Add a task'));
  }
  await press(getButton('Today'));
  await press(getButton('Close', page.locator('header')));
  await seeFocusOn(getButton('Today'));

  const card = getCard(page, 'Checkout');
  await press(getButton('Start timer', card));
  await press(getButton('Stop timer', card));
  await seeFocusOn(getButton('Start timer', card));
  await press(getButton('Edit', card));
  const details = page.getByLabel('Task details');
  await press(details.getByRole('textbox', { name: 'Task notes' }));
  await press(getButton('Save notes', details));
  await seeFocusOn(getButton('Add time', details));
  await press(getButton('Add time', details));
  await press(details.getByRole('textbox', { name: 'Start', disabled: false }));
  await desk.keyboard.press('ControlOrMeta+A');
  await desk.keyboard.type('1200a');
  await press(getButton('Save', details));
  // The saved one's, which is the earlier of the two.
  await seeFocusOn(getButton('Edit', details).last());

  for (const next of [getButton('Edit', details), getButton('Edit', card)]) {
    await press(getButton('Delete', details).first());
    await press(getButton('Delete', page.getByRole('dialog', { name: 'Delete time entry?' })));
    await seeFocusOn(next);
  }
});

test('the rest of a double click leaves alone what its first half has brought', async () => {
  const { windowPage: page, page: desk } = getDesk();
  const header = page.locator('header');
  const details = page.getByLabel('Task details');
  const getButton = (name: string, within = details) => within.getByRole('button', { name });
  const sheet = page.locator('[role=dialog]:not([inert])');

  await getButton('Add a task', header).dblclick();
  await getButton('Cancel', sheet).dblclick();
  await getButton('Today', header).click();
  // Where "+" comes back.
  await getButton('Close', header).dblclick({ position: { x: 6, y: 12 } });
  expect(await sheet.count()).toBe(0);

  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page, 'Checkout', 'Edit');
  await details.getByRole('textbox', { name: 'Task notes' }).click();
  const add = await findBox(getButton('Add time'));
  // On the shade, which saves the notes.
  await desk.mouse.dblclick(add.x + add.width / 2, add.y + add.height / 2);
  await getButton('Save notes').waitFor({ state: 'detached' });
  expect(await details.getByRole('textbox', { name: 'Start' }).count()).toBe(0);
  await getButton('Hide details').dblclick();
  await details.locator('[aria-expanded=false]').waitFor();
  await getButton('Stop timer').waitFor();
});

test('one press on Stop saves the notes that are being written, and stops', async () => {
  const { windowPage: page, page: desk, service } = getDesk();
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page, 'Checkout', 'Edit');
  const details = page.getByLabel('Task details');
  await details.getByRole('textbox', { name: 'Task notes' }).click();
  await desk.keyboard.type('Do');
  const stop = await findBox(details.getByRole('button', { name: 'Stop timer' }));
  // Somebody thinks better of it, and writes on.
  await drag([stop.x + 10, stop.y + 10], 150);
  await desk.keyboard.type('ne ');
  // A word that is still being composed counts, too.
  const devTools = await desk.context().newCDPSession(desk);
  const word = 'für heute';
  const [selectionStart, selectionEnd] = [word.length, word.length];
  await devTools.send('Input.imeSetComposition', { text: word, selectionStart, selectionEnd });
  await details.getByRole('button', { name: 'Stop timer' }).click();
  await details.getByRole('button', { name: 'Start timer' }).waitFor();
  const readNotes = () => service.companies[0]?.loggedTimes.map(({ notes }) => notes);
  await expect.poll(readNotes).toContain('Done für heute');
  expect(await details.getByRole('button', { name: 'Save notes' }).count()).toBe(0);
});

test('notes that somebody was writing are saved when the program quits, however slowly', async () => {
  onTestFinished(async () => {
    await getDesk().restart();
    await getDesk().icon.click();
  });
  const { windowPage: page, page: desk, icon, program, trayWindow, service } = getDesk();
  await pressOnCard(page, 'Checkout', 'Start timer');
  await getCard(page, 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page, 'Checkout', 'Edit');
  await page.getByRole('textbox', { name: 'Task notes' }).click();
  await desk.keyboard.type('Ask for the dates');
  await desk.mouse.click(20, 400);
  await trayWindow.waitFor({ state: 'hidden' });

  service.delay({ path: 'logged-time', milliseconds: 1000 });
  await icon.click({ button: 'right' });
  await desk.getByRole('button', { name: 'Quit' }).click();
  expect(await program.ended).toBe(0);
  const stored = service.companies[0]?.loggedTimes.map(({ notes }) => notes);
  expect(stored).toContain('Ask for the dates');
});
