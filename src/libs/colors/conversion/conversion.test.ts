import { describe, expect, test } from 'vitest';
import { darken } from '../utils/darken';
import { lighten } from '../utils/lighten';
import { hexToRgb } from './hexToRgb';
import { hslToRgb } from './hslToRgb';
import { rgbToHex } from './rgbToHex';
import { rgbToHsl } from './rgbToHsl';

test.each([
  ['abc', [170, 187, 204]],
  ['#0095D8', [0, 149, 216]],
  ['abcd', undefined],
  ['0095D', undefined],
  ['#0095D8ff', undefined],
  [' #0095D8', undefined],
  ['0095D8\n', undefined],
  ['navy', undefined],
])('hexToRgb of %j is %j', (color, rgb) => {
  expect(hexToRgb(color)).toEqual(rgb);
});

test.each([
  [[5, 10, 255], '#050aff'],
  [['5', '10', '255'], '#050aff'],
] as const)('rgbToHex of %j is %s', (rgb, color) => {
  expect(rgbToHex(rgb)).toBe(color);
});

describe('hue, saturation and lightness', () => {
  test.each([
    [
      [0, 149, 216],
      [0.5516975308641975, 1, 108 / 255],
    ],
    [
      [255, 255, 0],
      [1 / 6, 1, 0.5],
    ],
    [
      [0, 0, 0],
      [0, 0, 0],
    ],
  ] as const)('%j is %j', (rgb, hsl) => {
    expect(rgbToHsl(rgb)).toEqual(hsl);
  });

  test('lead back to every colour that they come from', () => {
    const channels = [0, 1, 51, 127, 128, 200, 254, 255];
    for (const red of channels) {
      for (const green of channels) {
        for (const blue of channels) {
          expect(hslToRgb(...rgbToHsl([red, green, blue]))).toEqual([red, green, blue]);
        }
      }
    }
  });

  test('round halves up', () => {
    expect(hslToRgb(0, 0, 0.5)).toEqual([128, 128, 128]);
  });
});

test('lighten and darken move by a fraction of the way', () => {
  expect(lighten([0, 149, 216], 0.65)).toEqual([166, 218, 241]);
  expect(darken([255, 255, 255], 0.2)).toEqual([204, 204, 204]);
});
