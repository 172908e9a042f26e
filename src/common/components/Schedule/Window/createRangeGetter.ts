import type { RowId } from '@/common/dunavo/types/cell';

/** A row's place, in pixels from the top of the first row. */
export type RowPosition = { offset: number; size: number; id: RowId };

/** Without the row at `rowStop`. */
export type RowRange = { rowStart: number; rowStop: number };

const ROW_OVERSCAN = 1;

/** Finds the rows that the container shows, and one more on each side. */
export const createRangeGetter = (positions: readonly RowPosition[], containerHeight: number) => {
  const findStart = (top: number, after = -1) => {
    const index = positions.findIndex(({ offset }, place) => place > after && offset >= top);
    return index < 0 ? positions.length : index;
  };

  return (scrollTop: number): RowRange => {
    if (!containerHeight) return { rowStart: 0, rowStop: 0 };
    const first = Math.max(0, findStart(scrollTop) - 1);
    const end = findStart(scrollTop + containerHeight, first);
    return {
      rowStart: Math.max(0, first - ROW_OVERSCAN),
      rowStop: Math.min(positions.length, end + ROW_OVERSCAN),
    };
  };
};
