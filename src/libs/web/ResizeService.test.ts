// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const resizeTo = (width: number) => {
  window.innerWidth = width;
  window.dispatchEvent(new Event('resize'));
};

test('handlers hear of each settled change once, in their order', async () => {
  window.innerWidth = 320;
  const { ResizeService } = await import('./ResizeService');
  const calls: string[] = [];
  const first = () => calls.push(`first ${ResizeService.size().width}`);
  ResizeService.add(first);
  ResizeService.add(() => calls.push('second'));
  ResizeService.add(first);
  ResizeService.remove(first);

  resizeTo(400);
  expect(calls.splice(0)).toEqual(['second', 'first 400']);

  resizeTo(500);
  resizeTo(600);
  expect(ResizeService.size().width).toBe(400);
  vi.advanceTimersByTime(600);
  expect(calls.splice(0)).toEqual(['second', 'first 600']);

  resizeTo(700);
  resizeTo(600);
  vi.advanceTimersByTime(600);
  expect(calls).toEqual([]);
});

test('a module that is loaded again leaves one listener', async () => {
  const { ResizeService: former } = await import('./ResizeService');
  const handler = vi.fn();
  former.add(handler);
  vi.resetModules();
  await import('./ResizeService');
  resizeTo(1000);
  vi.runAllTimers();
  expect(handler).not.toHaveBeenCalled();
});
