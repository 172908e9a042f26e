import type { Cell, CellItem } from '../../../../types/cell';
import type { CellStore } from '../../../../types/engine';
import type { ScheduleEntity } from '../../../../types/entities';
import type {
  CellsState,
  DragItem,
  EditActionOf,
  EditHandler,
  ReducerProps,
} from '../../../../types/reducer';
import { toCellKey } from '../../keys/cellKeys';
import { findRecord } from '../findRecord';
import { refreshCells } from '../refreshCells';
import { changePriority, takeBackPriority } from './changePriority';

/** Priorities are whole numbers, with room for later items between them. */
const GAP = 10;

export const floorAverage = (a: number, b: number): number => Math.floor((a + b) / 2);

/** The dragged item is in the next week when it doesn't fit under the pointer. */
const findPlaceholder = (
  cells: CellStore,
  { rowId, colIdx, direction }: EditActionOf<'DRAG_SORT'>,
): { cell: Cell; item: CellItem } | undefined => {
  for (let column = colIdx; ; column += direction === 'R' ? 1 : -1) {
    const key = toCellKey(rowId, column);
    const cell = cells[key];
    if (!cell) return undefined;
    const item = cell.items.find(({ isPlaceholder }) => isPlaceholder);
    if (item) return { cell, item };
  }
};

/** What stands on the same days and has a priority in this view, from top to bottom. */
const getNeighbours = ({ cellHelpers }: ReducerProps, cell: Cell, placeholder: CellItem) =>
  cellHelpers
    .getOverlappingItems(cell, placeholder)
    .filter(({ h }) => h)
    .filter(
      (item) =>
        placeholder.type !== 'loggedTime' || (item.type === 'loggedTime' && !item.isTaskReference),
    );

const getMiddle = ({ y = 0, h = 0 }: CellItem) => y + h / 2;

const getRecord = ({ maps }: ReducerProps, { type, entityId, entity }: CellItem): ScheduleEntity =>
  (entityId !== undefined && findRecord(maps, type, entityId)) || entity;

const redraw = (props: ReducerProps, cells: CellStore, items: readonly CellItem[]) => {
  const keys = items.flatMap(({ type, entityId }) =>
    entityId === undefined ? [] : props.bimaps[type].getFwd(entityId),
  );
  refreshCells(props, cells, keys);
};

/** What the dragged record no longer lies beside gets its order back; alone, so does the record. */
export const leavePassedItems = (
  props: ReducerProps,
  state: CellsState,
  { type, entityId }: DragItem,
): CellsState => {
  const { cells, priorityChangedItems = [] } = state;
  if (priorityChangedItems.length === 0) return state;
  const near = props.bimaps[type].getFwd(entityId).flatMap((key) => {
    const cell = cells[key];
    const placeholder = cell?.items.find(({ isPlaceholder }) => isPlaceholder);
    if (!cell || !placeholder) return [];
    const neighbours = getNeighbours(props, cell, placeholder);
    return neighbours.length > 0 ? [placeholder, ...neighbours] : [];
  });
  const records = new Set(near.map((item) => getRecord(props, item)));
  const isNear = (item: CellItem) => records.has(getRecord(props, item));
  const passed = priorityChangedItems.filter((item) => !isNear(item));
  if (passed.length === 0) return state;
  for (const item of passed) takeBackPriority(getRecord(props, item));
  redraw(props, cells, passed);
  return { ...state, priorityChangedItems: priorityChangedItems.filter(isNear) };
};

export const dragSort: EditHandler<'DRAG_SORT'> = (props, state, action) => {
  const { rowId, cellHour } = action;
  const { cells, priorityChangedItems = [] } = state;
  const found = findPlaceholder(cells, action);
  if (!found) return state;

  const neighbours = getNeighbours(props, found.cell, found.item);
  const above = neighbours.findLast((item) => getMiddle(item) < cellHour);
  const below = neighbours.find((item) => getMiddle(item) > cellHour);
  if (!above && !below) return state;

  const getPriority = (item: CellItem) =>
    props.cellHelpers.getPriority(rowId, getRecord(props, item));
  const affected = [...priorityChangedItems, found.item, ...neighbours];
  const before = affected.map(getPriority);
  // Each step begins with the order before the drag, so that only the last one is saved.
  for (const item of priorityChangedItems) takeBackPriority(getRecord(props, item));

  const changed = new Map<ScheduleEntity, CellItem>();
  const change = (item: CellItem, priority: number) => {
    const entity = getRecord(props, item);
    // A record cut in two by a day off is there twice.
    if (changed.has(entity) || priority === getPriority(item)) return;
    changePriority(props, rowId, entity, priority);
    changed.set(entity, item);
  };

  if (above && below) {
    const [upper, lower] = [getPriority(above), getPriority(below)];
    if (lower - upper >= 2) {
      change(found.item, floorAverage(upper, lower));
    } else {
      change(found.item, upper + GAP / 2);
      for (const item of neighbours.slice(neighbours.indexOf(above) + 1)) {
        change(item, getPriority(item) + GAP);
      }
    }
  } else if (below) {
    change(found.item, getPriority(below) - GAP);
  } else if (above) {
    change(found.item, getPriority(above) + GAP);
  }
  if (affected.every((item, index) => getPriority(item) === before[index])) return state;

  redraw(props, cells, affected);
  return { ...state, priorityChangedItems: [...changed.values()] };
};
