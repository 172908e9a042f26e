type Grid = {
  /** 0 leaves it to the other fields. */
  numVisibleWeeks: number;
  singleUserView: boolean;
  /** Visible days of a week, and their width in pixels. */
  numDays: number;
  dayWidth: number;
};

/** How many week columns share one row height: those that fit side by side, two at least. */
export const getNumVisibleWeeks = (
  { numVisibleWeeks, singleUserView, numDays, dayWidth }: Grid,
  containerWidth: number,
): number => {
  if (numVisibleWeeks) return numVisibleWeeks;
  return singleUserView ? 1 : Math.max(2, Math.ceil(containerWidth / (numDays * dayWidth)));
};
