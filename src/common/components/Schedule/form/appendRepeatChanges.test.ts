import { expect, test } from 'vitest';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { MONDAY, makeTask } from '@/common/dunavo/testing/records';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { RepeatState } from '@/libs/types/repeatState';
import {
  appendRepeatChanges,
  keepOccurrences,
  ONLY_THIS,
  type RepeatAnswer,
  THIS_AND_FUTURE,
} from './appendRepeatChanges';

/** A weekly series from Monday on, with an edit of one of its occurrences. */
const editSeries = (length: number, index: number, isRemove = false) => {
  const engine = createTestEngine();
  const repeat_end_date = engine.dates.addDays(MONDAY, 7 * (length - 1));
  const series = makeTask('5', { end_date: MONDAY, repeat_state: 1, repeat_end_date });
  engine.load('task', [series]);
  const edited = engine.helpers.getAllInstances<ScheduleEntity>(series)[index] ?? {};
  const originalEntity = deepCopy(edited);
  return {
    type: 'task' as const,
    id: '5',
    entity: { ...edited, hours: 1 },
    originalEntity,
    isRemove,
  };
};

test.each<[string, number, number, RepeatAnswer, string[], boolean?]>([
  ['the first of 5 and all after it', 5, 0, THIS_AND_FUTURE, ['05-06 weekly to 06-03']],
  ['the first of 5', 5, 0, ONLY_THIS, ['05-06', '+05-13 weekly to 06-03']],
  ['the first of 2', 2, 0, ONLY_THIS, ['05-06', '+05-13']],
  [
    'the third of 5',
    5,
    2,
    ONLY_THIS,
    ['05-06 weekly to 05-13', '+05-20', '+05-27 weekly to 06-03'],
  ],
  ['the second of 3', 3, 1, ONLY_THIS, ['05-06', '+05-13', '+05-20']],
  [
    'the fourth of 6 and all after it',
    6,
    3,
    THIS_AND_FUTURE,
    ['05-06 weekly to 05-20', '+05-27 weekly to 06-10'],
  ],
  ['the last of 3', 3, 2, ONLY_THIS, ['05-06 weekly to 05-13', '+05-20']],
  ['the last of 5, deleted', 5, 4, ONLY_THIS, ['05-06 weekly to 05-27'], true],
  [
    'the third of 5 and all after it, deleted',
    5,
    2,
    THIS_AND_FUTURE,
    ['05-06 weekly to 05-13'],
    true,
  ],
  [
    'the third of 5, deleted',
    5,
    2,
    ONLY_THIS,
    ['05-06 weekly to 05-13', '+05-27 weekly to 06-03'],
    true,
  ],
])('an edit of %s', (_, length, index, answer, pieces, isRemove = false) => {
  const change = editSeries(length, index, isRemove);
  const changes = appendRepeatChanges(change, answer);
  expect(changes[0]).toBe(change);
  expect(changes[0]?.isRemove).toBe(false);
  const described = changes.map(({ entity, isCreate }) => {
    const { start_date = '', repeat_state, repeat_end_date } = entity;
    const series = repeat_state ? ` weekly to ${repeat_end_date?.slice(5)}` : '';
    return `${isCreate ? '+' : ''}${start_date.slice(5)}${series}`;
  });
  expect(described).toEqual(pieces);
});

const { dates, helpers } = createTestEngine();

/** The first day of each occurrence, and how many days it has. */
const expand = ({ start_date = '', end_date, repeat_state, repeat_end_date }: ScheduleEntity) => {
  const days = dates.diffDays(start_date, end_date ?? '') + 1;
  const later =
    repeat_state && repeat_end_date
      ? dates.getRepeatStarts(repeat_state, start_date, repeat_end_date)
      : [];
  return [start_date, ...later].map((start) => `${start} ${days}`);
};

type Series = { state?: RepeatState; start: string; end: string; days?: number };

/** Moves one occurrence by so many days, and makes it longer by others. */
const moveInSeries = (
  { state = RepeatState.Weekly, start, end, days = 1 }: Series,
  index: number,
  answer: RepeatAnswer,
  { by = 0, longer = 0, ...fields }: { by?: number; longer?: number } & Partial<ScheduleEntity>,
) => {
  const end_date = dates.addDays(start, days - 1);
  const repeat = { repeat_state: state, repeat_end_date: end };
  const series = makeTask('5', { start_date: start, end_date, ...repeat });
  helpers.createRepeatInstances(series);
  const edited = helpers.getAllInstances<ScheduleEntity>(series)[index] ?? {};
  const originalEntity = deepCopy(edited);
  const entity = {
    ...edited,
    start_date: dates.addDays(edited.start_date ?? '', by),
    end_date: dates.addDays(edited.end_date ?? '', by + longer),
    ...fields,
  };
  const changes = appendRepeatChanges({ type: 'task', entity, originalEntity }, answer);
  const before = expand(series);
  return { before, after: changes.flatMap((change) => expand(change.entity)), changes };
};

const EVERY_STATE = [
  [RepeatState.Weekly, '2024-01-31', '2024-03-01'],
  [RepeatState.EveryTwoWeeks, '2024-01-31', '2024-03-27'],
  [RepeatState.EveryThreeWeeks, '2024-01-31', '2024-04-26'],
  [RepeatState.EverySixWeeks, '2024-01-31', '2024-07-17'],
  [RepeatState.Monthly, '2024-01-31', '2024-05-31'],
  [RepeatState.EveryTwoMonths, '2024-08-31', '2025-04-30'],
  [RepeatState.EveryThreeMonths, '2024-01-31', '2025-02-10'],
  [RepeatState.EverySixMonths, '2024-08-31', '2026-08-31'],
  [RepeatState.Yearly, '2024-02-29', '2028-02-29'],
] as const;
const SHIFTS = [-9, -1, 0, 1, 2, 9];

test.each(EVERY_STATE)('no occurrence is lost or added: repeat state %i', (state, start, end) => {
  for (const index of [0, 1, 2, 3, 4]) {
    for (const by of SHIFTS) {
      const moved = `${index} by ${by}`;
      const series = { state, start, end, days: 2 };
      const one = moveInSeries(series, index, ONLY_THIS, { by, longer: 1 });
      const edited = one.before[index]?.slice(0, 10) ?? '';
      const expected = one.before.with(index, `${dates.addDays(edited, by)} 3`);
      expect(one.before, moved).toHaveLength(5);
      expect(one.after.toSorted(), moved).toEqual(expected.toSorted());

      const { before, after } = moveInSeries(series, index, THIS_AND_FUTURE, { by });
      expect(after, moved).toHaveLength(5);
      expect(after.slice(0, index + 1), moved).toEqual([
        ...before.slice(0, index),
        `${dates.addDays(edited, by)} 2`,
      ]);
      if (by === 0) expect(after, moved).toEqual(before);
    }
  }
});

test.each(EVERY_STATE)('a copied series is as long: repeat state %i', (state, start, end) => {
  const repeat = { repeat_state: state, repeat_end_date: end };
  const series = makeTask('5', { start_date: start, end_date: start, ...repeat });
  for (const by of SHIFTS) {
    const day = dates.addDays(start, by);
    const copy = keepOccurrences({ ...series, start_date: day, end_date: day }, series);
    expect(expand(copy), day).toHaveLength(5);
    expect(copy.start_date).toBe(day);
  }
});

const WEDNESDAYS = { start: '2024-05-01', end: '2024-05-29' };

test.each<[string, Series, Parameters<typeof moveInSeries>[3], string]>([
  ['to a later weekday', WEDNESDAYS, { by: 1 }, '2024-05-30'],
  ['to an earlier weekday', WEDNESDAYS, { by: -1 }, '2024-05-29'],
  ['into the week before', WEDNESDAYS, { by: -7 }, '2024-05-22'],
  [
    'within what is left until its end',
    { ...WEDNESDAYS, end: '2024-06-02' },
    { by: 2 },
    '2024-06-02',
  ],
  ['and made to end sooner', WEDNESDAYS, { by: 1, repeat_end_date: '2024-05-22' }, '2024-05-22'],
  [
    'and made to repeat less often',
    WEDNESDAYS,
    { by: 1, repeat_state: RepeatState.EveryTwoWeeks },
    '2024-05-29',
  ],
])('a series that is moved %s ends', (_, series, edit, end) => {
  for (const index of [0, 2]) {
    const { changes } = moveInSeries(series, index, THIS_AND_FUTURE, edit);
    expect(changes.at(-1)?.entity.repeat_end_date).toBe(end);
  }
});
