// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { fetchInTime } from '@/common/lib/request/fetchInTime';
import { tellOfAnswer, tellOfOutage } from '@/common/lib/request/outages';
import { fakeFetch } from '@/common/lib/request/testing/fakeFetch';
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

test.each([
  ['after silence', true, 2],
  ['after a gateway’s refusal, which the service may work beside', false, 1],
])('reads under way are sent anew %s', async (_when, isSilent, sent) => {
  vi.useFakeTimers();
  const calls = fakeFetch(() => new Promise(() => undefined));
  void fetchInTime('https://tavro.example/list');
  tellOfOutage(false);
  // Also where it begins only later.
  if (isSilent) tellOfOutage();
  await vi.advanceTimersByTimeAsync(5000);
  tellOfAnswer();
  await vi.advanceTimersByTimeAsync(0);
  expect(calls).toHaveLength(sent);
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
