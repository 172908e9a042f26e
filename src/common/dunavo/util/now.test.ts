import { expect, test, vi } from 'vitest';
import { now } from './now';

test('changes within one tick of the clock have different stamps', () => {
  vi.spyOn(performance, 'now').mockReturnValue(42);
  expect(now()).toBe(42);
  expect(new Set([now(), now(), 42]).size).toBe(3);
});
