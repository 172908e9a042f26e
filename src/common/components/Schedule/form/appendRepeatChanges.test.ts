import { expect, test } from 'vitest';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { MONDAY, makeTask } from '@/common/dunavo/testing/records';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import {
  appendRepeatChanges,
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
