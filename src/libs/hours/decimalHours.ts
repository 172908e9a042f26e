import { formatMinutes } from './clockTime';

const MINUTES_PER_HOUR = 60;

/** By minute, 0 to 60; rounded up to hundredths, so that the minutes survive the way back. */
export const MINUTE_TO_DECIMAL_HOUR: readonly number[] = Array.from(
  { length: MINUTES_PER_HOUR + 1 },
  (_, minute) => Math.ceil((minute * 100) / MINUTES_PER_HOUR) / 100,
);

/** By hundredth of an hour, 0.00 to 1.00. */
export const DECIMAL_HOUR_TO_MINUTE: Readonly<Record<string, number>> = Object.fromEntries(
  Array.from({ length: 101 }, (_, hundredths) => [
    hundredths / 100,
    Math.round((hundredths * MINUTES_PER_HOUR) / 100),
  ]),
);

export const decimalHoursToMinutes = (hours: number): number =>
  Math.round(hours * MINUTES_PER_HOUR);

/** Drops fractions of a minute. */
export const minutesToDecimalHours = (minutes: number): number => {
  const size = Math.abs(minutes);
  const rest = MINUTE_TO_DECIMAL_HOUR[Math.floor(size) % MINUTES_PER_HOUR] ?? 0;
  return (rest + Math.trunc(size / MINUTES_PER_HOUR)) * (minutes < 0 ? -1 : 1);
};

/** Adds whole minutes, so that hundredths never add up to a drift. */
export const accumulateDecimalHours = (hours: number, more: number): number =>
  minutesToDecimalHours(decimalHoursToMinutes(hours) + decimalHoursToMinutes(more));

/** "HH:MM", with as many digits as the hours take. */
export const formatDecimalHoursAsClockTime = (hours: number): string =>
  formatMinutes(decimalHoursToMinutes(hours));
