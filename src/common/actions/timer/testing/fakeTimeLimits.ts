import { vi } from 'vitest';

/** Lets the time limits of requests go by the faked clock. */
export const fakeTimeLimits = (): void => {
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((milliseconds) => {
    const limit = new AbortController();
    setTimeout(() => limit.abort(), milliseconds);
    return limit.signal;
  });
};
