import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Service } from '../../../../dev/service/startService';
import { publishStore } from '../../lib/pageStore/publishedStore';
import { delay } from '../../lib/promise';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import {
  getActiveTimer,
  getTimers,
  getTimersByLoggedTime,
  getTimersWithExternalMeta,
  getTimerWarning,
} from '../../selectors/timer';
import { createTestStore, type TestStore } from '../../store/testing/createTestStore';
import { followLiveUpdates } from '../../store/testing/followLiveUpdates';
import { loseForNow } from '../../store/testing/loseForNow';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import { fetchLoggedTime } from '../loggedTimes/loadLoggedTimes';
import { createLoggedTime, deleteLoggedTime } from '../loggedTimes/loggedTimes';
import type { TimerAction } from './actionRecords';
import { TIMER_UPDATE } from './actionTypes';
import { ensureTimerLoaded } from './loadTimers';
import { startTimer } from './startTimer';
import { stopTimer } from './stopTimer';
import { applyLiveUpdate } from './testing/applyLiveUpdate';
import { getRows, loadAll } from './testing/timerStore';
import { createTimer, deleteTimer, updateTimer } from './timer';

const SAM = { email: 'sam@harbourlane.example', account_id: 104, people_id: 4 };
const TODAY = '2024-03-13';
const MINUTE = 60_000;

let service: Service;
let store: TestStore;
let live: Awaited<ReturnType<typeof followLiveUpdates>> | undefined;

const setClock = (time: string, day = TODAY) => vi.setSystemTime(new Date(`${day}T${time}`));

const disconnect = () => {
  live?.close();
  live = undefined;
};

const expectWhatAFreshLoadGives = async () => {
  const { currentUser, jwt } = store.getState();
  const fresh = createTestStore({ currentUser, jwt });
  publishStore(store);
  await loadAll(fresh);
  expect(getRows(store)).toEqual(getRows(fresh));
};

beforeAll(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  setClock('09:00:20');
});
afterAll(() => {
  vi.useRealTimers();
});
const getService = serveCompany({ today: TODAY, tokenLifetime: 1e6 });

beforeEach(async () => {
  setClock('09:00:20');
  service = getService();
  vi.spyOn(logger, 'error').mockReturnValue();
  const { jwt } = (await signInToService(SAM.email)).getState();
  store = createTestStore({ jwt, currentUser: SAM });
  await loadAll(store);
  live = await followLiveUpdates(service, jwt.accessToken, (update) =>
    applyLiveUpdate(store, update),
  );
});
afterEach(disconnect);

const DAY = { people_id: SAM.people_id, date: TODAY, timezone: 'Europe/London' };
const CHECKOUT = {
  ...DAY,
  project_id: 2,
  phase_id: 21,
  task_id: 1003,
  task_meta_id: 201,
  task_name: 'Checkout',
  notes: '',
  reference_date: TODAY,
};
const TEMPLATES = {
  ...CHECKOUT,
  project_id: 1,
  phase_id: 12,
  task_id: 1001,
  task_meta_id: 102,
  task_name: 'Page templates',
};

const getRunningTimer = () => getActiveTimer(store.getState());

const getEntry = (taskName: string) => {
  const entry = getFullLoggedTimesList(store.getState()).findLast(
    ({ task_name, date }) => task_name === taskName && date === TODAY,
  );
  return entry ?? expect.unreachable(`nothing is logged on ${taskName}`);
};

/** Lets the server send its live updates before the page gets the answer that belongs to them. */
const delayAnswers = (meanwhile?: () => Promise<unknown>) => {
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (url: string, options?: RequestInit) => {
    const reply = await fetch(url, options);
    if (options?.method && options.method !== 'GET') {
      await meanwhile?.();
      await live?.catchUp();
    }
    return reply;
  });
};

const loseAnswers = () => {
  for (const method of ['POST', 'PUT', 'DELETE']) {
    service.fail({ path: '/', method, lost: 'after', times: 2 });
  }
};

type Road = { before?: () => void; after?: () => void | Promise<void> };

const ROADS: [name: string, road: Road][] = [
  ['the echo before the answer', { before: () => delayAnswers(), after: vi.unstubAllGlobals }],
  [
    'the echo after the answer',
    { before: () => service.holdPushes(), after: () => service.releasePushes() },
  ],
  ['every echo twice', { before: () => service.repeatPushes({ times: 2 }) }],
  ['no live updates', { before: disconnect }],
  ['the answer lost', { before: loseAnswers, after: () => service.recover() }],
];

test.each(ROADS)('a day of work with %s', async (_name, { before, after }) => {
  const step = async (change: () => Promise<unknown>) => {
    before?.();
    const result = await change();
    await after?.();
    await live?.catchUp();
    await expectWhatAFreshLoadGives();
    return result;
  };
  const { dispatch } = store;

  expect(await step(() => dispatch(startTimer(CHECKOUT)))).toBe(true);
  const checkout = getRunningTimer();
  expect(checkout).toMatchObject({ active: true, external_meta: { account_id: SAM.account_id } });

  setClock('09:25:10');
  expect(await step(() => dispatch(startTimer(TEMPLATES)))).toBe(true);
  expect(getRunningTimer()?._id).not.toBe(checkout?._id);
  expect(getEntry('Checkout').hours).toBe(0.42);

  setClock('09:45:00');
  const runningId = getRunningTimer()?._id ?? '';
  expect(await step(() => dispatch(stopTimer(runningId)))).toBe(true);
  expect(getRunningTimer()).toBeUndefined();
  expect(getEntry('Page templates').hours).toBe(0.34);

  const support = { ...DAY, project_id: 2, phase_id: 0, task_name: 'Support', hours: 1.5 };
  await step(() => dispatch(createLoggedTime(support)));
  expect(getEntry('Support')).toMatchObject({ hours: 1.5, task_meta_id: 203 });

  await step(() => dispatch(createLoggedTime({ ...getEntry('Support'), hours: 2, notes: 'Two' })));
  expect(getEntry('Support')).toMatchObject({ hours: 2, notes: 'Two' });

  const { logged_time_id } = getEntry('Support');
  const times = { start_timestamp: Date.now() - 60 * MINUTE, end_timestamp: Date.now() };
  const byHand = { ...DAY, logged_time_id, project_id: 2, ...times };
  expect(await step(() => dispatch(createTimer(byHand)))).toBe(true);
  expect(getEntry('Support').hours).toBe(3);

  const { _id = '' } =
    getTimers(store.getState()).find(({ external_meta }) => external_meta?.id === logged_time_id) ??
    {};
  const longer = { _id, ...times, end_timestamp: Date.now() + 15 * MINUTE };
  expect(await step(() => dispatch(updateTimer(longer)))).toBe(true);
  expect(getEntry('Support').hours).toBe(3.25);
  expect(await step(() => dispatch(deleteTimer(_id)))).toBe(true);
  expect(getEntry('Support').hours).toBe(2);

  await step(() => dispatch(deleteLoggedTime(getEntry('Support'))).catch(() => undefined));
  expect(() => getEntry('Support')).toThrow();
});

test('what another machine changes while an answer is on its way stays', async () => {
  const { dispatch } = store;
  const elsewhere = (method: string, path: string, body?: unknown) => () =>
    service.changeAs({ email: SAM.email, method, path, body });
  const timer = getTimers(store.getState()).find(
    ({ external_meta }) => external_meta?.id === 'lt2',
  );
  if (!timer) return expect.unreachable('no timer');
  const { _id, start_timestamp } = timer;
  const change = (minutes: number) => ({
    _id,
    start_timestamp,
    end_timestamp: start_timestamp + minutes * MINUTE,
  });

  delayAnswers(elsewhere('PUT', `/svc/timer-api/timer/${_id}`, change(90)));
  await dispatch(updateTimer(change(30)));
  vi.unstubAllGlobals();
  await expectWhatAFreshLoadGives();

  delayAnswers(elsewhere('DELETE', 'logged-time/lt3'));
  const entry = getFullLoggedTimesList(store.getState()).find(
    (each) => each.logged_time_id === 'lt3',
  );
  await dispatch(createLoggedTime({ ...entry, hours: 7 }));
  vi.unstubAllGlobals();
  await expectWhatAFreshLoadGives();
});

const TOMORROW = '2024-03-14';

/** What the page does when its clock shows a new day. */
const endDay = async (day: string) => {
  const running = getTimersWithExternalMeta(store.getState()).filter(({ active }) => active);
  const end_timestamp = new Date(`${day}T23:59:59.999`).getTime();
  for (const timer of running) {
    const ended = { ...timer, end_timestamp, long_running: true, active: false };
    store.dispatch<TimerAction>({ type: TIMER_UPDATE, timer: ended });
  }
  await store.dispatch(ensureTimerLoaded(true));
  await store.dispatch(fetchLoggedTime(SAM.people_id, day, day, true));
};

test.each([
  ['the page', [endDay, () => service.endLongRunningTimers()]],
  ['the service', [() => service.endLongRunningTimers(), endDay]],
] as const)('a timer across midnight, which %s notices first', async (_name, noticed) => {
  const { dispatch } = store;
  setClock('23:50:30');
  await dispatch(startTimer(CHECKOUT));

  setClock('00:00:04', TOMORROW);
  for (const notice of noticed) {
    await notice(TODAY);
    await live?.catchUp();
  }
  expect(getRunningTimer()).toBeUndefined();
  expect(getTimerWarning(store.getState())).toBe('flag-long-running');
  expect(getEntry('Checkout').hours).toBe(0.17);
  await expectWhatAFreshLoadGives();

  await dispatch(startTimer({ ...CHECKOUT, date: TOMORROW, reference_date: null }));
  setClock('00:30:00', TOMORROW);
  await dispatch(stopTimer(getRunningTimer()?._id ?? ''));
  expect(getEntry('Checkout').hours).toBe(0.17);
  await live?.catchUp();
  await expectWhatAFreshLoadGives();
});

test('without any connection to tell, a lost answer is found at the service', async () => {
  const { dispatch } = store;
  disconnect();
  const count = () => [
    getTimers(store.getState()).length,
    getFullLoggedTimesList(store.getState()).length,
  ];
  const [timers = 0, entries = 0] = count();

  loseAnswers();
  // The connection takes a moment to come back.
  service.fail({ path: '/', method: 'GET', lost: 'before', times: 2 });
  expect(await dispatch(startTimer(CHECKOUT))).toBe(true);
  loseAnswers();
  const saved = await dispatch(
    createLoggedTime({ ...DAY, project_id: 2, phase_id: 0, task_name: 'Support', hours: 1 }),
  );
  expect(saved.loggedTime).toMatchObject({ hours: 1, task_meta_id: 203 });
  expect(count()).toEqual([timers + 1, entries + 2]);
  service.recover();
  await expectWhatAFreshLoadGives();

  service.fail({ path: 'timer/stop', lost: 'before' });
  expect(await dispatch(stopTimer(getRunningTimer()?._id ?? ''))).toBe(false);
  expect(getRunningTimer()).toBeDefined();
});

test.each<[what: string, prepare: () => void]>([
  ['both answered', () => undefined],
  ['the first answer lost', () => service.fail({ path: 'timer/start', lost: 'after' })],
  ['the first one refused a stop', () => service.fail({ path: 'timer/stop', status: 500 })],
])('of two timers started at once only the later one runs: %s', async (_what, prepare) => {
  const { dispatch } = store;
  prepare();
  await Promise.all([dispatch(startTimer(CHECKOUT)), dispatch(startTimer(TEMPLATES))]);
  await vi.waitFor(() => {
    expect(service.companies[0]?.timers.filter(({ active }) => active)).toHaveLength(1);
  });
  await live?.catchUp();
  expect(getRunningTimer()?.external_meta?.id).toBe(getEntry('Page templates').logged_time_id);
  await expectWhatAFreshLoadGives();
});

const getRunningOnService = () =>
  service.companies[0]?.timers.filter(
    ({ active, external_meta }) => active && external_meta?.account_id === SAM.account_id,
  ) ?? [];

const startElsewhere = (email = SAM.email) =>
  service.changeAs({ email, method: 'POST', path: '/svc/timer-api/timer/start', body: TEMPLATES });

/** Of several timers only the latest goes on, and no minute counts twice. */
const expectOneToRun = async (taskName: string, hoursOfOther: number) => {
  const otherName = taskName === 'Checkout' ? 'Page templates' : 'Checkout';
  const expectOne = () => {
    expect(getRunningOnService()).toHaveLength(1);
    expect(getRunningTimer()?._id).toBe(getRunningOnService()[0]?._id);
    expect(getEntry(otherName).hours).toBe(hoursOfOther);
  };
  await vi.waitFor(expectOne);
  expect(getRunningTimer()?.external_meta?.id).toBe(getEntry(taskName).logged_time_id);
  await live?.catchUp();
  await expectWhatAFreshLoadGives();
};

test('a timer that another device started while this one slept ends with the next start', async () => {
  disconnect();
  await startElsewhere();
  await startElsewhere('priya@harbourlane.example');
  setClock('09:30:40');
  expect(await store.dispatch(startTimer(CHECKOUT))).toBe(true);
  await expectOneToRun('Checkout', 0.5);
  expect(service.companies[0]?.timers.filter(({ active }) => active)).toHaveLength(2);
});

test('a page in place of the timers hides no running one from the next start', async () => {
  const { dispatch } = store;
  await dispatch(startTimer(TEMPLATES));
  service.fail({ path: 'timer-api/timer?', html: '<h1>Sign in to this network</h1>' });
  await dispatch(ensureTimerLoaded(true));
  expect(getRunningTimer()).toBeDefined();
  setClock('09:30:40');
  await dispatch(startTimer(CHECKOUT));
  await expectOneToRun('Checkout', 0.5);
});

test('after a switch that could not stop the old timer, a load that hangs delays no start', async () => {
  const { dispatch } = store;
  await dispatch(startTimer(CHECKOUT));
  service.fail({ path: 'timer/stop', status: 500 });
  service.delay({ path: 'timer-api/timer?', milliseconds: 3000 });
  const pressedAt = performance.now();
  expect(await dispatch(startTimer(TEMPLATES))).toBe(true);
  expect(await dispatch(startTimer(CHECKOUT))).toBe(true);
  expect(performance.now() - pressedAt).toBeLessThan(2000);
  service.recover();
  await expectOneToRun('Checkout', 0);
});

test('a start that is carried out late ends the one that was made in its place', async () => {
  const { dispatch } = store;
  const arrive = loseForNow(service, { path: 'timer/start' });
  expect(await dispatch(startTimer(CHECKOUT))).toBe(false);
  expect(await dispatch(startTimer(TEMPLATES))).toBe(true);
  await arrive();
  await live?.catchUp();
  await expectOneToRun('Checkout', 0);
});

test('a clock that is behind, by which a spent token looks good, loses no time', async () => {
  const { dispatch } = store;
  service.expireTokens();
  expect(await dispatch(startTimer(CHECKOUT))).toBe(true);
  service.expireTokens();
  const support = { ...DAY, project_id: 2, phase_id: 0, task_name: 'Support', hours: 1 };
  await dispatch(createLoggedTime(support));
  await live?.catchUp();
  await expectWhatAFreshLoadGives();
});

test('what another machine deletes while this one sleeps is gone when it wakes', async () => {
  const { dispatch } = store;
  await dispatch(startTimer(CHECKOUT));
  await dispatch(fetchLoggedTime(SAM.people_id, '2024-03-11', '2024-03-17'));
  disconnect();
  const { logged_time_id } = getEntry('Checkout');
  await service.changeAs({
    email: SAM.email,
    method: 'DELETE',
    path: `logged-time/${logged_time_id}`,
  });
  expect(await dispatch(stopTimer(getRunningTimer()?._id ?? ''))).toBe(true);
  expect(getRunningTimer()).toBeUndefined();
  await dispatch(fetchLoggedTime(SAM.people_id, '2024-03-11', '2024-03-17', true));
  await expectWhatAFreshLoadGives();
});

/** Adds an hour to one that is logged, and once more, since the first request seems to be lost. */
const addTwice = async (retypedHours = 1) => {
  const { dispatch } = store;
  const support = { ...DAY, project_id: 2, phase_id: 0, task_name: 'Support', hours: 1 };
  await dispatch(createLoggedTime(support));
  const { logged_time_id, project_id } = getEntry('Support');
  const draft = {};
  const add = (hours = 1) => {
    const times = { start_timestamp: Date.now() - hours * 60 * MINUTE, end_timestamp: Date.now() };
    return dispatch(createTimer({ ...DAY, logged_time_id, project_id, ...times }, draft));
  };
  const arrive = loseForNow(service, { path: '/timer', method: 'POST' });
  expect(await add()).toBe(false);
  expect(await add(retypedHours)).toBe(true);
  const arriveWithEcho = async () => {
    await arrive();
    await live?.catchUp();
  };
  return { add, arrive: arriveWithEcho };
};

test('a time that is added again, since the connection broke, counts once when both arrive', async () => {
  const { add, arrive } = await addTwice();
  // Once more on purpose.
  expect(await add()).toBe(true);
  await arrive();
  expect(getEntry('Support').hours).toBe(4);
  await vi.waitFor(() => expect(getEntry('Support').hours).toBe(3));
  await expectWhatAFreshLoadGives();
});

test('other times that are typed and saved, since the connection broke, take the place of the first', async () => {
  const { arrive } = await addTwice(2);
  await arrive();
  expect(getEntry('Support').hours).toBe(4);
  await vi.waitFor(() => expect(getEntry('Support').hours).toBe(3));
  await expectWhatAFreshLoadGives();
});

test.each([
  { shown: 'alone', isLate: true, after: 1 },
  { shown: 'beside the late one', isLate: false, after: 2 },
])('a time that was added again and is deleted while it shows $shown', async (row) => {
  const other = { ...DAY, project_id: 2, phase_id: 0, task_name: 'Other', hours: 1 };
  await store.dispatch(createLoggedTime(other));
  const { arrive } = await addTwice();
  const added = getTimersByLoggedTime(store.getState(), getEntry('Support').logged_time_id)[0];
  if (!row.isLate) await arrive();
  expect(getEntry('Support').hours).toBe(row.isLate ? 2 : 3);
  expect(await store.dispatch(deleteTimer(added?._id ?? ''))).toBe(true);
  // Another deletion changes nothing of it.
  await store.dispatch(deleteLoggedTime(getEntry('Other')));
  if (row.isLate) await arrive();
  // Until the late one has been looked for.
  await delay(1500);
  await vi.waitFor(() => expect(getEntry('Support').hours).toBe(row.after));
  await expectWhatAFreshLoadGives();
});

test('times that are typed once more, since the connection broke, stay when the first ones arrive', async () => {
  const { dispatch } = store;
  await dispatch(startTimer(CHECKOUT));
  const { _id = '', start_timestamp = 0 } = getRunningTimer() ?? {};
  await dispatch(stopTimer(_id));
  const type = (hours: number) =>
    dispatch(
      updateTimer({ _id, start_timestamp, end_timestamp: start_timestamp + hours * 60 * MINUTE }),
    );
  const arrive = loseForNow(service, { path: `/timer/${_id}`, method: 'PUT' });
  expect(await type(1)).toBe(false);
  expect(await type(2)).toBe(true);
  await arrive();
  await live?.catchUp();
  expect(getEntry('Checkout').hours).toBe(1);
  await vi.waitFor(() => expect(getEntry('Checkout').hours).toBe(2));
  await expectWhatAFreshLoadGives();
});

test('a time that is added again, though it has arrived by now, counts once', async () => {
  const { dispatch } = store;
  const { task_id, task_meta_id, project_id } = CHECKOUT;
  const times = { start_timestamp: Date.now() - 60 * MINUTE, end_timestamp: Date.now() };
  const add = (work: object) => dispatch(createTimer({ ...DAY, project_id, ...times, ...work }));
  const arrive = loseForNow(service, { path: '/timer', method: 'POST' });
  expect(await add({ task_id, task_meta_id })).toBe(false);
  await arrive();
  await live?.catchUp();
  expect(getEntry('Checkout').hours).toBe(1);
  // The task has an entry since.
  expect(await add({ logged_time_id: getEntry('Checkout').logged_time_id })).toBe(true);
  expect(getEntry('Checkout').hours).toBe(1);
  await expectWhatAFreshLoadGives();
});
