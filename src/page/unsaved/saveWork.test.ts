import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { clearJWT, fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { api3 } from '@/common/api3/api3';
import { loggedTimes } from '@/common/api3/loggedTimes';
import { makeLoggedTime } from '@/common/dunavo/testing/records';
import { fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import { logger } from '@/libs/logger/logger';
import type { DateText } from '@/libs/types/dateText';
import type { Timer } from '@/libs/types/timer';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { untilSeen } from '../lib/untilSeen';
import { lookForUnsaved } from './findUnsaved';
import { getWantedTimes, isSettled } from './isSettled';
import { saveNotes, saveTime, saveUnsaved } from './saveWork';
import { pressStart, pressStop } from './timerPresses';
import {
  findProhibition,
  findUnsavedTime,
  forgetUnsaved,
  keepUntilSaved,
  type UnsavedTime,
  type UnsavedWork,
} from './unsavedWork';
import { toRequestedEntry, toWorkEntry } from './workEntry';

vi.mock('../lib/untilSeen', () => ({ untilSeen: vi.fn(() => new Promise(() => {})) }));

const DAY = '2024-05-14' as DateText;
const at = (time: string) => Date.parse(`${DAY}T${time}Z`);
const WORK = { people_id: 4, date: DAY, reference_date: DAY, task_name: 'Proofs' };
const ENTRY = makeLoggedTime('lt1', WORK);
const TIMES = { start_timestamp: at('09:00:20'), end_timestamp: at('10:00:20') };
const run = (_id: string, entryId = 'lt1'): Timer => ({
  _id,
  active: true,
  start_timestamp: TIMES.start_timestamp,
  external_meta: { id: entryId, account_id: 104 },
});

const setItem = vi.fn<Storage['setItem']>();
/** What the next start of the program would find. */
const readKept = (): UnsavedWork[] => {
  const [, text = '[]'] = setItem.mock.calls.findLast(([key]) => key === 'unsavedTimes') ?? [];
  return JSON.parse(text);
};

const createStore = (timers: Timer[] = []) =>
  createSignedInStore({
    currentUser: { account_id: 104 },
    timer: { timers, loadState: 'LOADED' },
    loggedTimes: { loggedTimes: { lt1: ENTRY } },
  });

beforeEach(() => {
  vi.stubGlobal('localStorage', { setItem, getItem: () => null });
  vi.spyOn(logger, 'error').mockReturnValue();
});

test('an end that a stop came too late for is kept until it is saved', async () => {
  // Later changes of the same entry would wait for it.
  const timer = run('a', 'lt9');
  const store = createStore([timer]);
  const ended = { ...timer, active: false, end_timestamp: at('17:00:20') };
  vi.spyOn(api3, 'stopTimer').mockResolvedValue({ ...ENTRY, timer: ended });
  const update = vi.spyOn(api3, 'updateTimer').mockReturnValue(new Promise(() => {}));
  const stop: UnsavedTime = {
    account_id: 104,
    work: 'a',
    request: { _id: 'a', ...TIMES },
  };
  onTestFinished(() => forgetUnsaved(stop));
  void store.dispatch(saveTime(stop));
  await vi.waitFor(() => expect(update).toHaveBeenCalledWith(stop.request));
  const [kept = stop] = readKept().filter(({ work }) => work === stop.work);
  expect(isSettled(store.getState(), kept)).toBe(false);
});

test('refused notes are kept by name until they are saved on what the entry is by then', async () => {
  const store = createStore();
  const update = vi.spyOn(loggedTimes, 'updateLoggedTime').mockRejectedValueOnce(new Error('500'));
  fakeFetch(() => ({ json: [ENTRY] }));
  const wanted = { account_id: 104, work: 'lt1', entry: toWorkEntry(ENTRY), notes: 'All read' };
  expect(await store.dispatch(saveNotes(wanted, ENTRY))).toBe(false);
  const kept = readKept().at(-1) ?? wanted;
  expect(kept).toMatchObject({ notes: 'All read', entry: { task_name: 'Proofs' } });

  update.mockResolvedValue([{ ...ENTRY, notes: 'All read' }]);
  await store.dispatch(saveUnsaved(wanted));
  expect(update).toHaveBeenLastCalledWith(expect.objectContaining({ hours: ENTRY.hours }), false);
  expect(readKept()).not.toContainEqual(kept);
});

test.each([
  ['has moved to another week', [{ ...ENTRY, date: '2024-05-28' as DateText }], 'lt1', 0],
  ['was deleted', [], 'lt2', 1],
])('a time of an entry that %s is logged, once', async (_what, entries, expected, made) => {
  const store = createStore();
  fakeFetch(({ url }) => {
    const { searchParams } = new URL(url);
    const [start, end] = ['start_date', 'end_date'].map((key) => searchParams.get(key) ?? '');
    const isAsked = ({ date }: { date: string }) => date >= `${start}` && date <= `${end}`;
    return { json: url.includes('logged-time') ? entries.filter(isAsked) : [] };
  });
  const make = vi.spyOn(loggedTimes, 'createLoggedTime');
  make.mockResolvedValue([{ ...ENTRY, logged_time_id: 'lt2' }]);
  const create = vi.spyOn(api3, 'createTimer');
  create.mockResolvedValue({ ...ENTRY, timer: { ...run('b'), active: false } });
  const time = { account_id: 104, work: 'lt1', entry: toWorkEntry(ENTRY), request: TIMES };
  expect(await store.dispatch(lookForUnsaved(time))).toBe(true);
  expect(isSettled(store.getState(), time)).toBe(false);
  await store.dispatch(saveUnsaved(time));
  expect(create.mock.calls.map(([{ logged_time_id }]) => logged_time_id)).toEqual([expected]);
  const anew = { ...WORK, project_id: ENTRY.project_id, hours: 0 };
  expect(make.mock.calls).toEqual(made ? [[expect.objectContaining(anew)]] : []);
});

test.each([
  ['now', '2024-05-14T12:00:00Z', [], '12:00:00'],
  [
    'another start',
    '2024-05-14T12:00:00Z',
    [{ ...run('i'), start_timestamp: at('11:00:20') }],
    '11:00:20',
  ],
  ['midnight', '2024-05-15T09:00:00Z', [], '23:59:59.999'],
])('what never started is logged until %s', async (_what, now, timers, end) => {
  vi.setSystemTime(now);
  const store = createStore(timers);
  const make = vi.spyOn(loggedTimes, 'createLoggedTime').mockResolvedValue([ENTRY]);
  const create = vi.spyOn(api3, 'createTimer');
  create.mockResolvedValue({ ...ENTRY, timer: { ...run('j'), active: false } });
  const { start_timestamp } = TIMES;
  const entry = toRequestedEntry({ ...WORK, project_id: '2', phase_id: '0' });
  const start = { account_id: 104, work: 'start', entry, request: { start_timestamp }, known: [] };
  expect(await store.dispatch(saveUnsaved(start))).toBe(true);
  const place = { project_id: 2, phase_id: 0 };
  expect(make).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(place));
  const expected = { logged_time_id: 'lt1', start_timestamp, end_timestamp: at(end) };
  expect(create).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(expected));
});

test('a task whose timer never started is logged with all its notes', async () => {
  const notes = 'n'.repeat(250);
  fakeFetch(() => ({ json: { task_id: 7, notes: `${notes} and more` } }));
  const create = vi.spyOn(api3, 'createTimer').mockResolvedValue({ ...ENTRY, timer: run('m') });
  const entry = toRequestedEntry({ ...WORK, project_id: 2, task_id: '7', notes });
  const { start_timestamp } = TIMES;
  const start = { account_id: 104, work: 'start', entry, request: { start_timestamp }, known: [] };
  await createStore().dispatch(saveUnsaved(start));
  const expected = { task_id: '7', notes: `${notes} and more` };
  expect(create).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(expected));
});

test('of two starts that never arrived the first is logged until the second', async () => {
  vi.setSystemTime('2024-05-14T12:00:00Z');
  const store = createStore();
  const create = vi.spyOn(api3, 'createTimer').mockResolvedValue({ ...ENTRY, timer: run('l') });
  const press = (work: string, time: string) => ({
    ...{ account_id: 104, work, entry: toWorkEntry(ENTRY), known: [] },
    request: { start_timestamp: at(time) },
  });
  const second = press('start 2', '11:00:20');
  await keepUntilSaved(second, async () => false);
  onTestFinished(() => forgetUnsaved(second));
  await store.dispatch(saveUnsaved(press('start 1', '09:00:20')));
  const times = { start_timestamp: at('09:00:20'), end_timestamp: at('11:00:20') };
  expect(create).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(times));
});

test('a start that an earlier attempt has logged keeps that time', async () => {
  const arrived = { ...run('k'), active: false, end_timestamp: TIMES.end_timestamp };
  const store = createStore([arrived]);
  const update = vi.spyOn(api3, 'updateTimer').mockResolvedValue({ ...ENTRY, timer: arrived });
  const { start_timestamp } = TIMES;
  const entry = toWorkEntry(ENTRY);
  const start = { account_id: 104, work: 'start', entry, request: { start_timestamp }, known: [] };
  expect(await store.dispatch(saveUnsaved(start))).toBe(true);
  expect(update).not.toHaveBeenCalled();
});

test('a new time of which an earlier attempt has arrived changes that one', async () => {
  const arrived = { ...run('d'), active: false, end_timestamp: at('09:30:20') };
  const store = createStore([arrived]);
  const update = vi.spyOn(api3, 'updateTimer').mockResolvedValue({ ...ENTRY, timer: arrived });
  const time = {
    account_id: 104,
    work: 'lt1',
    entry: toWorkEntry(ENTRY),
    request: TIMES,
    known: [],
  };
  await store.dispatch(saveUnsaved(time));
  expect(update).toHaveBeenCalledExactlyOnceWith({ _id: 'd', ...TIMES });
});

test.each([
  ['whose time has a moment of an earlier attempt', [], '14:00:00'],
  ['whose times weren’t loaded when the new one was typed', undefined, '09:00:00'],
])('an entry %s keeps it', async (_what, known, start) => {
  const store = createStore();
  const other = { ...run('f'), active: false, start_timestamp: at('09:00:00') };
  const stored = { ...other, end_timestamp: at('09:30:00') };
  fakeFetch(({ url }) => ({
    json: url.includes('logged-time') ? [ENTRY] : url.includes('active=0') ? [stored] : [],
  }));
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValueOnce(new Error('400'));
  create.mockResolvedValue({ ...ENTRY, timer: { ...run('g'), active: false } });
  const update = vi.spyOn(api3, 'updateTimer');
  const type = (start_timestamp: number) => ({
    ...{ account_id: 104, work: 'lt1', entry: toWorkEntry(ENTRY), known },
    request: { _id: 'new', start_timestamp, end_timestamp: start_timestamp + 3_600_000 },
  });
  expect(await store.dispatch(saveTime(type(at('09:00:00'))))).toBe(false);
  expect(await store.dispatch(saveTime(type(at(start))))).toBe(true);
  expect(create).toHaveBeenCalledTimes(2);
  expect(update).not.toHaveBeenCalled();
});

test('a stop that is looked for while its person signs out is kept', async () => {
  const store = createStore([run('h')]);
  const answer = promiseWithResolvers();
  fakeFetch(async () => {
    await answer.promise;
    return { json: [] };
  });
  const stop = { account_id: 104, work: 'h', request: { _id: 'h', ...TIMES } };
  await keepUntilSaved(stop, async () => false);
  const isSaved = store.dispatch(saveUnsaved(stop));
  await Promise.resolve();
  const { accessToken, refreshToken, expiry } = store.getState().jwt;
  store.dispatch(clearJWT());
  store.dispatch(fetchedJWT({ accessToken, refreshToken, expiry }));
  answer.resolve();
  expect(await isSaved).toBe(false);
  expect(readKept()).toContainEqual(expect.objectContaining(stop));
});

test('of several presses on Stop the first tells the end', async () => {
  fakeFetch(() => ({ status: 500, json: {} }));
  const store = createStore([run('e')]);
  for (const time of ['10:42:00', '11:44:00']) {
    vi.setSystemTime(at(time));
    expect(await store.dispatch(pressStop(run('e')))).toBe(false);
  }
  const kept = readKept().filter(({ work }) => work === 'e');
  expect(kept).toMatchObject([{ request: { end_timestamp: at('10:42:00') } }]);
});

const PRESS = { start_timestamp: at('10:42:20') };
const SWITCH = {
  account_id: 104,
  work: 'start',
  entry: toWorkEntry(ENTRY),
  request: PRESS,
  known: [],
};

test.each([
  ['runs on', undefined, '10:42:20', '12:00:20'],
  ['was stopped later', at('11:00:20'), '10:42:20', '11:00:20'],
  ['was corrected by hand', at('11:00:00'), '11:00:00', '12:00:20'],
])('a lost switch counts no minute twice where the former timer %s', async (...row) => {
  const [, stoppedAt, start, end] = row;
  vi.setSystemTime(at('12:00:20'));
  const former: Timer = { ...run('c', 'lt9'), active: !stoppedAt, end_timestamp: stoppedAt };
  const answer = async (times: object) => ({
    ...ENTRY,
    timer: { ...former, active: false, ...times },
  });
  vi.spyOn(api3, 'stopTimer').mockImplementation(() => answer({ end_timestamp: at('12:00:20') }));
  const update = vi.spyOn(api3, 'updateTimer').mockImplementation(answer);
  const create = vi.spyOn(api3, 'createTimer').mockImplementation(() => answer({ _id: 'n' }));
  expect(await createStore([former]).dispatch(saveUnsaved(SWITCH))).toBe(true);
  const { start_timestamp } = TIMES;
  const cut = { _id: 'c', start_timestamp, end_timestamp: PRESS.start_timestamp };
  expect(update.mock.calls).toEqual(at(start) === PRESS.start_timestamp ? [[cut]] : []);
  const times = { start_timestamp: at(start), end_timestamp: at(end) };
  expect(create).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(times));
});

test('a lost start keeps the end that was confirmed, but for what another device has started since', async () => {
  vi.setSystemTime(at('11:00:20'));
  fakeFetch(() => ({ status: 500, json: {} }));
  const store = createStore();
  expect(await store.dispatch(saveUnsaved(SWITCH))).toBe(false);
  const kept = findUnsavedTime(SWITCH) ?? expect.unreachable();
  vi.setSystemTime(at('12:00:20'));
  expect(getWantedTimes(store.getState(), kept).end_timestamp).toBe(at('11:00:20'));

  const next = { ...run('o', 'lt9'), start_timestamp: at('10:50:20') };
  fakeFetch(({ url }) => ({ json: url.includes('active=1') ? [next] : [] }));
  const create = vi.spyOn(api3, 'createTimer').mockResolvedValue({ ...ENTRY, timer: run('n') });
  vi.spyOn(loggedTimes, 'createLoggedTime').mockResolvedValue([ENTRY]);
  expect(await store.dispatch(saveUnsaved(kept))).toBe(true);
  const times = { ...PRESS, end_timestamp: next.start_timestamp };
  expect(create).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(times));
});

test('a start that nobody has read of yet isn’t replaced by the next one', async () => {
  fakeFetch(() => ({ status: 500, json: {} }));
  const store = createStore();
  const request = { people_id: 4, project_id: '2', date: DAY, timezone: 'UTC' };
  for (const time of ['10:42:00', '11:44:00']) {
    vi.setSystemTime(at(time));
    await store.dispatch(pressStart(request, undefined, request));
  }
  const kept = readKept().filter(({ work }) => work.startsWith('start')) as UnsavedTime[];
  const starts = kept.map((start) => start.request.start_timestamp);
  expect(starts).toEqual([at('10:42:00'), at('11:44:00')]);
});

test.each([
  ['10:43:40', 0],
  ['11:44:00', 1],
])(
  'a start that failed at 10:42 and is read of at %s leaves %i to ask about',
  async (time, count) => {
    fakeFetch(() => ({ status: 500, json: {} }));
    const store = createStore([run('p')]);
    const request = { people_id: 4, project_id: '2', date: DAY, timezone: 'UTC' };
    const pressedAt = at('10:42:00');
    vi.setSystemTime(pressedAt);
    const seen = promiseWithResolvers();
    vi.mocked(untilSeen).mockReturnValueOnce(seen.promise);
    await store.dispatch(pressStart(request, undefined, request));
    vi.setSystemTime(at(time));
    seen.resolve();
    await new Promise((resolve) => setTimeout(resolve));
    const kept = readKept().filter(({ work }) => ['p', `start ${pressedAt}`].includes(work));
    expect(kept).toHaveLength(count);
  },
);

test('a start that isn’t allowed is kept with the reason', async () => {
  const message = 'You may not log time here';
  fakeFetch(({ method }) => (method === 'GET' ? { json: [] } : { status: 403, json: { message } }));
  const request = { people_id: 4, project_id: '2', date: DAY, timezone: 'UTC' };
  vi.setSystemTime(at('10:42:00'));
  await createStore().dispatch(pressStart(request, undefined, request));
  const work = `start ${at('10:42:00')}`;
  const kept = findUnsavedTime({ account_id: 104, work }) ?? expect.unreachable();
  expect(findProhibition(kept)).toBe(message);
});
