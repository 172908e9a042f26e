import { expect, test } from 'vitest';
import { fakeOpacity } from './fakeOpacity';
import { getStatusColor } from './getStatusColor';
import {
  hexToRgb,
  hexToRgbParts,
  rgbPartsIsBright,
  rgbPartsToHex,
  rgbToHex,
} from './oldColorUtils';

test.each([
  ['14bfff', '#14bfff'],
  ['#0095D8', '#0095D8'],
  ['', '#14bfff'],
  [null, '#14bfff'],
])('the status colour of %j is %s', (color, statusColor) => {
  expect(getStatusColor(color)).toBe(statusColor);
});

test.each([
  ['#ABCD', ['AA', 'BB', 'CC']],
  [' #1a9 ', ['11', 'aa', '99']],
  ['12', ['00', '95', 'D8']],
  ['', ['00', '95', 'D8']],
  [undefined, ['00', '95', 'D8']],
  ['zzzzzz', ['00', '95', 'D8']],
  ['abcdef99', ['ab', 'cd', 'ef']],
])('the parts of %j are %j', (color, parts) => {
  expect(hexToRgbParts(color)).toEqual(parts);
});

test('channels are written with an opacity unless it is null', () => {
  expect(hexToRgb('#0095D8', 0.3)).toBe('0,149,216,0.3');
  expect(hexToRgb('#0095D8', null)).toBe('0,149,216');
  expect(hexToRgb()).toBe('0,149,216,1');
});

test.each([
  [211, true],
  [209, false],
  [255, true],
])('a grey of %d is bright: %s', (channel, isBright) => {
  expect(rgbPartsIsBright(channel, channel, channel)).toBe(isBright);
});

test('parts become a colour text', () => {
  expect(rgbPartsToHex([5, 10, 255])).toBe('#050aff');
});

test.each([
  ['rgb(0, 149, 216)', '#0095d8'],
  ['RGBA(1,2,3,0.5)', '#010203'],
  ['rgb(256,0,0)', '#000000'],
  ['rgb(  1,2,3)', ''],
  ['navy', ''],
])('%j is read as %j', (color, hex) => {
  expect(rgbToHex(color)).toBe(hex);
});

test('a faked opacity looks as on white', () => {
  expect(fakeOpacity(0, 149, 216, 0.4)).toEqual([153, 213, 239]);
  expect(fakeOpacity(0, 149, 216, 1)).toEqual([0, 149, 216]);
});
