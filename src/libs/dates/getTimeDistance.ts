export type TimeDistance = {
  count: number;
  unit: 'second' | 'minute' | 'hour' | 'day' | 'month' | 'year';
};

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const YEAR = 365.25 * DAY;
// The mean length in the 400 years after which the calendar repeats.
const MONTH = (146097 / 4800) * DAY;

/** Each unit serves up to so many of it, rounded. */
const BANDS = [
  { unit: 'minute', length: MINUTE, last: 44 },
  { unit: 'hour', length: HOUR, last: 21 },
  { unit: 'day', length: DAY, last: 25 },
  { unit: 'month', length: MONTH, last: 10 },
] as const;

/** How far two instants lie apart, in the one unit that people would name. */
export const getTimeDistance = (from: Date | number, to: Date | number): TimeDistance => {
  const distance = Math.abs(Number(to) - Number(from));
  // Up to 44 seconds are "a few seconds" and have no count of their own.
  if (Math.round(distance / SECOND) < 45) return { count: 1, unit: 'second' };
  for (const { unit, length, last } of BANDS) {
    const count = Math.round(distance / length);
    if (count <= last) return { count, unit };
  }
  return { count: Math.round(distance / YEAR), unit: 'year' };
};
