/** A hidden day lies before the first visible one, or after the last: at that edge of the week. */
export const keepInWeek = (position: number, numDays: number): number => {
  if (position > numDays) return numDays;
  return Math.max(position, 0);
};
