import { useEffect, useMemo } from 'react';
import { useLinearCyclesIntegrationConfig } from '@/common/api3/cyclesIntegration';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { getNumVisibleWeeks } from '@/common/dunavo/view/getNumVisibleWeeks';
import { useToday } from '@/libs/hooks/useToday';
import { noop } from '@/libs/utils/noop';
import { useSideColumnWidth } from '../hooks/useSideColumnWidth';
import { useViewportSettersContext } from '../util/ViewportContext';
import { buildRowGroup } from './buildRowGroup';
import { buildTopRow } from './buildTopRow';
import { buildWindowRows } from './buildWindowRows';
import { useInfiniteSizerEffect } from './useInfiniteSizerEffect';
import { useScrollOnPaper } from './useScrollOnPaper';
import { useVisibleDateRangeOnSchedule } from './useVisibleDateRangeOnSchedule';
import { useWindowRanges } from './useWindowRanges';
import type { ScheduleWindow, WindowOptions } from './windowOptions';

/** Rows above and below the visible ones whose heads are drawn. */
export const STICKY_ROW_OVERSCAN_COUNT = 8;
const BORDERS = 2;
/** In px: so near to the edge of the view, the dates of a project row become one label. */
const STICKY_DATES_MARGIN = 80;

/** Tells the rest of the viewport what the window knows, when that changes. */
const usePublishedViewport = (boundaryCol: number, heightsUpdatedAt: number) => {
  const { setBoundaryCol, setHeightsUpdatedAt } = useViewportSettersContext();
  useEffect(() => setBoundaryCol(boundaryCol), [boundaryCol, setBoundaryCol]);
  useEffect(() => setHeightsUpdatedAt(heightsUpdatedAt), [heightsUpdatedAt, setHeightsUpdatedAt]);
};

/** The part of the schedule grid that its scroll container shows, as elements to place in it. */
export const useWindow = (options: WindowOptions): ScheduleWindow => {
  const { cells, rows, containerWidth, onScroll = noop, onVisibleRangeChange = noop } = options;
  const context = useScheduleContext();
  const { numDays, dayWidth, numCols } = context;
  const today = useToday();
  const { linearCyclesIntegrationConfig } = useLinearCyclesIntegrationConfig();
  const colWidth = numDays * dayWidth;
  const totalWidth = colWidth * numCols;

  // First, so that the ranges are those of the place to which it scrolls.
  useInfiniteSizerEffect({ ...context, containerWidth, colWidth });
  const { colRange, rowRange, rowsPositionManager, boundaryCol } = useWindowRanges({
    ...context,
    ...options,
    onScroll,
    onVisibleRangeChange,
    colWidth,
    // Heights are kept for the engine's blocks, also where the container leaves room for a panel.
    numVisibleWeeks: cells._builder?.numVisibleWeeks ?? getNumVisibleWeeks(context, containerWidth),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing has moved before one of them changes
  const heightsUpdatedAt = useMemo(() => cells._heightsUpdatedAt, [context, rowsPositionManager]);
  usePublishedViewport(boundaryCol, heightsUpdatedAt);
  const sideColumnWidth = useSideColumnWidth(context.singleUserView);
  useScrollOnPaper(context.scrollWrapperRef, sideColumnWidth);
  const visibleDates = useVisibleDateRangeOnSchedule({
    margin: STICKY_DATES_MARGIN,
    leftStickyBoundary: sideColumnWidth,
    disabled: context.viewType !== 'projects',
  });

  const { bounds, totalHeight } = rowsPositionManager;
  const inputs = { options, context, colWidth, totalWidth, totalHeight, visibleDates, today };
  const windowRows = buildWindowRows({
    ...options,
    ...colRange,
    ...(context.printMode ? { rowStart: 0, rowStop: rows.length } : rowRange),
    overscan: STICKY_ROW_OVERSCAN_COUNT,
  });

  return {
    elements: {
      top: buildTopRow({
        ...context,
        ...options,
        ...colRange,
        totalHeight,
        showCycles: Boolean(linearCyclesIntegrationConfig?.active),
      }),
      // The heads of rows stand inside their groups.
      side: [],
      main: windowRows.flatMap((windowRow) => {
        const [row, position] = [rows[windowRow.rowIdx], bounds[windowRow.rowIdx]];
        return row && position ? buildRowGroup(inputs, { ...windowRow, row, position }) : [];
      }),
    },
    totalHeight: totalHeight - BORDERS,
    totalWidth,
    rowsPositionManager,
  };
};
