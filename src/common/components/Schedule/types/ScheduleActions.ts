import type { MouseEvent as ReactMouseEvent, ReactNode } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { TimeRangeEntity } from '@/common/dunavo/types/entities';
import type { TaskEditMode } from '@/libs/constants/tasks';
import type { DateText } from '@/libs/types/dateText';
import type { EnrichedPerson } from '@/libs/types/person';

/** One that comes from a side panel carries `isSidebarItem`. */
export type DraggedItem = CellItem & {
  isSidebarItem?: boolean;
  /** The one person who may get it. */
  restrictToPersonId?: number;
  /** Its length once it is dropped. */
  days?: number;
};

/** Where the pointer is over a cell; positions and distances are pixels. */
export type TrackMouse = (
  colIdx: number,
  rowIdx: number,
  /** From the cell's left edge, with the side column and all that is left of the grid. */
  x: number,
  /** From the row group's parent, with the header. */
  y: number,
  /** From the row's top, with the header. */
  cellY: number,
  /** Of the cell in its row. */
  offsetLeft: number,
  /** From the top of the first row, with the header. */
  rawY: number,
  clientX: number,
  clientY: number,
) => void;

/** What a pressed item hands to the host, which draws it under the pointer. Positions are the window's. */
export type ItemDrag = {
  type?: undefined;
  item: DraggedItem;
  /** The picture to show. */
  element?: ReactNode;
  offsetX: number;
  offsetY: number;
  clientX: number;
  clientY: number;
  width?: number;
  height?: number;
  shiftKey?: boolean;
  /** The picture never becomes visible. */
  invisible?: boolean;
  onItemDragChange?: (isDragging: boolean) => void;
  onItemDragError?: (message: string | null) => void;
  onItemClick?: () => void;
};

export type PersonCardDrag = {
  type: 'person-card';
  element: ReactNode;
  invisible: true;
  row: ScheduleRow;
  rowGroupTop: number;
  rowHeight: number;
  person: EnrichedPerson;
  clientX: number;
  clientY: number;
};

export type DragItemRecord = ItemDrag | PersonCardDrag;

export type ItemDraggable = boolean | { isDraggable: boolean; message: string | null };

export type ResizeSide = 'L' | 'R' | 'B';

/** The link source, while a target is being chosen. */
export type LinkInfo = { base: CellItem } | null;

/** What the host of a schedule offers to its cells, items and views. */
export type ScheduleActions = {
  actionMode: TaskEditMode;
  linkInfo: LinkInfo;
  /** None where an item keeps its own cursor. */
  getOverrideCursor: (item: CellItem) => string | undefined;
  isItemSelected: (item: CellItem) => boolean;
  /** The item under the pointer, or null when the pointer has left it. */
  trackHoveredItem: (item: CellItem | null) => void;
  trackMouse: TrackMouse;
  setDragItem: (dragItem?: DragItemRecord | null) => void;
  onItemMouseDown: (item: CellItem) => void;
  isItemEditable: (item: CellItem) => boolean;
  isItemDraggable: (item: CellItem) => ItemDraggable;
  /** Whether a drag is under way from now on. */
  onItemDragStart: (start: { item: CellItem; shiftKey: boolean }) => boolean;
  onItemDrag: (clientX: number) => void;
  onItemDragStop: () => Promise<void>;
  onSidebarItemDragStop: () => void;
  onItemClick: (item: CellItem, event?: MouseEvent | ReactMouseEvent | null) => void;
  toggleItemSelected: (item: CellItem) => void;
  onPersonCardDragStart: (row: ScheduleRow, rowGroupTop: number, rowHeight: number) => void;
  onPersonCardDrag: (movement: [x: number, y: number]) => void;
  onPersonCardDragStop: () => void;
  onPersonCardClick: (person: EnrichedPerson) => void;
  hideResize: () => boolean;
  isItemTooltipEnabled: (item: CellItem) => boolean;
  /** Logs the hours of an item; for an offered task this makes an entry. Rejects when it fails. */
  logTime: (item: CellItem, hours: number) => Promise<unknown>;
  onItemResizeStart: (item: CellItem, side: ResizeSide) => void;
  onNonWorkDayClick: (event: ReactMouseEvent, row: ScheduleRow, date?: DateText | '') => void;
  linkDelete: (item: CellItem) => void;
  scrollToCol: (colIdx: number, subCol?: number) => void;
  /** Takes the time range from the view and from the user's stored settings. */
  onTimeRangeRemove: (timeRange: TimeRangeEntity) => void;
};
