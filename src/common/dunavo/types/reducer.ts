import type { DateText } from '@/libs/types/dateText';
import type { DaySpan } from '@/libs/types/daySpan';
import type { CellItem, CellKey, RowId } from './cell';
import type { ScheduleChange } from './change';
import type { CellHelpers, CellStore, EngineProps } from './engine';
import type { DataType, EntityId, ScheduleEntity } from './entities';
import type { HelperData } from './helperData';
import type { BulkLoad, SingleLoad } from './load';

export type CellsState = {
  cells: CellStore;
  /** Of the edit under way, already applied to the records. */
  pendingChanges: ScheduleChange[];
  /** Waiting to be saved; the host empties this very list. */
  changes: ScheduleChange[];
  /** Whose priority the last re-ordering step changed. */
  priorityChangedItems?: CellItem[];
};

/** Also what every editing handler gets. */
export type ReducerProps = Omit<
  EngineProps,
  'singleUserView' | 'suvSingleDay' | 'hasTimeTracking'
> & {
  cellHelpers: CellHelpers;
  logMyTimeView: boolean;
};

/** Where the record stands without the drag. */
export type DragBase = Partial<DaySpan> & { length?: number; date?: DateText };

/** One record of a drag. Every step gets the same objects and writes into them. */
export type DragItem = {
  type: DataType;
  entityId: EntityId;
  rowId: RowId;
  entity: ScheduleEntity;
  fullDayTimeoff?: boolean;
  /** The item under the pointer, always the first. */
  activeDragged?: boolean;
  /** The pointer took the record's first piece. */
  isStart?: boolean;
  colIdx?: number;
  instanceCount?: number;
  /** The record that the drag moves. A load may bring a newer one, which then takes its place. */
  record?: ScheduleEntity;
  /** Of that record, before the drag moved it. */
  baseValues?: DragBase;
  originalEntity?: ScheduleEntity;
  /** Somebody else has changed it since the pointer took the item. */
  isRenewed?: boolean;
  /** The first day when the pointer took the item, from which its days count. */
  takenAt?: DateText;
  /** What the pointer took up after it. */
  next?: DragItem;
};

/** "L" for the left edge or leftwards, "R" for the right. */
export type Side = 'L' | 'R';

type EditActions = {
  SET_SELECTION: { rowId: RowId | 0; entity: ScheduleEntity & DaySpan };
  REMOVE_SELECTION: object;
  DRAG_ENTITY: { items: DragItem[]; dayDelta: number; rowId: RowId; direction: Side };
  DRAG_ENTITY_STOP: { items: DragItem[] };
  /** The item is found by its mark in the cells, `item` tells what the pointer holds. */
  DRAG_SORT: {
    rowId: RowId;
    colIdx: number;
    /** None before the first step. */
    direction?: Side;
    cellHour: number;
    item?: DragItem;
    priorityUpdates?: object;
  };
  /** Distances count from the `originalEntity`, the record as it was drawn when it was pressed. */
  RESIZE_ENTITY_VERTICAL: { item: CellItem; hourDelta: number; originalEntity: ScheduleEntity };
  RESIZE_ENTITY_HORIZONTAL: {
    item: CellItem;
    dayDelta: number;
    edge: Side;
    originalEntity: ScheduleEntity;
  };
  RESIZE_ENTITY_STOP: { item: CellItem; originalEntity: ScheduleEntity };
  /** Without a day the split is withdrawn; before the first cut there is no duplicate to withdraw. */
  SPLIT: { item: CellItem; duplicateItem?: CellItem; day: DateText | null };
  SPLIT_CONFIRM: { item: CellItem; originalEntity: ScheduleEntity; duplicateItem: CellItem };
  LINK_CONFIRM: { parent: CellItem; child: CellItem };
  LINK_DELETE: { item: CellItem };
};

export type EditType = keyof EditActions;
export type EditActionOf<Type extends EditType> = { type: Type } & EditActions[Type];

export type EditHandler<Type extends EditType> = (
  props: ReducerProps,
  state: CellsState,
  action: EditActionOf<Type>,
) => CellsState;

/** The gestures of the grid, each with what carries it out. */
export type EditHandlers = { [Type in EditType]: EditHandler<Type> };

export type CellsAction =
  | { [Type in EditType]: EditActionOf<Type> }[EditType]
  | { type: 'PROCESS_CHUNK'; cellKeys: readonly CellKey[] }
  | { type: 'RESET' }
  | { type: 'FORCE_ALL_LOADED' }
  | { type: 'SET_FETCHED_RANGES'; fetchedRanges: readonly number[] }
  | { type: 'REBUILD_HEIGHTS' }
  | { type: 'REBUILD_ROWS'; rowIds: readonly RowId[] }
  | { type: 'REBUILD_ALL_CELLS' }
  | ({ type: 'LOAD_DATA' } & SingleLoad)
  | ({ type: 'LOAD_BULK_DATA' } & BulkLoad)
  | { type: 'LOAD_HELPER_DATA'; data: HelperData };

export type CellsDispatch = (action: CellsAction) => void;

/** One cell engine, as screens and the schedule's host see it. */
export type CellsWrapper = {
  cells: CellStore;
  changes: ScheduleChange[];
  dispatch: CellsDispatch;
  /** Begins anew, without any record. */
  reset: () => void;
};
