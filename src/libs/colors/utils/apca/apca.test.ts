import { expect, test } from 'vitest';
import { hexToRgb } from '../../conversion/hexToRgb';
import { getLightnessContrast, getScreenLuminance } from './apca';
import { getAPCAContrast, getAPCAContrastLevel } from './getApcaContrast';

const luminance = (color: string) => getScreenLuminance(hexToRgb(color) ?? [0, 0, 0]);

// The test values that were published with the algorithm.
test.each([
  ['#888', '#fff', 63.056469930209424],
  ['#fff', '#888', -68.54146436644962],
  ['#000', '#aaa', 58.146262578561334],
  ['#aaa', '#000', -56.24113336839742],
  ['#123', '#def', 91.66830811481631],
  ['#def', '#123', -93.06770049484275],
  ['#123', '#444', 8.32326136957393],
  ['#444', '#123', -7.526878460278154],
])('%s on %s has a contrast of %d', (text, background, contrast) => {
  expect(getLightnessContrast(luminance(text), luminance(background))).toBeCloseTo(contrast, 10);
});

test.each([
  ['#888', '#fff', 63.05],
  ['#fff', '#888', -68.55],
  ['#888', '#888', 0],
  ['#888', 'white', 0],
  ['white', '#888', 0],
])('%s on %s is kept as %d', (text, background, contrast) => {
  expect(getAPCAContrast(background, text)).toBe(contrast);
});

test.each([
  [0, 'fail'],
  [44.99, 'fail'],
  [45, 'aa-large'],
  [59.99, 'aa-large'],
  [60, 'aa'],
  [-60, 'aa'],
  [74.99, 'aa'],
  [75, 'aaa'],
  [89.99, 'aaa'],
  [90, 'aaa-plus'],
])('%d is of the level %s', (contrast, level) => {
  expect(getAPCAContrastLevel(contrast)).toBe(level);
});
