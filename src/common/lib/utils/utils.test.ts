// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { capitalizeEvery, labelify, measureText, popupWindow, splitNum } from '.';

test('texts and numbers', () => {
  // 1234.567 is rounded to two decimals, while 2.5 gets no padding zero.
  expect([1234567, 1234.567, 2.5, 1.05].map(splitNum)).toEqual([
    '1,234,567',
    '1,234.57',
    '2.5',
    '1.05',
  ]);
  expect(capitalizeEvery('on the road')).toBe('On The Road');
  expect(labelify('time_off')).toBe('Time Off');
});

test('a text’s width comes from its characters', () => {
  // (0.665625 + 0.5546875) * 10; the tab and the line break add nothing.
  expect(measureText('Ab\t\n', 10)).toBeCloseTo(12.203125);
  // Neither character is in the table, so both take the default width. The loop goes by code
  // points, so the emoji counts once despite its two code units.
  expect(measureText('é😀', 1)).toBeCloseTo(2 * 0.5279276315789471);
});

test('a popup opens in the middle of the page’s window', () => {
  Object.assign(window, { outerWidth: 1280, outerHeight: 800, screenX: 0, screenY: 0 });
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  popupWindow('https://tavro.test/help', 'help');
  // The top is 800 / 2 - 840 / 2 = -20, as the popup is taller than the window.
  expect(open.mock.calls[0]?.[2]).toMatch(/^width=680, height=840, top=-20, left=300, toolbar=no,/);
});
