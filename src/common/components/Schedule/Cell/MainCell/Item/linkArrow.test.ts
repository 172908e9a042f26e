import { expect, test } from 'vitest';
import { makeTaskItem } from '../../../testing/entityItems';
import { getLinkArrowColor } from './getLinkArrowColor';
import { bezier, bezierMidpoint, getArrowPath, getPath } from './useLinkArrowCurve';

test.each([
  ['rows apart', [100, 20, 300, 60], [200, 200], [200, 40]],
  ['too near for a simple curve', [100, 20, 140, 60], [153, 67], [112.5, 40]],
  ['just far enough', [100, 20, 166, 60], [133, 133], [133, 40]],
  ['begun before the other ends', [100, 20, 40, 60], [153, -33], [62.5, 40]],
  ['on one row', [100, 20, 120, 20], [110, 110], [110, 20]],
] as const)('a line between tasks %s', (_, [fromX, fromY, toX, toY], [firstX, secondX], [x, y]) => {
  const [from, to] = [
    { x: fromX, y: fromY },
    { x: toX, y: toY },
  ];
  const [first, second] = bezier(from, to);
  expect([first, second]).toEqual([
    { x: firstX, y: fromY },
    { x: secondX, y: toY },
  ]);
  expect(bezierMidpoint(from, to, first, second)).toEqual({ x, y });
  expect(getPath(from, to)).toBe(
    `M ${fromX},${fromY} C ${firstX} ${fromY} ${secondX} ${toY} ${toX},${toY}`,
  );
});

test('the head points into the task', () => {
  expect(getArrowPath({ x: 300, y: 60 }).match(/\d+,\d+/g)).toEqual(['292,56', '292,64', '301,60']);
});

const records = (color: string) => ({
  projects: { 1: { color } },
  phases: { 5: { color: 'FFFF99' }, 6: { color: null } },
});

test.each([
  ['0095D8', 0, '#4db5e4'],
  ['#FFE066', 0, '#ccb352'],
  ['000000', 0, '#4d4d4d'],
  ['D3D3D3', 0, '#a9a9a9'],
  ['D2D2D2', 0, '#e0e0e0'],
  ['no colour', 0, '#4db5e4'],
  ['0095D8', 5, '#cccc7a'],
  ['0095D8', 6, '#000000'],
])('links in a project of %s and the phase %i are %s', (color, phase_id, expected) => {
  expect(getLinkArrowColor(records(color), makeTaskItem({ phase_id }))).toBe(expected);
});
