/*
 * Feeds a freshly mounted bar a series of values on a fake clock and checks after each step what
 * `aria-valuenow` shows, which may rise but never fall.
 */
import { screen } from '@testing-library/react';
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import ProgressBar from '.';

type Step = [value: number | undefined, ms: number, shown: number];

// In the first row 4000 ms are 16 ticks of 5, so 5 becomes 85; one more tick reaches 90, where the
// bar waits for news.
test.each<[boolean, Step[]]>([
  [
    true,
    [
      [undefined, 0, 5],
      [undefined, 4000, 85],
      [undefined, 250, 90],
      [undefined, 9000, 90],
      [100, 0, 100],
    ],
  ],
  [
    true,
    [
      [10, 0, 10],
      [10, 500, 20],
      [60, 0, 60],
      [50, 0, 60],
      [50, 250, 65],
    ],
  ],
  [
    true,
    [
      [95, 0, 95],
      [95, 1000, 95],
    ],
  ],
  [true, [[100, 0, 100]]],
  [
    false,
    [
      [undefined, 1000, 0],
      [30, 1000, 30],
      [20, 0, 30],
      [150, 0, 100],
    ],
  ],
])('autotune %s: %j', (autotune, steps) => {
  vi.useFakeTimers();
  const { rerender } = renderInKit(<ProgressBar autotune={autotune} value={steps[0]?.[0]} />);
  for (const [value, ms, shown] of steps) {
    rerender(<ProgressBar autotune={autotune} value={value} />);
    act(() => vi.advanceTimersByTime(ms));
    expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(String(shown));
  }
  // A full bar must leave no interval running.
  if (steps.at(-1)?.[2] === 100) expect(vi.getTimerCount()).toBe(0);
});
