import { useEffect, useState } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';

/** Weeks before the current one at which the grid begins; it goes on as many after it. */
export const BASE_SCROLL_OFFSET_WEEKS = 50;
/** Scheduled records last two years at most. */
const LONGEST_RECORD_WEEKS = 104;

/** The weeks that the grid lays out; their dates are ready before it scrolls to them. */
export const useColumnWindow = (dates: DatesManager) => {
  const [baseColOffset, setBaseColOffset] = useState(
    () => dates.getCurrentWeek() - BASE_SCROLL_OFFSET_WEEKS,
  );
  const [numCols, setNumCols] = useState(2 * BASE_SCROLL_OFFSET_WEEKS);

  useEffect(() => {
    const first = Math.max(0, baseColOffset - LONGEST_RECORD_WEEKS);
    dates.ensureRange(first, baseColOffset + numCols + LONGEST_RECORD_WEEKS);
  }, [dates, baseColOffset, numCols]);

  return { baseColOffset, setBaseColOffset, numCols, setNumCols };
};
