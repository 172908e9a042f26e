// @vitest-environment happy-dom
import { waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fetchLinkedEntities, fetchTask, updateTask } from '@/common/actions/tasks';
import { fetchTasksWithDates } from '@/common/actions/tasks/loadTasks';
import { fetchTimeoffsWithDates } from '@/common/actions/timeoffs/loadTimeoffs';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { getFullTasksMap } from '@/common/selectors/tasks';
import { getFullTimeoffsMap } from '@/common/selectors/timeoffs';
import { followLiveUpdates } from '@/common/store/testing/followLiveUpdates';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { signInToService } from '@/common/store/testing/signInToService';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { logger } from '@/libs/logger/logger';
import type { LiveUpdateFrame } from '@/libs/types/liveUpdate';
import type { RawTask, Task } from '@/libs/types/task';
import { useIsDayIncomplete } from '@/page/lib/missingLoads';
import { createTimerAppStore, type TimerAppStore } from '../createTimerAppStore';
import { catchUp, reloadSchedule } from './catchUp';
import { catchUpSchedule } from './catchUpSchedule';
import { onSocketMessageReceive } from './onSocketMessageReceive';

const getService = serveCompany({ today: '2024-03-13' });
const THIS_WEEK = ['2024-03-11', '2024-03-17'] as const;
const NEXT_WEEK = ['2024-03-18', '2024-03-24'] as const;

const showWeek = async ({ dispatch }: TimerAppStore, week: readonly [string, string]) => {
  await dispatch(fetchTasksWithDates(...week));
  await dispatch(fetchTimeoffsWithDates(...week));
};

const openPage = async (week = THIS_WEEK) => {
  const { jwt } = (await signInToService()).getState();
  const page = createTimerAppStore({ jwt });
  await showWeek(page, week);
  return page;
};

const getShown = ({ getState }: TimerAppStore) => ({
  tasks: getFullTasksMap(getState()),
  timeoffs: getFullTimeoffsMap(getState()),
});

const listThisWeek = (tasks: Record<string, Task>) =>
  Object.values(tasks)
    .filter(({ start_date }) => start_date <= THIS_WEEK[1])
    .map(({ task_id, name, hours, start_date, notes }) => [
      task_id,
      name,
      hours,
      start_date,
      notes,
    ]);

const changeAsColleague = (method: string, path: string, body?: object) =>
  getService().changeAs({ email: 'priya@harbourlane.example', method, path, body });

beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  liveUpdateSession.isOpen = true;
});
afterEach(() => {
  liveUpdateSession.isOpen = false;
});

test('a page that slept shows what the one that was awake shows', async () => {
  const awake = await openPage();
  const live = await followLiveUpdates(getService(), awake.getState().jwt.accessToken, (data) =>
    awake.dispatch(onSocketMessageReceive({ event: 'update', data } as LiveUpdateFrame)),
  );
  const asleep = await openPage();
  await showWeek(asleep, NEXT_WEEK);
  await showWeek(asleep, THIS_WEEK);
  for (const id of [1001, 1010]) await asleep.dispatch(fetchTask(id));
  await asleep.dispatch(fetchLinkedEntities('1008'));
  const { 1001: homework, 1003: untouched } = getShown(asleep).tasks;

  const days = { start_date: '2024-03-14', end_date: '2024-03-14' };
  await changeAsColleague('PUT', 'tasks/1001', { hours: 7 });
  await changeAsColleague('PUT', 'tasks/1004', {
    start_date: '2024-03-20',
    end_date: '2024-03-20',
  });
  await changeAsColleague('PUT', 'tasks/1014', { hours: 1 });
  await changeAsColleague('DELETE', 'tasks/1005');
  await changeAsColleague('POST', 'tasks', {
    ...days,
    name: 'Nails',
    project_id: 1,
    people_ids: [4],
  });
  const sickDay = { ...days, timeoff_type_id: 2, people_ids: [4], full_day: 1 };
  const { timeoff_id } = Object(await changeAsColleague('POST', 'timeoffs', sickDay));
  await live.catchUp();
  live.close();

  await asleep.dispatch(catchUp());
  const shown = getShown(asleep);
  expect(listThisWeek(shown.tasks)).toEqual(listThisWeek(getShown(awake).tasks));
  expect(shown.timeoffs).toHaveProperty(String(timeoff_id));
  expect(shown.tasks[1001]).toMatchObject({ hours: 7, notes: homework?.notes });
  expect(homework?.notes.length).toBeGreaterThan(250);
  expect(shown.tasks[1003]).toBe(untouched);

  // Other weeks are known to the search alone until they are shown again.
  expect(asleep.getState().tasks.tasks[1014]).toMatchObject({ data_type: 'search' });
  await showWeek(asleep, NEXT_WEEK);
  expect(getShown(asleep).tasks).toMatchObject({
    1004: { start_date: '2024-03-20' },
    1014: { hours: 1 },
  });

  await changeAsColleague('DELETE', `timeoffs/${timeoff_id}`);
  await showWeek(asleep, THIS_WEEK);
  await asleep.dispatch(catchUp());
  expect(getShown(asleep).timeoffs).not.toHaveProperty(String(timeoff_id));
});

test('what the user does meanwhile stays, and another week that is shown counts', async () => {
  const page = await openPage();
  const { dispatch } = page;
  const { 1003: task } = getShown(page).tasks;
  if (!task) return expect.unreachable('no task');
  const service = getService();
  service.delay({ milliseconds: 2000, path: 'tasks/1003' });
  service.delay({ milliseconds: 100, path: 'lean=1' });
  service.forgetCalls();
  const edit = dispatch(updateTask({ ...task, hours: 6 } as RawTask & typeof task));
  const reload = dispatch(catchUpSchedule(false));
  await vi.waitUntil(() => service.calls({ path: 'lean=1' }).length > 0);
  await showWeek(page, NEXT_WEEK);
  await reload;
  expect(getShown(page).tasks).toMatchObject({ 1003: { hours: 6 }, 1014: { hours: 1.5 } });
  await edit;
});

test('neither an older load nor a service that is still starting brings a task back', async () => {
  const page = await openPage();
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const service = getService();
  service.delay({ milliseconds: 1200, path: 'tasks/all?start_date' });
  service.forgetCalls();
  const olderLoad = showWeek(page, THIS_WEEK);
  await vi.waitUntil(() => service.calls({ path: 'tasks/all' }).length > 0);
  service.fail({ path: 'lean=1', status: 503 });
  await changeAsColleague('DELETE', 'tasks/1012');
  let isDone = false;
  page.dispatch(catchUp()).then(() => {
    isDone = true;
  });
  await vi.waitUntil(() => {
    vi.advanceTimersByTime(500);
    return isDone;
  });
  vi.useRealTimers();
  await olderLoad;
  expect(getShown(page).tasks).not.toHaveProperty('1012');
});

const RELOAD = {
  event: 'update',
  data: { notification: { type: 'task', action: 'replace', result: { request_reload: true } } },
} as LiveUpdateFrame;

test('what is too much to be pushed is loaded, also while such pushes keep coming', async () => {
  const page = await openPage();
  const days = { start_date: '2024-03-20', end_date: '2024-03-20' };
  await changeAsColleague('PUT', 'tasks/1003', days);
  expect(getShown(page).tasks).toHaveProperty('1003');
  const service = getService();
  service.delay({ milliseconds: 200, path: 'lean=1' });
  service.forgetCalls();
  const pushing = setInterval(() => page.dispatch(onSocketMessageReceive(RELOAD)), 20);
  try {
    const isGone = () => !('1003' in getShown(page).tasks);
    await vi.waitUntil(isGone);
  } finally {
    clearInterval(pushing);
  }
  await page.dispatch(reloadSchedule());
  expect(service.calls({ path: 'tasks/all' }).length).toBeLessThan(4);
  expect(service.calls({ path: 'holidays' })).toEqual([]);
});

test('a schedule that stays refused is told of, also while such pushes keep coming', async () => {
  const page = await openPage();
  const isIncomplete = renderHookForTest(useIsDayIncomplete, undefined);
  const service = getService();
  service.fail({ path: 'tasks/all', status: 500, times: Number.POSITIVE_INFINITY });
  const pushing = setInterval(() => page.dispatch(onSocketMessageReceive(RELOAD)), 20);
  try {
    await waitFor(() => expect(isIncomplete.current).toBe(true));
    service.recover();
    await waitFor(() => expect(isIncomplete.current).toBe(false));
  } finally {
    clearInterval(pushing);
  }
});
