import { beforeEach, describe, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import type { Timer } from '@/libs/types/timer';
import type { Service } from '../../../dev/service/startService';
import { request } from '../lib/request/request';
import type { TestStore } from '../store/testing/createTestStore';
import { serveCompany } from '../store/testing/serveCompany';
import { signInToService } from '../store/testing/signInToService';
import { api3 } from './api3';
import { fetchAllPages } from './fetchAllPages';
import { makeRequest } from './makeRequest/makeRequest';
import { fetchMilestones } from './milestones';
import { fetchJson } from './scheduleRanges/fetchJson';

const getService = serveCompany();
let service: Service;
let store: TestStore;

beforeEach(async () => {
  service = getService();
  vi.spyOn(logger, 'log').mockReturnValue();
  store = await signInToService();
  service.forgetCalls();
});

const V3 = { version: 'f3' };

const sentTo = (path: string) => service.calls({ path }).map(({ status }) => status);

test('twenty calls at once with an expired token renew it once', async () => {
  service.setTokenLifetime({ seconds: 0 });
  await signInToService();
  service.setTokenLifetime({ seconds: 3600 });
  service.forgetCalls();
  await Promise.all(
    Array.from({ length: 20 }, (_each, index) =>
      index % 2
        ? request.get('projects/all', null, { version: 'f3' })
        : makeRequest({ resource: 'phases/all', method: 'GET' }),
    ),
  );
  expect(sentTo('/token')).toEqual([200]);
  expect(sentTo('/all')).toEqual(Array(20).fill(200));
});

test('a token that the service no longer takes is renewed by the second attempt', async () => {
  service.expireTokens();
  await expect(request.get('projects/all', null, V3)).rejects.toMatchObject({ statusCode: 401 });
  expect(sentTo('projects/all')).toEqual([401]);
  const [phases] = await makeRequest<[unknown[]]>({ resource: 'phases/all', method: 'GET' });
  expect(phases.length).toBeGreaterThan(0);
  expect(sentTo('phases/all')).toEqual([401, 200]);
  expect(sentTo('/token')).toEqual([200]);
});

test('no answer is left in the browser’s cache', async () => {
  const fetched = vi.spyOn(globalThis, 'fetch');
  await request.get('projects/all', null, V3);
  await makeRequest({ resource: 'phases/all', method: 'GET' });
  await fetchJson(`${service.origin}/svc/api3/v3/milestones`, null, false).catch(() => undefined);
  expect(fetched.mock.calls.map(([, options]) => options?.cache)).toEqual(
    Array(3).fill('no-store'),
  );
});

test('a sign-in that was ended elsewhere refuses every call', async () => {
  service.signOutEverybody();
  await expect(makeRequest({ resource: 'phases/all', method: 'GET' })).rejects.toMatchObject({
    status: 401,
  });
  expect(store.getState().jwt.loadState).toBe('LOAD_FAILED');
});

test('a list of several pages comes whole', async () => {
  const whole = await fetchAllPages('phases/all', { lean: '1' });
  service.setPageSize({ rows: Math.ceil(whole.length / 3) });
  service.forgetCalls();
  expect(await fetchAllPages('phases/all', { lean: '1' })).toEqual(whole);
  expect(sentTo('phases/all')).toHaveLength(3);
});

const DAY = '2026-03-02';
const YEAR = { start_date: '2000-01-01', end_date: '2100-01-01', lean: 1 };

test.each<[kind: string, read: () => Promise<unknown>]>([
  ['people', api3.getAllPeople],
  ['accounts', api3.getAllAccounts],
  ['departments', api3.getAllDepartments],
  ['roles', api3.getRoles],
  ['tags', api3.getTags],
  ['clients', api3.getAllClients],
  ['projects', api3.getAllProjects],
  ['phases', api3.getAllPhases],
  ['milestones', fetchMilestones],
  ['task names', api3.getTaskMeta],
  ['finished timers', api3.getInactiveTimers],
  ['tasks', () => request.get('tasks/all', YEAR, V3)],
  ['logged time', () => request.get('logged-time', YEAR, V3)],
  ['time off', () => request.get('timeoffs/all', YEAR, V3)],
  ['statuses', () => request.get('status', YEAR, V3)],
  ['kinds of status', () => request.get('status-type-co', null, V3)],
  ['kinds of time off', () => request.get('timeoff-types', null, V3)],
  ['holidays', () => request.get('holidays', null, V3)],
  ['single working days', () => request.get('oneoff-days', YEAR, V3)],
])('the list of %s', async (_kind, read) => {
  const list = await read();
  expect(list).toBeInstanceOf(Array);
  expect(list).not.toHaveLength(0);
});

test('what a restored sign-in reads', async () => {
  const id = service.companies[0]?.accounts[0]?.account_id ?? 0;
  expect(await api3.getAccount({ id })).toMatchObject({ account_id: id });
  await api3.saveUserPrefs({ sked_view: 1 });
  expect(await api3.getUserPrefs()).toMatchObject({ sked_view: 1 });
  expect(await api3.fetchLockLoggedTimeConfig()).toHaveProperty('frequency');
});

describe('records that are made, changed and deleted', () => {
  const company = () => service.companies[0] ?? expect.unreachable('no company');
  const project_id = () => company().projects[0]?.project_id ?? 0;
  const people_id = () => company().people[0]?.people_id ?? 0;
  const span = { start_date: DAY, end_date: DAY };

  test('a timer', async () => {
    const work = { people_id: people_id(), project_id: project_id(), date: DAY, timezone: 'UTC' };
    const begin = Date.UTC(2026, 2, 2, 9);
    const idOf = ({ timer }: { timer?: Timer }) => timer?._id ?? expect.unreachable('no timer');

    const started = await api3.startTimer({ ...work, task_name: 'Plan', notes: '' });
    expect(await api3.getActiveTimers()).toEqual([started.timer]);
    expect((await api3.stopTimer(idOf(started))).timer).toMatchObject({ active: false });

    const hour = { start_timestamp: begin, end_timestamp: begin + 3_600_000 };
    const created = await api3.createTimer({ ...work, ...hour });
    expect(created.hours).toBe(1);
    const longer = { _id: idOf(created), ...hour, end_timestamp: begin + 7_200_000 };
    expect((await api3.updateTimer(longer)).hours).toBe(2);
    expect((await api3.deleteTimer(longer._id)).hours).toBe(0);
    // Deleted ones stay listed, and say so.
    const listed = await api3.getInactiveTimers({ start_date: DAY, end_date: DAY });
    expect(listed.filter(({ deleted }) => !deleted)).toHaveLength(1);
  });

  test('one occurrence of a task', async () => {
    const task_id = company().tasks[0]?.task_id ?? 0;
    const change = { status: TaskStatusEnum.Complete };
    const saved = await api3.updateTaskStatusForRepeatingTask({ update: change }, task_id);
    expect(saved).toMatchObject([{ task_id, ...change }]);
  });

  test.each<[path: string, id: string, fields: () => object, change: object]>([
    [
      'logged-time',
      'logged_time_id',
      () => ({ people_id: people_id(), project_id: project_id(), date: DAY, task_name: 'Plan' }),
      { hours: 2 },
    ],
    [
      'tasks',
      'task_id',
      () => ({ people_ids: [people_id()], project_id: project_id(), name: 'Plan', ...span }),
      { hours: 3 },
    ],
    [
      'timeoffs',
      'timeoff_id',
      () => ({
        people_ids: [people_id()],
        timeoff_type_id: company().timeoffTypes[0]?.timeoff_type_id,
        ...span,
      }),
      { timeoff_notes: 'Away' },
    ],
    ['milestones', 'milestone_id', () => ({ project_id: project_id(), date: DAY }), { name: 'Go' }],
    ['task-meta', 'task_meta_id', () => ({ project_id: project_id() }), { task_name: 'Plan' }],
    [
      'status',
      'status_id',
      () => ({
        people_id: people_id(),
        status_type_id: company().statusTypes[0]?.status_type_id,
        ...span,
      }),
      { status_name: 'At home' },
    ],
    [
      'oneoff-days',
      'oneoff_id',
      () => ({ people_id: people_id(), date: DAY }),
      { date: '2026-03-03' },
    ],
  ])('one of %s', async (path, id, fields, change) => {
    const rowOf = async (reply: Promise<unknown>): Promise<object> => {
      const saved = Object(await reply);
      return [saved[path] ?? saved].flat()[0];
    };
    const created = await rowOf(request.post(path, fields(), V3));
    const address = `${path}/${Object.entries(created).find(([field]) => field === id)?.[1]}`;
    expect(await rowOf(request.put(address, change, V3))).toMatchObject({ ...fields(), ...change });
    expect(await request.del(address, undefined, V3)).toEqual({});
    await expect(request.del(address, undefined, V3)).rejects.toThrow('Not found');
  });
});

describe('the failures of both roads', () => {
  const read = (timeout?: number) => request.get('projects/all', null, { ...V3, timeout });
  const make = () => makeRequest({ resource: 'projects/all', method: 'GET' });

  test('a broken service', async () => {
    service.fail({ path: 'projects/all', status: 500, body: { message: 'Oops' }, times: 2 });
    await expect(read()).rejects.toThrow('Oops');
    await expect(make()).rejects.toEqual({ message: 'Oops', status: 500 });
  });

  test('a page in place of data', async () => {
    service.fail({ path: 'projects/all', html: '<h1>Down</h1>', times: 2 });
    expect(await read()).toBe('<h1>Down</h1>');
    await expect(make()).rejects.toThrow(SyntaxError);
  });

  test('a lost connection', async () => {
    service.fail({ path: 'projects/all', lost: 'after', times: 2 });
    await expect(read()).rejects.toThrow(TypeError);
    await expect(make()).rejects.toThrow(TypeError);
  });

  test('a time-out repeats a read, but creates nothing twice', async () => {
    const timeout = { status: 504, body: { timeout: true }, times: 1 };
    service.fail({ path: 'projects/all', ...timeout });
    await expect(make()).resolves.toHaveLength(3);
    service.fail({ path: 'milestones', ...timeout });
    await expect(api3.createMilestone({ data: { name: 'Go' } })).rejects.toThrow('timeout');
    expect(sentTo('milestones')).toEqual([504]);
  });

  test('a slow answer, for the road that has a limit', async () => {
    service.delay({ path: 'projects/all', milliseconds: 60_000 });
    await expect(read(50)).rejects.toMatchObject({ timeout: true });
  });
});
