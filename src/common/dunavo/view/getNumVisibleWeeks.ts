type Grid = {
  singleUserView: boolean;
  /** Visible days of a week, and their width in pixels. */
  numDays: number;
  dayWidth: number;
};

/** How many week columns share one row height: those that fit side by side, two at least. */
export const getNumVisibleWeeks = (
  { singleUserView, numDays, dayWidth }: Grid,
  windowWidth: number,
): number => (singleUserView ? 1 : Math.max(2, Math.ceil(windowWidth / (numDays * dayWidth))));
