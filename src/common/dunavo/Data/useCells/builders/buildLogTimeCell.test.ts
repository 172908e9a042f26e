/*
 * Checks what a person's row shows in the log-time view: logged entries, offers for scheduled
 * tasks, and time off. Each test loads records into a test engine and reads the cell back, and
 * many load a changed record afterwards to see that the cell follows. Days are given by their
 * place in the week, where Sunday is 0 and Monday 1.
 */
import { expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import type { Timer } from '@/libs/types/timer';
import { createTestEngine, type TestEngine } from '../../../testing/createTestEngine';
import {
  MONDAY,
  makeLoggedTime,
  makeTask,
  makeTimeoff,
  SATURDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../testing/records';
import type { HelperData } from '../../../types/helperData';

const ROW = 'logged_time-7';
const VIEW = { singleUserView: true, suvSingleDay: null, hasTimeTracking: true };
const USER = { account_id: 1, account_type_id: AccountType.Admin } as HelperData['user'];

/**
 * Project 1 is active from the start, so tasks are not held back by their project unless a test
 * changes that.
 */
const createEngine = (settings: Parameters<typeof createTestEngine>[0] = {}) => {
  const engine = createTestEngine({ logTimeView: true, ...settings });
  setHelperData(engine, { projects: { 1: { active: true } } as unknown as HelperData['projects'] });
  return engine;
};

/**
 * New data is laid over what the engine already has, so a test can change the timers alone and
 * keep the projects.
 */
const setHelperData = ({ dispatch, cells }: TestEngine, data: Partial<HelperData>) =>
  dispatch({ type: 'LOAD_HELPER_DATA', data: { ...cells._helperData, user: USER, ...data } });

/** What edits find under the ids of the offers. */
const listRegisteredOffers = (engine: TestEngine) =>
  Object.values(engine.getProps().maps.loggedTime).filter((entity) => entity.isTaskReference);

/**
 * Gives each item as its day and either its hours or the word offer: "2 2" is an entry of 2 hours
 * on Tuesday, "2 offer" an offer on that day. The list is sorted as text and says nothing about
 * the order in the cell.
 */
const listItems = (engine: TestEngine) =>
  engine
    .readItems('loggedTime', ROW)
    .map(({ x, isTaskReference, entity }) => `${x} ${isTaskReference ? 'offer' : entity.hours}`)
    .toSorted();

test('a scheduled task is offered for logging on each of its work days', () => {
  const engine = createEngine();
  engine.load('task', [makeTask('42')]);
  engine.load('timeoff', [makeTimeoff(1)]);
  const offers = engine.readItems('loggedTime', ROW);
  // The task runs from Monday to Friday, and the day off takes out Wednesday, which is 3.
  expect(offers.map(({ x }) => x)).toEqual([1, 2, 4, 5]);
  // The offer is 1.5 high although the task takes 4 hours a day, so its height doesn't follow from
  // its hours alone.
  expect(offers[0]).toMatchObject({
    h: 1.5,
    canEdit: true,
    entityId: `ref-42.7.${MONDAY}`,
    entity: { people_id: 7, task_id: '42', task_name: 'Task 42', reference_date: MONDAY, hours: 4 },
  });
  const { dayHours, loggedHours } = engine.read(ROW) ?? {};
  // Offered hours are in the first list only. The second stays at 0 until time is logged.
  expect([dayHours, loggedHours]).toEqual([[0, 4, 4, 0, 4, 4, 0], Array(7).fill(0)]);
});

test('a day off hides its offers once it is shown itself, not while it is only requested', () => {
  const engine = createEngine();
  engine.load('task', [makeTask('42')]);
  const load = (status: 1 | 2) => {
    engine.load('timeoff', [makeTimeoff(1, { status })]);
    return [listItems(engine).length, engine.readItems('timeoff', ROW).length];
  };
  // The last load turns the approved day back into a request, and the fifth offer has to return.
  expect([load(1), load(2), load(1)]).toEqual([
    [5, 0],
    [4, 1],
    [5, 0],
  ]);
});

test.each([
  ['is only planned', { status: 1 }, {}],
  ['belongs to an archived project', {}, { projects: { 1: { active: 0 } } }],
  ['belongs to an archived phase', { phase_id: 3 }, { phases: { 3: { active: false } } }],
] as const)('a task that %s is not offered', (_why, fields, data) => {
  const engine = createEngine();
  engine.load('task', [makeTask('1', { phase_id: 3 })]);
  // The five offers show that the task is offered before the change, so the empty list below comes
  // from the change. Phase 3 isn't known at this point, which doesn't hold the task back.
  expect(listItems(engine)).toHaveLength(5);
  engine.load('task', [makeTask('1', { phase_id: 3, ...fields })]);
  setHelperData(engine, data as unknown as Partial<HelperData>);
  expect(listItems(engine)).toEqual([]);
});

test('an entry takes the place of the offer that it refers to, on whichever day it was worked', () => {
  const engine = createEngine();
  engine.load('task', [makeTask('42', { end_date: WEDNESDAY })]);
  const entry = { task_id: 42, reference_date: TUESDAY };
  engine.load('loggedTime', [makeLoggedTime('a', entry)]);
  expect(listItems(engine)).toEqual(['1 offer', '2 2', '3 offer']);
  engine.load('loggedTime', [makeLoggedTime('a', { ...entry, date: WEDNESDAY })]);
  // Wednesday now has both the entry and the task's own offer. Tuesday stays empty, as the entry
  // still refers to it.
  expect(listItems(engine)).toEqual(['1 offer', '3 2', '3 offer']);
  // The entry now lies in the week after and is no longer listed here, yet it still keeps
  // Tuesday's offer away. The build therefore has to know entries from other weeks that refer to
  // this one.
  engine.load('loggedTime', [makeLoggedTime('a', { ...entry, date: '2024-05-13' })]);
  expect(listItems(engine)).toEqual(['1 offer', '3 offer']);
});

test('logged time on a free day is marked once', () => {
  const engine = createEngine();
  const date = SATURDAY;
  engine.load('loggedTime', [
    makeLoggedTime('a', { date }),
    makeLoggedTime('b', { date, hours: 1 }),
  ]);
  // Two entries on the same Saturday give a single mark, while their hours are added up, 2 + 1 =
  // 3.
  expect(engine.readItems('oneOff', ROW)).toMatchObject([{ x: 6, w: 1 }]);
  expect(engine.read(ROW)?.loggedHours).toEqual([0, 0, 0, 0, 0, 0, 3]);
});

test('a removed entry shows only while its own timer runs', () => {
  const engine = createEngine();
  const entry = makeLoggedTime('a', { hours: 0 });
  const runFor = (account_id: number) => {
    const external_meta = { id: 'a', account_id };
    const timer: Timer = { _id: 't', active: true, start_timestamp: 0, external_meta };
    setHelperData(engine, { timersList: [timer] });
    engine.load('loggedTime', [entry], { forceLoad: true });
    return engine.readItems('loggedTime', ROW);
  };
  // The current user has account 1, so the timer of account 2 doesn't bring the entry back.
  expect(runFor(2)).toEqual([]);
  expect(runFor(1)).toMatchObject([{ hasActiveTimer: true, h: 1.5, entityId: 'a' }]);
});

const START = Date.parse('2024-05-07T09:00:05Z');
// The duration is that of the timer left at the end, and undefined means that none is left. The
// two lists are the expected items for an entry with a task planned on its day and for one without
// a task.
test.each([
  ['its timer was stopped at once', 20_000, ['2 0'], ['2 0']],
  ['it was cleared by hand', 20 * 60_000, [], []],
  ['its only timer was deleted', undefined, ['2 0'], []],
])('an entry has 0 hours because %s', (_why, duration, whenPlanned, whenNot) => {
  const external_meta = { id: 'a', account_id: 1 };
  const timer: Timer = { _id: 't', active: false, start_timestamp: START, external_meta };
  const listEntry = (task_id: number | null) => {
    const engine = createEngine();
    // The engine sees the timer here, before the reset, and has to remember it. This is what
    // separates an entry whose timer was deleted from one that never had a timer and was
    // dismissed.
    setHelperData(engine, { timersList: [timer] });
    // As when the company's weeks begin on another day.
    engine.reset();
    engine.load('task', [makeTask('42', { start_date: TUESDAY, end_date: TUESDAY })]);
    const timersList = duration ? [{ ...timer, end_timestamp: START + duration }] : [];
    setHelperData(engine, { timersList });
    const entry = makeLoggedTime('a', { task_id, reference_date: TUESDAY, hours: 0 });
    engine.load('loggedTime', [entry]);
    // Without a task, the entry doesn't replace the offer of task 42, which is dropped here as it
    // isn't what the test is about. For an entry with the task, an offer that came back would stay
    // in the list and fail the test.
    return listItems(engine).filter((item) => task_id || item !== '2 offer');
  };
  expect([listEntry(42), listEntry(null)]).toEqual([whenPlanned, whenNot]);
});

test('timers that come after their entry bring it back, and never take it away', () => {
  const engine = createEngine();
  engine.load('loggedTime', [makeLoggedTime('a', { hours: 0 })]);
  expect(listItems(engine)).toEqual([]);
  const external_meta = { id: 'a', account_id: 1 };
  const addTimer = (_id: string, duration: number) => {
    const times = { start_timestamp: START, end_timestamp: START + duration };
    const timer: Timer = { _id, active: false, ...times, external_meta };
    setHelperData(engine, { timersList: [...engine.cells._helperData.timersList, timer] });
    return listItems(engine);
  };
  // The second timer ran for 20 minutes, which alone would make 0 hours look like a removal. The
  // entry has to stay all the same, since it is already shown.
  expect(addTimer('stopped at once', 20_000)).toEqual(['2 0']);
  // The entry's new hours are still on their way.
  expect(addTimer('worked', 20 * 60_000)).toEqual(['2 0']);
});

// Each change is made before the entry is loaded, and the last column lists what is left once its
// hours are 0. The entry stays with 0 hours only where its task is still planned on that
// Wednesday.
test.each<[string, (engine: ReturnType<typeof createEngine>) => void, string[]]>([
  ['a day off', (engine) => engine.load('timeoff', [makeTimeoff(1)]), ['2 offer']],
  [
    'a day that its task has left',
    (engine) => engine.load('task', [makeTask('42', { start_date: TUESDAY, end_date: TUESDAY })]),
    ['2 offer'],
  ],
  ['a day of its task', () => undefined, ['2 offer', '3 0']],
])('planned work on %s, whose time is deleted', (_day, change, left) => {
  const engine = createEngine();
  const external_meta = { id: 'a', account_id: 1 };
  const timer: Timer = { _id: 't', active: false, start_timestamp: START, external_meta };
  setHelperData(engine, { timersList: [timer] });
  engine.load('task', [makeTask('42', { start_date: TUESDAY, end_date: WEDNESDAY })]);
  change(engine);
  const entry = { task_id: 42, date: WEDNESDAY, reference_date: WEDNESDAY };
  engine.load('loggedTime', [makeLoggedTime('a', entry)]);
  // While it has hours, the entry is shown in all three cases, whether or not the task still
  // covers the day.
  expect(listItems(engine)).toEqual(['2 offer', '3 2']);
  // The timer goes first, so that the entry has 0 hours and no timer when it is built again.
  setHelperData(engine, { timersList: [] });
  engine.load('loggedTime', [makeLoggedTime('a', { ...entry, hours: 0 })]);
  expect(listItems(engine)).toEqual(left);
});

test('a task that was dismissed is not offered again', () => {
  const engine = createEngine();
  engine.load('task', [makeTask('42', { start_date: TUESDAY, end_date: TUESDAY })]);
  engine.load('loggedTime', [
    makeLoggedTime('dismissed', { task_id: 42, reference_date: TUESDAY, hours: 0 }),
  ]);
  // The entry itself is hidden for its 0 hours but still refers to Tuesday, so the offer stays
  // away as well.
  expect(listItems(engine)).toEqual([]);
});

test('locked days offer nothing, and their entries say so', () => {
  const engine = createEngine({ lockPeriodDates: { latest: WEDNESDAY } });
  engine.load('task', [makeTask('1')]);
  engine.load('loggedTime', [makeLoggedTime('a')]);
  // The lock includes Wednesday, so offers are left for Thursday and Friday only. Tuesday's entry
  // is shown in spite of the lock.
  expect(listItems(engine)).toEqual(['2 2', '4 offer', '5 offer']);
  const [entry] = engine.readItems('loggedTime', ROW);
  expect([entry?.isInLockPeriod, entry?.entity.isInLockPeriod]).toEqual([true, true]);
});

// The lock ends on Saturday 4 May. The entry is dated on the Friday before it and refers to the
// Monday after it, so the two weeks would give different answers.
test('an entry stays locked with its own day, also in the week of the day that it refers to', () => {
  const engine = createEngine({ lockPeriodDates: { latest: '2024-05-04' } });
  const lastWeek = '2024-05-03';
  const entry = makeLoggedTime('a', { date: lastWeek, reference_date: MONDAY });
  engine.load('loggedTime', [entry]);
  expect(engine.readItems('loggedTime', ROW, lastWeek)).toMatchObject([{ isInLockPeriod: true }]);
  // This week is read after the other one on purpose. Its build also meets the entry, and must
  // skip it before it writes a lock state to the shared record.
  expect(engine.readItems('loggedTime', ROW)).toEqual([]);
  expect(entry.isInLockPeriod).toBe(true);
});

test('entries come first, then offers, then time off; requests of time off not at all', () => {
  const engine = createEngine();
  const day = { start_date: TUESDAY, end_date: TUESDAY };
  const hours = { ...day, full_day: 0, hours: 2 } as const;
  engine.load('timeoff', [makeTimeoff(1, hours), makeTimeoff(2, { ...hours, status: 1 })]);
  engine.load('task', [makeTask('1', day)]);
  engine.load('loggedTime', [makeLoggedTime('a')]);
  const items = [...(engine.read(ROW)?.items ?? [])];
  // Items are compared in the order of sortIdx, not in the order in which they were added to the
  // cell.
  items.sort((a, b) => (a.sortIdx ?? 0) - (b.sortIdx ?? 0));
  // Each y is the sum of the heights above it: the entry and the offer are 1.5 high each, which
  // puts the time off at 3. The request with id 2 is missing.
  expect(items.map(({ entityId, y }) => [entityId, y])).toEqual([
    ['a', 0],
    [`ref-1.7.${TUESDAY}`, 1.5],
    [1, 3],
  ]);
});

test('an offer stays the same record, with what was changed in it, until its task is another', () => {
  const engine = createEngine();
  const task = makeTask('1', { end_date: MONDAY });
  const readOffer = () => engine.readItems('loggedTime', ROW)[0]?.entity;
  engine.load('task', [task]);
  const offer = readOffer();
  engine.dispatch({ type: 'REBUILD_ALL_CELLS' });
  // The check is for the same object, not an equal one, because changes made to an offer are kept
  // in that object.
  expect(readOffer()).toBe(offer);
  // A load of all logged time drops the offers, and the next look brings them back.
  engine.load('loggedTime', [], { ignoreMissing: false });
  expect(readOffer()).toBe(offer);
  engine.load('task', [{ ...task, hours: 6 }]);
  // A changed task gives new contents under the same id.
  expect(readOffer()).toMatchObject({ logged_time_id: offer?.logged_time_id, hours: 6 });
  // The offer with the old hours must not remain in the map beside the new one.
  expect(listRegisteredOffers(engine)).toEqual([readOffer()]);
});

test('when weeks begin on another day, each day keeps an offer of its own', () => {
  const engine = createEngine();
  engine.load('task', [makeTask('1', { end_date: TUESDAY })]);
  expect(engine.readItems('loggedTime', ROW)).toHaveLength(2);
  // The setting changes twice on the same engine, so offers made under one start of the week are
  // met again under another.
  for (const leftHiddenDays of [1, 0]) {
    const { rowMetas, dates } = createTestEngine({ leftHiddenDays });
    engine.configure({ ...engine.getProps(), ...VIEW, leftHiddenDays, rowMetas, dates });
    engine.dispatch({ type: 'REBUILD_ALL_CELLS' });
    const offers = engine.readItems('loggedTime', ROW).map(({ entity }) => entity);
    // Dates are compared and not x, since the place of a day depends on where the week begins.
    expect(offers.map(({ date }) => date)).toEqual([MONDAY, TUESDAY]);
    // The registered offers have to be exactly those shown, with none left over from the earlier
    // layout. Sets are used because their order doesn't matter.
    expect(new Set(listRegisteredOffers(engine))).toEqual(new Set(offers));
  }
});

test('an offer from before its person had a row is made anew', () => {
  const engine = createEngine({ people: {} });
  engine.load('task', [makeTask('1', { end_date: TUESDAY })]);
  const offers = engine.readItems('loggedTime', ROW).map(({ entity }) => entity);
  // Without people there is no row to take the person from, so the offers are made without a
  // people_id.
  expect(offers.map(({ people_id }) => people_id)).toEqual([undefined, undefined]);

  const { rowMetas } = createTestEngine();
  engine.configure({ ...engine.getProps(), ...VIEW, rowMetas });
  engine.dispatch({ type: 'REBUILD_ALL_CELLS' });
  // The task is still the same, yet its old offers must not be used again, as they would keep the
  // missing person.
  expect(engine.readItems('loggedTime', ROW)).toMatchObject([
    { x: 1, entity: { people_id: 7, date: MONDAY } },
    { x: 2, entity: { people_id: 7, date: TUESDAY } },
  ]);
});
