/*
 * Renders `RangeBar` and checks the inline widths, borders and fills of its segments. `draw`
 * returns the styles from left to right, so the results line up with the series passed in.
 */
import type { ComponentProps } from 'react';
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import RangeBar from './RangeBar';

const draw = (props: ComponentProps<typeof RangeBar>) => {
  const { container } = renderInKit(<RangeBar {...props} />);
  return [...(container.firstElementChild?.children ?? [])].map(
    (bar) => (bar as HTMLElement).style,
  );
};

// In the first row 2 of a total of 4 gives 50%. Two zeros are divided by 1 instead of their total,
// which gives 0% rather than NaN.
test.each([
  [false, [2, 1, 1], ['50%', '25%', '25%']],
  [true, [60, 40], ['60%', '40%']],
  [false, [0, 0], ['0%', '0%']],
])('as percent %s, %j take %j', (asPercent, values, widths) => {
  const series = values.map((value) => ({ value, color: 'grey' }));
  expect(draw({ series, asPercent }).map(({ width }) => width)).toEqual(widths);
});

test('unscheduled time asks for a little more', () => {
  const series = [
    { value: 75, color: 'teal' },
    { value: 25, color: 'white' },
  ];
  // White gets 25 + 1.
  expect(draw({ series }).map(({ width }) => width)).toEqual(['75%', '26%']);
});

test('neighbours share a line, and what has no width or colour has none', () => {
  const [first, second, third, nothing, timeoff, framed] = draw({
    series: [
      { value: 1, color: 'grey' },
      { value: 1, color: '#e62768' },
      { value: 1, color: 'grey', leftBorder: true, borderColor: 'teal' },
      { value: 0, color: 'grey' },
      { value: 1, color: 'timeoff' },
      { value: 1, color: 'dark-checker', borderColor: '#123456' },
    ],
  });
  // Names such as grey and teal arrive as the theme's values, while a colour code stays as it is.
  expect(first?.borderLeft).toBe('1px solid #e2e2e2');
  expect([second?.borderLeft, second?.borderRight]).toEqual(['', '1px solid #e62768']);
  expect(third?.borderLeft).toBe('1px solid #2bccc3');
  // An unset style reads as an empty string.
  expect(nothing?.borderTop).toBe('');
  expect([timeoff?.borderTop, timeoff?.background]).toEqual(['', '']);
  expect(framed?.borderTop).toBe('1px solid #123456');
});
