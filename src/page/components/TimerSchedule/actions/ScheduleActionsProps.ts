import type { Dispatch, RefObject, SetStateAction } from 'react';
import type { DragItemRecord, LinkInfo } from '@/common/components/Schedule/types/ScheduleActions';
import type { ContextMenuPosition } from '@/common/components/Schedule/util/ContextMenu';
import type { Autoscroller } from '@/common/components/Schedule/Window/useAutoscroller';
import type { RowsPositionManager } from '@/common/components/Schedule/Window/useRowsPositionManager';
import type { VisibleRange } from '@/common/components/Schedule/Window/useWindowRanges';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { CellsDispatch } from '@/common/dunavo/types/reducer';
import type { getDunavoReduxData } from '@/common/selectors/dunavo';
import type { AppDispatch } from '@/common/state/appThunk';
import type { TaskEditMode } from '@/libs/constants/tasks';
import type { Confirm } from './DialogRequests';
import type {
  DragInfo,
  MousePosition,
  PersonCardDragInfo,
  ResizeInfo,
  SelectedItems,
  SplitInfo,
} from './GestureRecords';

export type ScheduleReduxData = ReturnType<typeof getDunavoReduxData>;

type ContextInputs = Pick<
  ScheduleContextValue,
  | 'dates'
  | 'dayWidth'
  | 'hourHeight'
  | 'numDays'
  | 'viewType'
  | 'scrollWrapperRef'
  | 'baseColOffset'
  | 'setBaseColOffset'
  | 'numCols'
  | 'setNumCols'
  | 'setFetchDataEnabled'
  | 'suvSingleDay'
  | 'logTimeView'
  | 'suvPersonId'
  | 'setSuvPersonId'
  | 'setTimeRange'
>;

/** What saving an edit takes. */
export type PersistProps = {
  confirm: Confirm;
  dates: ScheduleContextValue['dates'];
  reduxDispatch: AppDispatch;
  reduxData: ScheduleReduxData;
  cells: CellStore;
  dispatch: CellsDispatch;
  setSelectedItems: Dispatch<SetStateAction<SelectedItems>>;
  actionMode: TaskEditMode;
};

/**
 * What the host gives to the actions of its schedule. The records in references outlive every
 * rebuild of the actions, and so carry a gesture on.
 */
export type ScheduleActionsProps = ContextInputs &
  PersistProps & {
    /** The drag of a row's head changes this very list, and stamps it. */
    rows: ScheduleRow[] & { _customSortUpdatedAt?: number };

    mousePositionRef: RefObject<MousePosition>;
    dragInfo: RefObject<DragInfo>;
    resizeInfo: RefObject<ResizeInfo>;
    splitInfo: RefObject<SplitInfo>;
    personCardDragInfo: RefObject<PersonCardDragInfo | null>;

    selectedItems: SelectedItems;
    setActionMode: (mode: TaskEditMode) => void;
    linkInfo: LinkInfo;
    setLinkInfo: (linkInfo: LinkInfo) => void;
    setDragItem: (dragItem?: DragItemRecord | null) => void;
    setContextMenuPosition: (position: ContextMenuPosition | null) => void;

    autoscroller: Autoscroller;
    animations: { enable: () => void; disable: () => void };
    disableTooltips: RefObject<boolean>;

    /** Pixels. */
    containerX?: number;
    cornerWidth: number;
    cornerHeight: number;
    height: number;

    visibleRangeRef: RefObject<VisibleRange | null>;
    boundsHelperRef: RefObject<RowsPositionManager | null>;
    draggedRowGroupRef: RefObject<HTMLDivElement | null>;
    setDraggedRowId: (rowId: string | null) => void;
    forceUpdate: () => void;

    logMyTimeView?: boolean;
  };
