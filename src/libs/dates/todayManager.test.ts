/*
 * Checks that the held day changes only on an update, by hand or by the timer, and that the timer
 * can be started and stopped repeatedly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TodayManager } from './todayManager';

beforeEach(() => {
  // Thirty seconds before midnight, so that one interval of a minute ends on the next day.
  vi.useFakeTimers({ now: new Date(2024, 4, 15, 23, 59, 30) });
});
afterEach(() => vi.useRealTimers());

test('today stays the held day until it is updated', () => {
  const manager = new TodayManager();
  expect(manager.getToday()).toBe('2024-05-15');
  vi.setSystemTime(new Date(2024, 4, 16));
  expect(manager.isToday('2024-05-15')).toBe(true);
  expect(manager.updateToday()).toBe('2024-05-16');
  expect(manager.isToday('2024-05-15')).toBe(false);
});

test('the automatic update runs once a minute, however often it was started', () => {
  const manager = new TodayManager();
  // Stopping before any start must do no harm.
  manager.stopTodayAutoUpdate();
  manager.getToday();
  manager.startTodayAutoUpdate();
  manager.startTodayAutoUpdate();
  // The second start has to clear the first timer, or two would be counted here.
  expect(vi.getTimerCount()).toBe(1);
  vi.advanceTimersByTime(60_000);
  expect(manager.getToday()).toBe('2024-05-16');
  manager.stopTodayAutoUpdate();
  expect(vi.getTimerCount()).toBe(0);
});
