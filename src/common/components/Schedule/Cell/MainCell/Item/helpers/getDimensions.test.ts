import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { getDimensions } from './getDimensions';
import type { PlacedItem } from './PlacedItem';

const DAY = 90;
const HOUR = 16;

const setApp = (appConfig: typeof config, isTimer: boolean) =>
  vi.spyOn(appConfig, 'isNativeTimerApp', 'get').mockReturnValue(isTimer);

beforeEach(() => {
  setApp(config, false);
});

const TASK: PlacedItem = { type: 'task', x: 1, w: 2, y: 2, h: 4 };
const BOTH_ENDS = { isStart: true, isEnd: true };

test.each<[string, PlacedItem, object]>([
  [
    'begins and ends here',
    { ...TASK, ...BOTH_ENDS },
    { top: 35, height: 61, left: 94, width: 173 },
  ],
  ['begins here', { ...TASK, isStart: true }, { top: 35, height: 61, left: 94, width: 176 }],
  ['ends here', { ...TASK, isEnd: true }, { top: 35, height: 61, left: 91, width: 176 }],
  ['runs through', TASK, { top: 35, height: 61, left: 91, width: 179 }],
])('an item that %s keeps its distance at its own ends alone', (_, item, box) => {
  expect(getDimensions(item, DAY, HOUR)).toEqual(box);
});

test.each<[string, PlacedItem, object]>([
  ['from the top', { type: 'timeoff', w: 1, y: 0, h: 2 }, { top: 0, height: 32 }],
  ['further down', { type: 'timeoff', w: 1, y: 0.5, h: 2 }, { top: 11, height: 29 }],
  ['without a place', { type: 'timeoff', w: 1, h: 2 }, { top: 3, height: 29 }],
])('part of a day off, %s', (_, item, box) => {
  const timeoff = { ...item, ...BOTH_ENDS, entity: { full_day: 0 as const } };
  expect(getDimensions(timeoff, DAY, HOUR)).toEqual({ left: 1, width: 89, ...box });
});

test.each<[string, PlacedItem, number, object]>([
  [
    'a full day off',
    { type: 'timeoff', x: 1, w: 2, entity: { full_day: 1 } },
    HOUR,
    { top: 0, height: 'calc(100% - 1px)', left: 91, width: 179 },
  ],
  [
    'a selection',
    { type: 'selection', x: 0, w: 1, entity: {} },
    HOUR,
    { top: 0, height: 'calc(100% - 1px)', left: 1, width: 89 },
  ],
  [
    'a time range that is being selected',
    { type: 'selection', x: 1, w: 2, entity: { time_range_id: 1 } },
    HOUR,
    { bottom: 0, height: 24, left: 90, width: 180 },
  ],
  [
    'a milestone',
    { type: 'milestone', x: 1, w: 1, y: 1 },
    HOUR,
    { top: 58, height: 28, left: 90, width: 90 },
  ],
  [
    'a milestone among low rows',
    { type: 'milestone', x: 1, w: 1, y: 1 },
    8,
    { top: 48, height: 23, left: 90, width: 90 },
  ],
])('%s', (_, item, hourHeight, box) => {
  expect(getDimensions(item, DAY, hourHeight)).toEqual(box);
});

test('one single day gives its items the whole width, and cards of the timer wider margins', async () => {
  const day = '2024-05-15';
  const card: PlacedItem = { type: 'loggedTime', x: 0, w: 1, y: 1.5, h: 1.5, ...BOTH_ENDS };
  expect(getDimensions(card, 300, 64, day)).toMatchObject({ left: 4, width: 'calc(100% - 8px)' });

  vi.resetModules();
  setApp((await import('@/libs/config/config')).config, true);
  const timer = await import('./getDimensions');
  const box = { top: 99, height: 93, left: 15, width: 'calc(100% - 32px)' };
  expect(timer.getDimensions(card, 300, 64, day)).toEqual(box);
  const timeoff: PlacedItem = { ...card, type: 'timeoff' };
  expect(getDimensions(timeoff, 300, 64, day)).toMatchObject({ left: 0, width: '100%' });
  const dayOff: PlacedItem = { ...timeoff, entity: { full_day: 1 } };
  expect(getDimensions(dayOff, 300, 64, day)).toMatchObject({ left: 0, width: '100%' });
});
