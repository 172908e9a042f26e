import { useLayoutEffect, useMemo, useRef } from 'react';
import { useCellsHeights } from '@/common/dunavo/Data/useCells/useCellsHeights';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleViewType } from '@/common/state/appInfo';
import { createRangeGetter, type RowPosition, type RowRange } from './createRangeGetter';
import { createRowHeightGetter, type RowHeightInputs } from './createRowHeightGetter';

export type RowsPositionManager = {
  /** One for each row, in their order. */
  bounds: readonly RowPosition[];
  getRowRange: (scrollTop: number) => RowRange;
  /** How far the row at the top of the view has moved against the positions before. */
  delta: number;
  totalHeight: number;
};

export type RowsPositionInputs = Omit<RowHeightInputs, 'cellsHeights'> & {
  containerHeight: number;
  rows: readonly ScheduleRow[];
  cells: CellStore;
  /** As it was last known. */
  scrollTop: number;
  viewType: ScheduleViewType;
  suvWeek: number;
};

const findAnchor = (positions: readonly RowPosition[], scrollTop: number): number =>
  Math.max(
    0,
    positions.findIndex(({ offset }) => offset >= scrollTop),
  );

/** Rows out of sight above the anchor stay as they were, so that sideways scrolling moves nothing. */
const placeRows = (
  rows: readonly ScheduleRow[],
  last: readonly RowPosition[],
  anchor: number,
  getRowHeight: (row: ScheduleRow) => number,
): RowPosition[] => {
  let offset = 0;
  return rows.map((row, index) => {
    const kept = index < anchor - 1 && last[index]?.id === row.id ? last[index] : undefined;
    const position = kept ?? { offset, size: getRowHeight(row), id: row.id };
    offset = position.offset + position.size;
    return position;
  });
};

export const useRowsPositionManager = (inputs: RowsPositionInputs): RowsPositionManager => {
  const { boundaryCol, containerY, hourHeight, numVisibleWeeks, scrollbarSize } = inputs;
  const { rows, containerHeight, singleUserView, viewType, suvWeek } = inputs;
  const cellsHeights = useCellsHeights(inputs.cells);
  const lastPositions = useRef<readonly RowPosition[]>([]);
  const anchor = findAnchor(lastPositions.current, inputs.scrollTop);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another view or week is measured anew
  const manager = useMemo(() => {
    const last = lastPositions.current;
    const getRowHeight = createRowHeightGetter({
      boundaryCol,
      cellsHeights,
      containerY,
      hourHeight,
      numVisibleWeeks,
      scrollbarSize,
      singleUserView,
    });
    const bounds = placeRows(rows, last, anchor, getRowHeight);
    const [before, now, end] = [last[anchor], bounds[anchor], bounds.at(-1)];
    return {
      bounds,
      getRowRange: createRangeGetter(bounds, containerHeight),
      delta: before && now ? now.offset - before.offset : 0,
      totalHeight: end ? end.offset + end.size : 0,
    };
  }, [
    boundaryCol,
    cellsHeights,
    containerY,
    hourHeight,
    numVisibleWeeks,
    scrollbarSize,
    singleUserView,
    rows,
    containerHeight,
    anchor,
    viewType,
    suvWeek,
  ]);

  useLayoutEffect(() => {
    lastPositions.current = manager.bounds;
  }, [manager]);

  return manager;
};
