/*
 * Checks what the operations of api3 send and what they make of the answers, with a fake in place
 * of the network. Before each test an access token and an empty list as the answer are set up; the
 * fake records requests in `calls` and answers with `reply`, which a test may replace before it
 * calls an operation. The large table looks at requests alone, by way of sent(). The tests after
 * it cover answers, failures, names that occur twice and the order of side effects.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { type FakeReply, fakeFetch, type RecordedCall } from '../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../lib/request/testing/fakePublishedStore';
import {
  API_HOST,
  APP_HOST,
  initializeTestConfig,
} from '../lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../lib/request/testing/tokens';
import { api3 } from './api3';
import { createMilestone, deleteMilestone, fetchMilestones } from './milestones';

/**
 * Starts with a slash because sent() has already taken the app's host off the address.
 */
const V3 = '/svc/api3/v3/';

let calls: RecordedCall[];
/**
 * The fake reads this at each request, not when it is installed, so a test can assign a new answer
 * between two calls.
 */
let reply: FakeReply;

beforeAll(initializeTestConfig);
beforeEach(() => {
  // The token runs out 600 seconds from now, long after a test has ended, so expiry plays no part
  // in these requests.
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(600) });
  reply = { json: [] };
  calls = fakeFetch(() => reply);
});

/**
 * Turns each call into [request] or [request, body]. Only the app's host is cut off, so a request
 * to another host shows its full address, as the one for time zones does. A call without a body
 * gives a list of one, which keeps it apart from a call that sends the text "null".
 */
const sent = () =>
  calls.map(({ method, url, body }) => [
    `${method} ${url.replace(APP_HOST, '')}`,
    ...(body === undefined ? [] : [body]),
  ]);

const json = JSON.stringify;
const form = new FormData();
const timer = { _id: 'a1', start_timestamp: 1, end_timestamp: 2 };
/**
 * The empty `end_date` is there to be left out: the row for shiftPhase expects a body with
 * `start_date` alone.
 */
const shift = { id: 3, data: { start_date: '2026-01-05', end_date: '' } };
const group = { id: 4, name: 'Skills' };

// Each row holds the expected request, which is also the test's title, then the call, then the
// expected body; a row of two expects no body at all. Several rows fix an edge case: a
// `project_id` of 0 is left out of the query, a `per-page` of 5 for milestones still goes out as
// 8000, and page 0 drops `internal_pagination` from the list of clients. A bulk deletion sends the
// bare ids, where a bulk update wraps them in an object.
test.each<[request: string, call: () => Promise<unknown>, body?: unknown]>([
  ['GET /svc/timer-api/timer?active=1', () => api3.getActiveTimers()],
  [
    'GET /svc/timer-api/timer?active=0&start_date=2026-01-05&end_date=2026-01-11',
    () => api3.getInactiveTimers({ start_date: '2026-01-05', end_date: '2026-01-11' }),
  ],
  ['POST /svc/timer-api/timer/stop/a1', () => api3.stopTimer('a1'), 'null'],
  ['PUT /svc/timer-api/timer/a1', () => api3.updateTimer(timer), json(timer)],
  ['DELETE /svc/timer-api/timer/a1', () => api3.deleteTimer('a1')],

  [
    `GET ${V3}projects/all?expand=people_ids&lean=1&archived=1`,
    () => api3.getAllProjects({ archived: true }),
  ],
  [
    `POST ${V3}projects/bulk-clone`,
    () => api3.cloneProject({ id: 3 }),
    json({ project_ids: [3], count: 1 }),
  ],
  [
    `PATCH ${V3}projects/3`,
    () => api3.updateProject({ id: 3, data: { name: 'A' } }),
    json({ name: 'A' }),
  ],
  [`GET ${V3}phases/all?lean=1&internal_pagination=1`, () => api3.getAllPhases({ project_id: 0 })],
  [
    `GET ${V3}phases/all?lean=1&archived=1&project_id=9&internal_pagination=1`,
    () => api3.getAllPhases({ archived: true, project_id: 9 }),
  ],
  [`POST ${V3}phases/3/shift`, () => api3.shiftPhase(shift), json({ start_date: '2026-01-05' })],
  [`GET ${V3}milestones?per-page=8000`, () => fetchMilestones({ 'per-page': 5 })],
  [`POST ${V3}milestones`, () => createMilestone({ name: 'Go' }), json({ name: 'Go' })],
  [`DELETE ${V3}milestones/5`, () => deleteMilestone(5)],
  [`DELETE ${V3}milestones/5?force_skip_af=1`, () => deleteMilestone(5, 1)],
  [`GET ${V3}task-meta/all?project_id=9`, () => api3.getTaskMeta({ project_id: 9 })],
  [
    `PUT ${V3}task-meta/5`,
    () => api3.updateTaskMeta({ task_name: 'A' }, 5),
    json({ task_name: 'A' }),
  ],

  [
    `GET ${V3}clients?internal_pagination=1&per-page=25000&sort=project_id`,
    () => api3.getAllClients(),
  ],
  [`GET ${V3}clients?per-page=25000&sort=project_id`, () => api3.getAllClients({ page: 0 })],
  [
    `POST ${V3}projects/bulk-update`,
    () => api3.bulkUpdate({ type: 'projects', ids: [1, 2], fields: { active: 0 } }),
    json({ project_ids: [1, 2], fields: { active: 0 } }),
  ],
  [
    `POST ${V3}people/bulk-delete`,
    () => api3.bulkUpdate({ type: 'people', action: 'bulk-delete', ids: [1, 2] }),
    json([1, 2]),
  ],
  [`DELETE ${V3}tags-groups/4`, () => api3.deleteTagGroup(group)],
  [`GET ${V3}timeoff-types`, () => api3.getTimeoffTypes()],
  [
    `PATCH ${V3}people/3`,
    () => api3.updatePerson({ id: 3, data: { name: 'A' } }),
    json({ name: 'A' }),
  ],
  [`GET ${API_HOST}/admin-api/timezones`, () => api3.getTimezones()],
  [
    'GET /svc/ra/reports/timeoffs/balance/2?date=2026-01-05&peopleId=3',
    () => api3.getTimeoffBalance({ timeoffTypeId: 2, date: '2026-01-05', peopleId: 3 }),
  ],

  ['GET /admin-api/companyprefs', () => api3.fetchCompanyPrefs()],
  ['POST /admin-api/work-time', () => api3.updateCompanyPrefs({ data: form }), form],
  ['PUT /admin-api/companyprefs', () => api3.saveCompanyPrompts([32, 33]), 'prompts%5B%5D=32%2C33'],
  ['POST /prompts', () => api3.saveUserPrompts([32, 33]), 'prompts[]=32&prompts[]=33'],
  [
    'POST /share-api/create-shared-link',
    () => api3.createSharedLink({ filters: [1], scheduleView: 'people' }),
    'filters=%5B1%5D&schedule_view=people',
  ],
  [
    'POST /log-time-lock',
    () => api3.upsertLockLoggedTimeConfig(true, 2, 'week'),
    'active=1&interval=2&frequency=week',
  ],
])('%s', async (request, call, body) => {
  await call();
  // The whole list is compared, so an extra request fails the row as well as a wrong one.
  expect(sent()).toEqual([body === undefined ? [request] : [request, body]]);
});

test('the bearer token goes to the timer service, and no cookie', async () => {
  await api3.getActiveTimers();
  // Matches a part of the call only; further headers may be present without failing the test.
  expect(calls[0]).toMatchObject({
    credentials: 'omit',
    headers: { Authorization: `Bearer ${tokenFor(7)}`, 'X-Token-Type': 'JWT' },
  });
});

// api3 spreads its groups of operations over each other, so moving one there can change which
// function a name stands for. These requests pin down the outcome, such as PUT with the whole tag
// for updateTag. getPerson can't come from crudCreator, which is asked for only three kinds of
// operation on people.
test('of two operations with one name the explicit one counts', async () => {
  const department = { department_id: 1, name: 'Design' };
  reply = { json: [department] };
  expect(await api3.getAllDepartments()).toEqual([department]);
  await api3.updateTag({ tags_id: 4, name: 'Lead' });
  await api3.getPerson({ id: 3 });
  await api3.getTag({ id: 4 });
  expect(sent()).toEqual([
    [`GET ${V3}departments?per-page=2000`],
    [`PUT ${V3}tags/4`, json({ tags_id: 4, name: 'Lead' })],
    [`GET ${V3}people/3`],
    [`GET ${V3}tags/4`],
  ]);
});

test('lists without their counts, and one with a count of its own', async () => {
  // The header gives a page count, yet the first two operations must return the bare list. The 1
  // beside the account types is a constant of getAccountTypes and isn't read from this header.
  reply = { json: [{ id: 1 }], headers: { 'x-pagination-page-count': '1' } };
  expect(await api3.getRoles()).toEqual([{ id: 1 }]);
  expect(await api3.getAllViews()).toEqual([{ id: 1 }]);
  expect(await api3.getAccountTypes()).toEqual([[{ id: 1 }], 1]);
});

test('the preferences of a user are empty when the service fails', async () => {
  // Keeps the expected error out of the test's output and lets it be counted: the failure is
  // swallowed for the caller but must still be printed once.
  const print = vi.spyOn(console, 'error').mockReturnValue();
  reply = { status: 500, json: { message: 'Oops' } };
  expect(await api3.getUserPrefs()).toEqual({});
  expect(print).toHaveBeenCalledOnce();
});

// An empty object or list must end the operation before any request is made.
test('nothing to save sends nothing', async () => {
  await api3.saveUserPrefs({});
  await api3.saveUserPrompts([]);
  expect(calls).toEqual([]);
});

test('settings for logging time that were never saved are the first ones', async () => {
  vi.spyOn(logger, 'log').mockReturnValue();
  reply = { status: 404, json: null };
  expect(await api3.getAutoLogTimeSettings()).toMatchObject({ isActive: false, interval: 1 });
  // Only a 404 stands for settings never saved. A 500 has to reach the caller, or a failing
  // service would look like automatic logging switched off.
  reply = { status: 500, json: null };
  await expect(api3.getAutoLogTimeSettings()).rejects.toMatchObject({ status: 500 });
});

test('the use of budgets is read from the reports service, where there is one', async () => {
  // No reports domain is set at this point, so the operation must reject before it sends anything.
  await expect(api3.fetchBudgetUsage([1, 2])).rejects.toThrow();
  expect(calls).toEqual([]);

  // A copy with only the domain changed, so that `getLegacyPath` is still there for
  // fetchBudgetUsage to build the address with.
  const reports = { ...config.reports, domain: 'https://reports.test' };
  vi.spyOn(config, 'reports', 'get').mockReturnValue(reports);
  await api3.fetchBudgetUsage([1, 2], { includeArchived: true });
  expect(sent()).toEqual([
    ['GET https://reports.test/projects/budget?project_id=1%2C2&archived=1'],
  ]);
});

test('the tag manager hears of a new department before the service does', async () => {
  const events: unknown[] = [];
  vi.stubGlobal('dataLayer', events);
  // Deliberately not awaited yet: the two checks below look at the moment when the event has been
  // pushed and no request has gone out.
  const creating = api3.createDepartment({ data: { name: 'Type', parent_id: 1 } });
  expect(calls).toEqual([]);
  expect(events).toMatchObject([
    { eventName: 'department-created', eventData: { subDepartment: true } },
  ]);
  // Lets the request finish within this test, so that it can't run on into the next one.
  await creating;
});

test('the list of currencies', async () => {
  reply = { json: { EUR: { name: 'Euro', symbol: '€' }, XXX: { name: 'None', symbol: '' } } };
  // The outer list holds the options as its single item. The code XXX gets a label of its own
  // instead of "XXX - None", the pattern the other currency follows.
  expect(await api3.getCurrencies()).toEqual([
    [
      { currency_id: 'EUR', label: 'EUR - Euro', symbol: '€' },
      { currency_id: 'XXX', label: 'No Currency', symbol: '' },
    ],
  ]);
});
