import { beforeEach, expect, test, vi } from 'vitest';
import { makeTimeoffItem } from '@/common/components/Schedule/testing/entityItems';
import type { CellItem } from '@/common/dunavo/types/cell';
import { config } from '@/libs/config/config';
import { extractSingleDayItems } from './extractSingleDayItems';

beforeEach(() => {
  // As some systems name it.
  vi.spyOn(config, 'locale', 'get').mockReturnValue('en-US@posix');
});

const makeItem = (key: string, placing: Partial<CellItem>) =>
  ({ ...makeTimeoffItem(), key, ...placing }) as CellItem;

const HEIGHT = 1.5;

test('a day is stacked in the week’s order without its gaps, and listed by keys', () => {
  const week = [
    makeItem('c', { x: 2, w: 1, y: 6, h: HEIGHT, sortIdx: 9 }),
    makeItem('a', { x: 2, w: 1, y: 4, h: HEIGHT, sortIdx: 7 }),
    makeItem('other day', { x: 3, w: 2, y: 0, h: HEIGHT, sortIdx: 1 }),
    makeItem('b', { x: 0, w: 3, y: 1.5, h: HEIGHT, sortIdx: 2 }),
    makeItem('holiday', { x: 2, w: 1, y: undefined, h: undefined, sortIdx: 0 }),
  ];
  const { items, scheduledHours } = extractSingleDayItems(week, 2);
  expect(items.map(({ key, y }) => [key, y])).toEqual([
    ['a', 1.5],
    ['b', 0],
    ['c', 3],
    ['holiday', undefined],
  ]);
  expect(scheduledHours).toBe(4.5);
  expect(week[3]).toMatchObject({ x: 0, w: 3, y: 1.5 });
});

test('each day of a long item has its own copy of all but the record', () => {
  const item = makeItem('long', { x: 0, w: 3, isStart: false, isEnd: false });
  const days = [0, 1, 2, 3].map((day) => extractSingleDayItems([item], day).items);
  expect(days.map(({ length }) => length)).toEqual([1, 1, 1, 0]);
  for (const [copy] of days.slice(0, 3)) {
    expect(copy).toMatchObject({ x: 0, w: 1, isStart: true, isEnd: true });
    expect(copy?.entity).toBe(item.entity);
  }
  expect(extractSingleDayItems(undefined, 0)).toEqual({ items: [], scheduledHours: 0 });
});
