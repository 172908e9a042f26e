import type { Page } from 'playwright-core';
import { fillSamsWeeks } from '../dev/service/company/fillSamsWeeks';
import { startService } from '../dev/service/startService';
import { chooseInMenu, getCard, pressOnCard } from './daySteps';
import { film } from './film';
import { launchBrowser } from './openDesk';
import { OLIVIA, pickTeam, press, readIntroduction, seeDay, signIn } from './signInSteps';
import { openDay, serveWindowPage, signInOnce } from './wholeDay/openDay';

type Step = (page: Page) => Promise<unknown>;

const openDetails: Step = async (page) => {
  await pressOnCard(page.mainFrame(), 'Checkout', 'Start timer');
  await getCard(page.mainFrame(), 'Checkout').getByText('Timer is running...').waitFor();
  await pressOnCard(page.mainFrame(), 'Checkout', 'Edit');
};
const openWeek: Step = (page) => page.locator('h1').getByRole('button').click();
const pickOtherDay: Step = (page) =>
  page.locator('button[aria-pressed=false]:not([inert] *)').last().click();

/** What leads to the day's first state, and what is filmed. */
const CHANGES: Record<string, [Step | undefined, Step]> = {
  start: [
    undefined,
    async (page) => {
      await page.reload({ waitUntil: 'commit' });
      await seeDay(page.mainFrame(), 'Harbour Lane');
    },
  ],
  timer: [undefined, (page) => pressOnCard(page.mainFrame(), 'Page templates', 'Start timer')],
  details: [openDetails, (page) => press(page.mainFrame(), 'Hide details')],
  notes: [
    async (page) => {
      await openDetails(page);
      await page.getByRole('textbox', { name: 'Task notes' }).click();
    },
    (page) => press(page.mainFrame(), 'Save notes'),
  ],
  week: [undefined, openWeek],
  day: [
    async (page) => {
      await openWeek(page);
      await page.locator('[data-tavroid]:not([inert] *)').last().scrollIntoViewIfNeeded();
    },
    pickOtherDay,
  ],
  'far day': [
    async (page) => {
      await openWeek(page);
      for (const _week of [1, 2]) await press(page.mainFrame(), 'Next week');
    },
    pickOtherDay,
  ],
  team: [
    async (page) => {
      await chooseInMenu(page.mainFrame(), 'Sign out');
      await signIn(page.mainFrame(), OLIVIA);
      await readIntroduction(page.mainFrame());
    },
    async (page) => {
      await pickTeam(page.mainFrame(), 'Harbour Lane');
      await seeDay(page.mainFrame(), 'Harbour Lane');
    },
  ],
};

const [name = '', path, delay = '0'] = process.argv.slice(2);
const [prepare, change] = CHANGES[name] ?? [];
if (!change || !path) {
  console.error(
    `Usage: npx tsx e2e/filmChange.ts <change> <strip.png> [milliseconds that answers take], once the program is built\nChanges: ${Object.keys(CHANGES).join(', ')}`,
  );
  process.exit(1);
}

const service = await startService();
const [company] = service.companies;
if (company) fillSamsWeeks(company);
const browser = await launchBrowser(service, []);
const address = await serveWindowPage();
const { page } = await openDay(browser, address, await signInOnce(browser, address));
await page.emulateMedia({ reducedMotion: 'no-preference' });
await seeDay(page.mainFrame(), 'Harbour Lane');
await prepare?.(page);
await page.waitForTimeout(1000);

service.delay({ milliseconds: Number(delay) });
await film(page, path, async () => {
  await change(page);
  await page.waitForTimeout(1500);
});
process.exit();
