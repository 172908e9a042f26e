import { type RefObject, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleViewType } from '@/common/state/appInfo';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { createRangeGetter, type RowPosition, type RowRange } from './createRangeGetter';
import { createRowHeightGetter, type RowHeightInputs } from './createRowHeightGetter';

export type RowsPositionManager = {
  /** One for each row, in their order. */
  bounds: readonly RowPosition[];
  getRowRange: (scrollTop: number) => RowRange;
  /** How far the row that stays in its place has moved against the positions before. */
  delta: number;
  /** Of all rows, and while one is held no less than before: else the list's end pulls them down. */
  totalHeight: number;
};

export type RowsPositionInputs = Omit<RowHeightInputs, 'cellsHeights'> & {
  containerHeight: number;
  rows: readonly ScheduleRow[];
  cells: CellStore;
  /** As it was last known. */
  scrollTop: number;
  /** Tells it to the pixel. */
  scrollWrapperRef?: RefObject<HTMLElement | null>;
  viewType: ScheduleViewType;
  suvWeek: number;
  /** The index of the row with which the pointer is busy: it isn't to slip away from under it. */
  getHeldRow?: () => number | undefined;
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

/** Rows that come or go above the view move none in it, unless it shows the first. */
const getMovement = (
  before: readonly RowPosition[],
  now: readonly RowPosition[],
  anchor: number,
): number => {
  const row = before[anchor];
  if (!row || anchor === 0) return 0;
  const places = [anchor, anchor + now.length - before.length];
  const next = places.map((place) => now[place]).find((each) => each?.id === row.id);
  return next ? next.offset - row.offset : 0;
};

const isSamePosition = (a: RowPosition, b: RowPosition | undefined): boolean =>
  a === b || (a.offset === b?.offset && a.size === b.size && a.id === b.id);

const areSamePositions = (a: readonly RowPosition[], b: readonly RowPosition[]): boolean =>
  a.length === b.length && a.every((position, index) => isSamePosition(position, b[index]));

const NO_ROWS = { bounds: [], totalHeight: 0 };

/** Renders anew for heights that move a row; most are as low as rows are anyway. */
const useMovingHeights = (cells: CellStore, movesRows: () => boolean) => {
  const [, setMovedAt] = useState(0);
  const follow = useCallbackRef((stamp: number) => {
    if (movesRows()) setMovedAt(stamp);
  });

  useEffect(() => {
    let latest = cells._heightsUpdatedAt;
    let isWaiting = false;
    const check = () => {
      isWaiting = false;
      if (latest) follow(latest);
    };
    const unsubscribe = cells._subscribeToHeightsUpdate((stamp) => {
      latest = stamp;
      if (isWaiting) return;
      isWaiting = true;
      // A cell that is read while rendering tells its height then, when no state may be set.
      queueMicrotask(check);
    });
    check();
    return () => {
      latest = 0;
      unsubscribe();
    };
  }, [cells, follow]);
};

export const useRowsPositionManager = (inputs: RowsPositionInputs): RowsPositionManager => {
  const { cells, rows, containerHeight, viewType, suvWeek } = inputs;
  const lastManager = useRef<Pick<RowsPositionManager, 'bounds' | 'totalHeight'>>(NO_ROWS);
  const anchor = findAnchor(lastManager.current.bounds, inputs.scrollTop);

  const measure = () => {
    const last = lastManager.current.bounds;
    const getRowHeight = createRowHeightGetter({ ...inputs, cellsHeights: cells._heights });
    const positions = placeRows(rows, last, anchor, getRowHeight);
    return areSamePositions(positions, last) ? last : positions;
  };
  const bounds = measure();
  useMovingHeights(cells, () => measure() !== lastManager.current.bounds);
  const heldRow = inputs.getHeldRow?.();
  const isHeld = heldRow !== undefined;
  const findStillRow = (last: readonly RowPosition[]) => {
    const top = last[anchor - 1];
    if (!top || bounds.length <= last.length || bounds[anchor - 1]?.id !== top.id) return anchor;
    // Rows that open below one that is partly in sight come into sight, too.
    const scrollTop = inputs.scrollWrapperRef?.current?.scrollTop ?? inputs.scrollTop;
    return top.offset + top.size > scrollTop ? anchor - 1 : anchor;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: another view or week is measured anew
  const manager = useMemo(() => {
    const last = lastManager.current;
    const end = bounds.at(-1);
    return {
      bounds,
      getRowRange: createRangeGetter(bounds, containerHeight),
      delta: getMovement(last.bounds, bounds, heldRow ?? findStillRow(last.bounds)),
      totalHeight: Math.max(end ? end.offset + end.size : 0, isHeld ? last.totalHeight : 0),
    };
  }, [bounds, containerHeight, viewType, suvWeek, isHeld]);

  useLayoutEffect(() => {
    lastManager.current = manager;
  }, [manager]);

  return manager;
};
