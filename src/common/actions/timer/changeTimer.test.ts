import { beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Company } from '../../../../dev/service/company/company';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import type { TimerCreateRequest } from '../../api3/timers/timers';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import { getTimers } from '../../selectors/timer';
import { createPostedService } from '../../store/testing/createPostedService';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { settle } from '../../store/testing/settle';
import { SAM, TODAY } from '../../store/testing/testInAnyOrder';
import { clearJWT, fetchedJWT } from '../jwt/actionCreators';
import { reloadPersonDay } from '../loggedTimes/loadLoggedTimes';
import { TIMER_START } from './actionTypes';
import { stopTimer } from './stopTimer';
import { createTimer, deleteTimer } from './timer';

const HOUR = 3_600_000;

let company: Company;
let service: ReturnType<typeof createPostedService>;
let store: TestStore;

beforeEach(() => {
  initializeTestConfig();
  company = makeCompany(TODAY);
  service = createPostedService(company, SAM.account_id);
  vi.stubGlobal('fetch', service.send);
  store = createSignedInStore({ currentUser: SAM });
});

const carryOut = async () => {
  await settle();
  for (const arrive of service.requests.splice(0)) await arrive();
};
/** The latest first, and so on with what is asked then. */
const answerAll = async () => {
  while (service.requests.length + service.answers.length > 0) {
    for (const answer of service.answers.splice(0).reverse()) {
      answer();
      await settle();
    }
    await carryOut();
  }
};

const getEntry = () => {
  const entry = company.loggedTimes.find(({ people_id }) => people_id === SAM.people_id);
  return entry ?? expect.unreachable('Sam has logged nothing');
};
const addHour = (hour: number) => {
  const { logged_time_id, project_id, date, people_id } = getEntry();
  const start_timestamp = new Date(`${date}T00:00`).getTime() + hour * HOUR;
  const times = { start_timestamp, end_timestamp: start_timestamp + HOUR };
  const day = { people_id, date, timezone: 'Europe/London' };
  store.dispatch(createTimer({ ...day, ...times, logged_time_id, project_id }));
};
const getShownHours = () =>
  getFullLoggedTimesList(store.getState()).find(
    ({ logged_time_id }) => logged_time_id === getEntry().logged_time_id,
  )?.hours;

test('of two times added at once both show, though the older answer comes last', async () => {
  const { hours } = getEntry();
  addHour(1);
  addHour(2);
  await carryOut();
  await answerAll();
  expect(getEntry().hours).toBe(hours + 2);
  expect(getShownHours()).toBe(hours + 2);
});

test('a refused time that names its entry alone is logged as refused, and as nothing else', async () => {
  const logError = vi.spyOn(logger, 'error').mockReturnValue();
  fakeFetch(({ method }) => (method === 'GET' ? { json: [] } : { status: 422 }));
  const request = { logged_time_id: 'a', start_timestamp: 0, end_timestamp: HOUR };
  expect(await store.dispatch(createTimer(request as TimerCreateRequest))).toBe(false);
  expect(logError).toHaveBeenCalledTimes(1);
});

test('a deletion that is answered without the entry counts once the timer is gone', async () => {
  vi.spyOn(logger, 'error').mockReturnValue();
  let held = [{ _id: 'a', active: false, start_timestamp: 0, end_timestamp: HOUR }];
  fakeFetch(({ method, url }) => ({
    json: method === 'DELETE' ? {} : url.includes('active=0') ? held : [],
  }));
  expect(await store.dispatch(deleteTimer('a'))).toBe(false);
  held = [];
  expect(await store.dispatch(deleteTimer('a'))).toBe(true);
});

test('a stop isn’t taken for done because the next person has no such timer', async () => {
  const timer = { _id: 'a', active: true, start_timestamp: Date.now() };
  store = createSignedInStore({
    currentUser: SAM,
    timer: { timers: [timer], loadState: 'LOADED' },
  });
  vi.spyOn(logger, 'error').mockReturnValue();
  const isStopped = store.dispatch(stopTimer('a'));
  await settle();
  const { accessToken, refreshToken, expiry } = store.getState().jwt;
  store.dispatch(clearJWT());
  store.dispatch(fetchedJWT({ accessToken, refreshToken, expiry }));
  vi.stubGlobal('fetch', async () => Response.json([]));
  await service.requests[0]?.('lost');
  expect(await isStopped).toBe(false);
});

const setHoursElsewhere = (hours: number) => {
  const path = `/svc/api3/v3/logged-time/${getEntry().logged_time_id}`;
  return service.carryOut(SAM.account_id, 'PUT', path, [{ ...getEntry(), hours }]);
};

test('an older answer leaves what a load has brought since', async () => {
  addHour(1);
  await carryOut();
  const [answerLate] = service.answers.splice(0);
  await setHoursElsewhere(7);
  store.dispatch(reloadPersonDay(getEntry()));
  await carryOut();
  await answerAll();
  answerLate?.();
  await settle();
  await carryOut();
  await answerAll();
  expect(getShownHours()).toBe(7);
});

test.each(['is news', 'was told by a load'])(
  'an older answer that %s hides nothing of the load under way',
  async (what) => {
    addHour(1);
    await carryOut();
    const [answerLate] = service.answers.splice(0);
    if (what !== 'is news') store.dispatch(reloadPersonDay(getEntry()));
    await carryOut();
    await answerAll();
    await setHoursElsewhere(7);
    store.dispatch(reloadPersonDay(getEntry()));
    await carryOut();
    answerLate?.();
    await settle();
    await answerAll();
    expect(getShownHours()).toBe(7);
  },
);

test('a deleted timer stays deleted when its stop is answered late', async () => {
  const { people_id, date, logged_time_id, project_id } = getEntry();
  const request = { people_id, date, logged_time_id, project_id, timezone: 'Europe/London' };
  await service.carryOut(SAM.account_id, 'POST', '/svc/timer-api/timer/start', request);
  const timer = company.timers.at(-1) ?? expect.unreachable('Nothing has started');
  store.dispatch({ type: TIMER_START, timer });
  store.dispatch(stopTimer(timer._id));
  await carryOut();
  store.dispatch(deleteTimer(timer._id));
  await carryOut();
  await answerAll();
  expect(getTimers(store.getState())).toEqual([]);
});
