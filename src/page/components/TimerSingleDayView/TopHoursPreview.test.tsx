import { act, render } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WeekLoadedContext } from '../../lib/missingLoads';
import { TopHoursPreview } from './TopHoursPreview';

test('the hours of a week that is still to come are unknown, but the last ones stay for a moment', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const draw = (isLoaded: boolean, hours: number) => (
    <WeekLoadedContext value={isLoaded}>
      <TopHoursPreview loggedHours={hours * 3_600_000} tasksLength={hours} />
    </WeekLoadedContext>
  );
  const { container, rerender } = render(draw(true, 2));
  const steps: [boolean, number, number][] = [
    [false, 0, 100],
    [false, 0, 200],
    [true, 3, 0],
  ];
  const texts = steps.map(([isLoaded, hours, wait]) => {
    rerender(draw(isLoaded, hours));
    act(() => vi.advanceTimersByTime(wait));
    return container.textContent;
  });
  expect(texts).toEqual(['02:00h logged2 tasks', '– logged', '03:00h logged3 tasks']);
});
