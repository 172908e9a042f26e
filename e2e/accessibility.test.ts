import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { AxeResults, NodeResult } from 'axe-core';
import type { Frame } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { awaitRest } from '../dev/kit/awaitRest';
import { pressOnCard } from './daySteps';
import { shareDesk } from './shareDesk';
import { askToDelete, fillWeeks, openSamsDay, visitScreens } from './visitScreens';

declare global {
  interface Window {
    axe: { run: (options: object) => Promise<AxeResults> };
  }
}

/** Text and ground that stay as they are though they are hard to read. */
const GIVEN_COLORS = {
  'card of an amber project': '#ffffff on #ffb224',
  'button that deletes': '#ffffff on #e5484d',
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
  fillWeeks(getDesk());
});

/** What is serious on the screen as it stands: rule, element, and why. */
const findFaults = async (page: Frame, screen: string) => {
  // What still fades in has no colours of its own yet.
  await awaitRest(page);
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
  const faults: string[] = [];
  await visitScreens(desk, async (screen) => {
    faults.push(...(await findFaults(desk.windowPage, screen)));
  });
  expect(faults).toEqual([]);
});

test('Tab leads down the cards as they lie, and keeps each clear of the bar below', async () => {
  const { windowPage: page, page: desk } = getDesk();
  await openSamsDay(getDesk());
  const cards = page.locator('[role=group]:not([inert] *)');
  const bar = page.getByLabel('Task details');
  const focused = cards.getByRole('button').and(page.locator(':focus'));

  await page.getByRole('button', { name: 'Menu', exact: true }).focus();
  const places: number[] = [];
  for (let left = 2 * (await cards.count()); left > 0; left -= 1) {
    await desk.keyboard.press('Tab');
    places.push(
      await focused.evaluate((button) => {
        const card = button.closest<HTMLElement>('[data-tavroid]');
        return card?.offsetTop ?? Number.NaN;
      }),
    );
    const getGap = async () => {
      const { y = 0, height = 0 } = (await focused.boundingBox()) ?? {};
      return ((await bar.boundingBox())?.y ?? 0) - y - height;
    };
    // The list may still scroll, and the bar still glide into its place.
    await expect.poll(getGap).toBeGreaterThan(0);
  }
  expect(places).toEqual(places.toSorted((a, b) => a - b));
  expect(new Set(places).size).toBe(await cards.count());
});

test.each([[['Escape']], [['Tab', 'Enter']]])(
  '%s leaves a question, and the focus is back where it was',
  async (keys) => {
    const { windowPage: page, page: desk } = getDesk();
    await openSamsDay(getDesk());
    await pressOnCard(page, 'Checkout', 'Edit');
    const { opener, question } = await askToDelete(getDesk());
    for (const key of keys) await desk.keyboard.press(key);
    await question.waitFor({ state: 'detached' });
    await opener.and(page.locator(':focus')).waitFor();
  },
);
