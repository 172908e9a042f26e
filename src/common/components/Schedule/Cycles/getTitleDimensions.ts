import type { StandardCycleConfig } from './CycleConfig';
import { ACTIVE_MONTH_INDICATOR_TOTAL_COMPENSATION_LEFT } from './Cycles.constants';

export const MIN_DAYS_NEEDED_TO_RENDER_TITLE = 5;
export const MIN_DAYS_NEEDED_TO_RENDER_ICON = 1;

/** Where a cycle's title stands, and what of it finds room. */
export const getTitleDimensions = (
  { spanDays, totalDays, daysFromEndOfPreviousCycle }: StandardCycleConfig,
  dayWidth: number,
  leftStickyBoundary: number,
) => ({
  stickyLeft: leftStickyBoundary + ACTIVE_MONTH_INDICATOR_TOTAL_COMPENSATION_LEFT,
  hasRoomForName: spanDays >= MIN_DAYS_NEEDED_TO_RENDER_TITLE,
  hasRoomForIcon: spanDays >= MIN_DAYS_NEEDED_TO_RENDER_ICON,
  spaceBetweenCycles: Math.max(0, daysFromEndOfPreviousCycle) * dayWidth,
  cycleWidth: totalDays * dayWidth,
});
