import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readPatiently } from './readPatiently';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const lost = new TypeError('Failed to fetch');
const page = new Error('<html>502 Bad Gateway</html>');
const refusal = new Error('Not allowed');

test.each<[what: string, failures: Error[], calls: number, result: unknown]>([
  ['a broken connection', [lost, page], 3, 'answer'],
  ['no connection', [lost, lost, lost], 3, lost],
  ['a refusal', [refusal], 1, refusal],
])('%s', async (_what, failures, calls, result) => {
  const read = vi.fn(async () => {
    const failure = failures.shift();
    if (failure) throw failure;
    return 'answer';
  });
  const settled = readPatiently(read).catch((failure) => failure);
  await vi.runAllTimersAsync();
  expect(await settled).toBe(result);
  expect(read).toHaveBeenCalledTimes(calls);
});
