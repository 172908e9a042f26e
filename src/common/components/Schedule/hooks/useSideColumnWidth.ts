import { NARROW_SIDE_COLUMN_WIDTH, SIDE_COLUMN_WIDTH } from '../styles/layout';
import { useIsNarrowWindow } from './useIsNarrowWindow';

/** What the heads of the rows cover of the grid, in px; a single person's row has none. */
export const useSideColumnWidth = (singleUserView?: boolean): number => {
  const isNarrow = useIsNarrowWindow();
  if (singleUserView) return 0;
  return isNarrow ? NARROW_SIDE_COLUMN_WIDTH : SIDE_COLUMN_WIDTH;
};
