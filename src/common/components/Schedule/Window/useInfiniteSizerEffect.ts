import { useLayoutEffect, useRef } from 'react';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { type GridColumns, getDayAt, getLeftOfDay } from '@/common/dunavo/util/dayColumns';
import { getScrollbarSize } from '@/common/dunavo/util/getScrollbarSize';
import { useSameRecord } from '@/common/dunavo/util/useSameRecord';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useEventListenerOnElement } from '@/libs/hooks/useEventListenerOnElement';

/** Week columns that are added at a time. */
const SCROLL_ADJUSTMENT_COLS = 50;
export const roundUpToWidening = (columns: number): number =>
  Math.ceil(columns / SCROLL_ADJUSTMENT_COLS) * SCROLL_ADJUSTMENT_COLS;
/** So near to an end, in columns, the grid grows. */
const END_ZONE = 2;
const PASSIVE = { passive: true };

type SizerInputs = Pick<
  ScheduleContextValue,
  | 'scrollWrapperRef'
  | 'numCols'
  | 'setNumCols'
  | 'baseColOffset'
  | 'setBaseColOffset'
  | 'logMyTimeView'
  | 'dates'
  | 'dayWidth'
  | 'numDays'
> & { containerWidth: number; colWidth: number };

/** Where the day that stands at `left` stands in other columns, as much of it out of sight. */
const findInColumns = (columns: GridColumns, before: GridColumns, left: number): number => {
  const { dayWidth } = columns;
  const rest = ((left % before.dayWidth) * dayWidth) / before.dayWidth;
  return getLeftOfDay(columns, getDayAt(before, left)) + rest;
};

/** Keeps the days that the user sees in their place while the columns around them change. */
const useDaysInPlace = (inputs: SizerInputs) => {
  const { scrollWrapperRef, logMyTimeView, colWidth } = inputs;
  const { baseColOffset, dates, dayWidth, numDays } = inputs;
  const columns = useSameRecord<GridColumns>({ baseColOffset, dates, dayWidth, numDays });
  const before = useRef<GridColumns>(undefined);
  const isOther = before.current && before.current !== columns;
  // Read before they are drawn: a narrower grid may end left of this place.
  const scrollLeft = (isOther && scrollWrapperRef.current?.scrollLeft) || 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each set of columns
  useLayoutEffect(() => {
    const container = scrollWrapperRef.current;
    if (logMyTimeView || !container) {
      before.current = undefined;
      return;
    }
    container.scrollLeft = before.current
      ? findInColumns(columns, before.current, scrollLeft)
      : container.scrollLeft + SCROLL_ADJUSTMENT_COLS * colWidth + 1;
    before.current = columns;
  }, [columns, logMyTimeView]);
};

/** Adds columns to a grid that is scrolled near one of its ends. */
export const useInfiniteSizerEffect = (inputs: SizerInputs) => {
  const { scrollWrapperRef, colWidth, numCols, baseColOffset, logMyTimeView } = inputs;
  const press = useRef({ isOnScrollbar: false, isWaiting: false });
  useDaysInPlace(inputs);

  const extendLeft = () =>
    inputs.setBaseColOffset(Math.max(0, baseColOffset - SCROLL_ADJUSTMENT_COLS));

  const onScroll = useCallbackRef(() => {
    const scrollLeft = scrollWrapperRef.current?.scrollLeft ?? 0;
    // A time range far after the last column can be scrolled to at once.
    const missing = (scrollLeft + inputs.containerWidth) / colWidth + END_ZONE - numCols;
    if (missing > 0) inputs.setNumCols(numCols + roundUpToWidening(missing));
    if (scrollLeft >= END_ZONE * colWidth) return;
    // Else a thumb that is held at the left end would load weeks without end.
    if (press.current.isOnScrollbar) press.current.isWaiting = true;
    else extendLeft();
  });
  const onMouseDown = useCallbackRef((event: Event) => {
    const scrollbarTop = window.innerHeight - getScrollbarSize();
    press.current.isOnScrollbar = (event as MouseEvent).clientY > scrollbarTop;
  });
  const onMouseUp = useCallbackRef(() => {
    const { isWaiting } = press.current;
    press.current = { isOnScrollbar: false, isWaiting: false };
    if (isWaiting) extendLeft();
  });

  const options = { disabled: logMyTimeView };
  useEventListenerOnElement(scrollWrapperRef, 'scroll', onScroll, PASSIVE, options);
  useEventListenerOnElement(scrollWrapperRef, 'mousedown', onMouseDown, undefined, options);
  useEventListenerOnElement(scrollWrapperRef, 'mouseup', onMouseUp, undefined, options);
};
