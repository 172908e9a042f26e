/*
 * Runs the whole service and talks to it as a page would, over HTTP and a web socket. The tests
 * sign in through the token endpoint, send calls with the access token and compare the replies,
 * the pushed updates and the records in memory. Some also steer the service directly, to let
 * tokens expire, hold pushes back or make calls fail.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { TokenReply } from '@/libs/types/tokenReply';
import { PASSWORD, SIGN_INS } from './company/signIns';
import { type Service, startService } from './startService';

/**
 * The service takes this as its current day, so results do not depend on when the tests run.
 */
const TODAY = '2024-03-13';
const SAM = 'sam@harbourlane.example';
const V3 = '/svc/api3/v3';

let service: Service;

// A new service for each test, so records changed or deleted in one do not show up in the next.
beforeEach(async () => {
  service = await startService({ today: TODAY });
});

afterEach(async () => {
  await service.close();
});

/**
 * `URLSearchParams` makes `fetch` send the fields as a form, not as JSON.
 */
const postToken = (form: Record<string, string>) =>
  fetch(`${service.origin}${V3}/token`, { method: 'POST', body: new URLSearchParams(form) });

const signIn = async (email = SAM) => {
  const reply = await postToken({ username: email, password: PASSWORD });
  const { accounts, refresh_token } = await reply.json();
  // The token is for the first company only; somebody with accounts in several gets one per entry.
  return { accounts, refresh_token, token: accounts[0].token.access_token };
};

/**
 * The `notify-uuid` header comes back as `author_uuid` in pushes that the call sets off. A `null`
 * body is still sent, as the JSON text null; only `undefined` sends none.
 */
const send = (token: string, method: string, path: string, body?: unknown) =>
  fetch(`${service.origin}${path}`, {
    method,
    headers: {
      Authorization: `Bearer ${token}`,
      'Content-Type': 'application/json',
      'notify-uuid': 'this-page',
    },
    ...(body !== undefined && { body: JSON.stringify(body) }),
  });

/**
 * Speaks the SockJS framing by hand: 'o' says that the connection is open, and 'a' is followed by
 * a JSON array of messages. The returned array goes on filling while the test runs.
 */
const listen = async (token: string) => {
  const socket = new WebSocket(`${service.origin.replace('http', 'ws')}/_sockjs/1/a/websocket`);
  const updates: Record<string, unknown>[] = [];
  socket.on('message', (message) => {
    const text = message.toString();
    if (text === 'o') {
      // Encoded twice because SockJS expects an array of texts, and the text is itself a JSON
      // message.
      socket.send(JSON.stringify([JSON.stringify({ event: 'initConn', uuid: '', data: token })]));
    } else if (text.startsWith('a')) {
      for (const frame of JSON.parse(text.slice(1))) updates.push(JSON.parse(frame).data);
    }
  });
  // Pushes sent before the service knows the listener would be missed. The count of 1 means that a
  // test can call this only once.
  await vi.waitFor(() => expect(service.listenerCount()).toBe(1));
  return updates;
};

it('signs in whoever it names, once for each of their companies', async () => {
  const answers = await Promise.all(
    SIGN_INS.map(async ({ email }) => {
      const reply = await postToken({ username: email, password: PASSWORD });
      const { accounts, error }: Partial<TokenReply> & { error?: string } = await reply.json();
      // A refused sign-in has no `accounts`, so the error text takes the place of the list.
      return accounts?.map(({ company }) => company.company_prefs.sso_required) ?? error;
    }),
  );
  // Depends on the order of `SIGN_INS`: the sixth has accounts in two companies, the last is
  // disabled.
  expect(answers.slice(5)).toEqual([
    [null, null],
    [null],
    ['google'],
    ['saml'],
    'Your account has been disabled',
  ]);
  expect(answers.slice(0, 5)).toEqual(Array(5).fill([null]));

  const refused = await postToken({ username: SAM, password: 'wrong' });
  expect(refused.status).toBe(401);
});

it('refuses a token that ran out, and renews it with the refresh token', async () => {
  const { token, refresh_token } = await signIn();
  expect((await send(token, 'GET', `${V3}/people/all`)).status).toBe(200);

  // Ends access tokens only; the refresh token has to survive for the renewal below.
  service.expireTokens();
  expect((await send(token, 'GET', `${V3}/people/all`)).status).toBe(401);

  const renewed = await (await postToken({ refresh_token })).json();
  const fresh = renewed.accounts[0].token.access_token;
  expect((await send(fresh, 'GET', `${V3}/people/all`)).status).toBe(200);

  // Now the refresh token is refused as well, so nothing but a new sign-in helps.
  service.signOutEverybody();
  expect((await postToken({ refresh_token })).status).toBe(401);
});

it('counts whole minutes of timers into their entry and keeps hours written by hand', async () => {
  const { token } = await signIn();
  const timers = '/svc/timer-api/timer';
  // Without a zone the text is read as local time.
  const at = (time: string) => new Date(`${TODAY}T${time}`).getTime();
  const [byHand] = await (
    await send(token, 'POST', `${V3}/logged-time`, [
      { hours: 1, people_id: 4, project_id: 2, phase_id: 0, date: TODAY, task_name: 'Support' },
    ])
  ).json();

  const { logged_time_id } = byHand;
  // These are 20 minutes and 20 seconds apart, but count as 21 minutes: 21 / 60 = 0.35, on top of
  // the 1 hour written by hand.
  const span = { start_timestamp: at('10:00:50'), end_timestamp: at('10:21:10') };
  const created = await (
    await send(token, 'POST', timers, { logged_time_id, people_id: 4, project_id: 2, ...span })
  ).json();
  expect(created.hours).toBe(1.35);

  const { _id } = created.timer;
  // Now 40 minutes count: 40 / 60 is 0.67 when rounded, which makes 1.67 with the hour by hand.
  const longer = { _id, ...span, end_timestamp: at('10:40:00') };
  expect((await (await send(token, 'PUT', `${timers}/${_id}`, longer)).json()).hours).toBe(1.67);
  // With the timer gone, the hour written by hand is left.
  expect((await (await send(token, 'DELETE', `${timers}/${_id}`)).json()).hours).toBe(1);
});

it('starts and stops a timer on a scheduled task, and tells every page of it', async () => {
  const { token } = await signIn();
  const updates = await listen(token);
  const started = await (
    await send(token, 'POST', '/svc/timer-api/timer/start', {
      people_id: 4,
      project_id: '2',
      task_id: 1003,
      task_meta_id: 201,
      date: TODAY,
    })
  ).json();
  // The call sent no task name, so the service has to find 'Checkout' from the ids.
  expect(started).toMatchObject({ task_name: 'Checkout', hours: 0, timer: { active: true } });

  const stopped = await (
    await send(token, 'POST', `/svc/timer-api/timer/stop/${started.timer._id}`, null)
  ).json();
  expect(stopped.timer).toMatchObject({ _id: started.timer._id, active: false });

  // Pushes travel apart from the replies, so they may arrive after the calls have been answered.
  await vi.waitFor(() => expect(updates).toHaveLength(2));
  expect(updates).toMatchObject([
    { author_uuid: 'this-page', event: { type: 'start', payload: { active: true } } },
    { source: 'timer-event-publisher', event: { type: 'stop', payload: { active: false } } },
  ]);
});

it('ends a timer at midnight', async () => {
  const { token } = await signIn();
  const company = service.companies[0];
  // Put straight into the records, since it must have begun the evening before and still be
  // running.
  company?.timers.push({
    _id: 'overnight',
    active: true,
    start_timestamp: new Date('2024-03-12T23:30:00').getTime(),
    external_meta: { id: 'lt4', account_id: 104 },
  });
  const updates = await listen(token);
  service.endLongRunningTimers();

  await vi.waitFor(() => expect(updates).toHaveLength(2));
  expect(updates[0]).toMatchObject({ event: { type: 'flag-long-running' } });
  const ended = company?.timers.find(({ _id }) => _id === 'overnight');
  // It ends at the midnight after its start, not at the moment of the check, so 30 minutes remain,
  // all on 12 March.
  expect(ended?.end_timestamp).toBe(new Date('2024-03-13T00:00:00').getTime());
});

it('holds pushes back and repeats them, and names a colleague as their author', async () => {
  const updates = await listen((await signIn()).token);
  // One change is sent twice, which is why two updates are awaited below.
  service.repeatPushes({ times: 2 });
  service.holdPushes();
  // Made under another account than the listening one, so the push must carry account 103.
  await service.changeAs({
    email: 'priya@harbourlane.example',
    method: 'PUT',
    path: 'tasks/1003',
    body: { hours: 3 },
  });
  service.releasePushes();

  await vi.waitFor(() => expect(updates).toHaveLength(2));
  // Looks at the repeated push, which has to be as complete as the first, with the hours before
  // and after.
  expect(updates[1]).toMatchObject({
    admin: { account_id: 103 },
    notification: {
      type: 'task',
      action: 'update',
      af_item: { before_data: { hours: 2 }, after_data: { hours: 3, task_name: 'Checkout' } },
    },
  });
});

it('fails on request: with a status, a page, or a lost connection after the change', async () => {
  const { token } = await signIn();
  const holidays = `${V3}/holidays`;
  const holiday = { name: 'Picnic', date: TODAY };
  const ask = () => send(token, 'POST', holidays, holiday);
  // Reads the records themselves, because a lost reply cannot tell whether the change was made.
  const count = () => service.companies[0]?.holidays.length;
  const before = count();

  await fetch(`${service.origin}/dev/fail?path=holidays&status=503&times=2`, { method: 'POST' });
  // The calls run one after the other and use up both failures, so the next one meets the failure
  // set after them.
  expect([(await ask()).status, (await ask()).status]).toEqual([503, 503]);
  service.fail({ path: 'holidays', html: '<h1>Sign in</h1>' });
  expect((await ask()).headers.get('content-type')).toContain('text/html');
  service.fail({ path: 'holidays', lost: 'before' });
  await expect(ask()).rejects.toThrow();
  // None of the four calls so far may have added a holiday.
  expect(count()).toBe(before);

  service.fail({ path: 'holidays', lost: 'after' });
  await expect(ask()).rejects.toThrow();
  // The caller sees the same error as before, yet this time the holiday is there.
  expect(count()).toBe((before ?? 0) + 1);
  // Failed calls are recorded too: two with a status, one with a page and two lost.
  expect(service.calls({ path: 'holidays' })).toHaveLength(5);
});

it('pages the lists whose callers collect all pages', async () => {
  const { token } = await signIn();
  service.setPageSize({ rows: 3 });
  const page = await send(token, 'GET', `${V3}/phases/all?internal_pagination=1&page=2`);
  expect(page.headers.get('x-pagination-page-count')).toBe('2');
  // Five phases in pages of three: the second page holds the remaining two.
  expect(await page.json()).toHaveLength(2);
});

it('answers pages of this machine only', async () => {
  const ask = (Origin: string) =>
    fetch(`${service.origin}/_sockjs/info`, { headers: { Origin } }).then(({ status }) => status);
  // 'null' is what browsers send as origin for pages without one of their own, such as local
  // files.
  expect(await Promise.all([ask('null'), ask('http://localhost:5173')])).toEqual([200, 200]);
  expect(await ask('https://elsewhere.example')).toBe(403);
});

it('moves a phase with what is still to do in it', async () => {
  const { token } = await signIn('olivia@harbourlane.example');
  const reply = await send(token, 'POST', `${V3}/phases/12/shift`, { start_date: '2024-03-11' });
  const { phase, task, milestone } = await reply.json();
  expect(phase).toMatchObject({ start_date: '2024-03-11', end_date: '2024-04-05' });
  expect(milestone).toMatchObject([{ milestone_id: 1, date: '2024-04-05' }]);
  // Pairs of id and new start; only tasks that were moved come back in the reply.
  const starts = task.map((each: { task_id: number; start_date: string }) => [
    each.task_id,
    each.start_date,
  ]);
  expect(starts).toContainEqual([1001, '2024-03-18']);
  // Task 1007 is done.
  expect(starts.map(([id]: [number]) => id)).not.toContain(1007);
});

it('moves a project with its dates, also after its start was edited', async () => {
  const { token } = await signIn('olivia@harbourlane.example');
  const project = `${V3}/projects/1`;
  // Sets the start to 19 February first, so the shift to 26 February is one of seven days from the
  // edited date.
  await send(token, 'PATCH', project, { start_date: '2024-02-19' });
  await send(token, 'POST', `${project}/shift`, { start_date: '2024-02-26' });
  const { project_dates, set_dates } = await (await send(token, 'GET', project)).json();
  expect(project_dates).toEqual({ start_date: '2024-02-26', end_date: '2024-05-17' });
  // Both forms of the dates have to move together.
  expect(set_dates).toEqual(project_dates);
  const phase = await (await send(token, 'GET', `${V3}/phases/12`)).json();
  expect(phase.start_date).toBe('2024-03-11');
});

// Each row has a path and the fields that a valid record of that kind needs besides name and
// project.
it.each([
  ['phases', { start_date: TODAY, end_date: TODAY }],
  ['milestones', { date: TODAY }],
  ['tasks', { start_date: TODAY, people_ids: [4] }],
  ['task-meta', { task_name: 'Support' }],
])('takes no %s of a deleted project', async (path, fields) => {
  const { token } = await signIn('olivia@harbourlane.example');
  const save = () =>
    send(token, 'POST', `${V3}/${path}`, { ...fields, name: 'New', project_id: 2 });
  // Saving works while the project exists, so the 422 after the deletion can only come from the
  // missing project.
  expect((await save()).status).toBe(200);
  await send(token, 'DELETE', `${V3}/projects/2`);
  expect((await save()).status).toBe(422);
});

it('lets no linked task begin before the one that it waits for', async () => {
  const { token } = await signIn('olivia@harbourlane.example');
  // Moves tasks to single days, all in one call, so that start and end are the same.
  const move = (...tasks: [task_id: number, day: string][]) =>
    send(
      token,
      'POST',
      `${V3}/linked-tasks`,
      tasks.map(([task_id, day]) => ({ task_id, start_date: day, end_date: day })),
    );
  // Moved alone, the task would begin before the one it waits for has been moved out of the way.
  const refusal = await move([1009, '2024-03-05']);
  expect(refusal.status).toBe(422);
  expect(await refusal.json()).toEqual([{ 'start_date, parent_task_id': expect.any(String) }]);
  // The same day is accepted once its predecessor moves to the day before in the same call,
  // although it comes second in the list: the moves are judged together.
  expect((await move([1009, '2024-03-05'], [1008, '2024-03-04'])).status).toBe(200);
});
