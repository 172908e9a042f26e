/*
 * Checks `refineTicks` with real calendar days in a set time zone and with a fixed clock. `refine`
 * builds one datapoint for each day of a range, calls the function and returns the points, named
 * days and dates in a form that is easy to compare. The zone matters because days are local
 * midnights and labels are counted from the local date of the epoch.
 */
import { eachDayOfInterval } from 'date-fns';
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import { UNITS } from '../constants';
import { refineTicks } from './refineTicks';

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  // It is the 13th in Berlin too, so yesterday is 2024-03-12, which the test of month ends relies
  // on.
  vi.setSystemTime('2024-03-13T09:00:00Z');
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

const getDays = (start: string, end: string) =>
  eachDayOfInterval({ start: parseTavroDate(start), end: parseTavroDate(end) });

type Options = Partial<Parameters<typeof refineTicks>[0]>;

/**
 * The given options come last and so replace the defaults. The label test runs over every day of
 * the range, not just the chosen points, so a label on a day without a point would show up.
 */
const refine = (start: string, end: string, options: Options) => {
  const allDps = getDays(start, end).map((date) => ({ date, key: formatToTavroDate(date) }));
  const settings = { unit: UNITS.DAY, xMaxTicks: 4, hasLoggedTime: false, ...options };
  const { datapoints, xTicks, isSinglePoint } = refineTicks({ allDps, ...settings });
  return {
    points: datapoints.map(({ key }) => key.slice(5)),
    ticks: getDays(start, end).filter(xTicks).map(formatToTavroDate),
    dates: datapoints.map(({ date }) => date),
    isSinglePoint,
  };
};

// Thirty days with room for 7 labels are spaced by 5. In New York the epoch falls on 1969-12-31,
// hence the days one earlier.
test.each([
  ['Europe/Berlin', [3, 8, 13, 18, 23, 28]],
  ['America/New_York', [2, 7, 12, 17, 22, 27]],
])('days get evenly spread ticks in %s', (zone, days) => {
  // The zone has to be set before `refine` makes the dates.
  vi.stubEnv('TZ', zone);
  const { points, ticks } = refine('2024-01-01', '2024-01-30', { xMaxTicks: 7 });
  expect(points).toHaveLength(30);
  expect(ticks.map((day) => Number(day.slice(-2)))).toEqual(days);
});

// Ten week ends with room for 4 labels give a spacing of 3, so the labels lie three weeks apart.
test.each([
  [1, '2024-01-07', '2024-03-16', ['2024-01-14', '2024-02-04', '2024-02-25']],
  [undefined, '2024-01-07', '2024-03-16', ['2024-01-14', '2024-02-04', '2024-02-25']],
  [0, '2024-01-06', '2024-03-15', ['2024-01-13', '2024-02-03', '2024-02-24']],
])('weeks that start on %s end in a point', (weekStart, start, end, expected) => {
  const { points, ticks } = refine(start, end, { unit: UNITS.WEEK, weekStart });
  expect(points).toHaveLength(10);
  expect(ticks).toEqual(expected);
});

// These days run from Monday to Friday.
it('takes every day when no week ends among them', () => {
  const { points, ticks } = refine('2024-01-08', '2024-01-12', { unit: UNITS.WEEK, xMaxTicks: 9 });
  expect(points).toHaveLength(5);
  expect(ticks).toHaveLength(5);
});

it('leaves out the months’ ends that crowd the first and last day', () => {
  // Room for 10 labels keeps the spacing at 1, so only crowding can remove a month end.
  const options = { unit: UNITS.MONTH, xMaxTicks: 10 };
  const { points, ticks } = refine('2024-01-25', '2024-05-03', options);
  expect(points).toEqual(['01-25', '01-31', '02-29', '03-31', '04-30', '05-03']);
  expect(ticks).toEqual(['2024-01-25', '2024-02-29', '2024-03-31', '2024-05-03']);

  // Logged time adds yesterday as a point but gives it no label.
  const logged = refine('2024-01-25', '2024-05-03', { ...options, hasLoggedTime: true });
  expect(logged.points).toContain('03-12');
  expect(logged.ticks).toEqual(ticks);
});

// The range by week holds a single Sunday, 2024-01-07.
test.each([
  [UNITS.DAY, '2024-01-07', '2024-01-07'],
  [UNITS.MONTH, '2024-01-07', '2024-01-07'],
  [UNITS.WEEK, '2024-01-05', '2024-01-10'],
])('a single point stands in the middle of a short line, by the %s', (unit, start, end) => {
  const { dates, ticks, isSinglePoint } = refine(start, end, { unit });
  const midnight = parseTavroDate('2024-01-07').getTime();
  expect(dates.map((date) => date.getTime() - midnight)).toEqual([-1000, 0, 1000]);
  expect(ticks).toEqual(['2024-01-07']);
  expect(isSinglePoint).toBe(true);
});
