import { expect, test } from 'vitest';
import { hoursOf } from '../../../dev/service/timers/hours';
import {
  accumulateDecimalHours,
  DECIMAL_HOUR_TO_MINUTE,
  decimalHoursToMinutes,
  formatDecimalHoursAsClockTime,
  minutesToDecimalHours,
} from './decimalHours';

test('every whole minute survives decimal hours and back, as the service reckons them', () => {
  const all = Array.from({ length: 3001 }, (_each, index) => index - 1500);
  expect(all.map(minutesToDecimalHours).map(decimalHoursToMinutes)).toEqual(all);
  expect(all.map(Math.abs).map(hoursOf).map(decimalHoursToMinutes)).toEqual(all.map(Math.abs));
});

test.each([
  [minutesToDecimalHours(2), 0.04],
  [minutesToDecimalHours(61), 1.02],
  [minutesToDecimalHours(-61), -1.02],
  [minutesToDecimalHours(59.9), 0.99],
  [decimalHoursToMinutes(0.125), 8],
  [accumulateDecimalHours(0.01, 0.01), 0.04],
  [accumulateDecimalHours(0.33, 0.33), 0.67],
  [DECIMAL_HOUR_TO_MINUTE[0.99], 59],
  [formatDecimalHoursAsClockTime(0.02), '00:01'],
  [formatDecimalHoursAsClockTime(125.25), '125:15'],
])('%s is %s', (actual, expected) => {
  expect(actual).toBe(expected);
});
