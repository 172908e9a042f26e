// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { untilSeen } from './untilSeen';

test('what waited first is seen first, whenever the window comes into sight', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const root = document.documentElement;
  root.toggleAttribute('data-resting', true);
  const seen: string[] = [];
  const wait = (press: string) => untilSeen().then(() => seen.push(press));
  wait('first');
  await vi.advanceTimersByTimeAsync(500);
  wait('second');
  await vi.advanceTimersByTimeAsync(700);
  root.removeAttribute('data-resting');
  await vi.advanceTimersByTimeAsync(20_000);
  expect(seen).toEqual(['first', 'second']);
});
