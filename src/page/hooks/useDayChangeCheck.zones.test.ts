// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import type { DateText } from '@/libs/types/dateText';
import { useDayChangeCheck } from './useDayChangeCheck';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubEnv('TZ', 'America/New_York');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));

test('tells of each local midnight within five seconds, and of nothing else', () => {
  vi.setSystemTime(new Date('2024-03-10T23:59:48'));
  const hook = renderHookForTest(useDayChangeCheck, '2024-03-10' as DateText);
  wait(10_000);
  expect(hook.answers).toEqual([{ formatted: '2024-03-10' }]);
  wait(5000);
  expect(hook.current).toEqual({ formatted: '2024-03-11' });
  hook.rerender('2024-03-01');
  vi.setSystemTime(new Date('2024-03-09T08:00:00'));
  wait(5000);
  expect(hook.current).toEqual({ formatted: '2024-03-09' });
});
