import {
  getClockBounds,
  MINUTES_PER_DAY,
  readClockMinutes,
  writeClockMinutes,
} from './clockMinutes';
import type { TimeFormat } from './TimeType';

/**
 * With `wrap`, a step past a bound goes on at the other one, and a step past midnight goes round
 * the clock.
 */
export const addMinutesToClockTime = (
  text: string,
  timeFormat: TimeFormat,
  minutes = 1,
  wrap = false,
  min?: string,
  max?: string,
) => {
  const time = readClockMinutes(text);
  if (time === null) return text;
  const { lower, upper } = getClockBounds(min, max);

  const goRound = (next: number) => {
    if (next > upper) return next < MINUTES_PER_DAY ? lower : next - MINUTES_PER_DAY;
    if (next < lower) return next >= 0 ? upper : next + MINUTES_PER_DAY;
    return next;
  };
  const next = wrap ? goRound(time + minutes) : time + minutes;
  return writeClockMinutes(Math.min(Math.max(next, lower), upper), timeFormat);
};
