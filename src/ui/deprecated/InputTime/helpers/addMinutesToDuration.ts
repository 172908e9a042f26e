import { formatMinutes } from '@/libs/hours/clockTime';
import { getDurationBounds, readDurationMinutes } from './durationMinutes';
import type { TimeFormat } from './TimeType';

/**
 * With `wrap`, a step of one minute past a bound goes on at the other one, and a longer step counts
 * on from there.
 */
export const addMinutesToDuration = (
  text: string,
  timeFormat: TimeFormat,
  minutes = 1,
  wrap = false,
  min?: string,
  max?: string,
) => {
  const { cap, lower, upper } = getDurationBounds(timeFormat, min, max);
  const next = readDurationMinutes(text, timeFormat) + minutes;

  const passLower = () => {
    if (!wrap) return lower;
    return minutes === -1 ? upper : Math.min(cap + next, upper);
  };
  const passUpper = () => {
    if (!wrap) return upper;
    const rest = Math.max(next % cap, lower);
    return minutes === 1 || rest > upper ? lower : rest;
  };
  if (next < lower) return formatMinutes(passLower());
  return formatMinutes(next > upper ? passUpper() : next);
};
