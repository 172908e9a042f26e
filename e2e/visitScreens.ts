/*
 * Drives the page inside the desk's window by role, label and visible text, and hands each state
 * it reaches to the caller's `look`. One long walk does most of this; the smaller helpers bring up
 * Sam's day or open the question about a deletion, and can be called alone too. Page and service
 * travel together in one desk, because some screens only appear after the service has been made to
 * fail. The order of the steps therefore matters, and what a step has spoilt is mended before the
 * walk goes on.
 */
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { fillSamsWeeks } from '../dev/service/company/fillSamsWeeks';
import { chooseInMenu, getCard, pressOnCard, setTimerService } from './daySteps';
import type { shareDesk } from './shareDesk';
import { OLIVIA, openSignIn, press, readIntroduction, SAM, signIn } from './signInSteps';

/**
 * `shareDesk` returns a function, and this is what that function gives back, so the type follows
 * the module by itself.
 */
type SharedDesk = ReturnType<ReturnType<typeof shareDesk>>;

/**
 * Fills the first company only; a service without one is left alone and nothing is thrown.
 */
export const fillWeeks = ({ service }: SharedDesk) => {
  const [company] = service.companies;
  if (company) fillSamsWeeks(company);
};

/**
 * Begins again at the sign-in, whoever was there before, and returns once a card of the day is
 * there. It gives back no page: callers go on with the one they hold.
 */
export const openSamsDay = async (desk: SharedDesk) => {
  const page = await openSignIn(desk);
  await signIn(page, SAM);
  await readIntroduction(page);
  // Of a card that comes to lie under the pointer, the task names are loaded ahead.
  await desk.page.mouse.move(20, 600);
  await getCard(page, 'Page templates').waitFor();
};

/** The details of a task with logged time, and the question that its first "Delete" asks. */
export const askToDelete = async ({ windowPage: page, page: desk }: SharedDesk) => {
  const opener = page.getByLabel('Task details').getByRole('button', { name: 'Delete' }).first();
  // The key goes to whatever has the focus, so the button must have it first.
  await opener.focus();
  await desk.keyboard.press('Enter');
  const question = page.getByRole('dialog', { name: 'Delete time entry?' });
  // It takes the focus once it is there.
  await question.getByRole('button', { name: 'Delete' }).and(page.locator(':focus')).waitFor();
  // Both are locators and are looked up again at each use.
  return { opener, question };
};

/** The next call has its access token renewed, and is given one of another company. */
const renewWithForeignToken = ({ service }: SharedDesk) => {
  // The answer looks like a success; what is wrong is that the account names company 1 and the
  // token is made with 2. It has an hour to run, so its age is not the trouble.
  const token = { access_token: tokenFor(2), exp: secondsFromNow(3600) };
  const body = { accounts: [{ company: { company_id: 1 }, token }] };
  service.fail({ path: '/v3/token', status: 200, body });
  // Comes after the answer is laid ready, so that the first renewal already meets it.
  service.expireTokens();
};

/** Goes through the program, and calls `look` on each of its screens as it comes to stand there. */
export const visitScreens = async (desk: SharedDesk, look: (screen: string) => Promise<void>) => {
  const { service } = desk;
  const { keyboard } = desk.page;
  const page = await openSignIn(desk);
  // An inert dialog doesn't count, so waiting for 'detached' ends once no sheet is left that can
  // be used.
  const openSheet = page.locator('[role=dialog]:not([inert])');

  await look('sign-in');
  await signIn(page, OLIVIA);
  await page.getByRole('button', { name: 'Next' }).waitFor();
  await look('introduction');
  await readIntroduction(page);
  await page.getByRole('button', { name: 'Harbour Lane' }).waitFor();
  await look('team picker');

  await openSamsDay(desk);
  await look('day');
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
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
  await press(page, 'Cancel');
  await openSheet.waitFor({ state: 'detached' });

  await pressOnCard(page, 'Checkout', 'Edit');
  const details = page.getByLabel('Task details');
  const notes = details.getByRole('textbox', { name: 'Task notes' });
  await notes.waitFor();
  await look('entries');
  const { question } = await askToDelete(desk);
  await look('question');
  // Dismissed, not confirmed: the walk goes on in the same details.
  await keyboard.press('Escape');
  await question.waitFor({ state: 'detached' });
  await notes.click();
  await details.getByRole('button', { name: 'Save notes' }).waitFor();
  await look('notes');
  await keyboard.type('Ask for the prices');
  // Fails without end, so that trying again can't succeed before `recover`, which must come ahead
  // of the second "Save notes".
  service.fail({ path: '/logged-time', status: 500, times: Number.POSITIVE_INFINITY });
  await press(page, 'Save notes');
  await page.getByText('Your notes weren’t saved').waitFor();
  service.recover();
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
  await page.locator('h1').getByRole('button').click();
  await press(page, 'Next week');
  await look('week strip');
  // Looked up anew at each click: the second one, after another "Next week", lands on the strip
  // that is shown then.
  const lastDay = page.locator('button[aria-pressed]:not([inert] *)').last();
  await lastDay.click();
  // Text in an inert part of the page can't end the wait.
  await page.getByText('any tasks assigned').and(page.locator(':not([inert] *)')).waitFor();
  await look('empty day');

  await press(page, 'Next week');
  renewWithForeignToken(desk);
  await lastDay.click();
  const notice = page.getByRole('dialog', { name: 'Error' });
  await notice.waitFor();
  await look('failure notice');
  await notice.getByRole('button', { name: 'Close' }).click();
  await notice.waitFor({ state: 'detached' });
};
