/*
 * Checks day arithmetic against known calendar days, with one manager for each week start. A date
 * text becomes a day number, the number a week and a position, and the ways back must return the
 * same text. Further groups cover hidden days, labels, the clock, repetitions and the cache shared
 * between managers. The last group switches the time zone of the process and compares a walk over
 * local dates with consecutive day numbers.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { RepeatState } from '../types/repeatState';
import datesCreator, {
  datesCreatorWithGlobalCache,
  getDatesFromRange,
  getWeekBoundary,
} from './dates';
import { formatToTavroDate, parseTavroDate } from './dateText';
import { getWeekDay } from './getWeekDay';

/**
 * Day 0 is Sunday 2009-12-27 for this manager and Monday 2009-12-28 for the next, so the same date
 * has a number one higher here.
 */
const sunday = datesCreator({ mondayStart: false });
const monday = datesCreator({ mondayStart: true });

afterEach(() => vi.useRealTimers());

describe('day numbers', () => {
  test.each([
    ['2009-12-27', 0, -1],
    ['2009-12-28', 1, 0],
    ['2010-01-01', 5, 4],
    ['2009-12-20', -7, -8],
    ['2024-02-29', 5177, 5176],
    ['9999-12-31', 2918291, 2918290],
  ])('%s', (date, sundayNum, mondayNum) => {
    expect([sunday.toNum(date), monday.toNum(date)]).toEqual([sundayNum, mondayNum]);
    expect([sunday.fromNum(sundayNum), monday.fromNum(mondayNum)]).toEqual([date, date]);
  });

  // Only padded days that exist count: 2024-5-1 is refused here although `getMoment` reads it, and
  // so is a day followed by a time.
  test.each(['2024-02-30', '2023-02-29', '2024-5-1', '2024-05-01 00:00:00', ''])(
    '"%s" is no day',
    (text) => {
      // The same text fails in two ways: `toNum` throws, while `parseTavroDate` returns an invalid
      // date that its caller has to test for.
      expect(() => sunday.toNum(text)).toThrow(RangeError);
      expect(parseTavroDate(text).getTime()).toBeNaN();
    },
  );

  test('a number that is no day has no date', () => {
    // `map` calls `fromNum` detached from its manager, so it has to work without `this`. 3e6 lies
    // past 2918291, the number of 9999-12-31.
    expect([Number.NaN, 0.5, Number.POSITIVE_INFINITY, 3e6].map(sunday.fromNum)).toEqual(
      Array(4).fill(''),
    );
  });
});

describe('hidden days', () => {
  const dates = datesCreator({ leftHiddenDays: 1, rightHiddenDays: 1 });

  test.each([
    ['2024-05-12', -1],
    ['2024-05-13', 0],
    ['2024-05-17', 4],
    ['2024-05-18', 5],
  ])('%s stands at position %i', (date, position) => {
    // Week 750 starts at day 750 * 7 = 5250, Sunday 2024-05-12. With one day hidden on the left,
    // Monday takes position 0, the hidden Sunday -1 and the hidden Saturday 5.
    expect(dates.toDescriptor(date)).toEqual([750, position]);
    expect(dates.toDayOfWeek(date)).toBe(position);
    expect(dates.fromDescriptor(750, position)).toBe(date);
  });

  test('a column shows its visible days', () => {
    const week = dates.extractVisibleRange(dates.fromNum(750 * 7), dates.fromNum(751 * 7));
    expect(week).toEqual(['2024-05-13', '2024-05-14', '2024-05-15', '2024-05-16', '2024-05-17']);
  });
});

test('labels', () => {
  const labels = (dates: typeof sunday, date: string) => [
    dates.toDayString(date),
    dates.extractDay(date),
    dates.toMonthShort(date),
    dates.toWeekOfYear(date),
  ];
  // This Saturday lies in week 1 when weeks start on Sunday, but in the last week of 2021 when
  // they start on Monday.
  expect(labels(sunday, '2022-01-01')).toEqual(['Sat', 1, 'Jan', 1]);
  expect(labels(monday, '2022-01-01')).toEqual(['Sat', 1, 'Jan', 52]);
});

test('the current week follows the clock', () => {
  vi.useFakeTimers({ now: new Date(2024, 4, 18, 23, 59) });
  expect(sunday.getCurrentWeek()).toBe(750);
  vi.setSystemTime(new Date(2024, 4, 19));
  // Sunday 19 May opens week 751 for one manager and closes week 750, 13 to 19 May, for the other.
  expect([sunday.getCurrentWeek(), monday.getCurrentWeek()]).toEqual([751, 750]);
});

test('weekdays count from Sunday under either week start, before 2010 too', () => {
  for (const dates of [sunday, monday]) {
    // 2009-12-26 is day -1 under a Sunday start. The remainder of -1 by 7 stays -1 in JavaScript,
    // so `getWeekDay` adds 7 to reach 6.
    expect(
      ['2024-05-19', '2024-05-25', '2009-12-26', '2009-12-21'].map((date) =>
        getWeekDay(dates, date),
      ),
    ).toEqual([0, 6, 6, 1]);
  }
});

describe('repetitions', () => {
  // The first day is not among the results, but the end day can be. Six weeks after 2024-02-12 is
  // 2024-03-25, one day past that row's end.
  test.each([
    [RepeatState.None, '2024-01-01', '2025-01-01', []],
    [RepeatState.Weekly, '2024-02-22', '2024-03-07', ['2024-02-29', '2024-03-07']],
    [RepeatState.EverySixWeeks, '2024-01-01', '2024-03-24', ['2024-02-12']],
    [RepeatState.Monthly, '2024-01-31', '2024-04-30', ['2024-02-29', '2024-03-31', '2024-04-30']],
    [RepeatState.EveryThreeMonths, '2023-11-30', '2024-05-30', ['2024-02-29', '2024-05-30']],
    [
      RepeatState.Yearly,
      '2024-02-29',
      '2028-02-29',
      ['2025-02-28', '2026-02-28', '2027-02-28', '2028-02-29'],
    ],
    [RepeatState.Yearly, '9998-06-01', '9999-12-31', ['9999-06-01']],
  ])('%i from %s to %s', (repeatState, start, end, starts) => {
    expect(monday.getRepeatStarts(repeatState, start, end)).toEqual(starts);
  });
});

test('a manager keeps its week start when later ones take another', () => {
  // Each change of week start replaces the single shared cache, so the first manager answers 4
  // only if it holds on to its own tables.
  const starts = [true, false, true];
  const managers = starts.map((mondayStart) => datesCreatorWithGlobalCache({ mondayStart }));
  for (const _ of ['cold', 'warm']) {
    expect(managers.map((dates) => dates.toNum('2010-01-01'))).toEqual([4, 5, 4]);
    expect(managers.map((dates) => dates.fromNum(0))).toEqual([
      '2009-12-28',
      '2009-12-27',
      '2009-12-28',
    ]);
  }
});

describe('in every time zone', () => {
  const home = process.env.TZ;
  afterEach(() => {
    process.env.TZ = home;
    // Assigning undefined to an environment variable stores the text "undefined", so a zone that
    // was not set has to be deleted.
    if (home === undefined) delete process.env.TZ;
  });

  // São Paulo and Beirut changed their clocks at midnight.
  test.each(['America/Sao_Paulo', 'Asia/Beirut', 'Europe/Berlin', 'UTC'])('%s', (zone) => {
    process.env.TZ = zone;
    // Without this check, a zone that did not take effect would go unnoticed and the rest would
    // run in another one.
    expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
    for (const year of [2011, 2018, 2022]) {
      const days: string[] = [];
      getDatesFromRange(`${year}-01-01`, `${year}-12-31`, (day) =>
        days.push(formatToTavroDate(day)),
      );
      const first = sunday.toNum(`${year}-01-01`);
      // 365 fits because none of the three years is a leap year.
      const expected = Array.from({ length: 365 }, (_, index) => sunday.fromNum(first + index));
      expect(days).toEqual(expected);
      const boundaries = expected.map((date) => getWeekBoundary(date, 1).map(formatToTavroDate));
      expect(boundaries).toEqual(
        expected.map((date) => {
          // Position 0 is the Monday of the date's week, so each boundary must run from Monday to
          // the Sunday six days later.
          const start = monday.fromDescriptor(monday.toDescriptor(date)[0], 0);
          return [start, monday.addDays(start, 6)];
        }),
      );
    }
  });
});
