import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { getLoggedTime } from '../../selectors/loggedTimes';
import { getActiveTimer } from '../../selectors/timer';
import type { TestStore } from '../../store/testing/createTestStore';
import { createTestStore } from '../../store/testing/createTestStore';
import { loseForNow } from '../../store/testing/loseForNow';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import { createTimer, startTimer, stopTimer } from '../timer';
import { loadAll } from '../timer/testing/timerStore';
import { bulkCreateLoggedTimes, createLoggedTime } from './loggedTimes';

const SAM = { email: 'sam@harbourlane.example', account_id: 104, people_id: 4 };
const TODAY = '2024-03-13';
const ENTRIES = '/v3/logged-time';
const DAY = { people_id: SAM.people_id, date: TODAY };
const WORK = { ...DAY, project_id: 2, phase_id: 0, task_name: 'Support', notes: '' };
const SUPPORT = { ...WORK, hours: 1 };

const getService = serveCompany({ today: TODAY, tokenLifetime: 1e6 });
let store: TestStore;

const setClock = (time: string) => vi.setSystemTime(new Date(`${TODAY}T${time}`));
const atService = () => getService().companies[0]?.loggedTimes ?? [];
const getLogged = () =>
  atService().filter(({ date, people_id }) => date === TODAY && people_id === SAM.people_id);

beforeAll(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterAll(() => {
  vi.useRealTimers();
});
beforeEach(async () => {
  setClock('09:00:20');
  vi.spyOn(logger, 'error').mockReturnValue();
  const { jwt } = (await signInToService(SAM.email)).getState();
  store = createTestStore({ jwt, currentUser: SAM });
  await loadAll(store);
});

const shown = (id: string) => {
  const entry = getLoggedTime(store.getState(), id);
  return entry ? { ...entry } : expect.unreachable(`no entry ${id}`);
};
const saveNotes = (entry: RawLoggedTime, notes = 'Done') =>
  store.dispatch(createLoggedTime({ ...entry, notes }));

const start = async () => {
  const timezone = 'Europe/London';
  await store.dispatch(startTimer({ ...WORK, timezone }));
  setClock('09:30:20');
  const { _id = '', external_meta } = getActiveTimer(store.getState()) ?? {};
  const path = `/svc/timer-api/timer/stop/${_id}`;
  return {
    entry: shown(external_meta?.id ?? ''),
    stop: () => store.dispatch(stopTimer(_id)),
    stopElsewhere: () => getService().changeAs({ email: SAM.email, method: 'POST', path }),
  };
};

test.each<[what: string, work: (timed: Awaited<ReturnType<typeof start>>) => Promise<unknown>]>([
  ['while the timer stops', ({ entry, stop }) => Promise.all([stop(), saveNotes(entry)])],
  [
    'from a screen that shows the hours of before',
    async ({ entry, stop }) => {
      await stop();
      await saveNotes(entry);
      await saveNotes(entry, 'Done');
    },
  ],
  [
    'just before the timer stops',
    async ({ entry, stop }) => {
      getService().delay({ milliseconds: 100, path: ENTRIES });
      const saved = saveNotes(entry);
      await vi.waitUntil(() =>
        getService()
          .calls({ path: ENTRIES })
          .some(({ method }) => method === 'GET'),
      );
      await Promise.all([saved, stop()]);
    },
  ],
  [
    'just before the timer stops and the lid is closed for an hour',
    async ({ entry, stop }) => {
      const pressed = [saveNotes(entry), stop()];
      setClock('10:30:20');
      await Promise.all(pressed);
      await vi.waitFor(() => expect(shown(entry.logged_time_id).hours).toBe(0.5));
    },
  ],
  [
    'with hours read just before another device stops the timer and the lid is closed for an hour',
    async ({ entry, stopElsewhere }) => {
      const { fetch } = globalThis;
      vi.stubGlobal('fetch', async (url: string, options?: RequestInit) => {
        vi.unstubAllGlobals();
        const reply = await fetch(url, options);
        await stopElsewhere();
        setClock('10:30:20');
        return reply;
      });
      await saveNotes(entry);
    },
  ],
])('a note saved %s leaves the half hour', async (_what, work) => {
  const timed = await start();
  getService().forgetCalls();
  await work(timed);
  const expected = { hours: 0.5, notes: 'Done' };
  expect(getLogged()).toMatchObject([expected]);
  expect(shown(timed.entry.logged_time_id)).toMatchObject(expected);
});

test('a note leaves the time that another device logged unseen', async () => {
  const entry = shown('lt3');
  const path = `logged-time/${entry.logged_time_id}`;
  await getService().changeAs({ email: SAM.email, method: 'PUT', path, body: [{ hours: 7 }] });
  await saveNotes(entry);
  expect(shown('lt3')).toMatchObject({ hours: 7, notes: 'Done' });
  // Without the entry from before, too, a new figure is the person's own.
  await store.dispatch(createLoggedTime({ ...entry, hours: 3 }));
  expect(shown('lt3')).toMatchObject({ hours: 3 });
  await store.dispatch(createLoggedTime({ ...entry, hours: 7, notes: 'Seven' }, shown('lt3')));
  expect(shown('lt3')).toMatchObject({ hours: 7, notes: 'Seven' });
});

/** The service carries writes out, but its answer gets lost, or a gateway answers in its place. */
const answerByGateway = (status: number, body: string) => {
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (url: string, options?: RequestInit) => {
    const reply = await fetch(url, options);
    if (options?.method !== 'POST') return reply;
    return new Response(body || null, { status, headers: { 'Content-Type': 'application/json' } });
  });
};

test.each([
  [502, 'null'],
  [503, '{"errors":[]}'],
  [504, '{"message":"Endpoint request timed out"}'],
  [504, ''],
  [200, ''],
  [200, '[{"logged_time_id":"lt'],
  [200, '[]'],
  [204, ''],
])('hours that are answered with %i and "%s" are saved once', async (status, body) => {
  answerByGateway(status, body);
  await store.dispatch(createLoggedTime({ ...SUPPORT }));
  await store.dispatch(bulkCreateLoggedTimes([SUPPORT, { ...SUPPORT, hours: 2 }], ['a', 'b']));
  expect(getLogged().map(({ hours }) => hours)).toEqual([1, 1, 2]);
  expect(getLogged().map(({ logged_time_id }) => shown(logged_time_id).replacesTempId)).toEqual([
    undefined,
    'a',
    'b',
  ]);
});

test('after a failure that left it open, a second attempt finds the hours of the first', async () => {
  const save = () => store.dispatch(createLoggedTime({ ...SUPPORT }));
  getService().fail({ path: ENTRIES, method: 'POST', lost: 'after' });
  getService().fail({ path: ENTRIES, method: 'GET', lost: 'before', times: 3 });
  await expect(save()).rejects.toThrow();
  // The person presses again just before the entry shows.
  await Promise.all([loadAll(store), save()]);
  expect(getLogged()).toHaveLength(1);
  await save();
  expect(getLogged()).toHaveLength(2);
});

test.each(['before', 'after'] as const)(
  'of the same hours logged twice, with one connection lost %s, each save has its own entry',
  async (lost) => {
    getService().fail({ path: ENTRIES, method: 'POST', lost });
    const save = () => store.dispatch(createLoggedTime({ ...SUPPORT }));
    const saves = await Promise.allSettled([save(), save()]);
    const saved = saves.filter(({ status }) => status === 'fulfilled');
    expect(saved).toHaveLength(lost === 'before' ? 1 : 2);
    expect(getLogged()).toHaveLength(saved.length);
    if (lost === 'before') await save();
    expect(getLogged()).toHaveLength(2);
  },
);

test('hours that are saved again, since the connection broke, count once when both arrive', async () => {
  const save = () => store.dispatch(createLoggedTime({ ...SUPPORT }));
  const arrive = loseForNow(getService(), { path: ENTRIES, method: 'POST' });
  await expect(save()).rejects.toThrow();
  const { loggedTime } = await save();
  await arrive();
  expect(getLogged()).toHaveLength(2);
  await vi.waitFor(() => expect(getLogged()).toHaveLength(1));
  expect(getLogged()).toMatchObject([{ logged_time_id: [loggedTime].flat()[0]?.logged_time_id }]);
});

type Work = typeof WORK & { logged_time_id: string };

test.each<[what: string, hours: number, work: (on: Work) => Promise<unknown>]>([
  [
    'a timer that runs',
    0,
    (on) => store.dispatch(startTimer({ ...on, timezone: 'Europe/London' })),
  ],
  [
    'half an hour',
    0.5,
    (on) => {
      const start_timestamp = Date.parse(`${TODAY}T08:00`);
      const end_timestamp = Date.parse(`${TODAY}T08:30`);
      const times = { start_timestamp, end_timestamp, timezone: 'Europe/London' };
      return store.dispatch(createTimer({ ...on, ...times }));
    },
  ],
])('an entry that came late and has got %s by then keeps that alone', async (what, hours, work) => {
  // Nobody else looks for these.
  const save = () => store.dispatch(createLoggedTime({ ...SUPPORT, notes: what }));
  const arrive = loseForNow(getService(), { path: ENTRIES, method: 'POST' });
  await expect(save()).rejects.toThrow();
  await save();
  // Else a slow test would come after the first look for it.
  getService().fail({ path: ENTRIES, method: 'GET', lost: 'before', times: 1000 });
  await arrive();
  expect(getLogged()).toHaveLength(2);
  const { logged_time_id } = getLogged()[1] ?? expect.unreachable();
  await work({ ...WORK, logged_time_id });
  getService().recover();
  const getHours = () => getLogged().map((entry) => entry.hours);
  await vi.waitFor(() => expect(getHours()).toEqual([1, hours]), { timeout: 15_000 });
  await vi.waitFor(() => expect(shown(logged_time_id)).toMatchObject({ hours }));
});

test('a note that comes late, since the connection broke, leaves what the timer has added by then', async () => {
  const { entry, stop } = await start();
  const arrive = loseForNow(getService(), { path: ENTRIES, method: 'PUT' });
  await expect(saveNotes(entry)).rejects.toThrow();
  await stop();
  await arrive();
  expect(getLogged()).toMatchObject([{ hours: 0, notes: 'Done' }]);
  const expected = { hours: 0.5, notes: 'Done' };
  await vi.waitFor(() => expect(getLogged()).toMatchObject([expected]));
  await vi.waitFor(() => expect(shown(entry.logged_time_id)).toMatchObject(expected));
});

test('notes that come late, since the connection broke, leave only what was written by then', async () => {
  const entry = shown('lt3');
  const getNotes = () => atService().find(({ logged_time_id }) => logged_time_id === 'lt3')?.notes;
  const loseNotes = async (notes: string) => {
    const arrive = loseForNow(getService(), { path: ENTRIES, method: 'PUT' });
    await expect(saveNotes(entry, notes)).rejects.toThrow();
    return arrive;
  };
  for (const later of ['Second', '']) {
    const arrive = await loseNotes('First');
    await saveNotes(entry, later);
    await arrive();
    expect(getNotes()).toBe('First');
    await vi.waitFor(() => expect(getNotes()).toBe(later));
  }
  const arriveAlone = await loseNotes('First');
  await arriveAlone();
  // Until each earlier loss has been looked for again.
  await new Promise((resolve) => setTimeout(resolve, 4500));
  expect(getNotes()).toBe('First');
});

test.each([{ date: '2024-03-14' }, { task_name: 'Renamed' }])(
  'notes from a window that hasn’t heard of a change leave %o',
  async (change) => {
    const entry = shown('lt3');
    const path = `logged-time/${entry.logged_time_id}`;
    await getService().changeAs({ email: SAM.email, method: 'PUT', path, body: change });
    await saveNotes(entry);
    const saved = atService().find(({ logged_time_id }) => logged_time_id === 'lt3');
    expect(saved).toMatchObject({ ...change, hours: entry.hours, notes: 'Done' });
  },
);

test('an entry that has moved unseen stays when the answer to its timer’s stop is lost', async () => {
  const { entry, stop } = await start();
  const { logged_time_id: id } = entry;
  const change = { date: '2024-03-14' };
  const path = `logged-time/${id}`;
  await getService().changeAs({ email: SAM.email, method: 'PUT', path, body: change });
  getService().fail({ path: 'timer/stop', lost: 'after' });
  await stop();
  expect(shown(id)).toMatchObject(change);
});
