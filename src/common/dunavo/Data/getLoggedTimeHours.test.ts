/*
 * Checks how getLoggedTimeHours divides hours into logged, unlogged and tracked, depending on the
 * app, the filters and the chosen day. The table runs one list of items through both apps, with
 * and without a filter.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { makeLoggedTime } from '../testing/records';
import type { CellItem } from '../types/cell';
import { getLoggedTimeHours } from './getLoggedTimeHours';

beforeAll(initializeTestConfig);

const makeItem = (id: string, x: number, hours: number, isTaskReference = false) =>
  ({
    type: 'loggedTime',
    x,
    entityId: id,
    entity: makeLoggedTime(id, { hours, isTaskReference }),
  }) as CellItem;

/**
 * On day 2, a and b make 0.3, where plain addition would give 0.30000000000000004, and the two
 * references make 4. Item c lies on another day, and time off isn't a logged entry.
 */
const DAY = [
  makeItem('a', 2, 0.1),
  makeItem('b', 2, 0.2),
  makeItem('ref-1', 2, 2, true),
  makeItem('ref-2', 2, 2, true),
  makeItem('c', 1, 5),
  { type: 'timeoff', x: 2, entity: { hours: 3 } } as CellItem,
];
const makeData = (filters: unknown[], ...ids: string[]) => ({
  filters,
  filteredEntities: {
    task: new Set<string>(),
    timeoff: new Set<string>(),
    loggedTime: new Set(ids),
  },
});
/**
 * Only b matches, so logged falls to 0.2. The references don't match either, yet the web keeps
 * their 4 hours while the timer drops them.
 */
const FILTERED = makeData(['a filter'], 'b');

test.each([
  { app: 'timer', data: makeData([]), totals: { logged: 0.3, unlogged: 0, tracked: 4 } },
  { app: 'timer', data: FILTERED, totals: { logged: 0.2, unlogged: 0, tracked: 0 } },
  { app: 'web', data: makeData([]), totals: { logged: 0.3, unlogged: 4, tracked: 0 } },
  { app: 'web', data: FILTERED, totals: { logged: 0.2, unlogged: 4, tracked: 0 } },
])('a day of $app with $data.filters.length filters', ({ app, data, totals }) => {
  vi.spyOn(config, 'isNativeTimerApp', 'get').mockReturnValue(app === 'timer');
  expect(getLoggedTimeHours(DAY, data, 2)).toEqual(totals);
});

test('a whole week counts every day, no cell counts nothing', () => {
  // Without a day, c counts too: 0.1 + 0.2 + 5.
  expect(getLoggedTimeHours(DAY, makeData([])).logged).toBe(5.3);
  expect(getLoggedTimeHours(undefined, makeData([]))).toEqual({
    logged: 0,
    unlogged: 0,
    tracked: 0,
  });
});
