// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { tellOfAnswer, tellOfOutage } from '@/common/lib/request/outages';
import { isConnectionLost } from './connection';
import { persistLoad } from './persistLoad';

afterEach(() => {
  vi.useRealTimers();
});

test('after an outage the first answer ends all pauses, but not while one call alone is refused', async () => {
  vi.useFakeTimers();
  const load = vi.fn(async () => false);
  void persistLoad(load, new AbortController().signal);
  const loseFor = async (milliseconds: number) => {
    tellOfOutage();
    expect(isConnectionLost()).toBe(true);
    await vi.advanceTimersByTimeAsync(milliseconds);
    load.mockClear();
    tellOfAnswer();
    expect(isConnectionLost()).toBe(false);
    await vi.advanceTimersByTimeAsync(0);
  };
  await loseFor(65_000);
  expect(load).toHaveBeenCalledOnce();
  await loseFor(2000);
  expect(load).not.toHaveBeenCalled();
});

test('a load that nobody waits for any more ends without a network, too', async () => {
  vi.useFakeTimers();
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const leaving = new AbortController();
  const end = vi.fn();
  void persistLoad(async () => false, leaving.signal).then(end);
  leaving.abort();
  await vi.advanceTimersByTimeAsync(5000);
  expect(end).toHaveBeenCalledOnce();
});
