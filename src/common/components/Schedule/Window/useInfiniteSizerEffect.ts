import { useLayoutEffect, useRef } from 'react';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { type GridColumns, getDayAt, getLeftOfDay } from '@/common/dunavo/util/dayColumns';
import { getScrollbarSize } from '@/common/dunavo/util/getScrollbarSize';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useEventListenerOnElement } from '@/libs/hooks/useEventListenerOnElement';

/** Week columns that are added at a time. */
export const SCROLL_ADJUSTMENT_COLS = 50;
export const roundUpToWidening = (columns: number): number =>
  Math.ceil(columns / SCROLL_ADJUSTMENT_COLS) * SCROLL_ADJUSTMENT_COLS;
/** So near to an end, in columns, the grid grows. */
const END_ZONE = 2;
const PASSIVE = { passive: true };

/** Needed only where weeks may get other days, or days another width. */
type ShownDays =
  | Pick<ScheduleContextValue, 'dates' | 'dayWidth' | 'numDays'>
  | { dates?: undefined; dayWidth?: undefined; numDays?: undefined };

type SizerInputs = Pick<
  ScheduleContextValue,
  | 'scrollWrapperRef'
  | 'numCols'
  | 'setNumCols'
  | 'baseColOffset'
  | 'setBaseColOffset'
  | 'logMyTimeView'
> &
  ShownDays & { containerWidth: number; colWidth: number };

/** Where the day that stands at `left` stands in other columns, as much of it out of sight. */
const findInColumns = (columns: GridColumns, before: GridColumns, left: number): number => {
  const { dayWidth } = columns;
  const rest = ((left % before.dayWidth) * dayWidth) / before.dayWidth;
  return getLeftOfDay(columns, getDayAt(before, left)) + rest;
};

const hasSameDays = (a: ShownDays, b: ShownDays): boolean =>
  a.dates === b.dates && a.dayWidth === b.dayWidth && a.numDays === b.numDays;

/** Keeps the days that the user sees in their place while the columns around them change. */
const useDaysInPlace = (inputs: SizerInputs) => {
  const { scrollWrapperRef, baseColOffset, logMyTimeView, colWidth } = inputs;
  const before = useRef<SizerInputs>(undefined);
  const hasOtherDays = before.current && !hasSameDays(before.current, inputs);
  // Read before they are drawn: a narrower grid may end left of this place.
  const scrollLeft = (hasOtherDays && scrollWrapperRef.current?.scrollLeft) || 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each set of columns
  useLayoutEffect(() => {
    const container = scrollWrapperRef.current;
    const last = before.current;
    before.current = logMyTimeView || !container ? undefined : inputs;
    if (logMyTimeView || !container) return;
    if (hasOtherDays && inputs.dates && last?.dates) {
      container.scrollLeft = findInColumns(inputs, last, scrollLeft);
      return;
    }
    const added = last ? last.baseColOffset - baseColOffset : SCROLL_ADJUSTMENT_COLS;
    container.scrollLeft += added * colWidth + 1;
  }, [baseColOffset, inputs.dates, inputs.dayWidth, inputs.numDays, logMyTimeView]);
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
