import { expect, test, vi } from 'vitest';
import { formatAsClockTime } from '@/libs/hours/typedTimes';
import { getTimestampDelta, resetTime } from './timestamps';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

test('a timer lasts from minute to minute, whichever end comes first', () => {
  const at = (time: string) => new Date(`2024-03-09T${time}`).getTime();
  expect(getTimestampDelta(at('10:00:50'), at('10:01:10'))).toBe(MINUTE);
  expect(getTimestampDelta(at('10:01:10'), at('10:00:50'))).toBe(MINUTE);
  expect(getTimestampDelta(at('10:00:10'), at('10:00:50'))).toBe(Number.EPSILON);
  expect(resetTime(at('23:59:59'))).toBe(at('00:00'));
});

test('the days on which clocks change take and give no hour', () => {
  const home = process.env.TZ;
  process.env.TZ = 'Europe/London';
  vi.useFakeTimers({ now: new Date('2024-03-31T12:00') });
  try {
    // From 00:30 over the missing hour to 04:30; from the second 01:30 of autumn to 02:00.
    const spring = ['2024-03-31T00:30:20Z', '2024-03-31T03:30:05Z'].map(Date.parse);
    const autumn = ['2024-10-27T01:30:20Z', '2024-10-27T02:00:00Z'].map(Date.parse);
    expect(getTimestampDelta(spring[0] ?? 0, spring[1] ?? 0)).toBe(3 * HOUR);
    expect(getTimestampDelta(autumn[0] ?? 0, autumn[1] ?? 0)).toBe(HOUR / 2);
    expect(formatAsClockTime('1:30', 24)).toBe('01:30');
  } finally {
    vi.useRealTimers();
    process.env.TZ = home;
    if (home === undefined) delete process.env.TZ;
  }
});
