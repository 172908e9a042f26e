/** How far a month's label reaches past its day, on each side. */
export const CELL_OVERFLOW_PX = 2;

export const ACTIVE_MONTH_INDICATOR_OFFSET_TOP = -41;
export const ACTIVE_MONTH_INDICATOR_WIDTH = 74;
export const ACTIVE_MONTH_INDICATOR_OFFSET_LEFT = 2;

/** How far right of the grid's heads the cycles' titles stop. */
export const ACTIVE_MONTH_INDICATOR_TOTAL_COMPENSATION_LEFT =
  ACTIVE_MONTH_INDICATOR_WIDTH + ACTIVE_MONTH_INDICATOR_OFFSET_LEFT;
