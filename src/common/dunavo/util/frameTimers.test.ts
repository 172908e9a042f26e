// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cancelInterval, cancelTimeout, requestInterval, requestTimeout } from './frameTimers';

const FRAME = 16;

beforeEach(() => {
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'requestAnimationFrame', 'cancelAnimationFrame'],
  });
});
afterEach(() => vi.useRealTimers());

test('a timeout calls once, in the frame after its delay, unless cancelled before', () => {
  const callback = vi.fn();
  requestTimeout(callback, 100, 'a', 1);
  const cancelledInTime = requestTimeout(callback, 100);
  const cancelledInFrame = requestTimeout(callback, 100);
  vi.advanceTimersByTime(50);
  cancelTimeout(cancelledInTime);
  vi.advanceTimersByTime(50);
  cancelTimeout(cancelledInFrame);
  expect(callback).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(callback.mock.calls).toEqual([['a', 1]]);
});

test('an interval goes on until its own callback ends it', () => {
  const handle = requestInterval(() => {
    calls += 1;
    if (calls === 3) cancelInterval(handle);
  }, 100);
  let calls = 0;
  vi.advanceTimersByTime(100 + FRAME);
  expect(calls).toBe(1);
  vi.advanceTimersByTime(5000);
  expect(calls).toBe(3);
});
