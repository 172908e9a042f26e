import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ensureConnectionClosed, socket } from '@/common/lib/liveUpdates';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { signInToService } from '@/common/store/testing/signInToService';
import { logger } from '@/libs/logger/logger';
import { createTimerAppStore, type TimerAppStore } from '../createTimerAppStore';
import { onSocketMessageReceive } from './onSocketMessageReceive';
import { getCompanyRecords, loadCompany } from './testing/companyRecords';

const TODAY = '2024-03-13';
const DAYS = { start_date: TODAY, end_date: '2024-03-14' };
const TIMERS = '/svc/timer-api/timer';

const getService = serveCompany({ today: TODAY });

const signIn = async () => {
  const { jwt } = (await signInToService()).getState();
  const store = createTimerAppStore({ jwt });
  await loadCompany(store);
  return store;
};

let store: TimerAppStore;
let markersSeen = 0;

beforeEach(async () => {
  // The program knows no service for budgets.
  vi.spyOn(logger, 'error').mockReturnValue();
  store = await signIn();
  socket.init({
    jwt: store.getState().jwt.accessToken,
    currentUser: { cid: 1, admin_id: 104 },
    onSocketMessageReceive: (frame) => {
      if (frame.event === 'marker') markersSeen += 1;
      else store.dispatch(onSocketMessageReceive(frame));
    },
  });
  await vi.waitUntil(() => getService().listenerCount() === 1);
});
afterEach(async () => {
  ensureConnectionClosed();
  await vi.waitUntil(() => getService().listenerCount() === 0);
});

/** Waits for all that was pushed so far. */
const catchUp = async () => {
  const expected = markersSeen + 1;
  getService().pushText({ text: '{"event":"marker"}' });
  await vi.waitUntil(() => markersSeen === expected);
};

const changeAsColleague = async (method: string, path: string, body?: unknown) => {
  const email = 'priya@harbourlane.example';
  const before = getCompanyRecords(store);
  const answer = await getService().changeAs({ email, method, path, body });
  await catchUp();

  const shown = getCompanyRecords(store);
  const fresh = getCompanyRecords(await signIn());
  expect(shown, `${method} ${path}`).not.toEqual(before);
  expect(shown, `${method} ${path}`).toMatchObject(fresh);
  for (const [kind, records] of Object.entries<object>(fresh)) {
    expect(Object.keys(shown[kind]).sort(), `${method} ${path}`).toEqual(
      Object.keys(records).sort(),
    );
  }
  return JSON.stringify(answer);
};

test.each<[path: string, idField: string, created: object, changed?: object]>([
  ['clients', 'client_id', { name: 'Quay' }, { name: 'Quays' }],
  ['departments', 'department_id', { name: 'Film' }, { name: 'Sound' }],
  ['people', 'people_id', { name: 'Lea' }, { work_days_hours: [0, 8, 8, 8, 8, 4, 0] }],
  ['projects', 'project_id', { name: 'Pier', people_ids: [4] }, { name: 'Piers', notes: 'New' }],
  ['phases', 'phase_id', { name: 'Draft', project_id: 1, ...DAYS }, { name: 'Drafts' }],
  ['milestones', 'milestone_id', { name: 'End', project_id: 1, date: TODAY }, { name: 'Start' }],
  ['timeoff-types', 'timeoff_type_id', { timeoff_type_name: 'Move' }, { color: '000000' }],
  ['holidays', 'holiday_id', { name: 'Fair', date: TODAY }, { date: '2024-03-15' }],
  ['oneoff-days', 'oneoff_id', { date: '2024-03-16', people_id: 4 }],
  ['status', 'status_id', { people_id: 4, status_type_id: 1, ...DAYS }, { status_name: 'Away' }],
  ['tasks', 'task_id', { name: 'Nails', project_id: 1, people_ids: [4], ...DAYS }, { hours: 3 }],
  ['timeoffs', 'timeoff_id', { timeoff_type_id: 1, people_ids: [4], ...DAYS }, { hours: 3 }],
  [
    'logged-time',
    'logged_time_id',
    [{ people_id: 4, project_id: 1, date: TODAY, hours: 1, task_name: 'Nails' }],
    [{ hours: 2 }],
  ],
])('what a colleague does to %s is here at once, as a fresh load would have it', async (...row) => {
  const [path, idField, created, changed] = row;
  const answer = await changeAsColleague('POST', path, created);
  const id = new RegExp(`"${idField}":"?(\\w+)`).exec(answer)?.[1];
  if (changed) await changeAsColleague('PUT', `${path}/${id}`, changed);
  await changeAsColleague('DELETE', `${path}/${id}`);
});

test('so is what goes with a record, and what a timer books', async () => {
  const task = { people_id: 3, project_id: 1, date: TODAY, task_name: 'Nails' };
  const answer = await changeAsColleague('POST', `${TIMERS}/start`, task);
  const timer = `${TIMERS}/${/"_id":"(\w+)/.exec(answer)?.[1]}`;
  await changeAsColleague('POST', timer.replace(/(\w+)$/, 'stop/$1'));
  const [start_timestamp, end_timestamp] = [10, 11].map((hour) =>
    Date.parse(`${TODAY}T${hour}:00`),
  );
  await changeAsColleague('PUT', timer, { start_timestamp, end_timestamp });
  await changeAsColleague('DELETE', timer);

  await changeAsColleague('POST', 'status-type-co', { status_type_name: 'Ill', color: 'ffffff' });
  await changeAsColleague('PUT', 'task-meta/201', { task_name: 'Paying' });
  await changeAsColleague('DELETE', 'task-meta/201');
  await changeAsColleague('DELETE', 'phases/21');
  await changeAsColleague('DELETE', 'projects/1');
});

test('a frame that says nothing known is logged, and the next one is applied', async () => {
  const error = vi.spyOn(logger, 'error').mockReturnValue();
  const warn = vi.spyOn(logger, 'warn').mockReturnValue();
  const { push, pushText } = getService();
  for (const text of ['{"event":', '7', '{"event":"update","data":"{"}']) pushText({ text });
  const nameless = {
    item_type: 'task',
    activity_type: 'create',
    after_data: { task_name: 'No id' },
  };
  push({ update: { notification: { type: 'task', action: 'create', af_item: nameless } } });
  push({ update: { notification: { type: 'task', action: 'batch_delete' } } });
  await changeAsColleague('POST', 'clients', { name: 'Dock' });
  expect(warn).toHaveBeenCalledTimes(4);
  expect(error).toHaveBeenCalledWith('A live update could not be applied', expect.any(Error));
  expect(Object.keys(store.getState().tasks.tasks)).not.toContain('undefined');
});
