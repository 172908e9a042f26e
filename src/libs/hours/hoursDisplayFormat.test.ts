import { expect, test } from 'vitest';
import { displayHoursFormatIsDecimal, displayHoursFormatIsTime } from './hoursDisplayFormat';

test('hours show as clock time unless the user chose decimals', () => {
  const chosen = (value: number) => ({ duration_display_format: { label: '', value } });
  expect([{}, chosen(1), chosen(0), chosen(7)].map(displayHoursFormatIsTime)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(displayHoursFormatIsDecimal(chosen(0))).toBe(true);
});
