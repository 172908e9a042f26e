import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tellOfAnswer, tellOfOutage } from '@/common/lib/request/outages';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { useServiceWatch } from './useServiceWatch';

const ask = vi.hoisted(() => vi.fn(async () => false));
vi.mock('../../store/storeAccess', () => ({ useTimerAppDispatchStrict: () => ask }));

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  tellOfAnswer();
  vi.useRealTimers();
});

test('a lost service is asked for at once, and more and more rarely while it stays away', async () => {
  const { unmount } = renderHookForTest(useServiceWatch, undefined);
  const countIn = async (seconds: number) => {
    ask.mockClear();
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return ask.mock.calls.length;
  };
  for (const _loss of [1, 2]) {
    tellOfOutage();
    expect(await countIn(10)).toBeGreaterThan(3);
    await countIn(600);
    expect(await countIn(60)).toBeLessThan(5);
    tellOfAnswer();
    expect(await countIn(60)).toBe(0);
  }
  unmount();
});
