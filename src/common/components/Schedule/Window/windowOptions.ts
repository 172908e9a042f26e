import type { ReactNode, RefObject } from 'react';
import type { RowMetas } from '@/common/dunavo/Data/rowMetas/RowMetas';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { GridActions } from '../types/GridActions';
import type { MainCellProps, WindowRenderers } from './renderers';
import type { RowsPositionManager } from './useRowsPositionManager';
import type { WindowRangesInputs } from './useWindowRanges';

/** What the host of a schedule hands to its window. Sizes are those of the scroll container. */
export type WindowOptions = Pick<WindowRangesInputs, 'animations'> &
  Partial<Pick<WindowRangesInputs, 'onVisibleRangeChange' | 'onScroll' | 'getHeldRow'>> & {
    containerWidth: number;
    containerHeight: number;
    containerY: number;
    rows: readonly ScheduleRow[];
    rowMetas: RowMetas;
    cells: CellStore;
    renderers: WindowRenderers;
    renderersConfig?: { pinTarget?: { isSideMenuDisplayed?: boolean } };
    actions: GridActions;
    helpers: { isColumnFetched: (colIdx: number) => boolean };
    disableTooltips: RefObject<boolean>;
    /** The key of the row that is being moved. */
    draggedRowId?: string | null;
    draggedRowGroupRef: RefObject<HTMLDivElement | null>;
    linkedArrowTargetRef: MainCellProps['linkedArrowTargetRef'];
  };

export type ScheduleWindow = {
  elements: { top: ReactNode[]; side: ReactNode[]; main: ReactNode[] };
  totalHeight: number;
  totalWidth: number;
  rowsPositionManager: RowsPositionManager;
};

/** What the window reads of the schedule. */
export type WindowContext = Pick<
  ScheduleContextValue,
  | 'baseColOffset'
  | 'numCols'
  | 'numDays'
  | 'dayWidth'
  | 'hourHeight'
  | 'dates'
  | 'logMyTimeView'
  | 'logTimeViewType'
  | 'suvPersonId'
  | 'timeRange'
  | 'timeRangeSettings'
  | 'viewType'
>;
