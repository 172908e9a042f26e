import { useLayoutEffect, useRef } from 'react';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { getScrollbarSize } from '@/common/dunavo/util/getScrollbarSize';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useEventListenerOnElement } from '@/libs/hooks/useEventListenerOnElement';

/** Week columns that are added at a time. */
export const SCROLL_ADJUSTMENT_COLS = 50;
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
> & { containerWidth: number; colWidth: number };

/** Keeps the columns that the user sees in their place while others come in before them. */
const useColumnsInPlace = (inputs: SizerInputs) => {
  const { scrollWrapperRef, baseColOffset, logMyTimeView, colWidth } = inputs;
  const lastBase = useRef<number>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another column width moves nothing
  useLayoutEffect(() => {
    const container = scrollWrapperRef.current;
    if (logMyTimeView || !container) {
      lastBase.current = undefined;
      return;
    }
    const added =
      lastBase.current === undefined ? SCROLL_ADJUSTMENT_COLS : lastBase.current - baseColOffset;
    lastBase.current = baseColOffset;
    container.scrollLeft += added * colWidth + 1;
  }, [baseColOffset, logMyTimeView]);
};

/** Adds columns to a grid that is scrolled near one of its ends. */
export const useInfiniteSizerEffect = (inputs: SizerInputs) => {
  const { scrollWrapperRef, colWidth, numCols, baseColOffset, logMyTimeView } = inputs;
  const press = useRef({ isOnScrollbar: false, isWaiting: false });
  useColumnsInPlace(inputs);

  const extendLeft = () =>
    inputs.setBaseColOffset(Math.max(0, baseColOffset - SCROLL_ADJUSTMENT_COLS));

  const onScroll = useCallbackRef(() => {
    const scrollLeft = scrollWrapperRef.current?.scrollLeft ?? 0;
    if (scrollLeft + inputs.containerWidth + END_ZONE * colWidth > colWidth * numCols) {
      inputs.setNumCols(numCols + SCROLL_ADJUSTMENT_COLS);
    }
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
