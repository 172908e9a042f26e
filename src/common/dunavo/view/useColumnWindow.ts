import { useState } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';

/** Weeks before the current one at which the grid begins; it goes on as many after it. */
export const BASE_SCROLL_OFFSET_WEEKS = 50;

/** The weeks that the grid lays out. */
export const useColumnWindow = (dates: DatesManager) => {
  const [baseColOffset, setBaseColOffset] = useState(
    () => dates.getCurrentWeek() - BASE_SCROLL_OFFSET_WEEKS,
  );
  const [numCols, setNumCols] = useState(2 * BASE_SCROLL_OFFSET_WEEKS);

  return { baseColOffset, setBaseColOffset, numCols, setNumCols };
};
