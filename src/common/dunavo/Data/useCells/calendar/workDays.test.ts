/*
 * Checks the work day rules through a whole test engine: records are loaded, then the markers of a
 * cell or the answers of the helpers are compared. The cases go from which rule wins on a single
 * day, through counting and walking over work days, to the hours of time off and repeating tasks.
 * Weeks begin on Sunday, both in the markers and in the lists of work hours.
 */
import { expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { createTestEngine, makePerson } from '../../../testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeHoliday,
  makeLoggedTime,
  makeOneOff,
  makeTask,
  makeTimeoff,
  SATURDAY,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../testing/records';
import type { HelperData } from '../../../types/helperData';
import { PERSON_DATE_OUT_OF_RANGE } from './personDateError';
import { NON_WORK_DAY, WORK_DAY } from './workDayMarkers';

const ROW = 'person-7';
const SUNDAY = '2024-05-12';
const NEXT_MONDAY = '2024-05-13';

/**
 * Any marker but the two fixed ones passes through, so that a time off shows up as its id.
 */
const describeDays = (engine: ReturnType<typeof createTestEngine>, rowId = ROW) =>
  engine.read(rowId)?.workDays.map((marker) => {
    if (marker === WORK_DAY) return 'work';
    return marker === NON_WORK_DAY ? 'free' : marker;
  });

test('extra work days come before holidays and free days, and these before time off', () => {
  const engine = createTestEngine();
  engine.load('timeoff', [
    makeTimeoff(7, { start_date: MONDAY, end_date: WEDNESDAY }),
    makeTimeoff(8, { start_date: FRIDAY, end_date: FRIDAY, region_holiday_id: 5 }),
    makeTimeoff(9, { start_date: THURSDAY, end_date: THURSDAY, full_day: 0, hours: 3 }),
  ]);
  engine.load('holiday', [makeHoliday(1, MONDAY, TUESDAY)]);
  engine.load('oneOff', [makeOneOff(1, TUESDAY), makeOneOff(2, SATURDAY)]);
  // Monday is free by the holiday, though time off 7 covers it too; Tuesday is work by the extra
  // day, which beats both. Wednesday is left to time off 7. Thursday stays a work day, as its time
  // off takes only 3 hours.
  expect(describeDays(engine)).toEqual(['free', 'free', 'work', 7, 'work', 'free', 'work']);
});

test('logged hours make a work day only where logged time is shown', () => {
  // Whichever view is open when they are loaded, the other one may follow.
  const engine = createTestEngine();
  // The second entry has 0 hours and falls on the Sunday that begins the week, which has to stay
  // free.
  engine.load('loggedTime', [
    makeLoggedTime('a', { date: SATURDAY }),
    makeLoggedTime('b', { date: '2024-05-05', hours: 0 }),
  ]);
  expect(describeDays(engine, 'logged_time-7')?.at(-1)).toBe('work');
  expect(describeDays(engine, 'logged_time-7')?.[0]).toBe('free');
  expect(describeDays(engine)?.at(-1)).toBe('free');
});

// The last argument is the time off being placed: its own day must not block it, and one of whole
// days may go on top of another, but one of some hours may not.
test.each([
  ['nothing', undefined, false],
  ['the time off itself', makeTimeoff(7), true],
  ['another one of some hours', makeTimeoff(9, { full_day: 0, hours: 2 }), false],
  ['another one of whole days', makeTimeoff(9), true],
])('a day that time off takes is a work day for %s: %s', (_what, placed, expected) => {
  const engine = createTestEngine();
  engine.load('timeoff', [makeTimeoff(7)]);
  expect(engine.helpers.isWorkDay(engine.cells, ROW, WEDNESDAY, placed)).toBe(expected);
});

test('nobody works outside the employment, and everybody who has no row works each day', () => {
  const people = { 7: makePerson({ start_date: TUESDAY, end_date: THURSDAY }) };
  const { cells, helpers } = createTestEngine({ people });
  const days = [MONDAY, TUESDAY, THURSDAY, FRIDAY];
  expect(days.map((day) => helpers.isWorkDay(cells, ROW, day))).toEqual([false, true, true, false]);
  // Even a Saturday counts, since there are no work hours to go by.
  expect(helpers.isWorkDay(cells, 'person-99', SATURDAY)).toBe(true);
});

test('work days are counted and walked through', () => {
  const engine = createTestEngine();
  engine.load('timeoff', [makeTimeoff(7)]);
  const { cells, helpers } = engine;
  // Monday, Tuesday, Thursday and Friday; of the two Mondays at the ends only one counts. The
  // count of free days below does include its last day, Sunday.
  expect(helpers.countWorkDays(cells, ROW, MONDAY, NEXT_MONDAY)).toBe(4);
  expect(helpers.countNonWorks(cells, ROW, MONDAY, SUNDAY)).toBe(3);
  expect(helpers.findNthWorkDay(cells, ROW, FRIDAY, 1)).toBe(NEXT_MONDAY);
  expect(helpers.findNthWorkDay(cells, ROW, NEXT_MONDAY, -1)).toBe(FRIDAY);
  // Zero steps give the start back, even when it is a free day.
  expect(helpers.findNthWorkDay(cells, ROW, SATURDAY, 0)).toBe(SATURDAY);
  expect(helpers.findWorkDay(cells, ROW, SATURDAY, 'L')).toBe(FRIDAY);

  const task = makeTask('1', { length: 3 });
  // The length of 3 isn't taken over: the days are counted anew from the dates, without the time
  // off.
  expect(helpers.calcEntityLength(cells, ROW, task)).toBe(4);
  expect(helpers.calcEntityLength(cells, ROW, makeTimeoff(7))).toBe(1);
  // Three work days from Friday are Friday, Monday and Tuesday; back from Monday they are Monday,
  // Friday and Thursday.
  expect(helpers.calcEntityEndDate(cells, ROW, { ...task, start_date: FRIDAY })).toBe('2024-05-14');
  expect(helpers.calcEntityStartDate(cells, ROW, { ...task, end_date: NEXT_MONDAY })).toBe(
    THURSDAY,
  );
});

test('a walk ends with the employment', () => {
  const people = { 7: makePerson({ start_date: WEDNESDAY, end_date: FRIDAY }) };
  const { cells, helpers } = createTestEngine({ people });
  const find = (start: string) => () => helpers.findWorkDay(cells, ROW, start, 'R');
  // A walk to the right may start one day before the employment, but not two.
  expect(find(MONDAY)).toThrow(PERSON_DATE_OUT_OF_RANGE);
  expect(find(TUESDAY)()).toBe(WEDNESDAY);
  const long = makeTask('1', { start_date: THURSDAY, length: 9 });
  // Nine days don't fit into Thursday and Friday, so the end stays at the last employed day
  // instead of throwing.
  expect(helpers.calcEntityEndDate(cells, ROW, long)).toBe(FRIDAY);
});

test('a walk ends for somebody who never works again, on the last day that they do', () => {
  // Until Saturday this person works 8 hours on Wednesdays only, and from then on not at all.
  const idle = makePerson({
    work_days_hours_history: [
      [SATURDAY, Array(7).fill(0)],
      ['2020-01-01', [0, 0, 0, 8, 0, 0, 0]],
    ],
  });
  const { cells, helpers } = createTestEngine({ people: { 7: idle } });
  expect(() => helpers.findWorkDay(cells, ROW, SATURDAY, 'R')).toThrow(PERSON_DATE_OUT_OF_RANGE);
  const task = makeTask('1', { start_date: '2024-05-01', length: 9 });
  // Only the first and the eighth of May are work days from the start on, so the walk stops at the
  // second.
  expect(helpers.calcEntityEndDate(cells, ROW, task)).toBe(WEDNESDAY);
  // One work day a week is enough for a walk of many years.
  expect(helpers.findNthWorkDay(cells, ROW, WEDNESDAY, -200)).toBe('2020-07-08');
});

test('where logging is locked, a member goes on to the first day after it', () => {
  const engine = createTestEngine({ logTimeView: true });
  const find = (account_type_id: AccountType) => {
    const user = { account_type_id, people_id: 7 } as HelperData['user'];
    // Only the user changes between the two calls; the other helper data is carried over.
    engine.dispatch({ type: 'LOAD_HELPER_DATA', data: { ...engine.cells._helperData, user } });
    const entry = makeLoggedTime('a', { project_id: 0 });
    const lock = { latest: FRIDAY };
    const { cells, helpers } = engine;
    return helpers.findWorkDay(cells, ROW, WEDNESDAY, 'L', undefined, true, entry, lock);
  };
  // The lock wins over both the direction, which is to the left, and Saturday being a free day.
  expect(find(AccountType.Member)).toBe(SATURDAY);
  expect(find(AccountType.Admin)).toBe(WEDNESDAY);
});

test('a time off takes the whole day when it has all of the shortest work day', () => {
  const people = { 7: makePerson(), 8: makePerson({ work_days_hours: [0, 6, 6, 6, 6, 6, 0] }) };
  const { helpers } = createTestEngine({ people });
  const range = { people_ids: [7, 8], start_date: MONDAY, end_date: SUNDAY };
  expect(helpers.getMinWorkHoursInRange(range)).toBe(6);
  expect(helpers.hasVaryingWorkHoursInRange(range)).toBe(true);
  expect(helpers.hasVaryingWorkHoursInRange({ ...range, people_ids: [7] })).toBe(false);
  // 3 / 8 for the first person and 3 / 6 for the second.
  expect(helpers.getTotalDaysInRange({ ...range, end_date: MONDAY, hours_pd: 3 })).toBe(0.875);

  const isWhole = (status: 1 | 2, hours: number) =>
    helpers.isEntityFullDayTimeoff(makeTimeoff(1, { ...range, full_day: 0, hours, status }));
  // Six hours fill the shortest day and five don't; with status 1, the tentative one, even six are
  // not enough.
  expect([isWhole(2, 6), isWhole(2, 5), isWhole(1, 6)]).toEqual([true, false, false]);
});

test('the hours of a repeating task are those of all its people and repetitions', () => {
  const engine = createTestEngine({ people: { 7: makePerson(), 8: makePerson() } });
  const repeated = { repeat_state: 1, repeat_end_date: '2024-05-20' };
  const task = makeTask('1', { people_ids: [7, 8], ...repeated });
  engine.load('timeoff', [makeTimeoff(7)]);
  engine.load('task', [task]);
  // At 4 hours a day, 60 hours are 15 days; the time off takes one of them from person 7, which
  // leaves 56.
  expect(engine.helpers.calcEntityTotalHours(engine.cells, task)).toEqual({
    totalHours: 116,
    hoursByPerson: { 7: 56, 8: 60 },
  });
  // The same array has to come back for the same task, not an equal one.
  expect(engine.helpers.getAllInstances(task)).toBe(engine.helpers.getAllInstances(task));
});
