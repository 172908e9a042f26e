import { expect, it } from 'vitest';
import { placeBesideIcon } from './placeBesideIcon';

const icon = (x: number, y: number) => ({ x, y, width: 20, height: 20 });

it.each([
  ['menu bar above', icon(900, 0), { x: 0, y: 24, width: 1440, height: 876 }, { x: 750, y: 24 }],
  ['taskbar below', icon(900, 880), { x: 0, y: 0, width: 1440, height: 870 }, { x: 750, y: 330 }],
  [
    'icon in a corner',
    icon(1420, 880),
    { x: 0, y: 0, width: 1440, height: 870 },
    { x: 1120, y: 330 },
  ],
  [
    'taskbar at the left',
    icon(10, 870),
    { x: 60, y: 0, width: 1380, height: 900 },
    { x: 60, y: 330 },
  ],
  [
    'second screen',
    icon(-200, -1080),
    { x: -1920, y: -1056, width: 1920, height: 1056 },
    { x: -350, y: -1056 },
  ],
  [
    'low screen, menu bar above',
    icon(700, 0),
    { x: 0, y: 24, width: 960, height: 516 },
    { x: 550, y: 24, height: 516 },
  ],
  [
    'low screen, taskbar below',
    icon(700, 510),
    { x: 0, y: 0, width: 960, height: 492 },
    { x: 550, y: 0, height: 492 },
  ],
])('%s', (_case, iconBounds, screen, bounds) => {
  const size = { width: 320, height: 540 };
  expect(placeBesideIcon(iconBounds, size, screen)).toEqual({ ...size, ...bounds });
});
