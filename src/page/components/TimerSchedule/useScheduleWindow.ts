import { useEffect, useLayoutEffect, useRef } from 'react';
import { gridCells } from '@/common/components/Schedule/Cell/gridCells';
import { PinTarget } from '@/common/components/Schedule/styles/PinTarget';
import { PlaceholderRow, RowGroup } from '@/common/components/Schedule/styles/rows';
import { useWindow } from '@/common/components/Schedule/Window/useWindow';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useTimerAppSelectorStrict } from '../../store/storeAccess';
import type { ScheduleHost } from './useScheduleHost';

/** Keeps the link lines out of the heads of rows and columns. */
const moveLinkClip = (left: number, top: number) => {
  const clip = document.getElementById('linkedTaskLineClip')?.firstElementChild;
  clip?.setAttribute('x', String(left));
  clip?.setAttribute('y', String(top));
};

/** Whether all is there that a week column shows. */
const useIsColumnFetched = ({ fetcher }: ScheduleHost) => {
  const { logMyTimeView, suvPersonId, suvWeek, dates } = useScheduleContext();
  const week = `${suvPersonId}:${dates.fromDescriptor(suvWeek, 0)}`;
  const isOwnTimeLoaded = useTimerAppSelectorStrict(
    ({ loggedTimes }) => !logMyTimeView || week in loggedTimes.fetchedLoggedTime,
  );
  return (colIdx: number) => isOwnTimeLoaded && fetcher.isColumnFetched(colIdx);
};

/**
 * The part of the host's grid that is in sight, as elements to place. Call it below the host, which
 * then isn't drawn anew for every scroll and every row height.
 */
export const useScheduleWindow = (host: ScheduleHost) => {
  const { cellsWrapper, rowMetas, singleUserView, viewType, setSuvHeight } = useScheduleContext();
  const linkedArrowTargetRef = useRef<SVGSVGElement>(null);
  const hasSideCells = !singleUserView || viewType === 'projects';

  const scheduleWindow = useWindow({
    containerWidth: host.containerWidth,
    containerHeight: host.height,
    containerY: host.containerY,
    rows: host.rows,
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
    onScroll: moveLinkClip,
    onVisibleRangeChange: host.onVisibleRangeChange,
  });

  const { rowsPositionManager, totalHeight } = scheduleWindow;
  const { boundsHelperRef } = host;
  useLayoutEffect(() => {
    boundsHelperRef.current = rowsPositionManager;
  }, [boundsHelperRef, rowsPositionManager]);
  useEffect(() => {
    if (singleUserView) setSuvHeight(totalHeight);
  }, [singleUserView, totalHeight, setSuvHeight]);

  return { ...scheduleWindow, linkedArrowTargetRef };
};
