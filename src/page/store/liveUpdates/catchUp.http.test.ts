// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ensureTimerLoaded, fetchLoggedTime } from '@/common/actions';
import { api3 } from '@/common/api3/api3';
import { delay } from '@/common/lib/promise';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { getFullLoggedTimesList, getLoggedTimesRawMap } from '@/common/selectors/loggedTimes';
import { getTimersMap } from '@/common/selectors/timer';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { logger } from '@/libs/logger/logger';
import { signInToPage } from '../testing/signInToPage';
import { catchUp } from './catchUp';

const TODAY = '2024-03-13';
const getService = serveCompany({ today: TODAY });

beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  const now = new Date(`${TODAY}T12:00`);
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'], now });
});
afterEach(() => {
  vi.useRealTimers();
  liveUpdateSession.isOpen = false;
});

test('neither an older load nor a service that is still starting keeps a change away', async () => {
  const service = getService();
  const { dispatch, getState } = await signInToPage('Sam');
  service.delay({ milliseconds: 200, path: 'timer-api' });
  const olderLoad = dispatch(ensureTimerLoaded(true));
  await vi.waitUntil(() => service.calls({ path: 'timer-api' }).length > 0);

  const email = 'sam@harbourlane.example';
  const body = { people_id: 4, project_id: 2, task_id: 1003, task_meta_id: 201, date: TODAY };
  const path = '/svc/timer-api/timer/start';
  const started = Object(await service.changeAs({ email, method: 'POST', path, body }));
  service.fail({ path: 'logged-time', status: 500 });

  liveUpdateSession.isOpen = true;
  let isDone = false;
  dispatch(catchUp()).then(() => {
    isDone = true;
  });
  await vi.waitUntil(() => {
    vi.advanceTimersByTime(500);
    return isDone;
  });
  await olderLoad;
  expect(getTimersMap(getState())).toHaveProperty(started.timer._id);
  expect(getLoggedTimesRawMap(getState())).toHaveProperty(started.logged_time_id);
});

test('weeks whose logged time is loaded once only are brought up to date, too', async () => {
  const { dispatch, getState } = await signInToPage('Sam');
  await dispatch(fetchLoggedTime(4, '2024-03-04', '2024-03-10'));
  const listIds = () => getFullLoggedTimesList(getState()).map((entry) => entry.logged_time_id);
  const entry = getFullLoggedTimesList(getState()).find(
    ({ people_id, date }) => people_id === 4 && date < '2024-03-09',
  );
  const id = entry?.logged_time_id ?? expect.unreachable('nothing logged last week');
  const email = 'sam@harbourlane.example';
  await getService().changeAs({ email, method: 'DELETE', path: `logged-time/${id}` });
  expect(listIds()).toContain(id);

  vi.useRealTimers();
  liveUpdateSession.isOpen = true;
  await dispatch(catchUp());
  expect(listIds()).not.toContain(id);
});

test('who wakes or comes back has each list asked for once, when the connection is there', async () => {
  const service = getService();
  vi.useRealTimers();
  const { dispatch } = await signInToPage('Sam');
  service.forgetCalls();
  const caughtUp = dispatch(catchUp());
  await delay(300);
  expect(service.calls()).toEqual([]);
  liveUpdateSession.isOpen = true;
  await Promise.all([caughtUp, dispatch(catchUp())]);
  for (const path of ['log-time-lock', 'people/all', 'logged-time']) {
    expect(service.calls({ path }), path).toHaveLength(1);
  }
});

test('what a start heard nothing of about its user is asked for again right after it', async () => {
  const service = getService();
  const { dispatch } = await signInToPage('Sam');
  service.fail({ path: 'user-prefs', silent: 'before' });
  service.forgetCalls();
  const start = api3.getUserPrefs();
  const listCalls = () => service.calls({ path: 'user-prefs' });
  await vi.waitUntil(() => listCalls().length > 0);
  await vi.advanceTimersByTimeAsync(30_000);
  await start;

  vi.useRealTimers();
  liveUpdateSession.isOpen = true;
  await dispatch(catchUp(true));
  expect(listCalls()).toHaveLength(2);
  await dispatch(catchUp(true));
  expect(listCalls()).toHaveLength(2);
});

test('over a connection that comes and goes, no calls pile up at a slow service', async () => {
  const service = getService();
  vi.useRealTimers();
  const { dispatch } = await signInToPage('Sam');
  liveUpdateSession.isOpen = true;
  service.delay({ milliseconds: 100, path: '/svc/' });
  service.forgetCalls();
  await Promise.all(Array.from({ length: 10 }, () => dispatch(catchUp())));
  for (const path of ['log-time-lock', 'tasks/all', 'people/all', 'logged-time']) {
    expect(service.calls({ path }).length, path).toBeLessThan(3);
  }
});
