import { expect, test } from 'vitest';
import { PersonType } from '@/libs/types/person';
import { createTestEngine, makePerson, WORK_WEEK } from '../../testing/createTestEngine';
import { FRIDAY, MONDAY, makeTask, makeTimeoff, TUESDAY, WEDNESDAY } from '../../testing/records';
import type { RowParams } from '../../types/rowMeta';
import { getPersonDailyHours } from '../../util/getPersonDailyHours';
import { RowMetas } from './RowMetas';
import { updateRowMetas } from './updateRowMetas';

const SUNDAY = '2024-05-05';
const params: RowParams = {
  mondayStart: false,
  leftHiddenDays: 0,
  rightHiddenDays: 0,
  user: { work_days_hours: WORK_WEEK },
};

const createMeta = (view: Partial<RowParams> = {}, person = makePerson()) => {
  const rowMetas = new RowMetas();
  updateRowMetas(rowMetas, { 7: person }, { ...params, ...view });
  const meta = rowMetas.get('logged_time-7');
  if (!meta) throw new Error('No meta');
  return meta;
};

test.each([
  [{}, [0, 8, 8, 8, 8, 8, 0]],
  [{ mondayStart: true }, [8, 8, 8, 8, 8, 0, 0]],
  [{ mondayStart: true, rightHiddenDays: 2 }, [8, 8, 8, 8, 8]],
  [{ leftHiddenDays: 1, rightHiddenDays: 1 }, [8, 8, 8, 8, 8]],
  [{ leftHiddenDays: 7 }, []],
])('with %j the visible days have %j hours', (view, hours) => {
  expect(createMeta(view).getDailyWorkHours(MONDAY)).toEqual(hours);
});

test('a person works the hours of the time, then the company’s', () => {
  const short = [0, 4, 4, 4, 4, 4, 0];
  const person = makePerson({ work_days_hours: [], work_days_hours_history: [[TUESDAY, short]] });
  const meta = createMeta({}, person);
  expect([MONDAY, TUESDAY].map((day) => meta.getDailyWorkHours(day)[1])).toEqual([8, 4]);
  expect(getPersonDailyHours(TUESDAY, person, {})).toBe(4);
  expect([WEDNESDAY, SUNDAY].map((day) => getPersonDailyHours(day, null, {}))).toEqual([8, 0]);
});

test('where nobody has set any hours, the usual week is worked', () => {
  const person = makePerson({ work_days_hours: undefined });
  const meta = createMeta({ user: { work_days_hours: null } }, person);
  expect(meta.getDailyWorkHours(MONDAY)).toEqual([0, 8, 8, 8, 8, 8, 0]);
  // A service may write an empty list so.
  const unreadable = makePerson({ work_days_hours_history: {} as [] });
  expect(getPersonDailyHours(TUESDAY, unreadable, {})).toBe(8);
});

test('free and locked days are marked', () => {
  const meta = createMeta();
  expect(meta.getNonWorkDayItems(SUNDAY).map(({ x }) => x)).toEqual([0, 6]);
  const locked = meta.getLockedDayItems(SUNDAY, { latest: WEDNESDAY });
  expect(locked.map(({ key }) => key)).toEqual(['lockedDay:1', 'lockedDay:2', 'lockedDay:3']);
  expect(meta.getLockedDayItems(SUNDAY, { latest: null })).toEqual([]);
});

test('overtime begins where the day’s items pass the work hours', () => {
  const engine = createTestEngine();
  const on = (day: string, hours: number) => ({ start_date: day, end_date: day, hours });
  engine.load('task', [
    makeTask('1', on(MONDAY, 6)),
    makeTask('2', on(MONDAY, 4)),
    makeTask('3', on(TUESDAY, 5)),
  ]);
  engine.load('timeoff', [
    makeTimeoff(1),
    makeTimeoff(2, { start_date: FRIDAY, end_date: FRIDAY }),
  ]);
  const meta = engine.rowMetas.get('person-7');
  const cell = engine.read('person-7');
  expect(meta?.getOvertimeItems(SUNDAY, cell).map(({ y }) => y)).toEqual([0, 8, 8, 0, 0, 0, 0]);
  const placeholder = createMeta({}, makePerson({ people_type_id: PersonType.PLACEHOLDER }));
  expect(placeholder.getOvertimeItems(SUNDAY, cell)).toEqual([]);
});

test('only what decides the calendar makes another meta', () => {
  const rowMetas = new RowMetas();
  const person = makePerson({ work_days_hours_history: [[MONDAY, WORK_WEEK]] });
  const update = (
    people: Parameters<typeof updateRowMetas>[1],
    changed: Partial<RowParams> = {},
  ) => [
    updateRowMetas(rowMetas, people, { ...params, ...changed }),
    rowMetas.get('person-7')?.version,
  ];
  expect(update({})).toEqual([false, undefined]);
  expect(update({ 7: person, 8: person })).toEqual([true, 0]);
  expect(rowMetas.takeChangedRows()).toEqual(['person-7']);
  const equal = {
    ...person,
    work_days_hours_history: JSON.parse(JSON.stringify(person.work_days_hours_history)),
  };
  expect(update({ 7: equal }, { user: { ...params.user } })).toEqual([false, 0]);
  expect(update({ 7: { ...person, end_date: FRIDAY } })).toEqual([true, 1]);
  expect(update({ 7: person }, { mondayStart: true })).toEqual([true, 2]);
  expect(update({ 7: person }, { user: { work_days_hours: [] } })).toEqual([true, 3]);
  expect(update({})).toEqual([true, undefined]);
  expect(rowMetas.getKeys()).toEqual(['_company']);
});

test('serialised metas keep all but their operations', () => {
  const rowMetas = new RowMetas([['person-7', createMeta()]]);
  expect(JSON.parse(JSON.stringify(rowMetas.serialize()))).toMatchObject({
    'person-7': { personId: 7, version: 0, _serializedParams: { mondayStart: false } },
  });
  expect(rowMetas.serialize()['person-7']).not.toHaveProperty('getDailyWorkHours');
});
