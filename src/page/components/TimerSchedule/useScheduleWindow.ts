import { type RefObject, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { PinTarget } from '@/common/components/Schedule/styles/PinTarget';
import { PlaceholderRow, RowGroup } from '@/common/components/Schedule/styles/rows';
import type { WindowRenderers } from '@/common/components/Schedule/Window/renderers';
import { useWindow } from '@/common/components/Schedule/Window/useWindow';
import type { ScheduleWindow } from '@/common/components/Schedule/Window/windowOptions';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useTimerAppSelectorStrict } from '../../store/storeAccess';
import { useRangeFetch } from './useRangeFetch';
import type { ScheduleHost } from './useScheduleHost';

/** What draws the cells. */
export type GridCells = Pick<WindowRenderers, 'main' | 'top' | 'side'>;

const NOTHING_YET: ScheduleWindow['elements'] = { top: [], side: [], main: [] };

/** Keeps the link lines out of the heads of rows and columns; gives what follows the scrolling. */
const useLinkClip = (surfaceRef: RefObject<SVGSVGElement | null>) => {
  const place = useRef({ x: 0, y: 0 });
  const move = useCallbackRef(() => {
    // Whenever it moves, the browser lays the page out.
    if (!surfaceRef.current?.querySelector('g')) return;
    const clip = document.getElementById('linkedTaskLineClip')?.firstElementChild;
    clip?.setAttribute('x', String(place.current.x));
    clip?.setAttribute('y', String(place.current.y));
  });
  useEffect(() => {
    const links = new MutationObserver(move);
    if (surfaceRef.current) links.observe(surfaceRef.current, { childList: true });
    return () => links.disconnect();
  }, [surfaceRef, move]);

  return (x: number, y: number) => {
    place.current = { x, y };
    move();
  };
};

/** Whether all is there that a week column shows. */
const useIsColumnFetched = ({ fetcher }: ScheduleHost) => {
  const { logMyTimeView, suvPersonId, suvWeek, dates } = useScheduleContext();
  const week = `${suvPersonId}:${dates.fromNum(7 * suvWeek)}`;
  const isOwnTimeLoaded = useTimerAppSelectorStrict(
    ({ loggedTimes }) => !logMyTimeView || week in loggedTimes.fetchedLoggedTime,
  );
  return (colIdx: number) => isOwnTimeLoaded && fetcher.isColumnFetched(colIdx);
};

/** Scheduled records last two years at most. */
const LONGEST_RECORD_WEEKS = 104;

/** The dates of the weeks that the grid lays out are ready before it scrolls to them. */
const useDatesAhead = () => {
  const { dates, baseColOffset, numCols } = useScheduleContext();
  useEffect(() => {
    const first = Math.max(0, baseColOffset - LONGEST_RECORD_WEEKS);
    dates.ensureRange(first, baseColOffset + numCols + LONGEST_RECORD_WEEKS);
  }, [dates, baseColOffset, numCols]);
};

const NO_ROWS: ScheduleHost['rows'] = [];

/** A drag re-orders the host's list in place; the window sees changes in new lists alone. */
const useShownRows = ({ rows }: ScheduleHost) => {
  const { singleUserView, suvPersonId, viewType } = useScheduleContext();
  const { _customSortUpdatedAt } = rows;
  const shown = useMemo(
    () => (_customSortUpdatedAt ? [...rows] : rows),
    [rows, _customSortUpdatedAt],
  );
  // The host then has everybody's, none of which are the user's own.
  const isNobodys = singleUserView && viewType === 'people' && !suvPersonId;
  return isNobodys ? NO_ROWS : shown;
};

/** A row that is taken up loses its place in the window; this gives it back before it is seen. */
const useDraggedRowPlace = ({ draggedRowId, personCardDragInfo, actions }: ScheduleHost) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each row
  useLayoutEffect(() => {
    if (draggedRowId) actions.onPersonCardDrag([0, personCardDragInfo.current?.prevDelta ?? 0]);
  }, [draggedRowId]);
};

/** Before its scroll container is there, the window gives the heads of two years of weeks. */
const useElementsInSight = (elements: ScheduleWindow['elements']) => {
  const { scrollWrapperRef } = useScheduleContext();
  const [isPlaced, setIsPlaced] = useState(false);
  useLayoutEffect(() => {
    if (scrollWrapperRef.current) setIsPlaced(true);
  }, [scrollWrapperRef]);
  return isPlaced ? elements : NOTHING_YET;
};

/**
 * The part of the host's grid that is in sight, as elements to place. Call it below the host, which
 * then isn't drawn anew for every scroll and every row height.
 */
export const useScheduleWindow = (host: ScheduleHost, gridCells: GridCells) => {
  const { cellsWrapper, rowMetas, singleUserView, viewType, setSuvHeight } = useScheduleContext();
  useDatesAhead();
  const linkedArrowTargetRef = useRef<SVGSVGElement>(null);
  const hasSideCells = !singleUserView || viewType === 'projects';

  const scheduleWindow = useWindow({
    containerWidth: host.containerWidth,
    containerHeight: host.height,
    containerY: host.containerY,
    rows: useShownRows(host),
    rowMetas,
    cells: cellsWrapper.cells,
    renderers: {
      ...gridCells,
      side: hasSideCells && gridCells.side,
      rowGroup: RowGroup,
      placeholderRow: PlaceholderRow,
      pinTarget: PinTarget,
    },
    renderersConfig: { pinTarget: { isSideMenuDisplayed: singleUserView } },
    actions: host.actions,
    helpers: { isColumnFetched: useIsColumnFetched(host) },
    animations: host.animations,
    disableTooltips: host.disableTooltips,
    draggedRowId: host.draggedRowId,
    draggedRowGroupRef: host.draggedRowGroupRef,
    linkedArrowTargetRef,
    getHeldRow: host.actions.getHeldRow,
    onScroll: useLinkClip(linkedArrowTargetRef),
    onVisibleRangeChange: useRangeFetch(host.fetcher, host.visibleRangeRef),
  });

  const { elements, rowsPositionManager, totalHeight } = scheduleWindow;
  const { boundsHelperRef } = host;
  const followGrid = useCallbackRef(host.actions.onGridMove);
  useLayoutEffect(() => {
    boundsHelperRef.current = rowsPositionManager;
    followGrid();
  }, [boundsHelperRef, rowsPositionManager, followGrid]);
  useDraggedRowPlace(host);
  useEffect(() => {
    if (singleUserView) setSuvHeight(totalHeight);
  }, [singleUserView, totalHeight, setSuvHeight]);

  return { ...scheduleWindow, elements: useElementsInSight(elements), linkedArrowTargetRef };
};
