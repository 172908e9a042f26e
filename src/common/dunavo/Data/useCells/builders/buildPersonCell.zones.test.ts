/*
 * Checks how a person's week is laid out, from the records loaded into a test engine to the items
 * of the finished cell. Positions are indexes of visible days, so Monday is x 1 where the week
 * shows its Sunday first, and x 0 where Sunday is hidden or the week begins on Monday. The last
 * test calls the rule for the least height directly, without an engine.
 */
import { expect, test, vi } from 'vitest';
import { createTestEngine, makePerson } from '../../../testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeHoliday,
  makeOneOff,
  makeStatus,
  makeTask,
  makeTimeoff,
  SATURDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../testing/records';
import { getMinHeightHours } from './getMinHeightHours';

const ROW = 'person-7';
const NEXT_MONDAY = '2024-05-13';

test.each([
  ['a holiday', 'holiday', makeHoliday(1, WEDNESDAY)],
  ['a day off', 'timeoff', makeTimeoff(1)],
] as const)(
  'a task is cut around %s, and keeps its hours on the other days',
  (_what, type, off) => {
    const engine = createTestEngine();
    engine.load('task', [makeTask('1')]);
    engine.load(type, [off]);
    // The default task runs from Monday to Friday. With Wednesday off it falls into two parts, the
    // first of which is the start and the last the end; its length counts the 4 work days left.
    expect(engine.readItems('task')).toMatchObject([
      { x: 1, w: 2, isStart: true, isEnd: false, entity: { length: 4 } },
      { x: 4, w: 2, isStart: false, isEnd: true },
    ]);
    expect(engine.readItems(type)[0]).toMatchObject({ x: 3, w: 1 });
    // A whole day off takes no place in the stack, so it has no y.
    expect(engine.readItems(type)[0]).not.toHaveProperty('y');
    expect(engine.read(ROW)?.dayHours).toEqual([0, 4, 4, 0, 4, 4, 0]);
  },
);

test.each([
  ['begins on Sunday', {}, { x: 1, w: 5 }, { x: 1, w: 1 }],
  ['begins on Monday', { mondayStart: true }, { x: 0, w: 5 }, { x: 0, w: 1 }],
  ['hides its Sunday', { leftHiddenDays: 1 }, { x: 0, w: 5 }, { x: 0, w: 1 }],
  ['hides the weekend', { mondayStart: true, rightHiddenDays: 2 }, { x: 0, w: 5 }, { x: 0, w: 1 }],
])('a task from Monday to Monday in a week that %s', (_how, view, firstWeek, nextWeek) => {
  const engine = createTestEngine(view);
  engine.load('task', [makeTask('1', { end_date: NEXT_MONDAY })]);
  // The first week's part stops on Friday, yet isEnd stays false, since the record runs on into
  // the next week.
  const start = { ...firstWeek, isStart: true, isEnd: false };
  const end = { ...nextWeek, isStart: false, isEnd: true };
  expect(engine.readItems('task')).toMatchObject([start]);
  // Before that Monday stands a day off, but the record began in another week.
  expect(engine.readItems('task', ROW, NEXT_MONDAY)).toMatchObject([end]);
});

test('weeks keep their days when the clocks change', () => {
  // Berlin puts its clocks forward on the Sunday within this task, a day of only 23 hours.
  // Counting days by hours could shift what follows.
  vi.stubEnv('TZ', 'Europe/Berlin');
  const engine = createTestEngine({ mondayStart: true });
  const days = { start_date: '2024-03-29', end_date: '2024-04-02' };
  engine.load('task', [makeTask('1', days)]);
  expect(engine.readItems('task', ROW, '2024-03-31')).toMatchObject([{ x: 4, w: 1 }]);
  expect(engine.readItems('task', ROW, '2024-04-01')).toMatchObject([{ x: 0, w: 2 }]);
  vi.unstubAllEnvs();
});

test('repetitions over the end of a month stand in their weeks', () => {
  // Seven work days keep weekends from cutting the spans, so each occurrence shows both its days.
  const engine = createTestEngine({
    people: { 7: makePerson({ work_days_hours: Array(7).fill(8) }) },
  });
  const monthly = { repeat_state: 2, repeat_end_date: '2024-04-30' };
  engine.load('task', [
    makeTask('1', { start_date: '2024-01-31', end_date: '2024-02-01', ...monthly }),
  ]);
  const spans = ['2024-01-31', '2024-02-29', '2024-03-31', '2024-04-30', '2024-05-07'].map((day) =>
    engine
      .readItems('task', ROW, day)
      .map(({ entity, x, w }) => `${entity.instanceCount}: ${x}+${w}`)
      .join(),
  );
  // The 31st becomes the last day of a shorter month and is the 31st again in March, so
  // occurrences count from the first one, not from the one before. The last begins on the
  // repetition's end day and still keeps its second day.
  expect(spans).toEqual(['0: 3+2', '1: 4+2', '2: 0+2', '3: 2+2', '']);
});

test('requests show the hours they ask for, and a work day where they name none', () => {
  const engine = createTestEngine({ singleUserView: true });
  engine.load('timeoff', [
    makeTimeoff(1, { status: 1, full_day: 0 }),
    makeTimeoff(2, { status: 1, full_day: 0, hours: 2.1, start_date: FRIDAY, end_date: FRIDAY }),
  ]);
  // Heights go in quarter steps, so 2.1 becomes round(8.4) / 4 = 2, while dayHours keeps the exact
  // 2.1.
  expect(engine.readItems('timeoff').map(({ x, h }) => [x, h])).toEqual([
    [3, 8],
    [5, 2],
  ]);
  expect(engine.read(ROW)?.dayHours).toEqual([0, 0, 0, 8, 0, 2.1, 0]);
});

test('a status shows on each work day, and an extra work day is one', () => {
  const engine = createTestEngine();
  engine.load('status', [makeStatus(1, { end_date: '2024-05-12' })]);
  engine.load('oneOff', [makeOneOff(1, SATURDAY)]);
  // A status gives one item per day, where a task would give one unbroken run. Saturday counts
  // through the one-off, and the Sunday on which the status ends lies in the next week.
  expect(engine.readItems('status').map(({ x }) => x)).toEqual([1, 2, 3, 4, 5, 6]);
  expect(engine.readItems('oneOff')).toMatchObject([{ x: 6, w: 1, entityId: 1 }]);
});

const ON_MONDAY = { start_date: MONDAY, end_date: MONDAY };

test('items are stacked in their order, each below those that it meets', () => {
  const engine = createTestEngine();
  engine.load('task', [
    makeTask('1', { ...ON_MONDAY, priority_info: { 7: 2 } }),
    makeTask('2', { start_date: TUESDAY, end_date: TUESDAY, hours: 1, priority_info: { 7: 1 } }),
    makeTask('3', { end_date: TUESDAY, hours: 2, start_time: '10:00' }),
    makeTask('4', { ...ON_MONDAY, hours: 1, start_time: '09:00', priority_info: { 7: 9 } }),
    makeTask('5', { ...ON_MONDAY, hours: 3, priority_info: { 7: 1 } }),
    makeTask('6', { ...ON_MONDAY, hours: 1, start_time: '09:00' }),
  ]);
  engine.load('timeoff', [
    makeTimeoff(1, { ...ON_MONDAY, full_day: 0, hours: 1, status: 1 }),
    makeTimeoff(2, { ...ON_MONDAY, full_day: 0, hours: 1, priority_info: { 7: 2 } }),
  ]);
  // Sorting works in place, so a copy keeps the cell's own key order untouched.
  const items = [...(engine.read(ROW)?.items ?? [])];
  expect(items.map(({ key }) => key)).toEqual(items.map(({ key }) => key).toSorted());
  items.sort((a, b) => (a.sortIdx ?? 0) - (b.sortIdx ?? 0));
  // Each y rests on the heights above it: 3 for task 5, plus 4 for task 1, puts the time off at 7.
  // Task 2 is on Tuesday, meets neither of them and starts at 0. Timed tasks follow the untimed,
  // 09:00 before 10:00, and the request comes last.
  expect(items.map(({ type, entityId, y }) => `${type} ${entityId} at ${y}`)).toEqual([
    'task 5 at 0',
    'task 2 at 0',
    'task 1 at 3',
    'timeoff 2 at 7',
    'task 4 at 8',
    'task 6 at 9',
    'task 3 at 10',
    'timeoff 1 at 12',
  ]);
  expect(engine.read(ROW)?.height).toBe(13);
});

test.each([
  [{ hourHeight: 64 }, 0.25],
  [{ hourHeight: 16 }, 1],
  [{ hourHeight: 40 }, 2],
  [{ hourHeight: 16, singleUserView: true }, 0.5],
  [{ hourHeight: 16, suvSingleDay: MONDAY }, 0.5],
])('with %j an item is %d hours high at least', (view, hours) => {
  // A single-user or single-day view settles the height before hourHeight is looked at; 40 has no
  // rule of its own and falls to 2.
  expect(getMinHeightHours({ singleUserView: false, suvSingleDay: null, ...view })).toBe(hours);
});
