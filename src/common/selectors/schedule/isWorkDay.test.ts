/*
 * Tests whether a person works on a given day, and how many hours apply. One fixed state holds a
 * person, time off, a holiday and extra days, with dates chosen so that several rules meet on one
 * day. The tables then ask about single dates, while the last tests cover exclusion, reuse of the
 * getter and missing hours.
 */
import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import type { Timeoff } from '@/libs/types/timeoff';
import type { WorkDaysHoursHistory } from '@/libs/types/workDaysHours';
import { createTestStore } from '../../store/testing/createTestStore';
import { selectDatesManager } from '../currentUser/datesManager';
import { getUser } from '../currentUser/getUser';
import { getWorkHours } from './getWorkHours';
import { selectIsWorkDayGetter } from './isWorkDay';

/**
 * Starts with Sunday: 5 May 2024, a Sunday, reads the first 0 and Monday the 8 after it.
 */
const WEEK = [0, 8, 8, 8, 8, 8, 0];
const person = {
  people_id: 7,
  start_date: '2024-01-01',
  end_date: '2024-12-31',
  work_days_hours: WEEK,
};

/**
 * Unless told otherwise, a full day off on Wednesday, 8 May.
 */
const timeoff = (timeoff_id: number, fields: Partial<Timeoff>): Timeoff => ({
  timeoff_id,
  timeoff_type_id: 1,
  people_ids: [7],
  start_date: '2024-05-08',
  end_date: '2024-05-08',
  start_time: '',
  hours: null,
  full_day: 1,
  data_type: 'full',
  ...fields,
});

/**
 * The third repeats weekly for two days, so its last occurrence starts on 27 May and still covers
 * the 28th, past the repeat end. The fourth falls on 21 May, which the occurrence of 20 May covers
 * too. The fifth is not a full day but counts through its regional holiday.
 */
const TIMEOFFS = {
  1: timeoff(1, {}),
  2: timeoff(2, { start_date: '2024-05-09', end_date: '2024-05-09', full_day: 0, hours: 4 }),
  3: timeoff(3, {
    start_date: '2024-05-13',
    end_date: '2024-05-14',
    repeat_state: RepeatState.Weekly,
    repeat_end_date: '2024-05-27',
  }),
  4: timeoff(4, { start_date: '2024-05-21', end_date: '2024-05-21' }),
  5: timeoff(5, {
    start_date: '2024-06-03',
    end_date: '2024-06-03',
    full_day: null,
    region_holiday_id: 9,
  }),
};

/**
 * The extra days meet three other rules: a date before the employment, a Sunday without hours, and
 * the second day of the repeated time off.
 */
const state = createTestStore({
  companyPrefs: { work_days_hours: WEEK },
  timeoffs: { timeoffs: TIMEOFFS },
  holidays: {
    holidays: { 1: { holiday_id: 1, name: 'Break', date: '2024-07-01', end_date: '2024-07-03' } },
  },
  oneOffs: {
    oneOffs: Object.fromEntries(
      ['2023-12-31', '2024-05-05', '2024-05-14'].map((date, oneoff_id) => [
        oneoff_id,
        { oneoff_id, date, people_id: 7 },
      ]),
    ),
  },
}).getState();

test.each([
  ['a common Friday', '2024-05-10', true],
  ['a Saturday', '2024-05-11', false],
  ['a day before the employment', '2023-12-29', false],
  ['a day after the employment', '2025-01-02', false],
  ['an extra day before the employment', '2023-12-31', false],
  ['an extra day on a Sunday', '2024-05-05', true],
  ['an extra day during time off', '2024-05-14', true],
  ['the first day of a holiday', '2024-07-01', false],
  ['the last day of a holiday', '2024-07-03', false],
  ['the day after a holiday', '2024-07-04', true],
  ['a day off', '2024-05-08', false],
  ['a day with some hours off', '2024-05-09', true],
  ['a regional holiday', '2024-06-03', false],
  ['a later occurrence of time off', '2024-05-28', false],
])('%s, %s, is a work day: %s', (_what, date, expected) => {
  expect(selectIsWorkDayGetter(state)(person, date)).toBe(expected);
});

// Leaving out 1 frees 8 May, but leaving out 4 does not free 21 May, as 3 remains.
test('a time off that is left out of account counts only where there is no other', () => {
  const isWorkDay = selectIsWorkDayGetter(state);
  expect(isWorkDay(person, '2024-05-08', 1)).toBe(true);
  expect(isWorkDay(person, '2024-05-21', 4)).toBe(false);
  expect(isWorkDay({ ...person, people_id: 8 }, '2024-05-08')).toBe(true);
  // A new phases object is no input of the getter, so the very same function must come back.
  const unrelated = { ...state, phases: { ...state.phases } };
  expect(selectIsWorkDayGetter(unrelated)).toBe(isWorkDay);
});

const SHORT_WEEK = [0, 4, 4, 4, 4, 4, 0];
/**
 * Applies from 1 June on: 3 June gives 4 hours, 6 May still 8.
 */
const SINCE_JUNE: WorkDaysHoursHistory = [['2024-06-01', SHORT_WEEK]];

test.each([
  ['their history', { ...person, work_days_hours_history: SINCE_JUNE }, '2024-06-03', 4],
  ['the company before it', { ...person, work_days_hours_history: SINCE_JUNE }, '2024-05-06', 8],
  ['their own hours', { ...person, work_days_hours: SHORT_WEEK }, '2024-05-06', 4],
])('a person works the hours of %s', (_what, somebody, date, hours) => {
  expect(getWorkHours(selectDatesManager(state), getUser(state), somebody, date)).toBe(hours);
});

test('without any hours a day can’t be told', () => {
  // The store is also made without company hours, so there is nothing to fall back on.
  const unknown = { ...person, work_days_hours: undefined };
  expect(() => selectIsWorkDayGetter(createTestStore().getState())(unknown, '2024-05-06')).toThrow(
    'Data error - unable to find work_days_hours for 2024-05-06',
  );
});
