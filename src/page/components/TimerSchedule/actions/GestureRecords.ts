import type { ResizeSide } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem, RowId } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { DragItem, Side } from '@/common/dunavo/types/reducer';
import type { DateText } from '@/libs/types/dateText';
import type { DaySpan } from '@/libs/types/daySpan';

/** The pointer over the grid: a new record for each day and row. Empty until it has moved there. */
export type MousePosition = {
  /** Week column. */
  colIdx?: number;
  /** Visible day within the week. */
  subCol?: number;
  rowIdx?: number;
  /** In px from the first column and from the first row, of the last move within the day. */
  rawX?: number;
  rawY?: number;
  y?: number;
  clientX?: number;
  clientY?: number;
  /** What a link arrow would attach to. */
  eligibleLinkTarget?: CellItem | null;
};

/** The selection that a press on an empty cell or on the header row draws out. */
export type CreationSelection = ScheduleEntity &
  DaySpan & {
    /** The project under which the person's row stands. */
    projectViewProjectId?: number;
  };

/** One from a side panel isn't in the cells before the pointer has left the panel. */
export type DragInfoItem = DragItem & {
  isSidebarItem?: boolean;
  hasLeftSidebar?: boolean;
  /** In hours. */
  h?: number;
};

/** A press on empty cells (`isCreating`), or the drag of items. */
export type DragInfo = {
  startMousePosition?: MousePosition;
  isCreating?: boolean;
  endMousePosition?: MousePosition;
  entity?: CreationSelection;
  /** Of the row that was pressed; 0 for the header row. */
  rowId?: RowId | 0;
  upHandler?: (event: MouseEvent) => void;
  items?: DragInfoItem[];
  /** Days moved; at the start, how far into the item it was pressed. */
  dayDelta?: number;
  /** The pressed day. */
  dayStart?: DateText;
  /** Of the row that the items are over. */
  curRowIdx?: number;
  priorityUpdates?: object;
  /** Of the pressed row. */
  originalProjectId?: number;
  originalPeopleId?: number;
  /** Settles, never rejects, once the other tasks of the chain are there. */
  pending?: Promise<void>;
  /** Let go, the items stay where they are, wherever the pointer is while the chain is loaded. */
  isDropped?: boolean;
  /** None before the first step. */
  direction?: Side;
  previousDayDelta?: number;
  /** Where the pointer is in its cell, in quarters of an hour. */
  cellHour?: number;
};

export type ResizeInfo = {
  item?: CellItem;
  originalEntity?: ScheduleEntity;
  edge?: ResizeSide;
  startMouseY?: number;
  hourDelta?: number;
  dayDelta?: number;
  /** Of the edge. */
  dayStart?: DateText;
  upHandler?: () => void;
};

export type SplitInfo = {
  /** The last item of several days that was under the pointer. */
  item?: CellItem | null;
  /** The pointer is elsewhere since. */
  isLeft?: boolean;
  /** The second piece, from the first cut on. */
  duplicateItem?: CellItem | null;
  /** A copy of the record from before that. */
  originalEntity?: ScheduleEntity;
  /** Of the last cut. */
  mousePosition?: MousePosition | null;
};

export type PersonCardDragInfo = {
  startScrollTop: number;
  startY: number;
  row: ScheduleRow;
  destIdx: number;
  rowHeight: number;
  downward: boolean;
  prevDelta: number;
  prevScrollTop: number;
};

export type SelectedItem = {
  type: CellItem['type'];
  entityId: CellItem['entityId'];
  rowId?: RowId;
  fullDayTimeoff: boolean;
  entity: CellItem['entity'];
};

/** By item type, "-" and entity id. */
export type SelectedItems = Readonly<Record<string, SelectedItem>>;
