// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { fetchTasksWithDates } from '@/common/actions/tasks/loadTasks';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { getActiveTimer } from '@/common/selectors/timer';
import { serveCompany } from '@/common/store/testing/serveCompany';
import type { Phase } from '@/libs/types/phase';
import { createTimerAppStore, type TimerAppStore } from '../../store/createTimerAppStore';
import { catchUp } from '../../store/liveUpdates/catchUp';
import { getCompanyRecords } from '../../store/liveUpdates/testing/companyRecords';
import { loadOneOffsOf } from '../../store/liveUpdates/weekLoads';
import { signInToPage } from '../../store/testing/signInToPage';
import { loadCompany } from './loadCompany';

const getService = serveCompany({ today: '2024-03-13' });
const WEEK = ['2024-03-11', '2024-03-17'] as const;

const openPage = async () => {
  const { jwt, currentUser, companyPrefs } = (await signInToPage('Sam')).getState();
  return createTimerAppStore({ jwt, currentUser, companyPrefs });
};

const start = async () => {
  const page = await openPage();
  await page.dispatch(loadCompany());
  await page.dispatch(loadOneOffsOf(...WEEK));
  await page.dispatch(fetchTasksWithDates(...WEEK));
  return page;
};

/** Of those that a start loads before the week. */
const getLists = (page: TimerAppStore) => {
  const { tasks, timeoffs, loggedTimes, phases, ...lists } = getCompanyRecords(page);
  // One that isn't listed any more counts as archived.
  return { ...lists, phases: Object.values<Phase>(phases).filter(({ active }) => active) };
};

test('a gap leaves behind what a start finds, and what is equal stays the same', async () => {
  const page = await start();
  const before = page.getState();
  const [company] = getService().companies;
  if (!company) return expect.unreachable('no company');

  const change = (method: string, path: string, body?: object) =>
    getService().changeAs({ email: 'olivia@harbourlane.example', method, path, body });
  await change('POST', 'projects', { name: 'Ferry', people_ids: [4] });
  await change('PUT', 'clients/1', { name: 'Harbour office' });
  await change('DELETE', `phases/${company.phases.find(({ active }) => active)?.phase_id}`);
  await change('PUT', 'people/4', { work_days_hours: [0, 8, 8, 0, 8, 8, 0] });
  await change('POST', 'holidays', { name: 'Ship', date: WEEK[0], end_date: WEEK[0] });
  await change('POST', 'oneoff-days', { people_id: 4, date: WEEK[1] });
  await change('POST', '/log-time-lock', { active: 1, calendar: [] });
  Object.assign(company.preferences, { time_tracking: 0 });

  liveUpdateSession.isOpen = true;
  await page.dispatch(catchUp());
  const after = page.getState();
  const restarted = await start();
  expect(getLists(page)).toEqual(getLists(restarted));
  expect(after.lockLoggedTime.config).toEqual(restarted.getState().lockLoggedTime.config);
  expect(after.companyPrefs.time_tracking).toBe(0);
  expect(Object.keys(after.oneOffs.oneOffs)).toHaveLength(1);

  expect(after.timeoffTypes.timeoffTypes).toBe(before.timeoffTypes.timeoffTypes);
  expect(after.timer.timers[0]).toBe(before.timer.timers[0]);
  expect(after.people.people[1]).toBe(before.people.people[1]);
  expect(after.projects.projects[1]).toBe(before.projects.projects[1]);
});

test('what runs is there though the finished timers are refused or late', async () => {
  const body = { people_id: 4, project_id: 2, task_id: 1003, task_meta_id: 201, date: WEEK[0] };
  const path = '/svc/timer-api/timer/start';
  await getService().changeAs({ email: 'sam@harbourlane.example', method: 'POST', path, body });
  for (const hinder of [
    () => getService().fail({ path: 'active=0', status: 422 }),
    () => getService().delay({ path: 'active=0', milliseconds: 3000 }),
  ]) {
    const page = await openPage();
    hinder();
    const leaving = new AbortController();
    const load = page.dispatch(loadCompany(leaving.signal));
    await vi.waitFor(() => expect(getActiveTimer(page.getState())).toBeDefined(), 2900);
    leaving.abort();
    await load;
  }
});
