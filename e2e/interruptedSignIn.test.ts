import type { Frame, Route } from 'playwright-core';
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { promiseWithResolvers } from '../src/libs/utils/promiseWithResolvers';
import { chooseInMenu } from './daySteps';
import { shareDesk } from './shareDesk';
import {
  OLIVIA,
  openSignIn,
  pickTeam,
  press,
  readIntroduction,
  reload,
  SAM,
  seeDay,
  signIn,
  signInToDay,
  switchTo,
} from './signInSteps';

const TOKEN_PATH = '/v3/token';
const TOKEN_CALLS = `**${TOKEN_PATH}`;
const PREFERENCES_CALLS = '**/v3/user-prefs*';

const getDesk = shareDesk();
let page: Frame;

beforeEach(async () => {
  page = await openSignIn(getDesk());
});

const loseConnection = () => getDesk().page.route(TOKEN_CALLS, (route) => route.abort());
const findConnection = () => getDesk().page.unroute(TOKEN_CALLS);

const readRights = () =>
  page.evaluate(() => {
    const { accessToken, currentCompanyId } = window.reduxStore?.getState().jwt ?? {};
    return { accessToken, currentCompanyId };
  });

test('a switch of teams that fails leaves the old team with its own rights', async () => {
  await signInToDay(page, OLIVIA);
  const rights = await readRights();

  await loseConnection();
  await chooseInMenu(page, 'Switch teams');
  await pickTeam(page, 'Pier Nine');
  await page.getByText('Pier Nine couldn’t be opened').waitFor();
  expect(await readRights()).toEqual(rights);

  await findConnection();
  await switchTo(page, 'Pier Nine');
  await seeDay(page, 'Pier Nine');
});

test.each(['the user asks for it', 'the network is back'])(
  'a start without a network opens the day once %s',
  async (occasion) => {
    await signInToDay(page, SAM);

    await loseConnection();
    await reload(page);
    await page.getByRole('heading', { name: 'No connection' }).waitFor();
    await findConnection();
    if (occasion === 'the network is back') {
      await page.evaluate(() => window.dispatchEvent(new Event('online')));
    } else {
      await press(page, 'Try again');
    }
    await seeDay(page, 'Harbour Lane');
  },
);

test.each([429, 500])(
  'a start while the service answers %i opens the day by itself',
  async (status) => {
    await signInToDay(page, SAM);
    const { page: desk, service } = getDesk();
    service.fail({ path: TOKEN_PATH, status, body: { message: 'Busy' } });
    const noticed = promiseWithResolvers();
    const looked = promiseWithResolvers();
    const refuseLate = (route: Route) => noticed.promise.then(() => route.continue());
    await desk.route(TOKEN_CALLS, refuseLate, { times: 1 });
    service.delay({ path: TOKEN_PATH, until: looked.promise });
    onTestFinished(service.recover);
    service.forgetCalls();
    await page.evaluate(() => window.api.send('window-reload'));
    const notice = page.getByText('Still connecting…');
    await notice.waitFor();
    noticed.resolve();
    // The second call follows the refusal, which leaves the screen as it was.
    await expect.poll(() => service.calls({ path: TOKEN_PATH }).length).toBe(2);
    expect(await notice.isVisible()).toBe(true);
    looked.resolve();
    await seeDay(page, 'Harbour Lane');
  },
);

test('a sign-out while a team is being opened leaves nothing to the next user', async () => {
  await signIn(page, OLIVIA);
  await readIntroduction(page);
  const asked = promiseWithResolvers();
  const answered = promiseWithResolvers();
  await getDesk().page.route(
    PREFERENCES_CALLS,
    async (route) => {
      asked.resolve();
      await answered.promise;
      await route.continue();
    },
    { times: 1 },
  );
  await pickTeam(page, 'Pier Nine');
  await asked.promise;
  await press(page, 'Sign out');
  await page.getByLabel('Email address').waitFor();
  answered.resolve();

  await signInToDay(page, SAM);
  const email = await page.evaluate(() => window.reduxStore?.getState().currentUser.email);
  expect(email).toBe(SAM);
});

test('a page that fails to draw offers a new start', async () => {
  await page.evaluate(() => {
    const { reduxStore } = window;
    Object.assign(reduxStore?.getState() ?? {}, { jwt: null });
    reduxStore?.dispatch({ type: 'app/ONBOARDING_SET_COMPLETED', onboarding: {} });
  });
  await page.getByText('We ran into a problem').waitFor();
  await press(page, 'Reload app');
  await page.getByLabel('Email address').waitFor();
});
