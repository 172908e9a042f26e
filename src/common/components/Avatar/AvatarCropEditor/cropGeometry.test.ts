import { expect, test } from 'vitest';
import {
  type CropView,
  calculatePosition,
  dragPicture,
  getCroppingRect,
  getDimensions,
  getInitialSize,
} from './cropGeometry';

const DIALOG: CropView = {
  width: 200,
  height: 200,
  border: [96, 7],
  scale: 1,
  rotate: 0,
  disableBoundaryChecks: false,
};
const LANDSCAPE = { width: 400, height: 300 };

const crop = (changes: Partial<CropView>, picture = LANDSCAPE, center = { x: 0.5, y: 0.5 }) => {
  const view = { ...DIALOG, ...changes };
  return getCroppingRect(view, { ...getInitialSize(view, picture), ...center });
};

test.each([
  ['covers the window', {}, LANDSCAPE, undefined, [0.125, 0, 0.75, 1]],
  ['stops at the left edge', {}, LANDSCAPE, { x: -3, y: -3 }, [0, 0, 0.75, 1]],
  ['stops at the right edge', {}, LANDSCAPE, { x: 3, y: 3 }, [0.25, 0, 0.75, 1]],
  [
    'smaller than the window',
    { scale: 0.8 },
    LANDSCAPE,
    undefined,
    [0.03125, -0.125, 0.9375, 1.25],
  ],
  ['smaller, moved out', { scale: 0.8 }, LANDSCAPE, { x: 9, y: -9 }, [1, -1.25, 0.9375, 1.25]],
  ['square, zoomed', { scale: 2 }, { width: 9, height: 9 }, { x: 0, y: 1 }, [0, 0.5, 0.5, 0.5]],
  ['moved by the owner', { position: { x: 0.4, y: 0 } }, LANDSCAPE, undefined, [0.025, 0, 0.75, 1]],
  ['free', { disableBoundaryChecks: true }, LANDSCAPE, { x: 9, y: 0.5 }, [1, 0, 0.75, 1]],
])('the window over a picture: %s', (_, changes, picture, center, expected) => {
  const { x, y, width, height } = crop(changes, picture, center);
  [x, y, width, height].forEach((value, index) => {
    expect(value).toBeCloseTo(expected[index] ?? Number.NaN);
  });
});

test.each([
  [0, { width: 292, height: 94 }],
  [90, { width: 272, height: 114 }],
  [-90, { width: 272, height: 114 }],
  [180, { width: 292, height: 94 }],
])('a window of 100 by 80 turned by %i degrees', (rotate, expected) => {
  expect(getDimensions({ ...DIALOG, width: 100, height: 80, rotate })).toEqual(expected);
});

test.each([
  [0, -10, 0],
  [90, 0, 10],
  [-90, 0, -10],
  [270, 0, -10],
])('turned by %i degrees, the picture follows a pointer that goes right', (rotate, x, y) => {
  const view = { ...DIALOG, scale: 2, rotate };
  const picture = { x: 0.5, y: 0.5, width: 200, height: 200 };
  const center = dragPicture(view, picture, { x: 10, y: 0 });
  expect((center.x - 0.5) * 400).toBeCloseTo(x);
  expect((center.y - 0.5) * 400).toBeCloseTo(y);
});

test('a drag beyond the edge doesn’t build up', () => {
  const picture = { ...getInitialSize(DIALOG, LANDSCAPE), x: 0.5, y: 0.5 };
  const far = dragPicture(DIALOG, picture, { x: 500, y: 0 });
  const back = dragPicture(DIALOG, { ...picture, ...far }, { x: -10, y: 0 });
  const { x, width } = calculatePosition(DIALOG, { ...picture, ...back }, 0);
  expect(x).toBeCloseTo(-10);
  expect(width).toBeCloseTo(266.67);
});
