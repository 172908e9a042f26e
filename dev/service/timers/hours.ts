const MINUTE = 60_000;

/** Whole minutes between two instants, each cut to its minute: seconds never count. */
export const minutesBetween = (start: number, end: number) =>
  Math.max(0, Math.floor(end / MINUTE) - Math.floor(start / MINUTE));

export const minutesOf = (hours: number) => Math.floor(hours * 60 + 0.5);

/** Decimal hours with the part of an hour rounded up to the next hundredth. */
export const hoursOf = (minutes: number) => {
  const rest = Math.ceil((minutes % 60) * (100 / 60) - 1e-9);
  return (Math.floor(minutes / 60) * 100 + rest) / 100;
};
