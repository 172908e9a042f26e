import { afterAll, beforeAll, beforeEach, test, vi } from 'vitest';
import type { Device } from './testing/device';
import { fakeTimeLimits } from './testing/fakeTimeLimits';
import { workOneDay } from './testing/workingDay';

const createDevices: (() => Device)[] = [];

beforeAll(async () => {
  for (let count = 0; count < 2; count += 1) {
    vi.resetModules();
    createDevices.push((await import('./testing/device')).createDevice);
  }
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
});
afterAll(() => {
  vi.useRealTimers();
});
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  fakeTimeLimits();
});

// `SEED=23` repeats one day, `DAYS=5000` works more of them, from that seed on if one is given.
test('two devices and a bad network run no timer twice and lose no minute', async () => {
  const { SEED, DAYS = SEED ? 1 : 150 } = process.env;
  for (let day = 0; day < Number(DAYS); day += 1) {
    const seed = Number(SEED ?? 1) + day;
    await workOneDay(seed, createDevices).catch((cause) => {
      throw new Error(`seed ${seed}: ${cause}`, { cause });
    });
  }
}, 3_600_000);
