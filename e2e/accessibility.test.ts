import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { AxeResults, NodeResult } from 'axe-core';
import type { Frame } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { fillSamsWeeks } from '../dev/service/company/fillSamsWeeks';
import { chooseInMenu, getCard, pressOnCard, setTimerService } from './daySteps';
import { shareDesk } from './shareDesk';
import {
  OLIVIA,
  openSignIn,
  press,
  readIntroduction,
  SAM,
  signIn,
  signInToDay,
} from './signInSteps';

declare global {
  interface Window {
    axe: { run: (options: object) => Promise<AxeResults> };
  }
}

/** Text and ground that stay as they are though they are hard to read. */
const GIVEN_COLORS = {
  'card of an amber project': '#ffffff on #ffb224',
  'snackbar of a failure': '#ffffff on #e62768',
  'chosen day of the week': '#ffffff on #a6b3c7',
  'day off in the week': '#8290aa on #ffffff',
};

const isGiven = ([check]: NodeResult['any']) =>
  Object.values(GIVEN_COLORS).includes(`${check?.data?.fgColor} on ${check?.data?.bgColor}`);

const getDesk = shareDesk();
let axe = '';

beforeAll(async () => {
  axe = await readFile(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
  const [company] = getDesk().service.companies;
  if (company) fillSamsWeeks(company);
});

const openSamsDay = async () => {
  const page = await openSignIn(getDesk());
  await signInToDay(page, SAM);
  await getCard(page, 'Page templates').waitFor();
};

/** What is serious on the screen as it stands: rule, element, and why. */
const findFaults = async (page: Frame, screen: string) => {
  // What still fades in has no colours of its own yet.
  await page.waitForFunction(() =>
    document
      .getAnimations()
      .every(
        ({ playState, effect }) =>
          playState !== 'running' || effect?.getTiming().iterations === Number.POSITIVE_INFINITY,
      ),
  );
  await page.evaluate(axe);
  const { violations } = await page.evaluate(() => window.axe.run({ resultTypes: ['violations'] }));
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ any }) => !isGiven(any))
        .map(
          ({ html, failureSummary }) => `${screen}: ${id}: ${html.slice(0, 300)} ${failureSummary}`,
        ),
    );
};

test('no screen keeps anybody out who listens to it or sees little', async () => {
  const desk = getDesk();
  const { service } = desk;
  const { keyboard } = desk.page;
  const page = await openSignIn(desk);
  const faults: string[] = [];
  const look = async (screen: string) => {
    faults.push(...(await findFaults(page, screen)));
  };
  const openSheet = page.locator('[role=dialog]:not([inert])');

  await look('sign-in');
  await signIn(page, OLIVIA);
  await page.getByRole('button', { name: 'Next' }).waitFor();
  await look('introduction');
  await readIntroduction(page);
  await page.getByRole('button', { name: 'Harbour Lane' }).waitFor();
  await look('team picker');

  await openSamsDay();
  await look('day');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Sign out').waitFor();
  await look('menu');
  await keyboard.press('Escape');
  await chooseInMenu(page, 'Preferences');
  const preferences = page.getByRole('dialog', { name: 'Preferences' });
  await preferences.waitFor();
  await look('preferences');
  await preferences.getByRole('button', { name: 'Close' }).click();
  await openSheet.waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Add a task' }).click();
  await page.getByRole('combobox', { name: 'Project' }).waitFor();
  await look('add a task');
  await keyboard.press('Escape');
  await openSheet.waitFor({ state: 'detached' });

  await pressOnCard(page, 'Checkout', 'Edit');
  const details = page.getByLabel('Task details');
  const notes = details.getByRole('textbox', { name: 'Task notes' });
  await notes.waitFor();
  await look('entries');
  await notes.click();
  await details.getByRole('button', { name: 'Save notes' }).waitFor();
  await look('notes');
  await keyboard.type('Ask for the prices');
  service.fail({ path: '/logged-time', status: 500 });
  await press(page, 'Save notes');
  await page.getByText('Your notes weren’t saved').waitFor();
  await look('refused notes');
  await press(page, 'Save notes');
  await details.getByRole('button', { name: 'Add time' }).click();
  await details.getByRole('textbox', { name: 'Start', disabled: false }).waitFor();
  await look('entry being typed');
  await keyboard.press('Escape');
  await details.getByRole('button', { name: 'Hide' }).click();

  setTimerService(service, 'failing');
  await pressOnCard(page, 'Design review', 'Start timer');
  await page.getByText('Timer didn’t start').waitFor();
  await look('refused start');
  setTimerService(service, 'well');
  await pressOnCard(page, 'Design review', 'Start timer');
  const running = getCard(page, 'Design review').getByText('Timer is running...');
  await running.waitFor();
  await getCard(page, 'Stand-up').scrollIntoViewIfNeeded();
  await look('running timer');
  setTimerService(service, 'unreachable');
  await pressOnCard(page, 'Design review', 'Stop timer');
  const notice = page.getByRole('dialog', { name: 'Notice' });
  await notice.waitFor();
  await look('notice');
  await notice.getByRole('button', { name: 'Close' }).click();
  setTimerService(service, 'well');

  await page.locator('h1').getByRole('button').click();
  await press(page, 'Next week');
  await look('week strip');
  await page.locator('button[aria-pressed]:not([inert] *)').last().click();
  await page.getByText('any tasks assigned').and(page.locator(':not([inert] *)')).waitFor();
  await look('empty day');

  expect(faults).toEqual([]);
});

test('Tab leads down the cards as they lie, and keeps each clear of the bar below', async () => {
  const { windowPage: page, page: desk } = getDesk();
  await openSamsDay();
  const cards = page.locator('[role=group]:not([inert] *)');
  const bar = await page.getByLabel('Task details').boundingBox();
  const focused = cards.getByRole('button').and(page.locator(':focus'));

  await page.getByRole('button', { name: 'Menu' }).focus();
  const places: number[] = [];
  for (let left = 2 * (await cards.count()); left > 0; left -= 1) {
    await desk.keyboard.press('Tab');
    places.push(
      await focused.evaluate((button) => {
        const card = button.closest<HTMLElement>('[data-tavroid]');
        return card?.offsetTop ?? Number.NaN;
      }),
    );
    const { y = 0, height = 0 } = (await focused.boundingBox()) ?? {};
    expect(y + height).toBeLessThan(bar?.y ?? 0);
  }
  expect(places).toEqual(places.toSorted((a, b) => a - b));
  expect(new Set(places).size).toBe(await cards.count());
});

test.each([
  ['Escape', 'Page templates'],
  ['Enter', 'Checkout'],
])('%s leaves a notice, and the focus is back where it was', async (key, task) => {
  const { windowPage: page, page: desk, service } = getDesk();
  await openSamsDay();
  await pressOnCard(page, task, 'Start timer');
  const stop = getCard(page, task).getByRole('button', { name: 'Stop timer' });
  await stop.focus();
  setTimerService(service, 'unreachable');
  await desk.keyboard.press('Enter');
  const notice = page.getByRole('dialog', { name: 'Notice' });
  await notice.getByRole('button', { name: 'Close' }).and(page.locator(':focus')).waitFor();
  await desk.keyboard.press(key);
  await notice.waitFor({ state: 'detached' });
  await stop.and(page.locator(':focus')).waitFor();
  setTimerService(service, 'well');
});
