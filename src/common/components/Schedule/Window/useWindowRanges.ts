import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { RowRange } from './createRangeGetter';
import { type RowsPositionInputs, useRowsPositionManager } from './useRowsPositionManager';

/** Main cells drawn beyond the visible ones, on each side. */
export const COL_OVERSCAN = 1;
const ANIMATION_PAUSE_MS = 500;

/** Week columns, without the one at `colStop`. */
export type ColRange = { colStart: number; colStop: number };
export type VisibleRange = ColRange & RowRange;

export type WindowRangesInputs = Omit<RowsPositionInputs, 'boundaryCol' | 'scrollTop'> & {
  scrollWrapperRef: RefObject<HTMLElement | null>;
  colWidth: number;
  containerWidth: number;
  baseColOffset: number;
  numCols: number;
  printMode: boolean;
  onVisibleRangeChange: (range: VisibleRange) => void;
  onScroll: (scrollLeft: number, scrollTop: number) => void;
  animations: { enable: () => void; disable: () => void };
};

const findColRange = (inputs: WindowRangesInputs, scrollLeft: number): ColRange => {
  const { colWidth, containerWidth, baseColOffset, numCols } = inputs;
  const first = Math.floor(scrollLeft / colWidth);
  const last = Math.ceil((scrollLeft + containerWidth) / colWidth);
  return {
    colStart: baseColOffset + Math.max(0, first - COL_OVERSCAN),
    colStop: baseColOffset + Math.min(numCols, last + COL_OVERSCAN),
  };
};

/** Keeps rows from gliding while the user scrolls sideways. */
const useAnimationPause = ({ animations }: WindowRangesInputs) => {
  const lastScrollLeft = useRef(0);
  const pauseEnd = useRef<ReturnType<typeof setTimeout>>(undefined);

  return (scrollLeft: number) => {
    if (scrollLeft === lastScrollLeft.current) return;
    lastScrollLeft.current = scrollLeft;
    if (pauseEnd.current === undefined) animations.disable();
    else clearTimeout(pauseEnd.current);
    // Goes on when the window closes, as the switch may outlive it.
    pauseEnd.current = setTimeout(() => {
      pauseEnd.current = undefined;
      animations.enable();
    }, ANIMATION_PAUSE_MS);
  };
};

/** Which rows and columns the scroll container shows; without one, those of the first drawing. */
export const useWindowRanges = (inputs: WindowRangesInputs) => {
  const { scrollWrapperRef, baseColOffset, numCols, numVisibleWeeks } = inputs;
  const [colRange, setColRange] = useState({
    colStart: baseColOffset,
    colStop: baseColOffset + numCols,
  });
  const [rowRange, setRowRange] = useState({ rowStart: 0, rowStop: 0 });
  // Where the first row begins that isn't above the view. Another one draws anew, as rows above it
  // keep their heights until they come into sight.
  const [scrollTop, setScrollTop] = useState(0);
  const isReported = useRef(false);
  const pauseAnimations = useAnimationPause(inputs);

  const boundaryCol = Math.floor(colRange.colStart / numVisibleWeeks) * numVisibleWeeks;
  const rowsPositionManager = useRowsPositionManager({
    ...inputs,
    boundaryCol,
    scrollTop,
  });

  const followScroll = useCallbackRef(() => {
    const container = scrollWrapperRef.current;
    // Paper shows what was in sight before, and isn't scrolled.
    if (!container || inputs.printMode) return;
    const { scrollLeft, scrollTop: top } = container;
    const { bounds } = rowsPositionManager;
    const cols = findColRange(inputs, scrollLeft);
    const rows = rowsPositionManager.getRowRange(top);
    const hasNewCols = cols.colStart !== colRange.colStart || cols.colStop !== colRange.colStop;
    const hasNewRows = rows.rowStart !== rowRange.rowStart || rows.rowStop !== rowRange.rowStop;

    if (hasNewCols) setColRange(cols);
    if (hasNewRows) setRowRange(rows);
    setScrollTop((bounds.find(({ offset }) => offset >= top) ?? bounds.at(-1))?.offset ?? 0);
    inputs.onScroll(scrollLeft, top);
    // The first range is news, even where it is the one assumed before there was a container.
    if (hasNewCols || hasNewRows || !isReported.current) {
      isReported.current = true;
      inputs.onVisibleRangeChange({ ...cols, ...rows });
    }
    pauseAnimations(scrollLeft);
  });

  const { delta } = rowsPositionManager;
  // Read before the rows are drawn: lower ones may end above this place.
  const topBefore = delta ? (scrollWrapperRef.current?.scrollTop ?? 0) : 0;
  // Before the browser paints, so that the row at the top stays where the user sees it, and first, so
  // that the ranges are those of the new place.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each movement
  useLayoutEffect(() => {
    if (scrollWrapperRef.current && delta) scrollWrapperRef.current.scrollTop = topBefore + delta;
  }, [scrollWrapperRef, rowsPositionManager]);

  const { colWidth, containerWidth, printMode } = inputs;
  // biome-ignore lint/correctness/useExhaustiveDependencies: new positions and sizes show other cells
  useLayoutEffect(() => {
    const container = scrollWrapperRef.current;
    followScroll();
    container?.addEventListener('scroll', followScroll, { passive: true });
    return () => container?.removeEventListener('scroll', followScroll);
  }, [
    scrollWrapperRef,
    rowsPositionManager,
    followScroll,
    colWidth,
    containerWidth,
    baseColOffset,
    numCols,
    printMode,
  ]);

  return { colRange, rowRange, rowsPositionManager, boundaryCol };
};
