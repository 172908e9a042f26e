/*
 * Runs the schedule's range fetcher against a fake company service and a Redux store. The tests
 * build a fetcher with createFetcher, ask for week columns with ensure and wait with hasArrived
 * until the store lists them as fetched. They cover how columns are grouped into date ranges, and
 * what happens to answers that fail, come late or come after a reset. The last test leaves the
 * fetcher out and calls its API alone with a replaced fetch.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { datesCreatorWithGlobalCache } from '@/libs/dates/datesCreatorWithGlobalCache';
import { logger } from '@/libs/logger/logger';
import { DELETE_TASK_SUCCESS } from '../../../actions/tasks/actionTypes';
import { createReduxStore } from '../../../store/createReduxStore';
import { sharedReducers } from '../../../store/sharedReducers';
import { serveCompany } from '../../../store/testing/serveCompany';
import { signInToService } from '../../../store/testing/signInToService';
import schedule from '../../state/schedule';
import { type FetcherState, ScheduleDataFetcher } from './ScheduleDataFetcher';
import { ScheduleDataFetcherAPI } from './ScheduleDataFetcherAPI';

const SAM = 4;
const getService = serveCompany({ today: '2024-03-13' });
const dates = datesCreatorWithGlobalCache({
  mondayStart: true,
  leftHiddenDays: 0,
  rightHiddenDays: 0,
});
/**
 * The number of the week column that holds 2024-03-13, a Wednesday; that week begins on
 * 2024-03-11.
 */
const [THIS_WEEK] = dates.toDescriptor('2024-03-13');

const createFetcher = async (weeksPerFetch = 1) => {
  const { jwt } = (await signInToService()).getState();
  const store = createReduxStore<FetcherState>({ ...sharedReducers, schedule }, { jwt });
  // The fetcher shares this ref; a test resets it by putting in a new array.
  const list: { current: number[] } = { current: [] };
  const fetcher = new ScheduleDataFetcher(
    new ScheduleDataFetcherAPI(),
    { current: dates },
    list,
    weeksPerFetch,
    store.dispatch,
  );
  const getSchedule = () => store.getState().schedule;
  // Resolves with the ranges newly asked for, before their answers have come.
  const ensure = (colStart: number, colStop = colStart, more = {}) =>
    fetcher.ensureRangeFetched({ colStart, colStop, personId: SAM, ...more });
  const hasArrived = (block: number) =>
    vi.waitUntil(() => getSchedule().fetchedRanges.includes(block));
  const getTaskIds = () => Object.keys(store.getState().tasks.tasks);
  // Drops the calls made by signing in, so that listCalls shows the fetcher's alone.
  getService().forgetCalls();
  return { ...store, list, getSchedule, ensure, hasArrived, getTaskIds };
};

const listCalls = () =>
  getService()
    .calls()
    .map(({ url }) => url);

beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
});

test('neighbouring weeks are asked for as one range, all of its pages, and once', async () => {
  const { ensure, hasArrived, getSchedule, getState } = await createFetcher();
  // Small enough that the tasks need a second page.
  getService().setPageSize({ rows: 7 });
  // The end is the Monday after the last week: two weeks from 2024-03-11 run up to 2024-03-25.
  const range = { startDate: '2024-03-11', endDate: '2024-03-25' };
  const ranges = [THIS_WEEK, THIS_WEEK + 1];

  // Not awaited yet, so the next call meets a request under way and has nothing left to ask for.
  const asked = ensure(THIS_WEEK, THIS_WEEK + 1, { withLoggedTimes: true });
  expect(await ensure(THIS_WEEK)).toEqual([]);
  expect(await asked).toEqual([{ ...range, ranges }]);
  await hasArrived(THIS_WEEK);

  const days = 'start_date=2024-03-11&end_date=2024-03-25';
  const tasks = `/svc/api3/v3/tasks/all?lean=1&${days}&internal_pagination=1`;
  expect(listCalls().sort()).toEqual(
    [
      tasks,
      `${tasks}&page=2`,
      `/svc/api3/v3/timeoffs/all?lean=1&${days}&internal_pagination=1&people_id=4`,
      `/svc/api3/v3/oneoff-days?lean=1&${days}&per-page=5000&internal_pagination=1`,
      `/svc/api3/v3/logged-time?lean=1&${days}&internal_pagination=1&people_id=4`,
      `/svc/timer-api/timer?${days}&active=0&people_id=4`,
    ].sort(),
  );
  expect(getService().calls()[0]?.headers).toMatchObject({
    authorization: `Bearer ${getState().jwt.accessToken}`,
    'x-token-type': 'JWT',
  });

  expect(getSchedule()).toMatchObject({ ...range, fetchedRanges: ranges });
  const { tasks: loaded, loggedTimes } = getState();
  expect(Object.keys(loaded.tasks).length).toBeGreaterThan(7);
  expect(loaded.tasks[1001]).toMatchObject({ task_id: '1001', data_type: 'full' });
  expect(Object.keys(loggedTimes.loggedTimes)).not.toEqual([]);
});

// Each row gives the weeks per fetch, the columns fetched first, the columns then asked for, the
// expected blocks per range and the first start date. 0 to -1 fetches nothing. Column 0 begins on
// 2009-12-28, so column 3 begins 21 days later, on 2010-01-18. With two weeks per fetch, columns 3
// to 6 need the blocks starting at 2, 4 and 6, which join into one range from 2010-01-11.
test.each([
  [
    'around one that is there',
    1,
    [5, 5],
    [3, 7],
    [
      [3, 4],
      [6, 7],
    ],
    '2010-01-18',
  ],
  ['two at a time', 2, [0, -1], [3, 6], [[2, 4, 6]], '2010-01-11'],
  ['from the first on', 1, [0, -1], [-3, 1], [[0, 1]], '2009-12-28'],
  ['none for the columns of an empty grid', 1, [0, -1], [0, 0], []],
  ['none that end before they begin', 1, [0, -1], [7, 6], []],
])('blocks: %s', async (_, size, [first, last], [colStart, colStop], expected, start?) => {
  const { ensure } = await createFetcher(size);
  await ensure(first as number, last as number);
  const ranges = await ensure(colStart as number, colStop as number);
  expect(ranges.map((range) => range.ranges)).toEqual(expected);
  expect(ranges[0]?.startDate).toBe(start);
});

test('a week that failed can be asked for again after a while, and costs no other', async () => {
  const { ensure, hasArrived, getSchedule, getTaskIds } = await createFetcher();
  const service = getService();
  // Other clocks stay real; only the wait before a retry is skipped.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  // Matches the range of THIS_WEEK alone, which ends on that day.
  service.fail({ path: 'end_date=2024-03-18', status: 500 });
  await ensure(THIS_WEEK);
  await vi.waitUntil(() => vi.mocked(logger.error).mock.calls.length === 1);
  // Whoever scrolls meanwhile adds no more trouble.
  expect(await ensure(THIS_WEEK)).toEqual([]);
  await vi.advanceTimersByTimeAsync(5000);
  // After the pause the week no longer counts as requested, which is what lets a later call ask
  // again.
  expect(getSchedule().fetchRequestedRanges).toEqual([]);
  expect(getTaskIds()).toEqual([]);

  vi.useRealTimers();
  service.recover();
  expect(await ensure(THIS_WEEK, THIS_WEEK + 1)).toHaveLength(1);
  await hasArrived(THIS_WEEK + 1);
  expect(getTaskIds()).toContain('1001');
});

test('what arrives after a reset belongs to nobody', async () => {
  const { ensure, hasArrived, getSchedule, getTaskIds, list } = await createFetcher();
  getService().delay({ milliseconds: 100 });
  // Makes the second week fail, to show that errors from before the reset stay unlogged too.
  getService().fail({ path: 'end_date=2024-03-25', status: 500 });
  await Promise.all([ensure(THIS_WEEK), ensure(THIS_WEEK + 1)]);
  // The new array is the reset; answers to requests made under the old one are dropped.
  list.current = [];
  const isAnswered = ({ status }: { status?: number }) => status !== undefined;
  await vi.waitUntil(() => getService().calls().filter(isAnswered).length === 6);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getTaskIds()).toEqual([]);
  expect(getSchedule().fetchedRanges).toEqual([]);
  expect(logger.error).not.toHaveBeenCalled();

  await ensure(THIS_WEEK + 2);
  await hasArrived(THIS_WEEK + 2);
});

test('a late answer brings back nothing that was deleted meanwhile', async () => {
  const { dispatch, ensure, hasArrived, getTaskIds } = await createFetcher();
  getService().delay({ milliseconds: 100 });
  await ensure(THIS_WEEK);
  // The deletion must fall between the request and its answer.
  await vi.waitUntil(() => getService().calls({ path: 'tasks/all' }).length > 0);
  dispatch({ type: DELETE_TASK_SUCCESS, item: { task_id: '1001' } });
  await hasArrived(THIS_WEEK);
  // Shows that the answer was stored, so 1001 is missing because of the deletion.
  expect(getTaskIds()).toContain('1003');
  expect(getTaskIds()).not.toContain('1001');
});

test('only the first range to arrive may take the place of older records', async () => {
  const { ensure, hasArrived, getTaskIds } = await createFetcher();
  // Holds back the second week, so that the first arrives before it.
  getService().delay({ milliseconds: 150, path: 'end_date=2024-03-25' });
  await ensure(THIS_WEEK, THIS_WEEK, { canBeRefreshed: true });
  await ensure(THIS_WEEK + 1, THIS_WEEK + 1, { canBeRefreshed: true });
  await hasArrived(THIS_WEEK + 1);
  // If the second answer replaced the records too, those of the first week would be gone.
  expect(getTaskIds()).toEqual(expect.arrayContaining(['1001', '1006']));
});

test('a shared link reads from its own paths, and neither logged time nor timers', async () => {
  const get = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 204 }));
  const range = { startDate: '2024-03-11', endDate: '2024-03-18', origin: config.api.hostname };
  const page = { jwtAccessToken: 'x', sharedLink: true, isNativeTimerApp: false };
  const payload = { ...range, ...page, withLoggedTimes: true, withTimers: true };
  const api = new ScheduleDataFetcherAPI();
  expect(await api.fetchTasks(payload)).toEqual({});
  expect(await api.fetchStatuses(payload)).toEqual([]);
  expect(await api.fetchLoggedTimes(payload)).toEqual([]);
  expect(await api.fetchTimers(payload)).toEqual([]);
  const paths = get.mock.calls.map(([url]) => new URL(String(url)).pathname);
  // Two paths for four calls: logged times and timers come back empty without a request, although
  // the payload asks for them.
  expect(paths).toEqual(['/svc/api3/v3/read-only/tasks', '/svc/api3/v3/read-only/status']);
  get.mockRestore();
});
