import { expect, test } from 'vitest';
import type { Timeframe } from '@/common/api3/timeframes';
import { countDaysBefore } from '@/common/dunavo/util/dayColumns';
import { datesCreator } from '@/libs/dates/datesCreator';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import { buildAllCycles } from './buildAllCycles';
import { buildMonthOffsets } from './buildMonthOffsets';

type Span = [name: string, start: string, end: string];

const toTimeframe = ([name, start, end]: Span, index: number): Timeframe => ({
  id: index + 1,
  name,
  startDate: parseTavroDate(start),
  endDate: parseTavroDate(end),
});

/** In March 2024, its 11th day being today, unless told otherwise. */
const build = (spans: Span[], start = '2024-03-04', end = '2024-04-01', today = '2024-03-15') =>
  buildAllCycles(
    spans.map(toTimeframe),
    parseTavroDate(start),
    parseTavroDate(end),
    new Date(`${today}T18:30`),
  );

test('cycles are cut to the range, and what lies between them is a cooldown', () => {
  const cycles = build([
    ['Z', '2024-02-12', '2024-02-25'],
    ['A', '2024-02-26', '2024-03-10'],
    ['B', '2024-03-11', '2024-03-24'],
    // The clocks change between the two.
    ['C', '2024-03-28', '2024-04-07'],
    ['D', '2024-04-08', '2024-04-20'],
  ]);
  expect(cycles).toEqual([
    {
      key: 2,
      name: 'A',
      edgeCase: 'startsOutOfBounds',
      totalDays: 7,
      spanDays: 6,
      variant: 'completed',
      daysFromStart: 0,
      daysFromEndOfPreviousCycle: 0,
    },
    {
      key: 3,
      name: 'B',
      totalDays: 14,
      spanDays: 12,
      variant: 'current',
      daysFromStart: 7,
      daysFromEndOfPreviousCycle: 0,
    },
    { key: 'B-cooldown', totalDays: 3, variant: 'cooldown' },
    {
      key: 4,
      name: 'C',
      edgeCase: 'endsOutOfBounds',
      totalDays: 5,
      spanDays: 4,
      variant: 'upcoming',
      daysFromStart: 24,
      daysFromEndOfPreviousCycle: 3,
    },
  ]);
});

test('hidden days have no width, and a cycle that has no others isn’t drawn', () => {
  const week = { dates: datesCreator({ mondayStart: true, rightHiddenDays: 2 }), numDays: 5 };
  const count = (date: Date) => countDaysBefore(week, formatToTavroDate(date));
  const cycles = buildAllCycles(
    [
      ['A', '2024-03-04', '2024-03-15'],
      ['B', '2024-03-16', '2024-03-17'],
      ['C', '2024-03-20', '2024-03-31'],
    ].map((span, index) => toTimeframe(span as Span, index)),
    parseTavroDate('2024-03-04'),
    parseTavroDate('2024-04-01'),
    // A Saturday.
    parseTavroDate('2024-03-30'),
    (from, until) => count(until) - count(from),
  );
  expect(cycles).toMatchObject([
    { name: 'A', totalDays: 10 },
    { name: 'B', totalDays: 0 },
    { variant: 'cooldown', totalDays: 2 },
    { name: 'C', totalDays: 8, daysFromEndOfPreviousCycle: 2, variant: 'current' },
  ]);
});

test.each<[string, Span[], object[]]>([
  ['no cycle in range', [['A', '2024-02-01', '2024-03-03']], []],
  [
    'a cycle around the whole range',
    [['A', '2024-01-01', '2024-12-31']],
    [{ edgeCase: 'startsAndEndsOutOfBounds', totalDays: 29, spanDays: 29 }],
  ],
  [
    'a first cycle that starts later, behind one out of range',
    [
      ['A', '2024-02-01', '2024-03-01'],
      ['B', '2024-03-06', '2024-03-07'],
    ],
    [
      { key: 'pre-B-cooldown', totalDays: 2 },
      { totalDays: 2, spanDays: 0, daysFromEndOfPreviousCycle: 2 },
    ],
  ],
  [
    'a last cycle of which one day is left',
    [
      ['A', '2024-03-04', '2024-03-31'],
      ['B', '2024-04-01', '2024-04-14'],
    ],
    [{ totalDays: 28 }, { edgeCase: 'endsOutOfBounds', totalDays: 1, spanDays: 0 }],
  ],
  [
    'a cycle that ends before it starts, and one without dates',
    [
      ['A', '2024-03-04', '2024-03-10'],
      ['B', '2024-03-20', '2024-03-12'],
      ['C', '', ''],
      ['D', '2024-03-11', '2024-03-11'],
    ],
    [{ name: 'A' }, { name: 'D', totalDays: 1, spanDays: -1, daysFromEndOfPreviousCycle: 0 }],
  ],
])('%s', (_name, spans, expected) => {
  expect(build(spans)).toMatchObject(expected);
});

test.each([
  ['2024-03-10', 'upcoming'],
  ['2024-03-11', 'current'],
  ['2024-03-24', 'current'],
  ['2024-03-25', 'completed'],
])('on %s the cycle is %s', (today, variant) => {
  const spans: Span[] = [['A', '2024-03-11', '2024-03-24']];
  expect(build(spans, undefined, undefined, today).at(-1)).toMatchObject({ variant });
});

test.each([
  ['2024-01-31', '2024-03-31', [1, 30]],
  ['2024-03-01', '2024-04-01', [0, 31]],
  ['2024-03-02', '2024-03-31', []],
  ['', '2024-03-31', []],
])('months that begin from %s to %s', (start, end, offsets) => {
  const months = buildMonthOffsets(parseTavroDate(start), parseTavroDate(end));
  expect(months.map(({ offset }) => offset)).toEqual(offsets);
});
