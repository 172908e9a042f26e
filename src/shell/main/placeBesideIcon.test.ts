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
])('%s', (_case, iconBounds, screen, position) => {
  expect(placeBesideIcon(iconBounds, { width: 320, height: 540 }, screen)).toEqual(position);
});
